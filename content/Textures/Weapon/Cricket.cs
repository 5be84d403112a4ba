/*
 * Models a small pistol in several colourings that share one set of outlines. The entries of Looks
 * differ in number, colours, Sheen and Decor, while Build adds the same parts for each, run by the
 * base class when Model or HeldModel is first read. FirstPerson then draws one picture for each
 * name in Layers, and Movements tells how far two of those pictures travel. Outlines are side
 * views with x ahead and y up, whereas a Point is right, up and ahead.
 */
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
            Metal = "#9993BE",
            Legs = "#749478",
            Trim = Amber,
        },
        new Cricket
        {
            Look = 2819022,
            Shell = "#5CD4BA",
            Sheen = Across(1, .25, Mint, "#54B0C0", Blue),
            Body = "#2E3E6F",
            Metal = "#D1C7CF",
            Legs = Cream,
            Trim = Red,
            Decor = 1,
        },
        new Cricket
        {
            Look = 2819023,
            Shell = "#F8B940",
            Sheen = Across(1, .25, Gold, Amber, Red),
            Body = "#443874",
            Metal = "#D1C7CF",
            Legs = "#5BCDBB",
            Trim = Mint,
            Decor = 2,
        },
    ];

    Color Shell,
        Body,
        Metal,
        Legs,
        Trim;
    Paint? Sheen;

    /// <summary>
    /// The looks share this number, so FirstPerson.Points groups them and takes muzzle, layers and
    /// movements from the first one. Those members must therefore not depend on the look.
    /// </summary>
    public override int Id => 1002001;
    /// <summary>
    /// The front of the muzzle band in Barrel: it starts at 18.2 and is 1.5 long, which gives 19.7.
    /// Change them together.
    /// </summary>
    public override Point Muzzle => (0, 5.4, 19.7);
    public override Point ShellPort => (1.6, 7, 3);
    public override Grip Grip =>
        new(FrontTop: (1.9, -1.9), FrontBottom: (.7, -8.4), BackTop: (-4.3, -.6), BackBottom: (-5.4, -8.2), Width: 3.2);
    public override double Slant => 20;
    /// <summary>
    /// Hold.Camera turns this into a place 40 ahead, (600 - 375) * 40 / 764 = 11.8 to the right and
    /// 19.6 below the line of sight.
    /// </summary>
    public override Hold Hold => new((600, 608), Distance: 40, Reach: 68);
    /// <summary>
    /// There is no "fore" here because Support is null, and FirstPerson.Draw would hand that null
    /// to Hands.Support.
    /// </summary>
    public override string[] Layers => ["arm", "magazine", "base", "slide", "hand"];
    public override Dictionary<string, MovingLayer> Movements =>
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
            // The legs go into the last layer, so they lie in front of the slide's picture and
            // stay where they are when it moves back.
            Leg(gun.Layer("hand"), side);
        }
        Barrel(gun);
        Frame(gun);
        Handle(gun);
        Magazine(gun.Layer("magazine"));
    }

    /// The insect's body.
    void Slide(Model gun)
    {
        var side = Smooth(
            (-4, 3), (-4.4, 4.6), (-4, 6.2), (-2.4, 7.1), (2, 7.5), (6.6, 7.5), (8, 7.1), (9.6, 7.5), (11.8, 7), (13.4, 5.4),
            (13.2, 3.6), (12.4, 3), (8, 3), (2, 3)
        );
        var slide = gun.Slab("slide", side, 3.9, Shell, bevel: .5);
        slide.Sheen = Sheen;
        slide.Line = 1.5;
        // Draws five ribs, at -2.2, -.4, 1.4, 3.2 and 5, which end before the seam near 8.
        for (var x = -2.2; x < 6; x += 1.8)
            slide.Sides.Stroke(Curve((x + .5, 7), (x, 5.2), (x + .5, 3.5)), Mix(Shell, Ink, .42), .24);
        slide.Sides.Stroke(Curve((8, 6.8), (7.3, 5), (7.9, 3.4)), Ink, .2);
        // Decor is part of the condition, so a plain look skips the loop. The others get three
        // pairs of dots, at 2.6, 4.4 and 6.2.
        for (var x = 2.6; x < 7 && Decor > 0; x += 1.8)
        {
            slide.Sides.Fill(Circle(x - .3, 4.3, .36), Trim);
            slide.Sides.Fill(Circle(x, 6.2, .42), Trim);
        }
        if (Decor == 2)
            slide.Sides.Fill(Star(11.9, 3.9, .5, .17, count: 4), Light);
    }

    /// An eye and a feeler. `side` is -1 for the left ones.
    void Head(Model gun, int side)
    {
        gun.Wire("feeler", .17, Body, (side * 1.6, 7, 8), (side * 2.2, 9, 8), (side * 3, 10, 6.4), (side * 3.8, 10, 4));
        gun.Ball("bead", .45, Trim, (side * 3.8, 9.9, 3.6));
        var eye = gun.Ball("eye", 1.5, Body, (side * 1.9, 5.9, 8.6), Point.Right * side);
        eye.Over = ["slide"];
        eye.Front.Fill(Circle(-.4, .5, .44), White);
        eye.Front.Fill(Circle(.6, -.5, .24), "#A2DB89");
    }

    /// The insect's knees are the rear sight.
    void Leg(Model gun, int side)
    {
        var shin = Corners((-3, 7, .3), (-4, 7, .3), (-5, 2.4, .2), (-6, 1.6, .2), (-4.3, 1.4, .2));
        gun.Slab("shin", shin, .4, Trim, bevel: .06, x: side * 2.4);
        var outline = Smooth(
            (4.4, 2.2), (5.4, 3.2), (4.2, 4.4), (1, 5.6), (-2.8, 7.2), (-3.9, 7.2), (-3.9, 6.3), (-2, 4.4), (1.6, 2.5)
        );
        var thigh = gun.Slab("thigh", outline, .84, Legs, bevel: .25, soft: true, x: side * 2.4);
        // These are names given to parts, not layers: "shin" and "frame" exist only as parts.
        thigh.Over = ["slide", "shin", "frame"];
        thigh.Sides.Stroke("M3.2,2.9 L3.8,3.8 M1.7,3.85 L2.3,4.6 M.2,4.8 L.8,5.4 M-1.3,5.75 L-.7,6.2", Mix(Legs, Ink, .4), .2);
    }

    void Barrel(Model gun)
    {
        // Starts at 3.8, well inside the slide, whose front is at 13.4. When a shot takes the
        // slide back by 3.4, there is still barrel behind its front edge.
        gun.Lathe("barrel", Line((0, 1.3), (15, 1.3)), Metal, (0, 5.4, 3.8));
        var muzzle = gun.Band("muzzle", "barrel", Line((0, 1.7), (1.5, 1.7)), Trim, (0, 5.4, 18.2));
        muzzle.Front.Fill(Circle(0, 0, .85), Ink);
    }

    void Frame(Model gun)
    {
        var side = Corners((-2.8, 3.5, .4), (-3.9, 1.9, 1), (-1, .5), (10.6, .6, 1), (11.8, 2, .6), (11.8, 3.5, .3));
        var frame = gun.Slab("frame", side, 3.4, Body, bevel: .32);
        frame.Sides.Fill(Corners((6.4, 1.2), (10.4, 1.2), (10.6, 2.1), (6.4, 2.1)).Soft(.2), Lit(Body, .18));
        Screw(frame, -1.6, 1.9);

        var guard = Corners(
            (1.6, 1.1), (2.3, -3, 1.3), (6.2, -3.2, 1.9), (8.8, 1), (7.7, 1.1), (5.9, -2.2, 1.3), (3.1, -2.1, .8), (2.7, 1.1)
        );
        gun.Slab("guard", guard, 1.3, Body, bevel: .2);
        var trigger = Corners((3.7, 1), (5, 1), (4.6, -.6, .8), (5.2, -1.7, .3), (4.4, -1.8, .3), (3.5, -.6, .9));
        gun.Slab("trigger", trigger, .8, Trim, bevel: .1);
    }

    void Handle(Model gun)
    {
        var side = Smooth(
            (-3.6, 2.6), (2.4, 2.4), (2.4, -.5), (1.6, -3.3), (.4, -7.5), (-2.6, -8.2), (-5.8, -8.1), (-5.2, -4.9), (-4, -2),
            (-4.1, .4)
        );
        var grip = gun.Slab("grip", side, 3.5, Lit(Body, .05), bevel: .5, soft: true);
        grip.Over = ["magazine"];
        var leaf = Smooth(
            (-3, -7), (-4.4, -6.9), (-3.4, -3.8), (-2.6, -1.2), (-1.4, .6), (.8, .6), (.9, -1.2), (-.2, -4.1), (-1.2, -6.9)
        );
        grip.Sides.Inked(leaf, Dim(Shell, .25), .16);
        // Each of the four lines is the lowest one moved .55 ahead and 1.6 up, so that they follow
        // the lean of the handle.
        for (var i = 0; i < 4; i++)
            grip.Sides.Stroke(Curve((-3.9, -5.7), (-2.2, -6.1), (-.8, -5.6)).At(.55 * i, 1.6 * i), Body, .24);
    }

    void Magazine(Model gun)
    {
        // Narrower than the grip, 2.9 against 3.5, so it fits inside. Its foot reaches down to -10
        // while the grip ends at -8.2, so it shows below the hand's end of the gun.
        var side = Corners((-3.4, 1), (1, 1), (.6, -8.3, .3), (1, -9.5, .7), (-6, -10, .7), (-6.2, -8.5, .4), (-5, -8));
        gun.Slab("magazine", side, 2.9, Shell, bevel: .3);
    }
}
