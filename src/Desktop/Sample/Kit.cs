using System.Numerics;
using Engine;

namespace Sample;

/// <summary>Makes the widgets of the sample's pages.</summary>
static class Kit
{
    public static readonly Color Gold = Color.Parse("#FFD447"), Cream = Color.Parse("#FFF7E0"), Lilac = Color.Parse("#B9B4F0");

    public static UiRect Place(string name, Transform parent, Vector2 at, Vector2 size, Vector2? anchor = null)
    {
        var rect = new SceneObject(name, parent, ui: true).Rect;
        rect.AnchorMin = rect.AnchorMax = anchor ?? new(0.5f, 0.5f);
        rect.SizeDelta = size;
        rect.AnchoredPosition = at;
        return rect;
    }

    public static UiRect Fill(string name, Transform parent)
    {
        var rect = new SceneObject(name, parent, ui: true).Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        return rect;
    }

    public static Image Picture(string file, UiRect at, ImageType type = ImageType.Simple)
    {
        var image = at.Object.AddComponent<Image>();
        image.Sprite = Assets.Load<Sprite>($"Textures/{file}.png");
        image.Type = type;
        return image;
    }

    public static Label Text(string text, float size, UiRect at, Color? color = null, bool italic = true)
    {
        var label = at.Object.AddComponent<Label>();
        (label.Text, label.Size, label.Italic, label.Color) = (text, size, italic, color ?? Cream);
        label.OutlineWidth = size / 10;
        label.PointerTarget = false;
        return label;
    }

    /// <summary>Makes a slanted button. Its text is a little above the middle.</summary>
    public static Button Press(string name, string text, string look, Transform parent, Vector2 at, float width, Vector2? anchor = null,
        Action? click = null)
    {
        var rect = Place(name, parent, at, new(width, 96), anchor);
        Picture($"Common/button_{look}", rect, ImageType.Sliced);
        Text(text, 40, Place("Text", rect, new(0, 6), new(width - 40, 60)));
        var button = rect.Object.AddComponent<Button>();
        button.PressedScale = 0.95f;
        if (click != null) button.Click.Add(click);
        return button;
    }
}
