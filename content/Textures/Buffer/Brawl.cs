/*
 * Paints the pictures of the buffs, one method for each, mostly by combining things that helpers
 * draw, such as guns, a stuffed figure, a target or a pillow. A helper draws around its own
 * origin, and the caller first moves, turns and scales the canvas with At. A using holds the place
 * that At returns, so it ends with its block, or with the method where it is a declaration, and
 * nested places add up. Later shapes cover earlier ones, so the order of the blocks decides what
 * lies in front.
 */
using Textures.PropIcon;

namespace Textures.Buffer;

/// The buffs that players can choose in a brawl.
static class Brawl
{
    /// A pistol with a boxing glove.
    [Brawl(1, y: -4, scale: .98)]
    static void StrongerGun(Canvas canvas)
    {
        using var turned = canvas.At(0, 10, turn: -24);
        // Comes first, so that the glove and the pistol hide its ends. The start at (14, 3) lies
        // under the slide, which reaches to x -40 + 98 * .68 = 26.6.
        var spring = Line((14, 3), (24, -27), (34, 3), (44, -27), (54, 3));
        canvas.Cord(spring, Silver, 7, bright: 0);
        using (canvas.At(52, -12, turn: 90, scale: .7))
            canvas.BoxingGlove();
        using (canvas.At(-40, 16, scale: .68))
            Pistol(canvas);
    }

    /// <summary>
    /// Builds the gun so that each part hides where the one before it begins: the frame covers the
    /// top of the grip, and the slide, down to y -18, the top of the frame at -26.
    /// </summary>
    static void Pistol(Canvas canvas)
    {
        const string Trigger = "M-22,4 C-18,44 28,44 30,2";
        canvas.Cord(Trigger, Tin, 9, bright: 0);
        var grip = Corners((-88, -16, 6), (-22, -16, 6), (-34, 84, 12), (-100, 78, 14));
        var inlay = Corners((-74, 8), (-42, 8), (-50, 62), (-84, 58)).Soft(6);
        canvas.Glossy(grip, "#5F59AB", shadow: 8, inside: () => canvas.Fill(inlay, Navy, .45));
        canvas.Glossy(Box(-70, -26, 80, 2).Soft(7), Tin, shadow: 6);
        var slide = Corners((-98, -60, 12), (92, -60, 8), (98, -18, 6), (-98, -18, 8));
        canvas.Glossy(slide, "#B9B4F2", shadow: 8, inside: () => canvas.Stroke(Line((-98, -30), (98, -30)), Amber, 9));
        canvas.Stroke("M-76,-52 L-79,-38 M-62,-52 L-65,-38 M-48,-52 L-51,-38", Ink, 5);
        canvas.Flat(Box(66, -72, 80, -58).Soft(3), Tin);
    }

    /// Crossed rifles with a boxing glove.
    [Brawl(2, y: -4, scale: .96)]
    static void StrongerGuns(Canvas canvas)
    {
        using (canvas.At(0, 4, turn: -42, scale: .94))
            Rifle(canvas);
        using (canvas.At(0, 4, turn: 42, scale: .94, mirrored: true))
            Rifle(canvas);
        using (canvas.At(-2, 42, scale: .68))
            canvas.BoxingGlove();
    }

    static void Rifle(Canvas canvas)
    {
        canvas.Glossy(Corners((-126, -24, 8), (-58, -24, 4), (-58, 12, 4), (-118, 40, 10)), "#E0934F", shadow: 7);
        canvas.Glossy(Box(44, -25, 134, -4).Soft(5), "#B3AFF0", shadow: 4);
        var stripe = Line((-66, -6), (70, -6));
        canvas.Glossy(Box(-66, -36, 60, 8).Soft(10), "#CFCBFA", shadow: 8, inside: () => canvas.Stroke(stripe, Amber, 10));
    }

    [Brawl(4, y: -4, scale: .86)]
    static void LessDamage(Canvas canvas) => Tricks.Umbrella(canvas);

    // Stuffed figures show which part is hurt more or less: those with a target more, those with a pillow less

    [Brawl(3, y: -4, scale: .9)]
    static void WeakBody(Canvas canvas)
    {
        Dummy(canvas);
        canvas.Stroke("M-25,-71 L-11,-57 M-11,-71 L-25,-57 M11,-71 L25,-57 M25,-71 L11,-57 M-14,-38 H14", Ink, 6);
        using (canvas.At(0, 30))
            Target(canvas);
    }

    [Brawl(11, y: -4, scale: .9)]
    static void WeakHead(Canvas canvas)
    {
        // Has no face, because the target, with a radius of 38 * .9 = 34.2, would hide the middle
        // of the head.
        Dummy(canvas);
        using (canvas.At(0, -60, scale: .9))
            Target(canvas);
    }

    /// <summary>
    /// The circles go from large to small, so that rings of 11 and 13 stay visible around the
    /// middle. In the opposite order the largest would hide the others.
    /// </summary>
    static void Target(Canvas canvas)
    {
        canvas.Inked(Circle(0, 0, 38), Paper, 7);
        canvas.Fill(Circle(0, 0, 27), Red);
        canvas.Fill(Circle(0, 0, 14), Paper);
        canvas.Spark(30);
    }

    [Brawl(5, y: 4, scale: .9)]
    static void PaddedBody(Canvas canvas)
    {
        HappyDummy(canvas);
        using (canvas.At(0, 34, turn: -6))
            Pillow(canvas);
    }

