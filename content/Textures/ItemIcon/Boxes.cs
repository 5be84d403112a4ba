/*
 * Defines boxes that can be shown closed, open or as a loose lid, and draws the crate, suitcase
 * and chest. A `SurpriseBox` holds two drawing methods, and its `Draw` runs them one after the
 * other on the same canvas to give the closed box. `Pictures` turns these into recipes under three
 * names, and `All` lists them for the five boxes with their ids. Since neither half is shifted to
 * fit the other, the paired methods have to agree on their coordinates.
 */
namespace Textures.ItemIcon;

/// A box with a surprise in it. Because players open it, it's drawn in two parts: what stays, and what comes off.
sealed record SurpriseBox(Action<Canvas> Open, Action<Canvas> Lid)
{
    /// <summary>
    /// The order matters: the lid has to cover the upper edge of the open part. `Open` must leave
    /// the canvas in the frame it was given, or the lid would land elsewhere.
    /// </summary>
    public void Draw(Canvas canvas)
    {
        Open(canvas);
        Lid(canvas);
    }

    /// <summary>
    /// For id 4300001 the names are icon_4300001, icon_4300001_open and icon_4300001_lid, each
    /// passed to `InBothSizes`. The two halves also hand over `Draw`, the whole box, as a third
    /// argument.
    /// </summary>
    public IEnumerable<Recipe> Pictures(int id) =>
        [
            .. ItemAttribute.InBothSizes($"icon_{id}", Draw),
            .. ItemAttribute.InBothSizes($"icon_{id}_open", Open, Draw),
            .. ItemAttribute.InBothSizes($"icon_{id}_lid", Lid, Draw),
        ];
}

/// Boxes.Festive.cs has the lantern and the backpack.
static partial class Boxes
{
    /// <summary>
    /// Pairs the halves. Both methods of a pair use the same coordinates, so mixing halves of
    /// different boxes would not fit.
    /// </summary>
    public static readonly SurpriseBox Crate = new(OpenCrate, CrateLid),
        Suitcase = new(OpenSuitcase, SuitcaseLid),
        Chest = new(OpenChest, ChestLid),
        Lantern = new(OpenLantern, LanternLid),
        Backpack = new(OpenBackpack, BackpackFlap);

    /// <summary>
    /// A new box needs a field above and a line here with an id of its own, because the id becomes
    /// part of the picture names.
    /// </summary>
    [Pictures]
    static IEnumerable<Recipe> All() =>
        [
            .. Crate.Pictures(4300001),
            .. Suitcase.Pictures(4300002),
            .. Chest.Pictures(4300003),
            .. Lantern.Pictures(4300004),
            .. Backpack.Pictures(4300005),
        ];

    /// A wooden crate. Two eyes look out of it.
    static void OpenCrate(Canvas canvas)
    {
        // The body, and its dark opening
        canvas.Flat("M-92,-30 H60 V112 H-92 Z", Mix(Wood, "#4A2A5E", .8), 9);
        canvas.Flat("M60,-30 L96,-54 V84 L60,112 Z", Mix(Wood, "#5A2F5E", .55), 9);
        canvas.Stroke("M62,16 L94,-8 M62,66 L94,40", Ink, 5);
        // The opening spans y -30 to 6. The first plank starts at 4 and covers its lower edge.
        canvas.Fill("M-92,-30 H60 V6 H-92 Z", Ink);
        foreach (var x in new[] { -14, 24 })
        {
            canvas.Fill(Circle(x, -18, 13), "#FFE88A");
            // Pupils 3 units left of the eyes' centres make them glance sideways.
            canvas.Fill(Circle(x - 3, -17, 5.5), Ink);
        }

        var plank = Box(-92, 4, 60, 40).Soft(2);
        // One plank, 36 high, is repeated at steps of 36, so the third ends at 40 + 72 = 112, the
        // bottom of the crate. The growing share of violet darkens the lower ones.
        foreach (var (down, shade) in new[] { (0, 0), (36, .06), (72, .12) })
            canvas.Body(plank.At(0, down), Mix("#E4A56B", "#5A2F5E", shade), 6, shadow: (0, 2), light: (0, 3), bright: .3);
        // The plank across the others, and nails
        canvas.Outlined("M-74,20 L42,94", "#E3A165", 19, 6);
        canvas.Stroke("M-76,16 L40,90", Light, 4, .5);
        foreach (var (x, y) in new[] { (-80, 16), (48, 98), (-80, 98), (48, 16) })
            canvas.Fill(Circle(x, y, 4.5), Ink);
    }

    static void CrateLid(Canvas canvas)
    {
        // Near the middle, the lid's lower edge comes to about y -37, above the eyes, whose tops
        // are at -31. Lowering the lid would cover them.
        using var turned = canvas.At(4, 20, turn: -10);
        canvas.Flat("M-96,-84 L-54,-110 H100 L70,-84 Z", "#F0C087", 9);
        canvas.Stroke("M-70,-100 L-40,-100 M-74,-96 H80", "#C9784A", 4);
        canvas.Flat("M70,-84 L100,-110 V-84 L70,-58 Z", "#9A5D54", 9);
        canvas.Body(Box(-98, -84, 70, -58).Soft(3), "#E6AA6E", shadow: (0, 1.5), light: (0, 1));
    }

