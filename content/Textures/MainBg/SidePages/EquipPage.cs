/*
 * Paints the side page MainBg/TY_Equip: rows of holes, then chalk outlines of a gun, a spanner and
 * a cartridge. Pattern fits three drawings in a row and starts each row one drawing later, so each
 * row has all three.
 */
namespace Textures.MainBg;

/// The wall behind the guns: a board with holes, on which the place of each tool is drawn.
static class EquipPage
{
    const string Chalk = "#E8E4FF";

    [SidePage("Equip", "#8A88CC", "#3F3A80")]
    static void Draw(Canvas canvas)
    {
        var holes =
            from row in Enumerable.Range(0, 23)
            from i in Enumerable.Range(0, 13)
            select new Corner(28 + row % 2 * 29 + i * 58, 30 + row * 58);
        canvas.Fill(Together(holes.Select(hole => Circle(hole.X, hole.Y, 4.5))), Shade, .28);
        // The small light spot sits on the lower rim of the hole and makes it look deep.
        canvas.Fill(Together(holes.Select(hole => Circle(hole.X + 1, hole.Y + 4, 1.5))), Light, .16);
        canvas.Pattern(190, (268, 250), .3, Gun, Spanner, Cartridge);
    }

    static void Gun(Canvas canvas) => canvas.Stroke(Revolvers.Outline.Scaled(.86), Chalk, 8, dash: (22, 6));

    static void Spanner(Canvas canvas) => canvas.Stroke(ToolBoard.Spanner.Stretched(1.15, .95), Chalk, 8);

    static void Cartridge(Canvas canvas) => canvas.Stroke("M-10,52 V-17 Q-10,-45 0,-52 T10,-17 V52 Z M-10,34 H10", Chalk, 8);
}
