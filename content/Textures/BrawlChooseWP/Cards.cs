using static Textures.Common.Parts;

namespace Textures.BrawlChooseWP;

/// The cards that offer guns and buffs in a brawl.
static class Cards
{
    const int Width = 232,
        Height = 600;

    static readonly Polygon s_card = CutBox(5, 5, Width - 5, Height - 12, cut: (15, 44)).Soft(10);

    /// A plain card and a rare one.
    [Picture("CJ_xuankuang_01", Width, Height, "#6D66B8", "#332C69", "#8F88D6", "#5C55A6")]
    [Picture("CJ_xuankuang_02", Width, Height, "#8A5BB4", "#4A2A66", Amber, "#B8623F")]
    static void Card(Canvas canvas, string top, string bottom, string rim, string glow)
    {
        canvas.Shadow(s_card, 6, 6);
        canvas.Fill(s_card, Down(5, Height - 12, top, bottom));
        canvas.Fill(Corners((0, Height - 34), (Width, Height - 44), (Width, Height), (0, Height)), Shade, .4, inside: s_card);
        canvas.Stroke(s_card, rim, 15, inside: s_card);
        canvas.Stroke(Line((12, 12), (Width - 22, 12)), Light, 4, .5, inside: s_card);
        canvas.Stroke(s_card, Ink, 6);

        // The picture of what is offered lies here
        var well = CutBox(20, 20, Width - 20, 232, cut: (9, 26)).Soft(8);
        canvas.Fill(well, Outwards(116, 126, 125, glow, Night));
        canvas.Stroke(well, Ink, 4);
    }

    /// The light around the chosen card. It's 24 wide on all sides.
    [Picture("light", Width + 48, Height + 48)]
    static void ChosenLight(Canvas canvas)
    {
        using var place = canvas.At(24, 24);
        for (var width = 10; width <= 40; width += 6)
            canvas.Stroke(s_card, Gold, width, .14);
    }
}
