/*
 * Models a rifle in several colourings, with a whole version for general pictures and a shortened
 * one for the player's hands. Build and BuildHeld both call Stock and then Front, and differ only
 * in the function that cuts the stock's outlines. Decor adds stitches, flowers and windings to the
 * same shape. FirstPerson draws the layers, while LoadingHands adds the hand with a round and the
 * fist at the bolt, so changes to the bolt or Hold concern that class too.
 */
namespace Textures.Weapon;

/// The Longneedle, a slim rifle. Its tip is a needle's eye with a thread.
sealed class Longneedle : Gun
{
    /// <summary>
    /// Keep exactly one look with Decor 0: LoadingHands draws the loading hand for such looks and
    /// names the picture after Id, so a second one would repeat the name.
    /// </summary>
    public static readonly Gun[] Looks =
    [
        new Longneedle
        {
            Look = 2819041,
            Wood = Walnut,
            Metal = Steel,
            Scope = "#413C6E",
            Trim = Amber,
            Thread = Red,
        },
        new Longneedle
        {
            Look = 2819042,
            Wood = Cream,
            Metal = "#5877BF",
            Scope = "#314579",
            Trim = Gold,
            Thread = Red,
            Decor = 1,
        },
        new Longneedle
        {
            Look = 2819043,
            Wood = "#35305C",
            Metal = "#C5BBCB",
            Scope = "#443874",
            Trim = Gold,
            Thread = Mint,
            Decor = 2,
        },
    ];

    /// The height of the barrel's axis, and of the scope's.
    const double Axis = 5.4;
    const double ScopeAxis = 11;

    Color Wood, Metal, Scope, Trim, Thread;

    /// <summary>
    /// Static fields are set in the order of the text, so this is still null while Looks is
    /// created. Movements reads it only when asked, so constructors must not use Movements.
    /// </summary>
    static readonly MovingLayer s_bolt = new((3, 5.5, -1.7)) { Way = (0, .6, -3) };

    public override int Id => 1004001;
    /// <summary>
    /// 5.4 is Axis written out, as in the outline of the eye and its thread. A new Axis needs those
    /// changed as well.
    /// </summary>
    public override Point Muzzle => (0, 5.4, 41.5);
    /// <summary>
    /// The middle of the upper edge of the dark opening in Receiver, which runs from 0 to 6 and up
    /// to 6.4.
    /// </summary>
    public override Point ShellPort => (1.5, 6.4, 3);
    public override Grip Grip =>
        new(FrontTop: (-1.4, -1), FrontBottom: (-2.6, -7), BackTop: (-8, -1), BackBottom: (-7.4, -7), Width: 3.2);
    public override double Slant => 43;
    public override Hold Hold => new((590, 560), Distance: 43, Reach: 140);
    /// <summary>
    /// Puts the fingers at 8.4, 10.6, 12.8 and 15. Bottom and Width repeat those of the fore-end,
    /// so the hand closes around the wood.
    /// </summary>
    public override Support Support => new(Along: 8.4, Apart: 2.2, Bottom: .7, Top: 4.2, Width: 3.2);
    /// <summary>
    /// The bullet takes 54 of the 113, which leaves 59 for the case.
    /// </summary>
    public override Round Round => new(Width: 35, Tip: 54, Length: 113, Gold);
    public override string[] Layers => ["arm", "magazine", "base", "bolt", "fore", "hand"];
    /// <summary>
    /// "bolting" is no entry of Layers, so FirstPerson makes no picture for it; LoadingHands does.
    /// It shares the bolt's movement, so that fist and bolt travel together.
    /// </summary>
    public override Dictionary<string, MovingLayer> Movements =>
        new()
        {
            ["bolt"] = s_bolt,
            ["bolting"] = s_bolt,
            ["magazine"] = new((0, 0, 7)) { Way = (0, -14, 0) },
        };

    protected override void Build(Model gun)
    {
        Stock(gun, side => side);
        Front(gun);
    }

    /// In the player's hands, his arm takes the place of the stock's lower half.
    protected override void BuildHeld(Model gun)
    {
        // The edge falls from (-20, 4.8) to (-9, -1.8), so at -17 it is at 3: the stock's corner
        // at (-17, 5) stays, and that at (-17, -5.4) goes. The pistol grip lies ahead of the edge
        // and stays whole.
        var aboveArm = Corners((-20, 10), (-20, 4.8), (-9, -1.8), (-7, -10), (10, -10), (10, 10));
        Stock(gun, side => side.Common(aboveArm));
        Front(gun);
    }

