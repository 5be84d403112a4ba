/*
 * Draws the cutting mat with the revolver and its cartridges, and the cat's paw that takes one of
 * them. Mat draws around its own middle, and Draw moves and turns it; Paw uses the coordinates of
 * the whole picture and has to come after the mat. The two are tied only by their numbers, so the
 * paw doesn't follow if the mat is moved.
 */
namespace Textures.Loading;

static partial class Workbench
{
    const string Chalk = "#C9F2E6";

    static void Mat(Canvas canvas)
    {
        canvas.Fill(Box(-316, -196, 342, 236), Shade, .4);
        canvas.Inked(Box(-334, -216, 334, 216).Soft(16), Across(1, 1, "#4FA8A0", "#2A4F80"), 7);
        canvas.Stroke(Box(-312, -194, 312, 194), Chalk, 3, .5);
        // The marks run from -292 to 308 in steps of 20, and point 12 inwards from the chalk frame
        // above and below.
        for (var x = -292; x < 312; x += 20)
            canvas.Stroke(Line((x, -194), (x, -182)) + Line((x, 194), (x, 182)), Chalk, 2, .5);
        // The shadow is the gun's outline at the same scale, 12 to the right and 16 lower. Move or
        // scale both together.
        using (canvas.At(-12, -30, scale: 2.1))
            canvas.Fill(Revolvers.Outline, Ink, .25);
        using (canvas.At(-24, -46, scale: 2.1))
            canvas.Revolver("#A9A4EC", "#E0955A", line: 7);
        // The cartridges are 46 apart. The step at -78 is left out, and the dashed outline below
        // is centred there.
        foreach (var x in new[] { -262, -216, -170, -124, -32 })
            using (canvas.At(x, 124))
                canvas.SmallCartridge(86, 31);
        const string EmptyPlace = "M-94,168 V116 Q-94,88 -78,80 T-62,116 V168 Z";
        canvas.Stroke(EmptyPlace, Chalk, 3, .8, dash: (7, 6));
    }

    /// A cat's paw takes the fifth cartridge.
    static void Paw(Canvas canvas)
    {
        canvas.Stroke("M760,1016 Q640,1000 500,936", Shade, 86, .3);
        canvas.Outlined("M790,964 Q640,960 498,900", Amber, 78, 7);
        canvas.Stroke("M790,984 Q650,982 520,928", "#C9703E", 22, .6);
        const string Stripes = "M640,912 Q626,944 634,976 M700,926 Q688,956 694,988";
        canvas.Stroke(Stripes, "#B0583A", 13);
        // The cartridge comes after the foreleg but before the paw, which covers part of it and so
        // seems to hold it.
        using (canvas.At(432, 890, turn: -58))
            canvas.SmallCartridge(89, 32);
        canvas.Inked(
            "M462,864 Q440,880 446,912 Q454,946 492,948 Q528,946 536,910 Q536,866 498,856 Q476,854 462,864 Z",
            "#FFF1DD",
            7,
            shade: "M500,850 H550 V960 H460 Q520,920 500,850 Z",
            dark: .22
        );
        const string Toes = "M452,888 Q470,884 482,892 M450,914 Q466,906 482,912 M466,938 Q474,924 488,928";
        canvas.Stroke(Toes, Ink, 5);
    }
}
