/*
 * Builds a pump shotgun in three looks with one geometry and different colours and Decor. Barrel,
 * horn, receiver, shells, grip and cork go on the model itself, while the tube goes on the layer
 * arm and the pump on the layer pump. Movements gives the layers pump and fore the same movement,
 * so they stay together. The names in Layers, Movements and Build must agree, and several places
 * along the gun are repeated between the properties and the build methods.
 */
namespace Textures.Weapon;

/// The Thunderjug, a strong shotgun. Its muzzle is a horn, with a cork on a chain.
sealed class Thunderjug : Gun
{
    public static readonly Gun[] Looks =
    [
        new Thunderjug
        {
            Look = 2819031,
            Iron = "#57538E",
            Brass = "#E69742",
            Wood = Walnut,
            Lightning = Gold,
            Shells = Red,
        },
        new Thunderjug
        {
            Look = 2819032,
            Iron = "#C2483D",
            Brass = "#F7B73F",
            Wood = "#74403D",
            Lightning = Gold,
            Shells = Blue,
            Decor = 1,
        },
        new Thunderjug
        {
            Look = 2819033,
            Iron = "#504386",
            Brass = Gold,
            Wood = "#383361",
            Lightning = Mint,
            Shells = Mint,
            Decor = 2,
        },
    ];

    /// The height of the barrel's axis.
    const double Axis = 5.2;

    Color Iron, Brass, Wood, Lightning, Shells;

    /// The left hand moves with the pump.
    static readonly MovingLayer s_pump = new((0, 1, 19)) { Way = (0, 0, -3.4) };

    public override int Id => 1003001;
    /// <summary>
    /// On the barrel's axis, at the front of the rim's widest part: Horn starts the rim at 37.2,
    /// and that part ends .8 further on.
    /// </summary>
    public override Point Muzzle => (0, 5.2, 38);
    public override Point ShellPort => (2.3, 5, 5);
    public override int Word => -62;
    public override Grip Grip =>
        new(FrontTop: (1.2, -.5), FrontBottom: (-3.2, -7.8), BackTop: (-6, 1.4), BackBottom: (-9.6, -7.4), Width: 4);
    public override double Slant => 34;
    public override double Turn => 12;
    public override Hold Hold => new((636, 592), Distance: 44, Reach: 230);
    /// <summary>
    /// Describes the pump where it is held: Width and Bottom repeat the 4.9 and the lowest corner,
    /// -1.9, of the slab in Pump. Change them together.
    /// </summary>
    public override Support Support => new(Along: 14.6, Apart: 2.4, Bottom: -1.9, Top: 3.2, Width: 4.9);
    public override Round Round => new(Width: 54, Tip: 5, Length: 79, Red);
    /// <summary>
    /// The pump comes before base, because at the end of its way its rear is at 13 - 3.4 = 9.6,
    /// behind the receiver's front edge at 11.
    /// </summary>
    public override string[] Layers => ["arm", "pump", "base", "fore", "hand"];
    public override Dictionary<string, MovingLayer> Movements => new() { ["pump"] = s_pump, ["fore"] = s_pump };

    protected override void Build(Model gun)
    {
        Barrel(gun);
        Horn(gun);
        // The tube shares the layer arm, which comes before pump in Layers, and it doesn't move
        // when the pump does.
        MagazineTube(gun.Layer("arm"));
        Pump(gun.Layer("pump"));
        Receiver(gun);
        SpareShells(gun);
        Handle(gun);
        Cork(gun);
    }

    void Barrel(Model gun)
    {
        gun.Lathe("barrel", Line((0, 2.15), (22, 2.15)), Iron, (0, Axis, 9.5));
        foreach (var z in new[] { 11.5, 26 })
            gun.Band("band", "barrel", Line((0, 2.7), (1.5, 2.7)), Brass, (0, Axis, z));
        // Glowing coils
        for (var z = 15; z < 22 && Decor == 2; z += 3)
            gun.Band("coil", "barrel", Line((0, 2.65), (1, 2.65)), Mint, (0, Axis, z));
    }

    /// The tube below the barrel, on which the pump slides.
    void MagazineTube(Model gun)
    {
        // Reaches from 9 to 28.2, so it still runs through the whole pump when that has slid back
        // to between 9.6 and 21.4.
        var tube = Line((0, 1.35), (17, 1.35), (17.5, 1.6), (18.8, 1.6), (19.2, 1.2));
        gun.Lathe("tube", tube, Mix(Iron, Ink, .25), (0, 1.1, 9));
    }

    /// The muzzle. Its bright rim is also seen from behind.
    void Horn(Model gun)
    {
        var foot = Line((0, 2.2), (.3, 2.6), (1.2, 2.6));
        var flare = Curve((1.6, 2.2), (3.4, 2.3), (5.2, 2.7), (6.6, 3.3), (7.4, 3.9));
        // The foot keeps its hard edges and the flare its smooth curve, as each is turned into
        // points before they are joined. The points must go on rising along the axis, here from
        // 1.2 to 1.6. The horn starts at 30 and covers the barrel's end at 31.5.
        var horn = gun.Lathe("horn", Line([.. foot.Points(), .. flare.Points()]), Brass, (0, Axis, 30));
        // On Round, the first number is the angle and the second the place along the axis.
        // Starting at half a step gives ten grooves, from 18 to 342, with none at 0.
        for (var groove = 18; groove < 360; groove += 36)
            horn.Round.Stroke(Line((groove, 3.4), (groove, 5.2), (groove, 6.6), (groove, 7.4)), Mix(Brass, Ink, .5), .22);
        var rim = gun.Lathe("rim", Line((0, 3.9), (.1, 4.8), (.8, 4.8), (1, 4.4)), Lit(Brass, .5), (0, Axis, 37.2));
        rim.Line = 1.3;
        // The wide disc fills the rim up to the horn's radius of 3.9; the darker one must follow
        // it, or it would be covered.
        rim.Front.Fill(Circle(0, 0, 3.9), "#34213D");
        rim.Front.Fill(Circle(0, 0, 2.3), Ink);
    }

