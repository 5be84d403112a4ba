using System.Numerics;
using Engine;

namespace EngineTests;

/// <summary>A canvas with things on it, for tests without a window.</summary>
public abstract class Screen : IDisposable
{
    protected Screen(int width = 750, int height = 1334)
    {
        Host = new(new HostOptions { Width = width, Height = height });
        Canvas = new SceneObject("Canvas", null, ui: true).AddComponent<Canvas>();
    }

    protected HeadlessHost Host { get; }
    protected Canvas Canvas { get; }

    public void Dispose() => Host.Dispose();

    protected T Add<T>(string name, Vector2 at, Vector2 size, Transform? parent = null) where T : Component, new()
    {
        var made = new SceneObject(name, parent ?? Canvas.Transform, ui: true);
        made.Rect.SizeDelta = size;
        made.Rect.AnchoredPosition = at;
        return made.AddComponent<T>();
    }

    protected Button AddButton(string name, Vector2 at, Vector2 size, Transform? parent = null) =>
        Add<Image>(name, at, size, parent).Object.AddComponent<Button>();
}
