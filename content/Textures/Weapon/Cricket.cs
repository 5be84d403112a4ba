using Drawing;
using Drawing.Models;
using static Drawing.Colors;
using static Drawing.Shape;

namespace Textures.Weapon;

/// The Cricket, a small fast pistol with an insect's feelers and legs.
sealed class Cricket : Gun
{
    public static readonly Gun[] Looks =
    [
        new Cricket
        {
            Look = 2819021,
            Shell = "#96C884",
            Body = "#454074",
            Barrel = "#9993BE",
            Legs = "#749478",
            Trim = Amber,
        },
        new Cricket
        {
            Look = 2819022,
            Shell = "#5CD4BA",
            Sheen = Paint.Across(1, .25, Mint, "#54B0C0", Blue),
            Body = "#2E3E6F",
            Barrel = "#D1C7CF",
            Legs = Cream,
            Trim = Red,
            Decor = 1,
        },
        new Cricket
        {
            Look = 2819023,
            Shell = "#F8B940",
            Sheen = Paint.Across(1, .25, Gold, Amber, Red),
            Body = "#443874",
            Barrel = "#D1C7CF",
            Legs = "#5BCDBB",
            Trim = Mint,
            Decor = 2,
        },
    ];

    Color Shell,
        Body,
        Barrel,
        Legs,
        Trim;
    Paint? Sheen;

    public override int Id => 1002001;
    public override Point Muzzle => (0, 5.4, 19.7);
    public override Point ShellPort => (1.6, 7, 3);
    public override Grip Grip => new((1.9, -1.9), (.7, -8.4), (-4.3, -.6), (-5.4, -8.2), 3.2);
    public override Pose Pose => new(24, 9);
    public override double Slant => 20;
    public override Hold Hold => new((600, 608), 40, 68);
    public override string[] Layers => ["arm", "magazine", "base", "slide", "hand"];
    public override Dictionary<string, Movement> Movements =>
        new()
        {
            ["slide"] = new((0, 5, 4)) { Way = (0, 0, -3.4) },
            ["magazine"] = new((0, -8, -3)) { Way = (0, -15, -4) },
        };

    protected override void Build(Model gun)
    {
        Slide(gun.Layer("slide"));
        foreach (var side in new[] { -1, 1 })
        {
            Head(gun.Layer("slide"), side);
            Leg(gun.Layer("hand"), side);
        }
        gun.Lathe("barrel", Line((0, 1.3), (15, 1.3)), Barrel, (0, 5.4, 3.8));
        gun.Band("muzzle", "barrel", Line((0, 1.7), (1.5, 1.7)), Trim, (0, 5.4, 18.2)).Front.Fill(Circle(0, 0, .85), Ink);
        Frame(gun);
        Handle(gun);
        gun.Layer("magazine")
            .Slab(
                "magazine",
                Corners((-3.4, 1), (1, 1), (.6, -8.28, .3), (1, -9.51, .7), (-6, -10, .7), (-6.2, -8.53, .4), (-5, -8.04)),
                2.9,
                Shell,
                bevel: .3
            );
    }

    void Slide(Model gun)
    {
        var slide = gun.Slab(
            "slide",
            Smooth(
                (-4, 3), (-4.4, 4.6), (-4, 6.2), (-2.4, 7.1), (2, 7.5), (6.6, 7.5), (8, 7.1), (9.6, 7.5), (11.8, 7),
                (13.4, 5.4), (13.2, 3.6), (12.4, 3), (8, 3), (2, 3)
            ),
            3.9,
            Shell,
            bevel: .5
        );
        slide.Sheen = Sheen;
        slide.Line = 1.5;
        for (var x = -2.2; x < 6; x += 1.8)
            slide.Sides.Stroke(Curve((x + .5, 7), (x, 5.2), (x + .5, 3.5)), Mix(Shell, Ink, .42), .24);
        slide.Sides.Stroke(Curve((8, 6.8), (7.3, 5), (7.9, 3.4)), Ink, .2);
        if (Decor > 0)
            for (var x = 2.6; x < 7; x += 1.8)
            {
                slide.Sides.Fill(Circle(x - .3, 4.3, .36), Trim);
                slide.Sides.Fill(Circle(x, 6.2, .42), Trim);
            }
        if (Decor == 2)
            slide.Sides.Fill(Star(11.9, 3.9, .5, .17, 4), Light);
    }

