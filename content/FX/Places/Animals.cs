/*
 * Draws the animals of the places: cats, distant birds, a gull and a pigeon. The cats are only
 * passed on to drawings that belong to the canvas. A bird gets its wings from the attribute, and
 * they meet at 0,0 in all three pictures, so the body stays still while the tips move from -12 to
 * 9.
 */
namespace FX.Places;

static class Animals
{
    /// <summary>
    /// Body, head and tail of the sitting cat are separate pieces with the same `Distance`, so a
    /// change to one of them has to be made in all three.
    /// </summary>
    [Piece("cat_sit", 32, 48, 32, 8, Distance = 9.4)]
    static void CatSitting(Canvas canvas) => canvas.CatBody();

    [Piece("cat_sit_head", 28, 76, 28, 0, Distance = 9.4)]
    static void CatHead(Canvas canvas) => canvas.CatHead();

    [Piece("cat_sit_tail", 4, 46, 48, 10, Distance = 9.4)]
    static void CatTail(Canvas canvas) => canvas.CatTail();

    /// <summary>
    /// One drawing serves two places. The far cat has nearly twice the distance and little more
    /// than half the size.
    /// </summary>
    [Piece("cat_sleep", 76, 62, 76, 10, Distance = 7)]
    [Piece("cat_sleep_far", 42, 36, 42, 8, Distance = 13.4)]
    static void CatSleeping(Canvas canvas) => canvas.SleepingCat();

    [Piece("cat_back", 32, 74, 32, 8, Distance = 9.8)]
    static void CatFromBehind(Canvas canvas) => canvas.CatFromBehind();

    [Piece("cat_back_tail", 4, 34, 52, 12, Distance = 9.8)]
    static void CatTailFromBehind(Canvas canvas) => canvas.CatTailFromBehind();

    /// A distant bird, with its wings in three positions.
    [Piece("bird_up", 24, 18, 24, 18, "M-15,-12 Q-8,-11 0,0 Q8,-11 15,-12")]
    [Piece("bird_flat", 24, 18, 24, 18, "M-18,-3 Q-9,-8 0,0 Q9,-8 18,-3")]
    [Piece("bird_down", 24, 18, 24, 18, "M-14,9 Q-10,-3 0,0 Q10,-3 14,9")]
    static void Bird(Canvas canvas, string wings) => canvas.Stroke(wings, "#3A2F6E", 4.5);

    [Piece("gull", 52, 82, 54, 8, Distance = 8.2)]
    static void Gull(Canvas canvas)
    {
        // The feet stand at 0 and the legs reach up to -12, where the body, drawn next, hides
        // their upper ends.
        canvas.Outlined("M-5,0 V-12 M5,0 V-12", Amber, 2.4, 1.3);
        canvas.Inked(
            "M-30,-22 C-26,-12 -14,-8 0,-9 C16,-10 20,-24 16,-36 C20,-50 2,-56 -4,-44 C-8,-34 -18,-28 -30,-22 Z",
            "#FFF6E8",
            3.5,
            shade: "M-34,-20 C-10,-16 14,-18 20,-40 V0 H-34 Z"
        );
        canvas.Inked("M-34,-24 C-24,-30 -10,-32 2,-26 C-6,-16 -18,-14 -34,-24 Z", "#8F8BD6", 3);
        canvas.Inked("M15,-44 L31,-40 L15,-36 Z", Amber, 3);
        canvas.Fill(Circle(7, -43, 2.4), Ink);
    }

    [Piece("pigeon", 52, 68, 46, 10, Distance = 6.3)]
    static void Pigeon(Canvas canvas)
    {
        canvas.Stroke("M-3,0 V-8 M5,0 V-8", "#FF8A7A", 3);
        // The shade is closed along 0 and -28, outside the body, so that only its upper curve is
        // seen as an edge.
        canvas.Inked(
            "M-26,-14 C-20,-4 10,-2 16,-16 C18,-24 14,-34 8,-34 C0,-34 0,-26 -6,-24 C-14,-22 -20,-20 -26,-14 Z",
            "#9A96D6",
            3.2,
            shade: "M-28,-12 C-8,-10 10,-14 18,-26 V0 H-28 Z"
        );
        canvas.Stroke("M-18,-15 Q-6,-20 4,-14", "#5A54A6", 3.5);
        canvas.Inked("M14,-30 l8,3 l-8,3 z", Amber, 2);
        canvas.Fill(Circle(9, -29, 2), Ink);
    }
}
