using System.Numerics;
using Engine;

namespace Sample;

/// <summary>The title, the buttons, and the pages that they open.</summary>
static class Hud
{
    public static void Build(Transform canvas)
    {
        var corners = Kit.Fill("Corners", canvas).Object.AddComponent<Image>();
        (corners.Sprite, corners.PointerTarget) = (Assets.Load<Sprite>("FX/Corners/screen.png"), false);
        var title = Kit.Place("Title", canvas, new(0, -90), new(460, 110), new(0.5f, 1));
        Kit.Picture("Common/panel_dark", title, ImageType.Sliced).PointerTarget = false;
        Kit.Text("SHOOTING RANGE", 48, Kit.Place("Text", title, new(0, 4), new(420, 70)), Kit.Gold).MinSize = 20;

        var texts = Page.Build(canvas, "TextsPage", "TEXTS", new(660, 900), Texts.Fill);
        var items = Page.Build(canvas, "ItemsPage", "ITEMS", new(660, 1000), ItemList.Fill);
        Kit.Press("BtnTexts", "TEXTS", "secondary", canvas, new(-180, 90), 320, new(0.5f, 0), texts.Open);
        Kit.Press("BtnItems", "ITEMS", "primary", canvas, new(180, 90), 320, new(0.5f, 0), items.Open);
        texts.Transform.SetAsLastSibling();
        items.Transform.SetAsLastSibling();
    }
}
