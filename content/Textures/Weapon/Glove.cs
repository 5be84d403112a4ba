namespace Textures.Weapon;

/// A round part of a hand: its place in the picture and its radius.
readonly record struct Ball(double X, double Y, double Radius)
{
    public Corner Middle => (X, Y);

    public static implicit operator Ball((double X, double Y, double Radius) ball) => new(ball.X, ball.Y, ball.Radius);
}

/// Draws hands in gloves, and the sleeves of their arms. Balls say where their parts are.
static class Glove
{
    const string Leather = "#5D5290";

    /// A finger from its first joint to its tip. It bends at the joint between them, and has a fold there.
    public static void Finger(this Canvas canvas, Ball from, Ball joint, Ball tip, double fold = .6)
    {
        var width = 2 * (from.Radius + joint.Radius + tip.Radius) / 3;
        var line = Bent(from.Middle, joint.Middle, tip.Middle);
        canvas.Cord(line, Leather, width, 3.6);
        var points = line.Points(10);
        Corner at = points[(int)(10 * fold)],
            next = points[(int)(10 * fold) + 1];
        var turn = Math.Atan2(next.Y - at.Y, next.X - at.X) * 180 / Math.PI;
        Shape across = "M0,-1 Q.5,0 0,1";
        canvas.Stroke(across.Scaled(.4 * width).Turned(turn).At(at.X, at.Y), Ink, 2.4, .7);
    }

    /// The glove around several balls.
    public static void Palm(this Canvas canvas, params Ball[] balls)
    {
        var palm = Hull.Around(balls.Select(ball => Circle(ball.X, ball.Y, ball.Radius)));
        canvas.Stroke(palm, Ink, 9);
        canvas.Fill(palm, Soft(Leather));
        canvas.Edge(palm, -10, -10, Shade, .38);
        canvas.Stroke(palm.At(12, 12), Lit(Leather, .45), 5, .55, inside: palm);
    }

    public static void Seam(this Canvas canvas, params Corner[] points) =>
        canvas.Stroke(Curve(points), Amber, 3, .85, dash: (10, 5));

    /// An arm from the wrist to the elbow, with a strap around it.
    public static void Sleeve(this Canvas canvas, Ball wrist, Ball elbow)
    {
        var arm = new Arm(wrist, elbow);
        var sleeve = arm.Part(0, 1);
        canvas.Stroke(sleeve, Ink, 11);
        canvas.Fill(sleeve, Across(1, .6, (0, "#86C4F2"), (.4, Blue), (1, "#2C3C88")));
        canvas.Fill(arm.Part(0, 1, -1, -.42), Shade, .36);
        canvas.Fill(arm.Part(.05, 1, .66, .8), Light, .42);
        foreach (var along in new[] { .74, .86 })
            canvas.Stroke(Curve(arm.At(along, -.95), arm.At(along - .03, -.5), arm.At(along - .01, .05)), "#274079", 4, .7);
        canvas.Strap(arm, .42, .14);
        canvas.Fill(arm.Part(.465, .515, -.2, .2), Ink);
    }

    /// The band of the glove around the wrist.
    public static void Cuff(this Canvas canvas, Ball wrist, Ball elbow) => canvas.Strap(new(wrist, elbow), -.03, .12);

    static void Strap(this Canvas canvas, Arm arm, double from, double width)
    {
        var strap = arm.Part(from, from + width, -1.1, 1.1);
        canvas.Stroke(strap, Ink, 9);
        canvas.Fill(strap, Amber);
        canvas.Fill(arm.Part(from, from + width, -1.1, -.4), Shade, .35);
        canvas.Fill(arm.Part(from, from + width * .24, -1.1, 1.1), Light, .5);
    }

    /// The lower part of an arm.
    sealed record Arm(Ball Wrist, Ball Elbow)
    {
        /// `along` is the way from the wrist (0) to the elbow (1). `side` is -1 at the lower edge, and 1 at the upper one, on
        /// which light falls.
        public Corner At(double along, double side)
        {
            var (x, y) = Wrist.Middle.Direction(Elbow.Middle);
            var distance = along * Wrist.Middle.Distance(Elbow.Middle);
            var aside = side * double.Lerp(Wrist.Radius, Elbow.Radius, along);
            return (Wrist.X + x * distance - y * aside, Wrist.Y + y * distance + x * aside);
        }

        public Shape Part(double from, double to, double lower = -1, double upper = 1) =>
            Corners(At(from, upper), At(to, upper), At(to, lower), At(from, lower));
    }
}
