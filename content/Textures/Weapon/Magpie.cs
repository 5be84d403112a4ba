using Drawing;
using Drawing.Models;
using static Drawing.Colors;
using static Drawing.Shape;

namespace Textures.Weapon;

/// The Magpie, a heavy revolver. Its barrel is the bird's tail, and its hammer is the head, which strikes with its beak.
sealed class Magpie : Gun
{
    public static readonly Gun[] Looks =
    [
        new Magpie
        {
            Look = 2819011,
            Body = Steel,
            Dark = "#413C6E",
            Tail = "#3C609E",
            Cylinder = "#928CB6",
            Trim = Amber,
        },
        new Magpie
        {
            Look = 2819012,
            Body = "#AFA7C4",
            Dark = "#2A3664",
            Tail = "#4572B8",
            Sheen = Paint.Across(1, .25, "#3F65A5", Blue, "#56B4C0"),
            Cylinder = "#CCC2CD",
            Trim = Gold,
            Decor = 1,
        },
        new Magpie
        {
            Look = 2819013,
            Body = "#383260",
            Dark = "#3C3268",
            Tail = "#416AAC",
            Sheen = Paint.Across(1, .25, "#6B5BB0", Blue, Mint, "#9FDB8B"),
            Cylinder = "#F8B940",
            Trim = Gold,
            Decor = 2,
        },
    ];

    Color Body,
        Dark,
        Tail,
        Cylinder,
        Trim;
    Paint? Sheen;

    // A groove of the cylinder and the light on its edge. x is the angle, and y the place on the axis.
    static readonly Shape s_groove = "M0,2.8 L7,3.1 L11.5,3.9 V6.2 H-11.5 V3.9 L-7,3.1 Z";
    static readonly Shape s_grooveLight = "M11.5,3.9 V6.2 H7 V3.6 Z";

    public override int Id => 1001001;
    public override Point Muzzle => (0, 5.5, 24.6);
    public override Point ShellPort => (2.6, 5, 2);
    public override Grip Grip => new((-.6, -.9), (-2.6, -7.6), (-5.3, 1), (-7.9, -7.2), 3.2);
    public override Pose Pose => new(29, 11);
    public override double Slant => 24;
    public override Hold Hold => new((590, 650), 44, 170);
    public override Round Round => new(Width: 40, Tip: 35, Length: 81, Gold);
    public override string[] Layers => ["arm", "base", "cylinder", "top", "hammer", "hand"];
    public override Dictionary<string, Movement> Movements =>
        new()
        {
            ["cylinder"] = new((0, 3.4, 3.5))
            {
                Open = (-82, 41),
                Frames = ["cylinder", "cylinder1", "cylinder2"],
                Empty = ["empty1", "empty2", "empty3", "empty4", "empty5", "empty6"],
            },
            ["hammer"] = new((0, 7, -3)) { Way = (0, -1, -2) },
        };

    protected override void Build(Model gun)
    {
        Barrel(gun);
        Frame(gun);
        Handle(gun);
        Drum(gun.Layer("cylinder"));
        Top(gun.Layer("top"));
        Hammer(gun.Layer("hammer"));
    }

    protected override void BuildHeld(Model gun)
    {
        Build(gun);
        Drum(gun.Layer("cylinder1"), turn: 20);
        Drum(gun.Layer("cylinder2"), turn: 40);
        for (var count = 1; count <= 6; count++)
            Drum(gun.Layer($"empty{count}"), empty: count);
    }

    void Barrel(Model gun)
    {
        var barrel = gun.Slab(
            "barrel",
            Corners((7, 7.4), (23.6, 7.4, .4), (24, 6.6, .3), (24, 4.4, .4), (22.4, 2.4, 1.8), (7, 1.4)),
            2.8,
            Tail,
            bevel: .5
        );
        barrel.Sheen = Sheen;
        foreach (
            var feather in new[]
            {
                Curve((8, 2.6), (13, 2.6), (18, 3), (21.8, 4.2)),
                Curve((8, 3.7), (13, 3.7), (17.4, 4.1), (20.4, 4.9)),
                Curve((8, 4.9), (12, 4.9), (16, 5.3), (18.6, 5.7)),
            }
        )
            barrel.Sides.Stroke(feather, Mix(Tail, Ink, .55), .2);
        if (Decor > 0)
        {
            barrel.Sides.Stroke(Curve((8, 3.15), (13, 3.1), (18, 3.5), (21, 4.4)), Trim, .16);
            barrel.Sides.Stroke(Curve((8, 4.3), (12, 4.3), (16.6, 4.7), (19.4, 5.2)), Trim, .16);
        }
        if (Decor == 2)
            foreach (var (x, y, size) in new[] { (11.4, 6.2, .75), (14.6, 6.5, .4), (17.2, 6.1, .6) })
                barrel.Sides.Fill(Star(x, y, size, size * .34, 4), Cream);
        Shine(barrel, 19.2, 5.9, 7);
        gun.Lathe("muzzle", Line((0, 1.35), (.6, 1.35), (.6, .8)), Trim, (0, 5.5, 23.9)).Front.Fill(Circle(0, 0, .85), Ink);
        var rib = gun.Slab("rib", Corners((6.5, 7.2), (22.6, 7.2, .2), (22.6, 8.2, .3), (6.5, 8.2)), 1.1, Dark, bevel: .12);
        for (var x = 8.8; x < 19; x += 2.3)
            rib.Sides.Fill(Box(x, 7.45, x + 1.5, 7.85).Soft(.1), Mix(Dark, Ink, .75));
        gun.Slab("sight", Corners((18.8, 8.1), (22.2, 8.1), (22, 9.9, .3), (20.9, 9.8, .5)), .56, Trim, bevel: .06);
    }

