/*
 * Builds a revolver as a 3D model from flat slabs and turned shapes, in three looks that share one
 * geometry and differ in colours, Sheen and Decor. Points are (across, up, along), and a slab's
 * outline gives along first, then up. Build puts the fixed pieces on the model itself and the
 * moving ones on named layers; BuildHeld adds further drum frames. Layers, Movements and the build
 * methods are tied together by those names, so a renamed layer has to change in each of them.
 */
namespace Textures.Weapon;

/// The Magpie, a heavy revolver. Its barrel is the bird's tail, and its hammer is the head, which strikes with its beak.
sealed class Magpie : Gun
{
    /// <summary>
    /// Sides puts Look into its picture names, so it must differ between looks. Sides also draws a
    /// picture named after Id for a gun whose Decor is 0; two such looks would claim the same name.
    /// </summary>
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
            Sheen = Across(1, .25, "#3F65A5", Blue, "#56B4C0"),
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
            Sheen = Across(1, .25, "#6B5BB0", Blue, Mint, "#9FDB8B"),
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
    /// <summary>
    /// Nullable because a look may leave it out; Barrel then hands null to the slab, which already
    /// has Tail as its colour.
    /// </summary>
    Paint? Sheen;

    public override int Id => 1001001;
    /// <summary>
    /// Just ahead of the muzzle ring in Barrel, which starts at 23.9, is .6 long and so ends at
    /// 24.5. The height 5.5 is the ring's axis.
    /// </summary>
    public override Point Muzzle => (0, 5.5, 24.6);
    public override Point ShellPort => (2.6, 5, 2);
    /// <summary>
    /// Follows the outline of the grip slab in Handle, whose width is also 3.2; reshape the two
    /// together.
    /// </summary>
    public override Grip Grip =>
        new(FrontTop: (-.6, -.9), FrontBottom: (-2.6, -7.6), BackTop: (-5.3, 1), BackBottom: (-7.9, -7.2), Width: 3.2);
    public override double Slant => 24;
    public override Hold Hold => new((590, 650), Distance: 44, Reach: 170);
    public override Round Round => new(Width: 40, Tip: 35, Length: 81, Gold);
    public override string[] Layers => ["arm", "base", "cylinder", "top", "hammer", "hand"];
    /// <summary>
    /// The cylinder's point is the middle of the drum: height 3.4 as in Drum, and 3.5 halfway
    /// between its ends at .2 and 6.8. Frames and Empty name layers that BuildHeld fills.
    /// </summary>
    public override Dictionary<string, MovingLayer> Movements =>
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

    /// <summary>
    /// The chambers are 60 degrees apart, so turns of 0, 20 and 40 are thirds of a step, and 60
    /// would look like 0 again. Each frame is a whole drum in the same place, so the frames stand
    /// in for one another.
    /// </summary>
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
        var tail = Corners((7, 7.4), (23.6, 7.4, .4), (24, 6.6, .3), (24, 4.4, .4), (22.4, 2.4, 1.8), (7, 1.4));
        var barrel = gun.Slab("barrel", tail, 2.8, Tail, bevel: .5);
        barrel.Sheen = Sheen;
        Feathers(barrel.Sides);
        // Two reflections
        barrel.Sides.Fill("M19.2,5.9 H20.3 L20.8,7 H19.7 Z M20.8,5.9 H21.3 L21.8,7 H21.3 Z", Light, .3);
        var muzzle = gun.Lathe("muzzle", Line((0, 1.35), (.6, 1.35), (.6, .8)), Trim, (0, 5.5, 23.9));
        muzzle.Front.Fill(Circle(0, 0, .85), Ink);