    [Brawl(12, y: 4, scale: .9)]
    static void PaddedHead(Canvas canvas)
    {
        HappyDummy(canvas);
        // The pillow reaches down to about y -70 in the middle, so it rests on the head, whose top
        // is at -106, and leaves the smile free.
        using (canvas.At(0, -100, turn: -10, scale: .66))
            Pillow(canvas);
    }

    static void Pillow(Canvas canvas)
    {
        const string Cloth = "M-74,-52 C-30,-40 30,-40 74,-52 C62,-20 62,20 74,52 C30,42 -30,42 -74,52 C-62,20 -62,-20 -74,-52 Z";
        canvas.Glossy(Cloth, Soft("#B9DCFF", "#7FA9E6"), shadow: 10, inside: () => canvas.Stroke("M-38,-60 V60 M38,-60 V60", White, 15, .8));
        // Not drawn inside the cloth: the ribbon reaches 77 to either side, where the curved cloth
        // reaches about 65, so its ends stick out.
        canvas.Glossy(Box(-77, -8, 77, 8).Soft(7), Amber, shadow: 3, light: 0);
        canvas.Glossy(Circle(0, 0, 15), Amber, shadow: 4);
    }

    static void HappyDummy(Canvas canvas)
    {
        Dummy(canvas);
        // The arcs of the eyes are centred on angle 0 and that of the mouth on 180, halfway from
        // 110 to 250, so they bend in opposite ways.
        canvas.Stroke(Arc(-18, -60, 9, -70, 70) + Arc(18, -60, 9, -70, 70) + Arc(0, -50, 14, 110, 250), Ink, 6);
    }

    static void Dummy(Canvas canvas)
    {
        const string Sackcloth = "#F0C386";
        canvas.Cord(Line((0, 60), (0, 112)), "#B9764C", 18);
        // Longer than the body is wide, so that its ends stick out as arms once the body is
        // painted over it.
        canvas.Cord(Line((-80, 2), (80, 2)), "#E9B878", 30);
        const string Body = "M-52,-18 C-30,-30 30,-30 52,-18 C60,20 54,66 40,82 C16,92 -16,92 -40,82 C-54,66 -60,20 -52,-18 Z";
        canvas.Glossy(Body, Sackcloth, shadow: 12);
        canvas.Glossy(Oval(0, -62, 46, 44), Sackcloth, shadow: 10);
    }

    [Brawl(6, y: -6, scale: .96)]
    public static void WingedShoe(Canvas canvas)
    {
        using (canvas.At(-26, 12, turn: 12, scale: .92))
            canvas.Wing();
        using (canvas.At(-18, 12, turn: -12, scale: 1.55))
            canvas.Sneaker();
    }

    /// A bullet that flies like a rocket.
    [Brawl(7, y: -8, scale: .94)]
    static void FasterShots(Canvas canvas)
    {
        using var turned = canvas.At(16, -16, turn: 45);
        canvas.Flat("M-32,44 C-44,84 -20,96 -24,124 C-4,116 0,104 2,96 C10,108 14,112 26,118 C22,92 44,82 32,44 Z", "#FF7A2B");
        canvas.Fill("M-18,46 C-24,74 -8,82 -8,98 C10,86 22,74 18,46 Z", Gold);
        foreach (var fin in Both(Corners((28, 4), (58, 44), (54, 64), (28, 50)).Soft(5)))
            canvas.Glossy(fin, Blue, shadow: 5);
        canvas.Bullet(132, 68);
    }

    [Brawl(8, y: -8, scale: .96)]
    static void WingedMagazine(Canvas canvas)
    {
        using (canvas.At(-16, 6, turn: 8, scale: 1.02))
            canvas.Wing();
        using (canvas.At(12, -8, turn: 14, scale: .9))
            canvas.Magazine();
    }

    [Brawl(9, y: -8)]
    static void MoreHealth(Canvas canvas)
    {
        using (canvas.At(0, 6))
            canvas.RedHeart(84);
        // Merged makes one cross of the two bars, which share the centre (0, 4), so that no
        // outline runs through its middle.
        canvas.Glossy(Merged(Box(-13, -30, 13, 38).Soft(5), Box(-34, -9, 34, 17).Soft(5)), Cream, shadow: 4, light: 0);
    }

    /// A parcel in the shape of a gun.
    [Brawl(10, y: -8, scale: .86)]
    static void NewGun(Canvas canvas)
    {
        using var turned = canvas.At(2, 14, turn: -10);
        var parcel = Corners(
            (-100, -60), (94, -60), (98, -14), (44, -14), (26, 28),
            (-26, 28), (-36, 84), (-104, 78), (-88, -14), (-102, -18)
        );
        canvas.Glossy(parcel.Soft(10), "#F2584A", shadow: 10, inside: Wrapping);
        // The cast gives the collection a type, which var needs here. For -1 the points go left
        // from x -2 to -24 and -56, and for 1 they go right to 20 and 52.
        foreach (var loop in (double[])[-1, 1])
            canvas.Glossy(Smooth((-2, -62), (-2 + loop * 22, -96), (-2 + loop * 54, -94), (-2 + loop * 46, -66)), Gold, shadow: 6);
        canvas.Glossy(Circle(-2, -66, 13), Gold, shadow: 3);

        void Wrapping()
        {
            foreach (var (x, y) in new[] { (-78, -40), (-44, -24), (40, -42), (72, -26), (-70, 16), (-52, 50), (-84, 66), (2, 2) })
                canvas.Fill(Circle(x, y, 7), "#FFD9C8");
            // Follows the dots, so that the ribbon covers those in its way. Its ends lie beyond
            // the parcel, whose outline cuts them off.
            canvas.Stroke("M-2,-80 V60 M-110,34 L0,38", Gold, 21);
        }
    }
}
