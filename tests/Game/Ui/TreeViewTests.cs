using Engine;
using Xunit;

public sealed class TreeViewTests : IDisposable
{
    sealed class Names : TreeViewRoot<string>;

    sealed class Name : ADataViewer<string>
    {
        public override void RefreshView(string data) => Object.Name = data;
    }

    readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    static Names NewTree()
    {
        var root = new SceneObject("Tree", null, ui: true);
        var tree = root.AddComponent<Names>();
        (tree.m_Padding.W, tree.m_CellContainer) = (10, new SceneObject("Cells", root.Transform, ui: true).Rect);
        var cell = new SceneObject("Cell", root.Transform, ui: true);
        cell.AddComponent<Name>();
        cell.Rect.SetHeight(50);
        tree.m_CellTemplate = cell.Rect;
        return tree;
    }

    static IEnumerable<(string, bool, float)> Cells(Names tree) =>
        tree.m_CellContainer.Children.OfType<UiRect>().Select(c => (c.Object.Name, c.Object.ActiveSelf, c.AnchoredPosition.Y));

    [Fact]
    public void CellsStackWhileItIsOpenAndWaitWhileItIsNot()
    {
        var tree = NewTree();
        tree.RefreshView(["a", "b", "c"]);
        int ended = 0;
        tree.Expand(() => ended++);
        tree.Expand(() => ended += 100);   // ignored, because the tree is open already
        Assert.Equal([("a", true, -35f), ("b", true, -85f), ("c", true, -135f)], Cells(tree));
        Assert.Equal((160, 1, QOTreeViewState.Expanded), (tree.m_CellContainer.Height, ended, tree.State));

        tree.RefreshView(["x"]);
        Assert.Equal([("x", true, -35f)], Cells(tree));
        tree.Collapse(() => ended++);
        Assert.Equal((0, 2, QOTreeViewState.Collapsed), (tree.m_CellContainer.Height, ended, tree.State));
        tree.RefreshView(["x", "y"]);
        Assert.Equal(3, tree.CellList.Count);
    }
}