    void Pump(Model gun)
    {
        var side = Corners((13.5, 3.4, .6), (24, 3.4, .9), (24.8, 1.4, .8), (23.6, -1.7, 1.1), (14.4, -1.9, 1), (13, 1, .9));
        var pump = gun.Slab("pump", side, 4.9, Wood, bevel: .6);
        pump.Line = 1.5;
        // Written 15.0 so that x is a double and can grow by 2.2. It gives four grooves, at 15,
        // 17.2, 19.4 and 21.6, and the last leans forward to 23, still on the wood.
        for (var x = 15.0; x < 22; x += 2.2)
            pump.Sides.Fill(Corners((x, -1), (x + .9, -1), (x + 1.4, 2.5), (x + .5, 2.5)).Soft(.3), Mix(Wood, Ink, .5));
        if (Decor > 0)
            pump.Sides.Stroke("M13.9,1.6 L14.6,2.8 H23.6 L24,1.6", Brass, .26);
    }

    void Receiver(Model gun)
    {
        var side = Corners(
            (-3, 7.6, 1.4), (10.4, 7.9, .7), (11, 6, .5), (11, -.6, .8), (.6, -.8, 1), (-3.6, 1, 2), (-4, 5, 1.6)
        );
        var receiver = gun.Slab("receiver", side, 4.5, Iron, bevel: .55);
        receiver.Sides.Inked("M2.6,7 H7.6 L5.4,4.2 H8.2 L1.4,-.2 L3.2,3 H.6 Z", Lightning, .2);
        foreach (var (x, y) in new[] { (-2, 5.6), (9.8, 6.7), (9.8, .6), (-.8, .6) })
            receiver.Sides.Inked(Circle(x, y, .42), Lit(Iron, .45), .14);
        // Made from the receiver's own outline, so the line follows when the corners change.
        if (Decor > 0)
            receiver.Sides.Stroke(side.Inset(1), Brass, .2);

        var guard = Corners(
            (2, -.6), (2.6, -4.2, 1.6), (7.8, -4.4, 2.2), (10, -.4), (8.8, -.4), (7.3, -3.3, 1.6), (3.7, -3.1, 1), (3.4, -.6)
        );
        gun.Slab("guard", guard, 1.6, Iron, bevel: .22);
        var trigger = Corners((4.6, -.4), (6, -.4), (5.6, -2, .7), (6.2, -3, .2), (5.4, -3.1, .3), (4.3, -1.8, .9));
        gun.Slab("trigger", trigger, .9, Brass, bevel: .1);
    }

    /// The spare shells lie side by side on the gun.
    void SpareShells(Model gun)
    {
        gun.Slab("rack", Corners((-.6, 7.6), (9.4, 7.9), (9.2, 8.9, .3), (-.4, 8.6, .3)), 3, Mix(Iron, Ink, .4), bevel: .2);
        for (var i = 0; i < 4; i++)
        {
            // The step of 2.35 leaves .11 between caps that are 2.24 across. The rise of .07
            // follows the rack's top, which climbs .3 over 9.6, or about .07 for each step.
            Point place = (0, 9.5 + .07 * i, .9 + 2.35 * i);
            gun.Lathe("shell", Line((-2.3, .95), (-2.2, 1.02), (1.5, 1.02)), Shells, place, Point.Right);
            var cap = gun.Lathe("cap", Line((1.4, 1.12), (2.2, 1.12), (2.4, 1)), Brass, place, Point.Right);
            cap.Front.Fill(Circle(0, 0, .4), Mix(Brass, Ink, .5));
        }
    }

    void Handle(Model gun)
    {
        var side = Smooth(
            (-4, 5.6), (-1, 3.6), (1.2, -.5), (.6, -2.9), (-1.8, -5.4), (-4.4, -8.6), (-7.4, -9.7), (-10.2, -8.4), (-9.8, -5.7),
            (-7.6, -2.4), (-6, 1.4), (-5.4, 4.6)
        );
        var grip = gun.Slab("grip", side, 4, Wood, bevel: .7, soft: true);
        grip.Sides.Stroke(Curve((-4.6, 2), (-3.4, -1.6), (-5, -5), (-7.4, -7.4)), Mix(Wood, Ink, .35), .26);
        grip.Sides.Stroke(Curve((-2.8, 1.2), (-2, -1.6), (-3.8, -4.9), (-5.8, -7.4)), Mix(Wood, Ink, .35), .26);
        // Goes right through the grip: it reaches 2.15 to either side, just past half of the
        // grip's width of 4.
        gun.Lathe("stud", Line((-2.15, .6), (-2.1, 1.1), (2.1, 1.1), (2.15, .6)), Brass, (0, -7.8, -7.6), Point.Right);
    }

    void Cork(Model gun)
    {
        // The chain's last point is .2 above the cork's axis and .2 past its back end, so it
        // finishes inside the cork.
        gun.Wire("chain", .3, Brass, (0, 2.6, 31.6), (0, -.2, 31), (0, -2.4, 32.4), (0, -2.9, 34.6)).IsChain = true;
        gun.Lathe("cork", Line((0, 1.1), (.2, 1.3), (2.4, 1), (2.6, .8)), "#E4AA76", (0, -3.1, 34.4));
    }
}