    /// A suitcase with a sticker of a fox.
    static void OpenSuitcase(Canvas canvas)
    {
        canvas.Flat("M-112,-8 H112 V10 H-112 Z", "#FFE9B8", 8);
        canvas.Body("M-116,2 H116 V78 Q116,98 92,98 H-96 Q-116,98 -116,78 Z", Across("#A39FE6", Tin, "#5450A0"));
        canvas.Stroke("M-80,8 V92 M-56,8 V92 M56,8 V92 M80,8 V92", "#5450A0", 5, .6);
        canvas.Flat("M-116,0 H116 V18 H-116 Z", "#4A4590", 7);
        // Corners and locks
        foreach (var corner in Both(Corners((122, 104, 10), (78, 104), (84, 78), (98, 66), (122, 60)).Soft(4)))
            canvas.Part(corner, Amber, 7);
        // The locks sit at x -46 and 46 here and in `SuitcaseLid`, whose halves reach down to y 6
        // and overlap these from 2. The ribs at 56 and 80 match in the same way.
        foreach (var x in new[] { -46, 46 })
        {
            canvas.Part(Box(x - 17, 2, x + 17, 32).Soft(6), Brass, 7, shadow: 3.5, light: 0);
            canvas.Fill(Box(x - 7, 6, x + 7, 20).Soft(2), Ink);
        }

        // The sticker
        canvas.Flat(Circle(0, 58, 25), Cream, 5);
        canvas.Fill("M-14,46 L-16,62 Q0,78 16,62 L14,46 L6,54 H-6 Z", Fox);
        canvas.Fill(Circle(-6, 60, 2.5) + Circle(6, 60, 2.5), Ink);
    }

    static void SuitcaseLid(Canvas canvas)
    {
        // The handle's ends at y -52 disappear behind the lid, which starts at -56 and is painted
        // next.
        canvas.Outlined("M-34,-52 V-84 Q-34,-92 -26,-92 H26 Q34,-92 34,-84 V-52", "#4A4590", 11, 8);
        Shape lid = "M-104,-56 H92 Q116,-56 116,-36 V0 H-116 V-40 Q-116,-56 -104,-56 Z";
        canvas.Body(lid, Across(Silver, "#9A96E0", Tin), shadow: 3.5);
        canvas.Stroke("M-80,-50 V-4 M-56,-50 V-4 M56,-50 V-4 M80,-50 V-4", "#5450A0", 5, .6);
        foreach (var corner in Both(Corners((122, -62, 10), (78, -62), (84, -36), (98, -24), (122, -18)).Soft(4)))
            canvas.Part(corner, Amber, 7);
        foreach (var x in new[] { -46, 46 })
            canvas.Part(Box(x - 17, -14, x + 17, 6).Soft(6), Brass, 7, shadow: 0);

        using var plaster = canvas.At(-76, -26, turn: -28);
        canvas.Flat(Box(-22, -8, 22, 8).Soft(7), "#FFCF9A", 4);
        canvas.Fill(Box(-7, -6, 7, 6), "#E58E6C");
    }

    /// <summary>
    /// Body and lid derive their shades from this one colour, so the two stay matched.
    /// </summary>
    const string Mahogany = "#8A3F6E";

    /// A treasure chest.
    static void OpenChest(Canvas canvas)
    {
        canvas.Halo(0, 0, 124, "#FFE08A", .55);
        canvas.Body(
            "M-104,8 H104 L98,96 Q97,108 84,108 H-84 Q-97,108 -98,96 Z",
            Across(Lit(Mahogany, .2), Mahogany, Dim(Mahogany, .4)),
            light: 0
        );
        canvas.Stroke("M-100,42 H100 M-98,76 H98", Ink, 5, .5);
        // The bright strip is the light inside. With the lid on, its front band covers the strip
        // down to y 4 and leaves a thin glowing line.
        canvas.Flat("M-98,-6 H98 V16 H-98 Z", "#FFF6C8");
        foreach (var corner in Both("M74,12 H104 L98,96 Q97,108 84,108 H74 Z"))
            canvas.Part(corner, Brass, 7);
        foreach (var nail in Both(Circle(88, 28, 4) + Circle(88, 90, 4)))
            canvas.Fill(nail, Rust);
    }

    static void ChestLid(Canvas canvas)
    {
        canvas.Body(
            "M-112,-10 C-112,-74 -84,-104 -46,-104 H46 C84,-104 112,-74 112,-10 Z",
            Across(Lit(Mahogany), Mix(Mahogany, Red, .2), Mahogany),
            shadow: 7.5,
            inside: () => canvas.Stroke("M-106,-42 C-60,-50 60,-50 106,-42 M-90,-76 C-50,-84 50,-84 90,-76", Ink, 5, .5)
        );
        foreach (var band in Both("M0,-14 L30,-104 H56 L18,-14 Z"))
            canvas.Part(band, Brass);
        foreach (var corner in Both("M84,-14 C86,-60 74,-88 56,-102 C90,-94 112,-66 112,-14 Z"))
            canvas.Part(corner, Brass, 7);
        // This band hides the lower ends of the brass fittings at y -14, so it has to follow them.
        canvas.Body("M-112,-20 H112 V4 H-112 Z", Across(1, .3, "#FFE58A", Brass, "#E58A2E"), 8, shadow: (0, 1), light: (0, 1));

        // The lock belongs to the lid and comes off with it, though it hangs down over the body to
        // y 47.
        canvas.Body(Circle(0, 14, 33), Across("#FFF0A8", Brass, "#E07A2E"), 8, shadow: 2, light: 3, bright: .7);
        canvas.Fill(Circle(0, 8, 8) + "M-4,10 H4 L8,30 H-8 Z", Ink);
        canvas.Fill(Sparkle(-70, -74, 18), Spark);
    }
}
