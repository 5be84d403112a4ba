using System.Numerics;
using Engine;

namespace Sample;

/// <summary>A panel with texts from 18 to 96 pixels.</summary>
static class Texts
{
    public static void Build(Transform canvas)
    {
        var panel = new SceneObject("Panel", canvas, ui: true).AddComponent<Image>();
        panel.Rect.SizeDelta = new(640, 760);
        panel.Color = Color.Parse("#4B448E");
        float y = 320;
        foreach (int size in (int[])[18, 24, 32, 48, 64, 96])
        {
            var label = new SceneObject($"Text{size}", panel.Transform, ui: true).AddComponent<Label>();
            label.Text = size < 64 ? $"Text of {size}" : "FIGHT!";
            label.Size = size;
            label.Italic = size >= 48;
            label.OutlineWidth = size / 9f;
            label.Color = Color.Parse("#FFD447");
            label.Rect.AnchoredPosition = new Vector2(0, y -= size * 0.8f + 10);
            y -= size * 0.8f;
        }
    }
}
