namespace Textures.Common;

/// The signs on buttons. Their middle is at 0, 0.
static partial class Buttons
{
    static string Bright(State state) => state == State.Disabled ? "#C9C5E4" : Paper;

    /// Lines on a button.
    static void Sign(Canvas canvas, Shape lines, double width, State state)
    {
        canvas.Stroke(lines, Ink, width + 7);
        canvas.Stroke(lines, Bright(state), width);
    }

    /// A shape on a button, darker in its lower half.
    static void Sign(Canvas canvas, Shape shape, State state)
    {
        canvas.Inked(shape, Ink, 7);
        canvas.Fill(shape, Bright(state));
        canvas.Fill(Box(-60, 4, 60, 60), state == State.Disabled ? "#A5A0CC" : "#F3B98C", .45, inside: shape);
    }

    /// A cross of four strokes that don't reach the middle, like the mark of a hit.
    static void Cross(Canvas canvas, State state) =>
        Sign(canvas, "M5.5,5.5 L13,13 M5.5,-5.5 L13,-13 M-5.5,5.5 L-13,13 M-5.5,-5.5 L-13,-13", 7, state);

    /// An "i" whose dot shines like a lamp.
    static void Letter(Canvas canvas, State state)
    {
        if (state != State.Disabled)
            canvas.Fill(Circle(0, -12, 11), "#FFE49A", .45);
        Sign(canvas, "M0,1 V14", 7.5, state);
        canvas.Inked(Circle(0, -12, 5.5), state == State.Disabled ? "#C9C5E4" : Lemon, 3);
    }

    static void Arrow(Canvas canvas, State state) =>
        Sign(canvas, Corners((-24, 0), (-4, -18), (-4, -7, 1), (22, -7), (18, 7), (-4, 7, 1), (-4, 18)).Soft(3), state);

    /// An arrow that points to the right.
    static void Chevron(Canvas canvas, State state) =>
        Sign(canvas, Corners((-10, -16), (1, -16), (14, 0, 3), (1, 16), (-10, 16), (2, 0)).Soft(2), state);
}
