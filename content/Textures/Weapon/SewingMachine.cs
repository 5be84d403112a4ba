/*
 * Builds a submachine gun shaped like a sewing machine, in three looks with one geometry and
 * different colours and Decor. Body, barrel, upper thread and grip go on the model itself; the
 * spool, the bobbin and the turning part of the hand wheel go on the layers magazine, bobbin and
 * wheel, which Movements moves. The layer names must agree between Layers, Movements and the build
 * methods. BuildHeld runs Build first, then adds two more bobbin frames.
 */
namespace Textures.Weapon;

/// The Sewing Machine, a fast submachine gun with a hand wheel, a spool of thread and a bobbin.
sealed class SewingMachine : Gun
{
    /// <summary>
    /// The first look sets neither Flowers nor Decor. Body reads Flowers only where Decor is above
    /// 0, so a look with Decor needs Flowers as well.
    /// </summary>
    public static readonly Gun[] Looks =
    [
        new SewingMachine
        {
            Look = 2819051,
            Enamel = "#383361",
            Metal = Steel,
            Wheel = Steel,
            Trim = Amber,
            Thread = Red,
            Wood = Walnut,
        },
        new SewingMachine
        {
            Look = 2819052,
            Enamel = "#437E9B",
            Metal = Silver,
            Wheel = "#FAC042",
            Trim = "#FAC042",
            Thread = Amber,
            Wood = Cream,
            Flowers = Red,
            Decor = 1,
        },
        new SewingMachine
        {
            Look = 2819053,
            Enamel = "#A53E49",
            Metal = Silver,
            Wheel = Gold,
            Trim = Gold,
            Thread = Mint,
            Wood = "#35305C",
            Flowers = Mint,
            Decor = 2,
        },
    ];

    /// The height of the barrel's axis, and of the hand wheel's.
    const double Axis = 5.2;
    /// <summary>
    /// Movements turns the wheel about this height and HandWheel places its pieces from it, so the
    /// drawing and the turning keep one centre.
    /// </summary>
    const double WheelAxis = 4.4;

    Color Enamel, Metal, Wheel, Trim, Thread, Wood, Flowers;

    public override int Id => 1005001;
    /// <summary>
    /// The needle's tip: Barrel starts the needle at 26.6 and it is 2.6 long. The height repeats
    /// the value of Axis, so the two change together.
    /// </summary>
    public override Point Muzzle => (0, 5.2, 29.2);
    public override Point ShellPort => (1.9, 7, 9);
    public override Grip Grip =>
        new(FrontTop: (1.6, -1), FrontBottom: (-.4, -8.2), BackTop: (-4, .6), BackBottom: (-5.4, -8), Width: 3);
    /// <summary>
    /// Sides applies Slant to the square item icons only; its wide icon stays level. Turn goes to
    /// the camera for both kinds.
    /// </summary>
    public override double Slant => 26;
    public override double Turn => -14;
    public override Hold Hold => new((570, 555), Distance: 42, Reach: 100);

    /// The spool is drawn with the gun.
    public override Round Round => new(Width: 28, Tip: 0, Length: 0, Red);
    public override string[] Layers => ["arm", "bobbin", "base", "magazine", "wheel", "hand"];
    /// <summary>
    /// The wheel makes one whole turn about its hub and so ends as it began. The bobbin's point is
    /// its centre, and the magazine's is the foot of the spool; both repeat the places in Bobbin
    /// and Spool.
    /// </summary>
    public override Dictionary<string, MovingLayer> Movements =>
        new()
        {
            ["wheel"] = new((0, WheelAxis, -8.5)) { Turn = 360 },
            ["bobbin"] = new((0, -2.4, 8.6)) { Frames = ["bobbin", "bobbin1", "bobbin2"] },
            ["magazine"] = new((0, 8.1, -1)) { Away = (-250, 330) },
        };

    protected override void Build(Model gun)
    {
        Body(gun);
        HandWheel(gun);
        Barrel(gun);
        Spool(gun.Layer("magazine"));
        UpperThread(gun);
        Bobbin(gun.Layer("bobbin"));
        Handle(gun);
    }

    /// <summary>
    /// The bobbin shows six spots of thread, 60 degrees apart. Turns of 0, -20 and -40 are thirds
    /// of that step, so the frames can repeat without a jump.
    /// </summary>
    protected override void BuildHeld(Model gun)
    {
        Build(gun);
        Bobbin(gun.Layer("bobbin1"), turn: -20);
        Bobbin(gun.Layer("bobbin2"), turn: -40);
    }

