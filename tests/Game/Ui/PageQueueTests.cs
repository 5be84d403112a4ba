using Engine;
using QoCore;
using Xunit;

public sealed class PageQueueTests : IDisposable
{
    readonly GameRun _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ARefusedRequestDoesNotHoldUpThoseBehindIt()
    {
        var pages = new Pages();
        var done = new List<string>();
        void Push(string name) => pages.PushPage(name).Then(_ => done.Add(name), e => done.Add($"{name}: {e.Message}"));
        pages.OpenUILock();
        Push("shop");
        Push("shop");
        Push("bag");
        pages.CloseUILock();
        _game.Wait(() => done.Count == 3);
        Assert.Equal(["bag", "shop", "shop: open ui repeat"], done.Order());
    }

    [Fact]
    public void ALockOnTouchesFreesOnlyWhatItTook()
    {
        var root = new SceneObject("Canvas");
        var blocker = new SceneObject("TouchDisableLayer");
        blocker.Transform.SetParent(root.Transform);
        App.GameUIManager.SetRootLayers(root.Transform);
        var before = new TouchLock().Take();
        Assert.True(blocker.ActiveSelf);
        App.GameUIManager.Clear();
        Assert.False(blocker.ActiveSelf);
        var after = new TouchLock().Take().Take();
        before.Free();
        Assert.True(blocker.ActiveSelf);
        after.Free();
        Assert.False(blocker.ActiveSelf);
    }

    sealed class Page : BaseUI;

    sealed class Pages : BaseUIManager
    {
        public override Promise<BaseUI> OpenPage(string uiName, Transform? parent, object?[] param) =>
            PromiseUtil.Resolved<BaseUI>(new SceneObject(uiName).AddComponent<Page>());

        public override Promise ClosePage(string uiName, object?[] param) => PromiseUtil.Resolved();
        public override Promise OpenWidget(string uiName, object?[] param) => PromiseUtil.Resolved();
        public override Promise CloseWidget(string uiName) => PromiseUtil.Resolved();
    }
}
