using static Textures.Common.Parts;

namespace Textures.Common;

/// The cells in which items lie, and the mirrors behind the avatar. Both show by their colours how rare something is. The
/// bars in the lower left corner show it, too, for players who can't tell the colours apart.
static class Cells
{
    record Rarity(int Number, string Light, string Deep, string Edge);

    static readonly Rarity[] s_rarities =
    [
        new(1, "#9F9AC8", "#5D578F", "#C9C5E4"),
        new(2, "#6FE3B8", "#1F7F86", "#A9F8D6"),
        new(3, "#78AEF5", "#34489F", "#B5DAFF"),
        new(4, "#E58CC4", "#6B3A9C", "#FFC4E6"),
        new(5, "#FFD25E", "#D8562F", "#FFF0A0"),
    ];

    static readonly Polygon s_cell = CutBox(5, 5, 131, 126, cut: (12, 36)).Soft(9);

    /// The pictures of each rarity: cell_1, cell_2 ... `cell_bars` lies over pictures that are so large that they cover the
    /// cell's own bars. `level` is for things that have a level instead of a rarity.
    [Pictures]
    static IEnumerable<Recipe> All() =>
        from rarity in s_rarities
        from recipe in (Recipe[])
            [
                new("cell_", 136, 136, canvas => MarkedCell(canvas, rarity)),
                new("cell_bars_", 136, 136, canvas => Bars(canvas, rarity, 136)),
                new("level_", 136, 136, canvas => Cell(canvas, rarity)),
                new("mirror_", 232, 268, canvas => Glass(canvas, rarity)),
                new("mirror_frame_", 232, 268, canvas => Frame(canvas, rarity)),
            ]
        select recipe with
        {
            Name = recipe.Name + rarity.Number,
        };

    /// The cell of rewards that can be taken now, whatever their rarity.
    [Picture("cell_ready", 136, 136)]
    static void Ready(Canvas canvas) => Cell(canvas, s_rarities[4]);

    static void MarkedCell(Canvas canvas, Rarity rarity)
    {
        Cell(canvas, rarity);
        Bars(canvas, rarity, 136);
        if (rarity.Number == 5)
            canvas.Inked(Star(21, 22, 14, 7), "#FFE46B", 5);
    }

    static void Cell(Canvas canvas, Rarity rarity)
    {
        canvas.Shadow(s_cell, 6, 4);
        canvas.Fill(s_cell, rarity.Deep);
        canvas.Edge(s_cell, 4.5, 4.5, White, .35);
        canvas.Edge(s_cell, -7, -9, Shade, .5);
        var well = s_cell.Inset(10).Soft(6);
        canvas.Fill(well, Outwards(62, 56, 80, rarity.Light, Mix(rarity.Deep, Shade, .25)));
        if (rarity.Number >= 3)
        {
            var count = 4 * rarity.Number - 6;
            canvas.Fill(Rays(68, 66, 120, width: 14, apart: 360.0 / count, from: 5, to: 365), rarity.Edge, .2, inside: well);
        }
        canvas.Edge(well, 0, 6, Ink, .28);
        canvas.Stroke(well, rarity.Edge, 2.5, .85);
        canvas.Stroke(s_cell, Ink, 6);
    }

    /// Common items have no bars, because most items are common and their amount is written beside them.
    static void Bars(Canvas canvas, Rarity rarity, double height)
    {
        var bars = Together(
            from i in Enumerable.Range(0, rarity.Number - 1)
            select Slanted(25 + i * 10, height - 33, 35.5 + i * 10, height - 17, lean: .25).Soft(1.5)
        );
        canvas.Inked(bars, Ink, 5);
        canvas.Fill(bars, rarity.Edge);
    }

    [Picture("cell_empty", 136, 136)]
    static void Empty(Canvas canvas)
    {
        canvas.Fill(s_cell, Dusk, .85);
        canvas.Edge(s_cell, 0, 11, Ink, .5);
        canvas.Stroke(s_cell, Ink, 6);
        canvas.Stroke(s_cell.Inset(11).Soft(6), Lilac, 3, .7, dash: (10, 8));
    }

    // These two lie over a cell.

    [Picture("cell_selected", 136, 136)]
    static void Selected(Canvas canvas) => canvas.Tube(s_cell.Inset(2.5).Soft(8), 5);

    [Picture("cell_worn", 136, 136)]
    static void Worn(Canvas canvas) => canvas.Tube(s_cell.Inset(2.5).Soft(8), 5, "#96F5CC", "#45CDA6");

    // The mirror: the glass is behind the avatar, and the frame in front of it.

    static readonly Polygon s_mirror = CutBox(5, 5, 227, 258, cut: (14, 46)).Soft(11);

    static void Glass(Canvas canvas, Rarity rarity)
    {
        canvas.Shadow(s_mirror, 6, 4);
        canvas.Fill(s_mirror, Outwards(104.4, 112.6, 170, Mix(rarity.Light, White, .12), Mix(rarity.Deep, Shade, .2)));
        canvas.Fill(Slanted(-20, 0, 130, 268, lean: .34) + Slanted(86, 0, 196, 268, lean: .34), White, .13, inside: s_mirror);
    }

    static void Frame(Canvas canvas, Rarity rarity)
    {
        var glass = s_mirror.Inset(11).Soft(7);
        canvas.Fill(s_mirror.Except(glass), rarity.Deep);
        canvas.Edge(s_mirror, 4.5, 4.5, White, .3);
        canvas.Stroke(glass, rarity.Edge, 2.5, .85);
        canvas.Stroke(s_mirror, Ink, 6);
        Bars(canvas, rarity, 268);
        if (rarity.Number == 5)
            canvas.Inked(Star(23, 24, 17, 8), "#FFE46B", 5);
    }
}
