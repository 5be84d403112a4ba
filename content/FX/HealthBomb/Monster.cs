/*
 * Draws the four pictures of a bite, and the two halves of a broken heart. The three methods for
 * the mouth all start with `Body`, which paints fuse and skin, and then lay mouth and eyes over
 * it, so `Body` has to come first. The halves of the heart don't use it, but share one line for
 * their broken edge.
 */
namespace FX.HealthBomb;

/// The bomb that eats health: it bites into a heart, chews, and licks its lips.
static class Monster
{
    /// <summary>
    /// `Jaws` paints with this and with `Skin` too, so a new colour here also changes the jaws that
    /// close over the screen.
    /// </summary>
    public const string Gum = "#D9456E";

    public static readonly Paint Skin = Soft("#8079CC", "#5A50A8");

    [Sprite("bite1", 250, 250, -40, 92, Scale = .73)]
    [Sprite("bite2", 250, 250, -26, 63, Scale = .73)]
    static void Biting(Canvas canvas, int top, int bottom)
    {
        Body(canvas, 108, 108);
        var mouth =
            $"M-94,{top + 16} C-56,{top - 4} 56,{top - 4} 94,{top + 16} "
            + $"C94,{bottom - 8} 52,{bottom} 0,{bottom} C-52,{bottom} -94,{bottom - 8} -94,{top + 16} Z";
        canvas.Flat(mouth, "#7A2450", 7, Inside);
        using (canvas.At(0, -52))
            canvas.Eyes(36, 21, (2, 5), anger: .35);

        // The upper teeth end at `top + 34` and the lower ones at `bottom - 38`, which leaves
        // `bottom - top - 72` between them: 60 in the first picture and 17 in the second. The
        // lower teeth stand halfway between the upper ones, so they would interlock if the mouth
        // closed further.
        void Inside()
        {
            foreach (var x in (int[])[-72, -36, 0, 36, 72])
                canvas.Fill(Corners((x - 17, top - 8), (x + 17, top - 8), (x, top + 34)).Soft(2), Paper);
            foreach (var x in (int[])[-54, -18, 18, 54])
                canvas.Fill(Corners((x - 17, bottom + 8), (x + 17, bottom + 8), (x, bottom - 38)).Soft(2), Paper);
            canvas.Fill(Oval(0, bottom - 2, 46, 22), Gum);
        }
    }

    /// The monster has full cheeks and closed eyes.
    [Sprite("bite3", 250, 250, Scale = .73)]
    static void Chewing(Canvas canvas)
    {
        Body(canvas, 122, 100);
        canvas.Stroke("M-92,26 C-60,40 -40,22 -20,32 C0,42 20,22 40,32 C58,40 74,28 92,26", Ink, 9);
        canvas.Stroke(Arc(-96, 26, 16, 200, 340) + Arc(96, 26, 16, 20, 160), Ink, 7);
        canvas.Stroke(Arc(-34, -28, 17, -70, 70) + Arc(34, -28, 17, -70, 70), Ink, 9);
    }

    [Sprite("bite4", 250, 250, Scale = .73)]
    static void LickingItsLips(Canvas canvas)
    {
        Body(canvas, 108, 108);
        canvas.Stroke("M-70,24 C-40,56 40,56 70,20", Ink, 9);
        canvas.Glossy("M18,46 C30,36 56,34 58,44 C62,66 34,78 24,66 C18,60 16,52 18,46 Z", Gum, shadow: 5);
        using (canvas.At(0, -34))
            canvas.Eyes(36, 21, (2, 5), anger: .35);
    }

    static void Body(Canvas canvas, double width, double height)
    {
        // The fuse is drawn before the skin, which then hides the lower end of its cap. Its place
        // is fixed and doesn't follow `width` and `height`, so a much smaller body would come
        // loose from it.
        using (canvas.At(56, -104, 34))
        {
            canvas.Cord(Curve((0, -10), (0, -32), (18, -42), (32, -32)), "#F7D9A8", 14);
            canvas.Glossy(Box(-30, -20, 30, 24).Soft(8), Amber, shadow: 8);
        }
        canvas.Glossy(Oval(0, 0, width, height), Skin, shadow: 22);
        using (canvas.At(104, -124))
            canvas.Spark(38);
    }

    // The halves of the heart

    const string Crack = "L4,-34 L-12,-12 L10,6 L-6,26 Z";

    /// <summary>
    /// Both halves reach 0,-35 before `Crack` takes over. It isn't mirrored, so the two edges fit
    /// together.
    /// </summary>
    [Thing("heart_l", 52, 72)]
    static void Left(Canvas canvas) =>
        canvas.Glossy(
            "M0,55 C-12,44 -60,12 -60,-20 C-60,-43 -44,-57 -28,-57 C-14,-57 -5,-48 0,-35" + Crack,
            "#FF6A58",
            shadow: 9
        );

    [Thing("heart_r", 52, 72)]
    static void Right(Canvas canvas) =>
        canvas.Glossy("M0,55 C12,44 60,12 60,-20 C60,-43 44,-57 28,-57 C14,-57 5,-48 0,-35" + Crack, "#FF6A58", shadow: 9);
}
