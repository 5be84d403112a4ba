/*
 * Paints three alternative rows of four adverts. Each part only lists pairs of a board colour and
 * a method that draws the picture, and Row places the boards and calls those methods. A picture is
 * drawn around 0, 0, the middle of its board, so it can be used in more than one row.
 */
namespace Textures.Loading;

/// The rows of adverts above the windows. Each ride has another one.
static class Adverts
{
    const string Cream = "#FFF1DD";
    const string Teal = "#5FB0B8";

    [Part("loading_01_adverts_1")]
    static void First(Canvas canvas) =>
        Row(canvas, (Red, LuckyStar), (Teal, Signs.FishSign), (Amber, Signs.UmbrellaSign), (Steel, Cup));

    [Part("loading_01_adverts_2")]
    static void Second(Canvas canvas) => Row(canvas, (Teal, Hat), (Steel, Key), (Red, CatsHead), (Amber, Boot));

    [Part("loading_01_adverts_3")]
    static void Third(Canvas canvas) => Row(canvas, (Amber, Cup), (Red, Boot), (Steel, Signs.FishSign), (Teal, CatsHead));

    /// <summary>
    /// The boards are 158 wide and their middles are at x = 99, 283, 467 and 651. That leaves 20
    /// units at both ends of a width of 750 and 26 between boards, so there is no room for a fifth.
    /// </summary>
    static void Row(Canvas canvas, params (string Color, Action<Canvas> Draw)[] adverts)
    {
        foreach (var (i, (color, draw)) in adverts.Index())
            using (canvas.At(99 + i * 184, 122))
            {
                canvas.Inked(Box(-79, -56, 79, 56), Across(1, 1, Lit(color, .3), Dim(color, .2)), 5);
                using (canvas.At(0, 0, scale: 1.15))
                    draw(canvas);
            }
    }

    static void Cup(Canvas canvas) => canvas.Inked("M-24,-16 H16 V6 Q16,24 -4,24 T-24,6 Z M16,-10 Q34,-10 16,8", Cream, 3);

    static void LuckyStar(Canvas canvas) => canvas.Inked(Star(0, 2, 26, 11), Cream, 3);

    static void CatsHead(Canvas canvas)
    {
        // CatHead is drawn well above its own origin, so the origin is moved down to bring the
        // head to the middle of the board.
        using var place = canvas.At(0, 88, scale: 2.1);
        canvas.CatHead(Cream);
    }

    static void Hat(Canvas canvas)
    {
        canvas.Inked("M-44,20 Q0,34 44,20 Q34,6 24,12 L18,-26 Q0,-14 -18,-26 L-24,12 Q-34,6 -44,20 Z", Cream, 3);
        canvas.Stroke("M-24,8 Q0,18 24,8", Red, 6);
    }

    static void Boot(Canvas canvas)
    {
        canvas.Inked("M-22,-34 H8 V-2 Q36,2 36,28 H-22 Z", Cream, 3);
        canvas.Stroke("M-22,16 H36", Ink, 3);
    }

    /// <summary>
    /// Ring and bit are joined into one shape, so one outline runs round the whole key.
    /// </summary>
    static void Key(Canvas canvas) => canvas.Outlined("M-18,0 H38 M26,0 V16 M38,0 V12" + Circle(-24, 0, 17), Cream, 9, 4);
}
