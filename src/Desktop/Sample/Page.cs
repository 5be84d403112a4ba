using System.Numerics;
using Engine;

namespace Sample;

/// <summary>A page over a darkened scene. When it opens, it is a little too large for a moment. It closes faster than it opens.</summary>
sealed class Page : Component
{
    public static Page Build(Transform canvas, string name, string title, Vector2 size, Action<UiRect> fill)
    {
        var root = Kit.Fill(name, canvas);
        var shade = Kit.Fill("Shade", root).Object.AddComponent<Image>();
        shade.Color = Color.Ink with { A = 0.65f };
        var window = Kit.Place("Window", root, Vector2.Zero, size);
        Kit.Picture("Common/message_box", window, ImageType.Sliced);
        Kit.Text(title, 56, Kit.Place("Heading", window, new(0, -58), new(500, 80), new(0.5f, 1)), Kit.Gold);
        var page = root.Object.AddComponent<Page>();
        fill(window);
        var close = Kit.Place("BtnClose", window, new(-44, -44), new(84, 84), Vector2.One);
        Kit.Picture("Common/button_close", close);
        close.Object.AddComponent<Button>().Click.Add(page.Close);
        root.Object.AddComponent<Animator>().Controller = Movement();
        root.Object.SetActive(false);
        return page;
    }

    public void Open()
    {
        Sounds.Play("game_page_open");
        Object.SetActive(true);
        GetComponent<Animator>()!.Play("Open");
    }

    public void Close() => GetComponent<Animator>()!.Play("Close");

    /// <summary>Called by the closing animation.</summary>
    void OnClosed() => Object.SetActive(false);

    static AnimatorController Movement() => new()
    {
        Layers = [new()
        {
            Start = "Open",
            States =
            [
                new() { Name = "Open", Length = 0.28f, Hold = true, Tracks = [
                    Move("Window", "scale", (0, 0.8f), (0.17f, 1.05f), (0.28f, 1)), Move("Window", "alpha", (0, 0), (0.12f, 1)),
                    Move("Shade", "alpha", (0, 0), (0.2f, 1))] },
                new() { Name = "Close", Length = 0.15f, Tracks = [
                    Move("Window", "scale", (0, 1), (0.15f, 0.9f)), Move("Window", "alpha", (0, 1), (0.15f, 0)),
                    Move("Shade", "alpha", (0, 1), (0.15f, 0))], Events = [new(0.15f, "OnClosed")] },
            ],
        }],
    };

    static AnimationTrack Move(string name, string property, params (float Time, float Value)[] keys) =>
        new() { Object = name, Property = property, Keys = [.. keys.Select(k => new AnimationKey(k.Time, new Vector4(k.Value), Ease.OutQuad))] };
}