    void Front(Model gun)
    {
        ForeEnd(gun);
        Barrel(gun);
        Eye(gun);
        Receiver(gun);
        Sight(gun);
        Bolt(gun.Layer("bolt"));
        // The upper .9 lies within the fore-end, whose lower edge is at .7.
        var magazine = Corners((5, 1.6), (9.6, 1.6), (9.4, -2.1, .5), (5.6, -2.4, .5));
        gun.Layer("magazine").Slab("magazine", magazine, 2.3, Scope, bevel: .2);
    }

    void Stock(Model gun, Func<Shape, Shape> cut)
    {
        var side = Smooth(
            (4, 4.6), (-1, 4.4), (-4, 3.8), (-7, 4), (-11, 5.6), (-15.6, 5.8), (-17, 5), (-17.2, 0), (-17, -5.4), (-15.2, -6),
            (-12, -3.4), (-9, -2.2), (-7.4, -3.6), (-6.6, -6.8), (-3.8, -7.6), (-2.2, -5), (-1.2, -1.2), (1.4, .6), (4, 1)
        );
        var stock = gun.Slab("stock", cut(side), 3.2, Wood, bevel: .5, soft: true);
        var field = Smooth((-15.4, 3.8), (-11, 4), (-8, 2.4), (-7.4, .6), (-10, -.4), (-13, -1.6), (-15.4, -3.2));
        stock.Sides.Stroke(field, Decor > 0 ? Trim : Mix(Wood, Ink, .35), .22);
        if (Decor > 0)
        {
            var upper = Curve((-2.2, 3), (-6, 2.9), (-10, 4.6), (-16, 4.8));
            var lower = Curve((-16, -4.8), (-12, -2.4), (-9, -1.2), (-6.4, -2), (-5.4, -5.8), (-3.8, -6.4));
            stock.Sides.Stroke(upper, Thread, .2, dashed: true);
            stock.Sides.Stroke(lower, Thread, .2, dashed: true);
        }
        if (Decor == 2)
        {
            Flower(stock, -13.2, 1.8, 1.5, Red);
            Flower(stock, -10.2, 2, .9, Amber);
            Flower(stock, -14, -1, .8, Amber);
        }
        var butt = Corners((-16.6, 5.8, .4), (-18.4, 5.9, .6), (-18, -6, .6), (-16.2, -6, .4));
        gun.Slab("butt", cut(butt), 3.4, Scope, bevel: .3);
    }

    /// The wood below the barrel.
    void ForeEnd(Model gun)
    {
        var side = Smooth((3, 4.6), (14, 4.6), (21, 4.5), (23, 3.6), (20.6, 1.8), (13, .7), (3, .7));
        var wood = gun.Slab("fore-end", side, 3.2, Wood, bevel: .45, soft: true);
        wood.Sides.Fill(Corners((7, 2.1), (15, 2.4), (15, 3), (7, 2.9)).Soft(.3), Decor > 0 ? Trim : Mix(Wood, Ink, .45));
    }

    void Barrel(Model gun)
    {
        gun.Lathe("barrel", Line((0, 1.3), (5, 1.05), (21, .82), (23, .82)), Metal, (0, Axis, 9));
        foreach (var z in new[] { 23.4, 30.4 })
            gun.Band("band", "barrel", Line((0, 1.15), (.9, 1.15)), Trim, (0, Axis, z)).Over = ["barrel", "eye"];
        // Five windings between the two bands, from 25 to 28. Each is .6 wide in steps of .75,
        // which leaves gaps of .15.
        for (var z = 25.0; z < 28.5 && Decor == 2; z += .75)
            gun.Band("winding", "barrel", Line((0, 1.15), (.6, 1.15)), Thread, (0, Axis, z));
    }

