using System.Diagnostics;
using System.Numerics;
using Engine;

/// <summary>
/// Compares drawing a page of sixty pictures and forty outlined labels with a plain loop that gives the same vertices to the batch. The GPU's part
/// isn't measured.
/// </summary>
static class HudFrame
{
    const int Pictures = 60, Labels = 40, Letters = 8, Series = 100, Rounds = 200;

    public static Row Measure()
    {
        using var host = new WindowHost(new HostOptions { Width = 540, Height = 960, Silent = true });
        var texture = Texture.FromPixels(new byte[64 * 64 * 4], 64, 64);
        var sprite = Sprite.Create(texture);
        var canvas = new SceneObject("Canvas", null, ui: true).AddComponent<Canvas>();
        for (int i = 0; i < Pictures; i++) Add<Image>(canvas, i).Sprite = sprite;
        for (int i = 0; i < Labels; i++)
        {
            var label = Add<Label>(canvas, i);
            (label.Text, label.OutlineWidth) = ("Letters!", 3);
        }
        Canvases.Layout();
        Drawing.Draw();
        var batch = Drawing.Painter!.Batch;
        batch.Dry = true;
        double page = Best(Drawing.Draw), floor = Best(() => Bare(batch, texture));
        batch.Dry = false;
        return new("drawing a page", page, "the same vertices in a bare batch", floor, 2);
    }

    static T Add<T>(Canvas canvas, int i) where T : Component, new()
    {
        var made = new SceneObject($"Piece{i}", canvas.Transform, ui: true);
        made.Rect.AnchoredPosition = new(i % 8 * 80 - 300, i / 8 * 100 - 400);
        return made.AddComponent<T>();
    }

    static void Bare(Batch batch, Texture texture)
    {
        for (int i = 0; i < Pictures; i++)
            batch.Quad(texture.Handle, ShaderPass.Plain, null, null, Matrix4x4.Identity,
                new(i, i, i + 50, i + 50), new(0, 0, 1, 1), 0xFFFFFFFF, 0);
        for (int i = 0; i < Labels; i++)
            for (int k = 0; k < Letters * 2; k++)
                batch.Quad(FontAsset.Atlas.Texture.Handle, ShaderPass.Text, null, null, Matrix4x4.Identity,
                    new(i + k, i, i + k + 20, i + 30), new(0, 0, 0.1f, 0.1f), 0xFFFFFFFF, 0);
        batch.Flush();
    }

    /// <summary>
    /// Returns the time of the quickest of many series, because other work on the machine only adds time. A series is long enough for the code to be
    /// fully optimised.
    /// </summary>
    static double Best(Action work)
    {
        double best = double.MaxValue;
        for (int series = 0; series < Series; series++)
        {
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i < Rounds; i++) work();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds / Rounds);
        }
        return best;
    }
}