    void Frame(Model gun)
    {
        var frame = gun.Slab(
            "frame",
            Corners((-3.4, 5.4, 1), (-2, 6.8, .6), (7.6, 6.8), (7.6, .2, .8), (5, -.7, 1), (-1.2, -.9, 1), (-3.2, 1, 2)),
            2.6,
            Body,
            bevel: .32
        );
        Screw(frame, 5.9, -.05);
        gun.Slab(
            "guard",
            Corners(
                (-.8, -.4), (-.3, -3.4, 1.6), (4.6, -3.8, 2.3), (6.6, -.4), (5.6, -.4), (4.4, -2.9, 1.6), (.7, -2.6, 1),
                (.5, -.4)
            ),
            1.1,
            Body,
            bevel: .15
        );
        gun.Slab(
            "trigger",
            Corners((2, -.2), (3.2, -.2), (2.9, -1.6, .6), (3.5, -2.7, .2), (2.8, -2.8, .3), (1.8, -1.4, .9)),
            .72,
            Trim,
            bevel: .1
        );
    }

    void Handle(Model gun)
    {
        var grip = gun.Slab(
            "grip",
            Smooth(
                (-3.4, 4.4), (-1.4, 2.2), (-.5, -.52), (-1, -2.92), (-2.2, -5.5), (-3.2, -7.91), (-5.8, -8.94), (-8.4, -8.08),
                (-8.4, -6.02), (-6.6, -3.27), (-5.6, -.52), (-5.2, 2.4), (-4.6, 4.4)
            ),
            3.2,
            Dark,
            bevel: .6,
            soft: true
        );
        var wing = Smooth(
            (-3.5, 2), (-2, -.52), (-2.4, -2.92), (-3.7, -4.99), (-5.2, -5.5), (-5.6, -3.96), (-4.8, -1.72), (-4.4, .4)
        );
        grip.Sides.Inked(wing, Cream, .18);
        for (var i = 0; i < 3; i++)
            grip.Sides.Stroke(
                Curve((-2.6 - .2 * i, -1.6 - 1.2 * i), (-3.5 - .2 * i, -2.3 - 1.1 * i), (-4.3 - .2 * i, -2.5 - i)),
                Tail,
                .42
            );
        Screw(grip, -5.8, -7, .45, color: Trim);
        gun.Wire("ring", .2, Trim, (0, -8.5, -6.2), (0, -9.4, -6.9), (0, -10.2, -6.2), (0, -9.4, -5.4), (0, -8.5, -6.1));
        if (Decor > 0)
            gun.Ball("gem", Decor == 1 ? .6 : .8, Decor == 1 ? Red : Mint, (0, -10.6, -6.2));
    }

    /// The first chambers are the ones that are loaded first.
    void Drum(Model gun, double turn = 0, int empty = 0)
    {
        var drum = gun.Lathe("cylinder", Line((.2, 2.6), (.5, 3.1), (6.3, 3.1), (6.8, 2.6)), Cylinder, (0, 3.4, 0));
        drum.Line = 1.3;
        drum.Over = ["frame", "barrel"];
        for (var chamber = 0; chamber < 6; chamber++)
        {
            var at = chamber * 60 + turn;
            var (x, y) = Corner.Around(0, 0, 1.9, at - 30);
            drum.Back.Inked(Circle(x, y, .72), chamber < empty ? "#21193F" : Amber);
            drum.Round.Fill(s_groove.At(at, 0), Mix(Cylinder, Ink, .5));
            drum.Round.Fill(s_grooveLight.At(at, 0), Lit(Cylinder, .5));
            drum.Round.Fill(Box(at + 24, 1, at + 36, 1.8), Mix(Cylinder, Ink, .62));
        }
    }

    void Top(Model gun)
    {
        var shield = gun.Slab(
            "shield",
            Corners((-3.4, 5.4, 1), (-2, 6.8, .6), (.1, 6.8), (.1, -.6, .4), (-1.2, -.9, 1), (-3.2, 1, 2)),
            2.68,
            Body,
            bevel: .32
        );
        shield.Over = ["cylinder"];
        Screw(shield, -1.5, 5.2, .48);
        if (Decor > 0)
        {
            shield.Sides.Stroke(Curve((-2.4, 3.6), (-1.4, 2.6), (-1.2, 1), (-.2, .2)), Trim, .2);
            shield.Sides.Stroke(Curve((-2.5, 2.3), (-1.9, 1.4), (-1.6, .6)), Trim, .2);
        }
        gun.Slab("strap", Corners((-.6, 6), (8.4, 6), (8.4, 8, .3), (.2, 8, .6)), 2.3, Body, bevel: .28).Over = ["cylinder"];
        gun.Slab("notch", Corners((1.6, 7.9), (3.6, 7.9), (3.4, 8.9, .2), (1.9, 8.9, .3)), 1.5, Dark, bevel: .12);
    }

    void Hammer(Model gun)
    {
        var head = gun.Slab(
            "hammer",
            Smooth(
                (-3.9, 5.8), (-1.9, 5.8), (-1.5, 7.4), (-1.3, 8.9), (-2, 10), (-3.3, 10.4), (-4.6, 10), (-6.6, 10.6, 0),
                (-5.4, 8.9), (-4.2, 8)
            ),
            1.5,
            Dark,
            bevel: .18
        );
        head.Line = 1.2;
        head.Sides.Inked(Circle(-2.6, 9, .6), Cream);
        head.Sides.Fill(Circle(-2.4, 8.95, .27), Ink);
        gun.Slab("beak", Corners((-1.6, 9.4), (.9, 7.9, .25), (-1.4, 7.6, .2)), .84, Trim, bevel: .1).Line = 1.2;
    }
}