        var rib = gun.Slab("rib", Corners((6.5, 7.2), (22.6, 7.2, .2), (22.6, 8.2, .3), (6.5, 8.2)), 1.1, Dark, bevel: .12);
        // Five slots, at 8.8, 11.1, 13.4, 15.7 and 18; the next, 20.3, is past the limit.
        for (var x = 8.8; x < 19; x += 2.3)
            rib.Sides.Fill(Box(x, 7.45, x + 1.5, 7.85).Soft(.1), Mix(Dark, Ink, .75));
        gun.Slab("sight", Corners((18.8, 8.1), (22.2, 8.1), (22, 9.9, .3), (20.9, 9.8, .5)), .56, Trim, bevel: .06);
    }

    void Feathers(ModelSurface barrel)
    {
        barrel.Stroke(Curve((8, 2.6), (13, 2.6), (18, 3), (21.8, 4.2)), Mix(Tail, Ink, .55), .2);
        barrel.Stroke(Curve((8, 3.7), (13, 3.7), (17.4, 4.1), (20.4, 4.9)), Mix(Tail, Ink, .55), .2);
        barrel.Stroke(Curve((8, 4.9), (12, 4.9), (16, 5.3), (18.6, 5.7)), Mix(Tail, Ink, .55), .2);
        // The trim lines start halfway between the dark ones: 3.15 is the middle of 2.6 and 3.7,
        // and 4.3 that of 3.7 and 4.9. If a dark line moves, its neighbour should too.
        if (Decor > 0)
        {
            barrel.Stroke(Curve((8, 3.15), (13, 3.1), (18, 3.5), (21, 4.4)), Trim, .16);
            barrel.Stroke(Curve((8, 4.3), (12, 4.3), (16.6, 4.7), (19.4, 5.2)), Trim, .16);
        }
        if (Decor == 2)
        {
            barrel.Fill(Star(11.4, 6.2, .75, .25, count: 4), Cream);
            barrel.Fill(Star(14.6, 6.5, .4, .14, count: 4), Cream);
            barrel.Fill(Star(17.2, 6.1, .6, .2, count: 4), Cream);
        }
    }

    void Frame(Model gun)
    {
        var side = Corners((-3.4, 5.4, 1), (-2, 6.8, .6), (7.6, 6.8), (7.6, .2, .8), (5, -.7, 1), (-1.2, -.9, 1), (-3.2, 1, 2));
        var frame = gun.Slab("frame", side, 2.6, Body, bevel: .32);
        Screw(frame, 5.9, -.05);

        // The outline runs down the outside of the guard and back along its inside, so the
        // finger's opening is left out of the shape instead of being painted on.
        var guard = Corners(
            (-.8, -.4), (-.3, -3.4, 1.6), (4.6, -3.8, 2.3), (6.6, -.4), (5.6, -.4), (4.4, -2.9, 1.6), (.7, -2.6, 1), (.5, -.4)
        );
        gun.Slab("guard", guard, 1.1, Body, bevel: .15);
        // The trigger's top is at -.2, above the frame's lower edge near -.8, so no gap shows
        // between them.
        var trigger = Corners((2, -.2), (3.2, -.2), (2.9, -1.6, .6), (3.5, -2.7, .2), (2.8, -2.8, .3), (1.8, -1.4, .9));
        gun.Slab("trigger", trigger, .72, Trim, bevel: .1);
    }

    /// The bird's wing is on the grip, and a ring for a gem below it.
    void Handle(Model gun)
    {
        var side = Smooth(
            (-3.4, 4.4), (-1.4, 2.2), (-.5, -.5), (-1, -2.9), (-2.2, -5.5), (-3.2, -7.9), (-5.8, -8.9), (-8.4, -8.1),
            (-8.4, -6), (-6.6, -3.3), (-5.6, -.5), (-5.2, 2.4), (-4.6, 4.4)
        );
        var grip = gun.Slab("grip", side, 3.2, Dark, bevel: .6, soft: true);
        var wing = Smooth((-3.5, 2), (-2, -.5), (-2.4, -2.9), (-3.7, -5), (-5.2, -5.5), (-5.6, -4), (-4.8, -1.7), (-4.4, .4));
        grip.Sides.Inked(wing, Cream, .18);
        grip.Sides.Stroke(Curve((-2.6, -1.6), (-3.5, -2.3), (-4.3, -2.5)), Tail, .42);
        grip.Sides.Stroke(Curve((-2.8, -2.8), (-3.7, -3.4), (-4.5, -3.5)), Tail, .42);
        grip.Sides.Stroke(Curve((-3, -4), (-3.9, -4.5), (-4.7, -4.5)), Tail, .42);
        Screw(grip, -5.8, -7, color: Trim);

        // The ring starts inside the grip and comes down to -10.2. Both gems reach above that
        // height, so they touch the ring: the small one's top is at -10.6 + .6 = -10.
        gun.Wire("ring", .2, Trim, (0, -8.5, -6.2), (0, -9.4, -6.9), (0, -10.2, -6.2), (0, -9.4, -5.4), (0, -8.5, -6.1));
        if (Decor == 1)
            gun.Ball("gem", .6, Red, (0, -10.6, -6.2));
        if (Decor == 2)
            gun.Ball("gem", .8, Mint, (0, -10.6, -6.2));
    }

    /// The first chambers are the first to be loaded again.
    void Drum(Model gun, double turn = 0, int empty = 0)
    {
        var drum = gun.Lathe("cylinder", Line((.2, 2.6), (.5, 3.1), (6.3, 3.1), (6.8, 2.6)), Cylinder, (0, 3.4, 0));
        drum.Line = 1.3;
        // From the side the drum lies within the frame's outline, so it has to be put over the
        // frame. These are the names given to the slabs.
        drum.Over = ["frame", "barrel"];
        for (var chamber = 0; chamber < 6; chamber++)
        {
            var at = chamber * 60 + turn;
            var (x, y) = Corner.Around(0, 0, 1.9, at - 30);
            // With empty at 2, chambers 0 and 1 are dark and 2 to 5 are Amber.
            drum.Back.Inked(Circle(x, y, .72), chamber < empty ? "#21193F" : Amber);
            // A groove, the light on its edge, and a notch. Here x is the angle, and y the place on the axis.
            drum.Round.Fill(((Shape)"M0,2.8 L7,3.1 L11.5,3.9 V6.2 H-11.5 V3.9 L-7,3.1 Z").At(at, 0), Mix(Cylinder, Ink, .5));
            // The light covers the last 4.5 degrees of the groove, which reaches 11.5 to either
            // side. The notch spans 24 to 36, so its middle is halfway to the next groove.
            drum.Round.Fill(Box(at + 7, 3.8, at + 11.5, 6.2), Lit(Cylinder, .5));
            drum.Round.Fill(Box(at + 24, 1, at + 36, 1.8), Mix(Cylinder, Ink, .62));
        }
    }

    /// What lies over the cylinder.
    void Top(Model gun)
    {
        // Repeats the rear corners of the frame's outline and stops at .1, just short of the
        // drum's start at .2. A change to the back of the frame belongs here too.
        var side = Corners((-3.4, 5.4, 1), (-2, 6.8, .6), (.1, 6.8), (.1, -.6, .4), (-1.2, -.9, 1), (-3.2, 1, 2));
        var shield = gun.Slab("shield", side, 2.7, Body, bevel: .32);
        shield.Over = ["cylinder"];
        Screw(shield, -1.5, 5.2, .48);
        if (Decor > 0)
        {
            shield.Sides.Stroke(Curve((-2.4, 3.6), (-1.4, 2.6), (-1.2, 1), (-.2, .2)), Trim, .2);
            shield.Sides.Stroke(Curve((-2.5, 2.3), (-1.9, 1.4), (-1.6, .6)), Trim, .2);
        }
        // The drum's top is at 3.4 + 3.1 = 6.5, so a strap from 6 to 8 crosses its upper edge.
        gun.Slab("strap", Corners((-.6, 6), (8.4, 6), (8.4, 8, .3), (.2, 8, .6)), 2.3, Body, bevel: .28).Over = ["cylinder"];
        gun.Slab("notch", Corners((1.6, 7.9), (3.6, 7.9), (3.4, 8.9, .2), (1.9, 8.9, .3)), 1.5, Dark, bevel: .12);
    }

    void Hammer(Model gun)
    {
        var side = Smooth(
            (-3.9, 5.8), (-1.9, 5.8), (-1.5, 7.4), (-1.3, 8.9), (-2, 10), (-3.3, 10.4), (-4.6, 10), (-6.6, 10.6, 0),
            (-5.4, 8.9), (-4.2, 8)
        );
        var head = gun.Slab("hammer", side, 1.5, Dark, bevel: .18);
        head.Line = 1.2;
        head.Sides.Inked(Circle(-2.6, 9, .6), Cream);
        // The pupil sits .2 ahead of the eye's middle, towards the beak, and comes after the Cream
        // disc that would cover it.
        head.Sides.Fill(Circle(-2.4, 8.95, .27), Ink);
        gun.Slab("beak", Corners((-1.6, 9.4), (.9, 7.9, .25), (-1.4, 7.6, .2)), .84, Trim, bevel: .1).Line = 1.2;
    }
}