    void Body(Model gun)
    {
        var side = Smooth(
            (-5.6, 1), (-6.2, 4.4), (-5.6, 7.4), (-3, 8.4), (2, 7.6), (7, 7), (12, 7.4), (15.4, 8.8), (18.6, 8.6), (20.2, 6.8),
            (20.2, 3), (18.8, .8), (15.6, .6), (14, 2.2), (11, 3.4), (7, 3.2), (4, 1.8), (2, -.3), (-3.4, -.5)
        );
        var body = gun.Slab("body", side, 3.8, Enamel, bevel: .6, soft: true);
        Ornaments(body.Sides);
        if (Decor > 0)
        {
            Flower(body, -2.4, 2.6, 1.3, Flowers);
            Flower(body, 17, 3.2, 1.1, Flowers);
        }
        if (Decor == 2)
        {
            Flower(body, .6, 2.2, .8, Amber);
            var seam = Curve(
                (-4.6, 1.3), (-5.2, 4.4), (-4.3, 6.7), (-2.5, 7.4), (2.4, 6.9), (7, 6.4), (12, 6.8), (15.7, 8), (18.4, 7.7)
            );
            body.Sides.Stroke(seam, Cream, .16, dashed: true);
        }
    }

    /// The golden lines that old sewing machines have.
    void Ornaments(ModelSurface body)
    {
        var border = Smooth(
            (-4.4, 1.6), (-4.8, 4.4), (-4, 6.4), (-2.4, 7), (2.4, 6.5), (7, 6), (12, 6.4), (15.8, 7.6), (18.2, 7.3), (19, 5.8),
            (18.9, 3.4), (18, 2), (16.2, 1.8), (14.8, 3.3), (11.4, 4.5), (6.6, 4.3), (3.2, 2.7), (1.4, .8), (-2.8, .6)
        );
        body.Stroke(border, Trim, .17);
        // One curve, shaped round the origin, serves three times: it is scaled or mirrored first,
        // and At then puts it in place. The dot at 1.4 is halfway between the places -.8 and 3.6.
        var tendril = Curve((-2.2, -.6), (-1, .5), (.4, .6), (1, -.1), (.5, -.6), (0, -.2));
        body.Stroke(tendril.At(-.8, 4.6), Trim, .24);
        body.Stroke(tendril.Scaled(.8).Mirrored().At(3.6, 5.1), Trim, .24);
        body.Stroke(tendril.Scaled(.9).At(16.6, 5), Trim, .24);
        body.Fill(Circle(1.4, 4.9, .5), Trim);
        // The heights rise with the border, to stay in the middle of it: near 7.4 its edges are at
        // about 6 and 4.3, which gives 5.15.
        foreach (var (x, y) in new[] { (7.4, 5.15), (9.4, 5.2), (11.4, 5.45) })
            body.Fill(Ring(x, y, .5, 4), Trim);
    }

    void HandWheel(Model gun)
    {
        // The rim is round and of one colour, so turning it would change nothing, and it stays on
        // the model itself. What shows the turning, the holes and the crank, is on the wheel
        // layer.
        var rim = Line((-1.5, .8), (-1.4, 2.7), (-1.1, 3.3), (-.3, 3.3), (0, 2.7), (.1, 1));
        gun.Lathe("wheel", rim, Wheel, (0, WheelAxis, -7)).Line = 1.4;

        var turning = gun.Layer("wheel");
        var face = turning.Lathe("face", Line((0, 2.5), (.1, 2.5)), Mix(Wheel, Ink, .12), (0, WheelAxis, -8.55));
        // Here "wheel" is the rim's name. The face begins only .05 behind the rim's back edge, at
        // -8.55 against -8.5, so the order is given outright.
        face.Over = ["wheel"];
        foreach (var (x, y) in Ring(0, 0, 1.65, 5, start: 107).All)
            face.Back.Fill(Circle(x, y, .55), Mix(Metal, Ink, .62));
        // The crank is 1.6 from the axis, as .96 and 1.28 are the sides of a right triangle with
        // that long side. To move it outwards, scale both.
        turning.Lathe("crank", Line((-1.6, .6), (-1.4, .75), (0, .75)), Cream, (.96, WheelAxis + 1.28, -8.5));
        turning.Lathe("hub", Line((-.6, .6), (-.4, .9), (.1, .9)), Trim, (0, WheelAxis, -8.5));
    }

