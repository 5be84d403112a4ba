using System.Numerics;
using Engine;
using Xunit;

namespace EngineTests;

public sealed class TransformTests : IDisposable
{
    readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"expected {expected}, got {actual}");

    [Fact]
    public void WorldPlacesFollowEveryChangeAbove()
    {
        var parent = new SceneObject("p").Transform;
        var child = new SceneObject("c", parent).Transform;
        child.LocalPosition = new(1, 0, 0);
        parent.LocalPosition = new(10, 0, 0);
        Near(new(11, 0, 0), child.Position);
        parent.LocalEuler = new(0, 0, 90);
        parent.LocalScale = new(2);
        Near(new(10, 2, 0), child.Position);
        Near(new(0, 1, 0), child.Right);
        child.Position = Vector3.Zero;
        Near(new(0, 5, 0), child.LocalPosition);
    }

    [Fact]
    public void BothWaysToChangeTheParent()
    {
        var parent = new SceneObject("p").Transform;
        parent.LocalPosition = new(3, 4, 0);
        parent.LocalScale = new(2);
        parent.LocalEuler = new(0, 0, 30);
        var child = new SceneObject("c").Transform;
        child.LocalPosition = new(1, 1, 1);
        child.SetParent(parent, keepWorld: true);
        Near(new(1, 1, 1), child.Position);
        Near(Vector3.One, child.WorldScale);
        var local = child.LocalPosition;
        child.SetParent(null, keepWorld: false);
        Near(local, child.Position);
        Assert.Throws<InvalidOperationException>(() =>
        {
            child.SetParent(parent);
            parent.SetParent(child);
        });
    }

    [Fact]
    public void RectanglesHangOnTheirAnchors()
    {
        var canvas = new SceneObject("Canvas", null, ui: true).Rect;
        canvas.SizeDelta = new(750, 1334);
        canvas.LocalScale = new(0.01f);
        var fill = new SceneObject("fill", canvas, ui: true).Rect;
        fill.AnchorMin = Vector2.Zero;
        fill.AnchorMax = Vector2.One;
        fill.OffsetMin = new(10, 20);
        fill.OffsetMax = new(-30, -40);
        Assert.Equal(new Vector2(710, 1274), new(fill.Width, fill.Height));

        var corner = new SceneObject("corner", fill, ui: true).Rect;
        corner.AnchorMin = corner.AnchorMax = corner.Pivot = Vector2.One;
        corner.SizeDelta = new(100, 50);
        Near(new(3.45f, 6.27f, 0), corner.Position);
        canvas.SizeDelta = new(1000, 1334);
        Near(new(4.7f, 6.27f, 0), corner.Position);
        corner.Position = Vector3.Zero;
        Assert.Equal(-627, corner.AnchoredPosition.Y, 0.01f);
        fill.SetWidth(500);
        Assert.Equal(500, fill.Width, 0.01f);
        Assert.Equal(new Area(-100, -50, 100, 50), corner.Area);
    }
}