    /// One half of the insect's head. `side` is -1 at the left.
    void Head(Model gun, int side)
    {
        gun.Wire("feeler", .17, Body, (side * 1.6, 7, 8), (side * 2.2, 9, 8), (side * 3, 10, 6.4), (side * 3.8, 10, 4));
        gun.Ball("bead", .45, Trim, (side * 3.8, 9.9, 3.6));
        var eye = gun.Ball("eye", 1.5, Body, (side * 1.9, 5.9, 8.6), Point.Right * side);
        eye.Over = ["slide"];
        eye.Front.Fill(Circle(-.4, .5, .44), White);
        eye.Front.Fill(Circle(.6, -.5, .24), "#A2DB89");
    }

    /// One of the insect's legs. The knees are the rear sight.
    void Leg(Model gun, int side)
    {
        gun.Slab(
            "shin",
            Corners((-3, 7, .3), (-4, 7, .3), (-5, 2.4, .2), (-6, 1.6, .2), (-4.3, 1.4, .2)),
            .4,
            Trim,
            bevel: .06,
            x: side * 2.4
        );
        var thigh = gun.Slab(
            "thigh",
            Smooth((4.4, 2.2), (5.4, 3.2), (4.2, 4.4), (1, 5.6), (-2.8, 7.2), (-3.9, 7.2), (-3.9, 6.3), (-2, 4.4), (1.6, 2.5)),
            .84,
            Legs,
            bevel: .25,
            soft: true,
            x: side * 2.4
        );
        thigh.Over = ["slide", "shin", "frame"];
        for (var i = 0; i < 4; i++)
            thigh.Sides.Stroke(Line((3.2 - 1.5 * i, 2.9 + .95 * i), (3.8 - 1.5 * i, 3.8 + .8 * i)), Mix(Legs, Ink, .4), .2);
    }

    void Frame(Model gun)
    {
        var frame = gun.Slab(
            "frame",
            Corners((-2.8, 3.5, .4), (-3.9, 1.9, 1), (-1, .5), (10.6, .6, 1), (11.8, 2, .6), (11.8, 3.5, .3)),
            3.4,
            Body,
            bevel: .32
        );
        frame.Sides.Fill(Corners((6.4, 1.2), (10.4, 1.2), (10.6, 2.1), (6.4, 2.1)).Soft(.2), Lit(Body, .18));
        Screw(frame, -1.6, 1.9);
        gun.Slab(
            "guard",
            Corners(
                (1.6, 1.1), (2.3, -3, 1.3), (6.2, -3.2, 1.9), (8.8, 1), (7.7, 1.1), (5.9, -2.2, 1.3), (3.1, -2.1, .8),
                (2.7, 1.1)
            ),
            1.3,
            Body,
            bevel: .2
        );
        gun.Slab(
            "trigger",
            Corners((3.7, 1), (5, 1), (4.6, -.6, .8), (5.2, -1.7, .3), (4.4, -1.8, .3), (3.5, -.6, .9)),
            .8,
            Trim,
            bevel: .1
        );
    }

    void Handle(Model gun)
    {
        var grip = gun.Slab(
            "grip",
            Smooth(
                (-3.6, 2.6), (2.4, 2.4), (2.4, -.49), (1.6, -3.28), (.4, -7.54), (-2.6, -8.2), (-5.8, -8.12), (-5.2, -4.92),
                (-4, -1.97), (-4.1, .4)
            ),
            3.5,
            Lit(Body, .05),
            bevel: .5,
            soft: true
        );
        grip.Over = ["magazine"];
        grip.Sides.Inked(
            Smooth(
                (-3, -7.05), (-4.4, -6.89), (-3.4, -3.77), (-2.6, -1.15), (-1.4, .6), (.8, .6), (.9, -1.15), (-.2, -4.1),
                (-1.2, -6.89)
            ),
            Dim(Shell, .25),
            .16
        );
        for (var i = 0; i < 4; i++)
            grip.Sides.Stroke(
                Curve((-3.9 + .55 * i, -5.7 + 1.6 * i), (-2.2 + .6 * i, -6.1 + 1.6 * i), (-.8 + .5 * i, -5.6 + 1.6 * i)),
                Body,
                .24
            );
    }
}