    void Barrel(Model gun)
    {
        // Each piece starts .1 before the last one ends, so no gap opens: the collar ends at 20.4
        // and the barrel starts at 20.3, then the barrel ends at 26.7 and the needle starts at
        // 26.6.
        gun.Lathe("collar", Line((0, 1.6), (.6, 1.6)), Metal, (0, Axis, 19.8));
        gun.Lathe("barrel", Line((0, 1.1), (6.4, 1.1)), Metal, (0, Axis, 20.3));
        foreach (var z in new[] { 21.6, 23.35, 25.1 })
            gun.Band("fin", "barrel", Line((0, 1.45), (.75, 1.45)), Trim, (0, Axis, z));
        gun.Lathe("needle", Line((0, .85), (2.6, .6), (2.6, .3)), Silver, (0, Axis, 26.6));
    }

    void Spool(Model gun)
    {
        // Stacked upwards from 8.1: the disc ends at 8.5 where the thread starts, and the lid at
        // 10.8 covers the thread's last .1.
        gun.Lathe("disc", Line((0, 1.8), (.4, 1.8)), Cream, (0, 8.1, -1), Point.Up);
        gun.Lathe("spool", Line((0, 1.35), (2.4, 1.35)), Thread, (0, 8.5, -1), Point.Up);
        gun.Lathe("lid", Line((0, 1.8), (.4, 1.8), (.5, .4), (1.1, .4)), Cream, (0, 10.8, -1), Point.Up);
    }

    /// The thread runs from the spool through an eyelet to the barrel.
    void UpperThread(Model gun)
    {
        gun.Lathe("pin", Line((0, .34), (2.2, .34)), Trim, (0, 8.2, 16), Point.Up);
        gun.Ball("eyelet", .68, Trim, (0, 10.7, 16));
        // The way starts just inside the spool, whose front is at -1 + 1.35 = .35, and passes
        // through the eyelet at 16. It ends on top of the barrel at 22, under the first fin (21.6
        // to 22.35), which hides the loose end.
        Point[] way = [(0, 9.6, .2), (0, 9.2, 6), (0, 9.9, 12), (0, 10.4, 16), (0, 8.4, 19.6), (0, 6.4, 22)];
        gun.Wire("thread", .17, Thread, way).Over = ["body"];
    }

    /// The round magazine below the gun.
    void Bobbin(Model gun, double turn = 0)
    {
        var bobbin = gun.Lathe(
            "bobbin",
            Line((-1.9, 3.5), (-1.6, 4), (1.6, 4), (1.9, 3.5)),
            Metal,
            (0, -2.4, 8.6),
            Point.Right
        );
        bobbin.Line = 1.4;
        bobbin.Sides.Inked(Circle(0, 0, 3), Mix(Metal, Ink, .3), .14);
        bobbin.Sides.Inked(Circle(0, 0, .8), Trim, .14);
        foreach (var (x, y) in Ring(0, 0, 1.9, 6, 90 + turn).All)
            bobbin.Sides.Inked(Circle(x, y, .64), Thread, .14);
    }

    void Handle(Model gun)
    {
        // The well and the bobbin are both centred on 8.6. The bobbin's top is at -2.4 + 4 = 1.6
        // and the well reaches down to .6, so they overlap by 1.
        gun.Slab("well", Corners((6.2, 3.4), (11, 3.6), (10.8, .6), (6.4, .6)), 3, Mix(Enamel, Ink, .3), bevel: .2);
        var guard = Corners(
            (1.4, .2), (1.8, -3, 1.2), (4.4, -3.2, 1.2), (6, 1.6), (5, 1.8), (3.8, -2.3, .9), (2.7, -2.2, .6), (2.4, .4)
        );
        gun.Slab("guard", guard, 1, Metal, bevel: .14);
        var trigger = Corners((3, .6), (4, .8), (3.9, -.6, .5), (4.3, -1.5, .2), (3.6, -1.6, .2), (2.9, -.5, .6));
        gun.Slab("trigger", trigger, .64, Trim, bevel: .08);

        var side = Smooth(
            (-3.6, .6), (1.6, .4), (1.6, -2), (.6, -5.4), (-.6, -8.8), (-3, -9.6), (-5.4, -9), (-5.4, -6.6), (-4.2, -3)
        );
        var grip = gun.Slab("grip", side, 3, Wood, bevel: .5, soft: true);
        var groove = Smooth((-2.6, -1), (-1, -1.6), (-2, -5), (-3.4, -7.4), (-4, -6), (-3, -3.4));
        grip.Sides.Stroke(groove, Decor > 0 ? Trim : Mix(Wood, Ink, .4), .2);
    }
}
