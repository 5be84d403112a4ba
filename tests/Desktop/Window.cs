using Engine;

// A process can have only one window, so the tests run one after the other.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace DesktopTests;

/// <summary>A window for the drawing tests. They read its pixels from the texture into which the camera draws.</summary>
public sealed class Window : IDisposable
{
    public const int Width = 100, Height = 200;

    public Window()
    {
        Host = new(new HostOptions { Width = 270, Height = 480, Silent = true });
        Camera = new SceneObject("Camera").AddComponent<Camera>();
        Camera.Target = RenderTexture.Get(Width, Height);
        Camera.ClearColor = Color.Clear;
        Canvas = new SceneObject("Canvas", null, ui: true).AddComponent<Canvas>();
        Canvas.Camera = Camera;
        Canvas.ReferenceSize = new(Width, Height);
        Canvas.Fit();
    }

    public WindowHost Host { get; }
    public Camera Camera { get; }
    public Canvas Canvas { get; }

    public Image Add(float x, float y, float width, float height, Color color, Transform? parent = null)
    {
        var made = new SceneObject("Box", parent ?? Canvas.Transform, ui: true);
        made.Rect.SizeDelta = new(width, height);
        made.Rect.AnchoredPosition = new(x, y);
        var image = made.AddComponent<Image>();
        image.Color = color;
        return image;
    }

    /// <summary>Draws a frame. The returned function gives the premultiplied colour at a place, counted from the middle, as on the canvas.</summary>
    public Func<int, int, (int R, int G, int B, int A)> Draw()
    {
        Canvases.Layout();
        Drawing.Draw();
        var pixels = Camera.Target!.ReadPixels();
        return (x, y) =>
        {
            int at = ((Height / 2 - 1 - y) * Width + Width / 2 + x) * 4;
            return (pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]);
        };
    }

    public void Dispose() => Host.Dispose();
}