    void Eye(Model gun)
    {
        var side = Smooth(
            (31, 4.6), (33.4, 3.9), (36, 3.9), (39, 4.6), (42, 5.4, 0), (39, 6.2), (36, 6.9), (33.4, 6.9), (31, 6.2)
        );
        var eye = gun.Slab("eye", side, 1.4, Mix(Metal, Cream, .4), bevel: .22);
        eye.Sides.Fill(Smooth((33, 5.4), (34, 4.75), (36.6, 4.85), (38.4, 5.4), (36.6, 5.95), (34, 6.05)), Ink);
        // Both wires start at the height of the hole, just outside the eye's faces at .7 to each
        // side, so they look like one thread passing through it.
        Point[] left = [(-.8, 5.4, 35.4), (-1.1, 4, 35.4), (-.6, 2.4, 34), (-1, 1.2, 31.8), (-.3, -.4, 31)];
        Point[] right = [(.8, 5.4, 35.4), (1.1, 4, 35.4), (.6, 2.4, 35.6), (1, 1.2, 34.4), (.3, -.4, 35)];
        gun.Wire("thread", .24, Thread, left).Over = ["eye"];
        gun.Wire("thread", .24, Thread, right).Over = ["eye"];
    }

    void Receiver(Model gun)
    {
        var side = Corners((-4, 4, .4), (-4.6, 6.6, .8), (9.4, 7.2, .5), (10.4, 4, .4));
        var receiver = gun.Slab("receiver", side, 3, Metal, bevel: .35);
        receiver.Sides.Fill(Box(0, 4.9, 6, 6.4).Soft(.2), Mix(Metal, Ink, .6));
        receiver.Sides.Fill(Box(.7, 5.2, 5.3, 5.7).Soft(.15), Trim);

        var guard = Corners(
            (-2.8, 1.4), (-2.2, -2.8, 1.3), (2.6, -3, 1.8), (4.6, 1), (3.7, 1), (2.2, -2.2, 1.3), (-1.2, -2, .8), (-1.7, 1.4)
        );
        gun.Slab("guard", guard, 1, Metal, bevel: .14);
        var trigger = Corners((-.6, 1), (.5, 1), (.3, -.5, .6), (.8, -1.5, .2), (.1, -1.6, .2), (-.7, -.4, .7));
        gun.Slab("trigger", trigger, .6, Trim, bevel: .08);
    }

    void Sight(Model gun)
    {
        var tube = Line((-5.4, 2.1), (-5, 2.45), (-1.6, 2.45), (-.2, 1.5), (9, 1.5), (11, 2.3), (14.6, 2.9), (15.2, 2.7));
        var scope = gun.Lathe("scope", tube, Scope, (0, ScopeAxis, 0));
        scope.Front.Fill(Circle(0, 0, 2.3), Mint);
        scope.Back.Inked(Circle(0, 0, 1.95), "#416AAC");
        // The upper left half of the glass reflects the sky.
        scope.Back.Fill(Arc(0, 0, 1.7, 145, 305), Mint, .7);

        // 12.2 is written out from ScopeAxis: the tube's top is at 11 + 1.5 = 12.5, so the knob
        // starts .3 inside it. The mounts likewise end at 10, .5 above its lower edge.
        gun.Lathe("knob", Line((0, 1.05), (1.7, 1.05), (1.9, .85)), Trim, (0, 12.2, 4.2), Point.Up);
        gun.Lathe("dial", Line((-2.5, .85), (-2.4, 1), (2.4, 1), (2.5, .85)), Trim, (0, ScopeAxis, 4.2), Point.Right);
        // Widens with the tube, which has a radius of about 2.57 here, so the ring stands out by
        // about .15 along its length.
        gun.Band("ring", "scope", Line((0, 2.72), (.9, 2.86)), Trim, (0, ScopeAxis, 12.6));
        foreach (var x in new[] { .8, 7.6 })
            gun.Slab("mount", Corners((x - 1, 6.8), (x + 1, 6.8), (x + .7, 10), (x - .7, 10)), 1.5, Metal, bevel: .15);
    }

    void Bolt(Model gun)
    {
        gun.Lathe("handle", Line((0, .45), (3.8, .45)), Mix(Metal, Cream, .5), (.9, 5.6, -1.6), Point.Right).Line = 1.4;
        // Hold's camera puts this knob at about 704, 486 in the picture, the fixed place where
        // LoadingHands draws its fist. If the knob or Hold changes, KnobX and KnobY must follow.
        gun.Ball("knob", 1.15, Trim, (5.2, 5.3, -1.8)).Line = 1.4;
    }
}
