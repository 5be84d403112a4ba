/*
 * Builds small user interfaces in a host without a window and checks the sizes and places that
 * come out. Most tests make their objects, step a frame and then read the rectangles. The first
 * test sets up a host, camera and canvas of its own, while the others put controls on the screen
 * they inherit. Label widths are the exception, as they are read with no step at all.
 */
using System.Numerics;
using Engine;
using Xunit;

namespace EngineTests;

public sealed class LayoutTests : Screen
{
    /// <summary>
    /// The smaller ratio of window to reference size sets the scale, and the other side gets the
    /// spare room. For 450 x 1050 the ratios to 750 x 1334 are 0.6 and 0.787, and 1050 / 0.6 gives
    /// the height of 1750.
    /// </summary>
    [Theory]
    [InlineData(540, 960, 750, 1334), InlineData(450, 1050, 750, 1750), InlineData(900, 1200, 1000.5f, 1334)]
    public void AllOfTheReferenceSizeIsInSightInEveryWindow(int width, int height, float canvasWidth, float canvasHeight)
    {
        using var host = new HeadlessHost(new HostOptions { Width = width, Height = height });
        var camera = new SceneObject("UICamera").AddComponent<Camera>();
        camera.Transform.Position = new(50, 7, -3);
        var canvas = new SceneObject("Canvas", null, ui: true).AddComponent<Canvas>();
        canvas.Camera = camera;
        host.Step();
        Assert.Equal(canvasWidth, canvas.Rect.Width, 1f);
        Assert.Equal(canvasHeight, canvas.Rect.Height, 1f);
        Assert.Equal(0.01f, canvas.Transform.WorldScale.X, 6);
        Span<Vector3> corners = new Vector3[4];
        canvas.Rect.GetWorldCorners(corners);
        Assert.True(Vector2.Distance(camera.WorldToScreen(corners[2]), new(width, height)) < 0.1f);
        // The way back needs a depth as well, which is the distance from camera to corner along Z.
        // The camera stands off the origin, so an offset left out of either conversion would show.
        var back = camera.ScreenToWorld(new(width, height), corners[2].Z - camera.Transform.Position.Z);
        Assert.True(Vector3.Distance(back, corners[2]) < 0.01f);
    }

    [Fact]
    public void ARowPlacesItsChildrenAndLeavesThemAloneUntilSomethingChanges()
    {
        var row = Add<HorizontalLayout>("Row", Vector2.Zero, new(500, 100));
        row.Spacing = 10;
        row.Padding = new(20, 0, 0, 0);
        row.Anchor = TextAnchor.Middle;
        var boxes = Enumerable.Range(0, 3).Select(i => Add<Image>($"Box{i}", Vector2.Zero, new(50, 40), row.Transform).Rect).ToArray();
        Host.Step();
        // The row reaches from -250 to 250. Padding of 20 and half a box of 25 put the first
        // centre at -205, and each further one is 50 + 10 to the right.
        Assert.Equal([-205, -145, -85], boxes.Select(b => b.LocalPosition.X));
        boxes[1].LocalPosition = new(0, 33, 0);
        Host.Step();
        Assert.Equal(33, boxes[1].LocalPosition.Y);
        // Hiding a child is a change, so the row is laid out anew: the second box moves up to -205
        // and loses the 33 set by hand.
        boxes[0].Object.SetActive(false);
        Host.Step();
        Assert.Equal(new Vector3(-205, 0, 0), boxes[1].LocalPosition);
    }

    [Theory]
    [InlineData(3, 29), InlineData(15, 18.8f), InlineData(30, 9.1f), InlineData(60, 4.6f)]
    public void EachThingOnAStackLiesHigherThanTheNext(int count, float step)
    {
        var stack = Add<StackLayout>("Stack", Vector2.Zero, new(76, 288));
        (stack.Overlap, stack.Least, stack.ControlWidth, stack.ControlHeight) = (5, 12, true, true);
        var pieces = Enumerable.Range(0, count).Select(i => Add<Image>($"Piece{i}", Vector2.Zero, new(64, 34), stack.Transform).Rect).ToArray();
        foreach (var piece in pieces)
        {
            var wish = piece.Object.AddComponent<LayoutElement>();
            (wish.PreferredWidth, wish.PreferredHeight) = (64, 34);
        }
        Host.Step();
        // Three pieces lie 34 - 5 = 29 apart. Fifteen would need 14 * 29 + 34 = 440 of the 288
        // there are, so they move closer together.
        Assert.All(pieces.Zip(pieces.Skip(1)), two => Assert.Equal(step, two.First.LocalPosition.Y - two.Second.LocalPosition.Y, 0.1f));
        Assert.InRange(pieces[0].LocalPosition.Y + pieces[0].Height / 2, -144, 144.1f);
        Assert.Equal(-144, pieces[^1].LocalPosition.Y - pieces[^1].Height / 2, 0.1f);
    }

    [Fact]
    public void APanelGrowsWithItsTextThroughAllLevels()
    {
        var panel = Add<VerticalLayout>("Panel", Vector2.Zero, new(300, 10));
        panel.ControlHeight = panel.ControlWidth = panel.ExpandWidth = true;
        panel.Padding = new(10, 10, 10, 10);
        panel.Object.AddComponent<SizeFitter>().FitHeight = true;
        var text = Add<Label>("Text", Vector2.Zero, new(10, 10), panel.Transform);
        (text.Text, text.Wrap, text.Size) = ("Short", true, 30);
        Host.Step();
        // Padding takes 10 above and 10 below, and one line of size 30 is 36 high.
        Assert.Equal(20 + 36, panel.Rect.Height, 0.1f);
        text.Text = "A text so long that it needs more than the one line it had before";
        Host.Step();
        Assert.Equal(280, text.Rect.Width, 0.1f);
        Assert.True(panel.Rect.Height > 20 + 2 * 36 - 0.1f, $"{panel.Rect.Height}");
        Assert.Equal(panel.Rect.Height - 20, text.Rect.Height, 0.1f);
    }

    [Fact]
    public void TextsAreMeasuredWithoutAWindow()
    {
        var label = Add<Label>("Text", Vector2.Zero, new(200, 40));
        (label.Text, label.Size) = ("Wide", 40);
        float wide = label.PreferredWidth;
        Assert.InRange(wide, 60, 100);
        label.Size = 80;
        Assert.Equal(wide * 2, label.PreferredWidth, 0.01f);
        (label.Text, label.Markup) = ("<color=#FF0000>Wi</color>de", true);
        Assert.Equal(wide * 2, label.PreferredWidth, 0.01f);
        (label.Text, label.Markup) = ("<b>", false);
        // The size is still 80 here, while wide was measured at 40. Read as markup, the tag would
        // leave no text to measure.
        Assert.True(label.PreferredWidth > wide, "a player's name is no markup");
    }
}
