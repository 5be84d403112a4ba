using System.Diagnostics;
using Engine;
using Xunit;

namespace EngineTests;

public sealed class CopyTests : IDisposable
{
    readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    public enum Kind { None, Rare }

    [Serializable]
    public class Tab
    {
        public SceneObject? Page;
        public string Title = "";
    }

    public sealed record Row(int Number);

    class Cell : Component
    {
        public int Number;
        public Kind Kind;
        public Label? Title;
        public SceneObject? Icon, Outside;
        public Cell[] Neighbours = [];
        public List<Tab> Tabs = [];
        public Transform? Place;
        public Action? Clicked;
        public Row? Model;
        public Dictionary<int, int> Counts = [];
        [NonSerialized] public int Shown;
        [Saved] int _secret;
        int _running;

        public int Secret { get => _secret; set => _secret = value; }
        public int Running { get => _running; set => _running = value; }
    }

    static Cell MakeCell()
    {
        var outside = new SceneObject("outside");
        var root = new SceneObject("cell", null, ui: true);
        var cell = root.AddComponent<Cell>();
        var icon = new SceneObject("icon", root.Transform, ui: true);
        icon.AddComponent<Image>().Color = Color.Black;
        var text = new SceneObject("text", root.Transform, ui: true);
        cell.Title = text.AddComponent<Label>();
        cell.Title.Text = "12";
        var other = icon.AddComponent<Cell>();
        (cell.Number, cell.Kind, cell.Icon, cell.Outside, cell.Place) = (3, Kind.Rare, icon, outside, text.Transform);
        (cell.Neighbours, cell.Tabs) = ([other, cell], [new Tab { Page = icon, Title = "One" }]);
        (cell.Clicked, cell.Model, cell.Shown, cell.Secret, cell.Running) = (() => { }, new Row(1), 1, 2, 3);
        cell.Counts[1] = 1;
        icon.SetActive(false);
        root.Rect.AnchoredPosition = new(5, 6);
        return cell;
    }

    [Fact]
    public void ALivingTreeIsCopiedWithItsInnerReferences()
    {
        var original = MakeCell();
        var parent = new SceneObject("parent");
        var copy = SceneObject.Instantiate(original, parent.Transform);

        Assert.Equal((3, Kind.Rare, 2), (copy.Number, copy.Kind, copy.Secret));
        Assert.Same(copy.Transform.Find("icon")!.Object, copy.Icon);
        Assert.Same(original.Outside, copy.Outside);
        Assert.Same(copy.Transform.Find("text"), copy.Place);
        Assert.Same(copy.Icon, copy.Tabs[0].Page);
        Assert.NotSame(original.Tabs[0], copy.Tabs[0]);
        Assert.Equal([copy.Icon!.GetComponent<Cell>()!, copy], copy.Neighbours);
        Assert.Equal("12", copy.Title!.Text);
        Assert.NotSame(original.Title, copy.Title);
        Assert.False(copy.Icon.ActiveSelf);
        Assert.Equal(new(5, 6), copy.Rect.AnchoredPosition);
        // These fields hold values of the running game, so they aren't copied.
        Assert.Equal((0, 0, 0), (copy.Shown, copy.Running, copy.Counts.Count));
        Assert.True(copy.Clicked == null && copy.Model == null);
    }

    [Fact]
    public void HundredsOfCellsAreCopiedWithinAFrame()
    {
        var cell = MakeCell();
        var list = new SceneObject("list");
        double ms = Enumerable.Range(0, 5).Min(_ =>   // the quickest of five, because other programs may be running
        {
            var clock = Stopwatch.StartNew();
            for (int i = 0; i < 500; i++) SceneObject.Instantiate(cell, list.Transform);
            return clock.Elapsed.TotalMilliseconds;
        });
        Assert.True(ms < 100, $"500 copies took {ms:0} ms");
    }
}
