namespace FX.Words;

/// The word for the shot that ends a fight lies on a torn band, which continues beyond both edges of the screen. Behind the word
/// is an emblem.
static class LastShot
{
    /// `dead` is for the player's own shot, and `executed` for one of his drones.
    [Sprite("dead", 900, 330, "#A82A4E", Red, Flame)]
    [Sprite("executed", 900, 330, "#2F3F8E", Blue, "#6FB4FF")]
    static void Band(Canvas canvas, string edge, string color, string middle)
    {
        var fall = new Chance(8);
        using var tilted = canvas.At(0, 0, -5);
        canvas.Inked(Torn(fall, 438, 96, 13), edge, 13);
        canvas.Fill(Torn(fall, 424, 78, 9), color);
        var inner = Torn(fall, 412, 62, 6);
        canvas.Fill(inner, middle);
        canvas.Dots(inner, Mix(middle, White, .25), 21, 8);
    }

    /// A band with jagged edges. All sizes are half of the whole, and `jag` is how far its teeth reach.
    static Polygon Torn(Chance fall, int width, int height, int jag)
    {
        var top = Enumerable.Range(-7, 15).Select(i => new Corner(i * 56, fall.Between(-jag, jag) - height)).ToArray();
        var bottom = top.Select(tooth => new Corner(-tooth.X, tooth.Y + 2 * height));
        Corner[] right = [(width, height * -.5), (width - 26, height * .35)];
        Corner[] left = [(26 - width, height * .35), (-width, height * -.5)];
        return Corners([.. top, .. right, .. bottom, .. left]);
    }

    /// A target that is seen behind the word.
    [Sprite("target", 300, 300)]
    static void Target(Canvas canvas)
    {
        using var tilted = canvas.At(0, 0, -5);
        var target = Circle(0, 0, 134);
        canvas.Inked(target, Cream, 9);
        canvas.Inked(Circle(0, 0, 103), Red, 5);
        canvas.Inked(Circle(0, 0, 72), Cream, 5);
        canvas.Inked(Circle(0, 0, 40), Red, 5);
        canvas.Edge(target, -57, -61, Shade, .3);
        canvas.Stroke("M-147,0 H-112 M147,0 H112 M0,-147 V-112 M0,147 V112", Ink, 15);
    }

    /// The propeller of a drone.
    [Sprite("rotor", 300, 300, Line = 0)]
    static void Rotor(Canvas canvas)
    {
        using var tilted = canvas.At(0, 0, -5, .92);
        for (var turn = -20; turn < 340; turn += 120)
            using (canvas.At(0, 0, turn))
                canvas.Glossy("M-16,-18 C-70,-60 -58,-146 0,-158 C30,-120 34,-60 16,-18 Z", "#B3AFF0", 9, shadow: 14);
        canvas.Glossy(Circle(0, 0, 40), Amber, 9, shadow: 9);
        canvas.Fill(Circle(0, 0, 14), Ink);
        for (var turn = 110; turn < 470; turn += 120)
            canvas.Stroke(Arc(0, 0, 156, turn, turn + 34), Cream, 9, .9);
    }
}
