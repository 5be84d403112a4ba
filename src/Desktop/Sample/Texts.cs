using System.Numerics;
using Engine;

namespace Sample;

/// <summary>Texts in many sizes, all drawn from the same pictures of letters.</summary>
static class Texts
{
    public static void Fill(UiRect window)
    {
        float y = -150;
        foreach (var (size, text) in new[] { (18, "18: small print stays readable"), (24, "24: a hint below a button"),
            (32, "32: what a page says"), (48, "48: a name"), (64, "64: FIGHT!"), (96, "-96") })
        {
            Kit.Text(text, size, Kit.Place($"Text{size}", window, new(0, y - size * 0.6f), new(560, size * 1.2f), new(0.5f, 1)),
                size < 48 ? Kit.Cream : Kit.Gold, italic: size >= 48);
            y -= size * 1.2f + 12;
        }
        var all = Kit.Text("Texts wrap in their rectangle, take <color=#5FE0B8>colours</color>, <size=44>sizes</size> and an outline as fat as they like.", 30,
            Kit.Place("Wrapped", window, new(0, 150), new(540, 200), new(0.5f, 0)), Kit.Lilac, italic: false);
        (all.Wrap, all.Markup, all.OutlineWidth) = (true, true, 0);
    }
}
