namespace Textures.Common;

/// Speech bubbles, and the hand that points at things in a guide.
static class Bubbles
{
    // These bubbles have their tail in a corner that isn't stretched.

    [Picture("bubble_up", 112, 104)]
    [Stretch(68, 56, 28, 28)]
    static void Up(Canvas canvas) =>
        Bubble(canvas, Corners((6, 28), (34, 28, 3), (30, 5, 3), (62, 28, 3), (106, 28), (106, 94), (6, 94)));

    [Picture("bubble_down", 112, 104)]
    [Stretch(68, 28, 28, 60)]
    static void Down(Canvas canvas) =>
        Bubble(canvas, Corners((6, 6), (106, 6), (106, 72), (62, 72, 3), (30, 96, 3), (34, 72, 3), (6, 72)));

    [Picture("bubble_left", 122, 102)]
    [Stretch(56, 70, 28, 26)]
    static void Left(Canvas canvas) =>
        Bubble(canvas, Corners((28, 6), (116, 6), (116, 92), (28, 92), (28, 60, 3), (5, 56, 3), (28, 34, 3)));

    [Picture("bubble_right", 122, 102)]
    [Stretch(28, 70, 56, 26)]
    static void Right(Canvas canvas) =>
        Bubble(canvas, Corners((6, 6), (94, 6), (94, 34, 3), (117, 56, 3), (94, 60, 3), (94, 92), (6, 92)));

    static void Bubble(Canvas canvas, Polygon corners)
    {
        var bubble = corners.Soft(14);
        canvas.Shadow(bubble, 5, 4);
        canvas.Fill(bubble, Paper);
        canvas.Edge(bubble, -7.5, -7.5, "#F3B98C", .55);
        canvas.Stroke(bubble, Ink, 5);
    }

    // The bubble of guides. Its tail is a picture of its own, whose upper edge covers the bubble's outline.

    const string Fold = "#E7D9C8";

    [Picture("bubble_box", 112, 88)]
    [Stretch(30, 30, 30, 36)]
    static void BubbleBox(Canvas canvas)
    {
        var bubble = Corners((7, 5), (106, 5), (104, 78), (9, 78)).Soft(15);
        canvas.Shadow(bubble, 6, 5);
        canvas.Fill(bubble, Paper);
        canvas.Fill(Box(0, 70, 112, 84), Fold, inside: bubble);
        canvas.Stroke(bubble, Ink, 6);
    }

    [Picture("bubble_tail", 48, 40)]
    static void Tail(Canvas canvas) => Tail(canvas, Fold);

    [Picture("bubble_tail_side", 40, 48)]
    static void TailAtTheSide(Canvas canvas)
    {
        using (canvas.At(40, 0, turn: 90))
            Tail(canvas, Paper);
    }

    static void Tail(Canvas canvas, string color)
    {
        canvas.Fill("M8,5 L14,33 L40,5 Z", color);
        canvas.Stroke("M8,5 L14,33 L40,5", Ink, 6);
        canvas.Fill("M11.4,0 L36,0 L36,6 L12,6 Z", color);
    }

    [Picture("guide_hand", 120, 132)]
    static void Hand(Canvas canvas)
    {
        canvas.Solid("M76,114 L104,100 L114,118 Q104,130 86,128 Z", Red, 6, shadow: (3, 4));
        canvas.Solid(
            "M34,12 Q44,4 51,16 L63,48 Q70,40 78,47 Q86,42 92,52 Q100,49 104,60 L110,84 Q114,104 98,112 L84,119 "
                + "Q66,125 54,110 L26,80 Q18,70 27,64 Q35,60 42,68 L47,72 L30,24 Q29,16 34,12 Z",
            Paper,
            6,
            shadow: (5, 6),
            dark: .3
        );
        canvas.Stroke(Line((66, 50), (71, 66)) + Line((80, 50), (85, 66)) + Line((93, 56), (97, 70)), Ink, 4);
    }
}
