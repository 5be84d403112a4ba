using System.Numerics;
using Engine;
using EngineTests;
using Xunit;

public sealed class TweenCrosshairTests : IDisposable
{
    readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    static T Crosshair<T>(int pairs) where T : BattleAimCenterView, new()
    {
        var view = new SceneObject("aim", null, ui: true).AddComponent<T>();
        for (int i = 0; i < 2 * pairs; i++)
            (i % 2 == 0 ? view.m_FrameList : view.m_Frame2List).Add(new SceneObject($"piece{i}", view.Transform, ui: true).Rect);
        return view;
    }

    void Run(float seconds)
    {
        for (float t = 0; t < seconds; t += 0.05f) _host.Step(0.05f);
    }

    [Fact]
    public void PiecesGoOnFromAsFarAsTheGunIsRaised()
    {
        var view = Crosshair<BattleAimCenterViewPistol>(4);
        view.PreviewInit();
        Assert.Equal((90, 80), (view.m_FrameList[0].LocalPosition.X, view.m_Frame2List[0].LocalPosition.X));
        view.StartAim(1, 0.5f);
        float halfway = view.m_FrameList[0].LocalPosition.X;
        Assert.InRange(halfway, 61, 89);
        Assert.Equal(50, view.m_Frame2List[0].LocalPosition.X, 0.01);
        Run(0.55f);
        Assert.Equal(60, view.m_FrameList[0].LocalPosition.X, 0.01);
    }

    [Fact]
    public void ARevolverStandsFurtherOutButKicksAsFar()
    {
        var view = Crosshair<BattleAimCenterViewRevolver>(2);
        view.m_WholeOffset = 10;
        view.PreviewInit();
        Assert.Equal((100, -100), (view.m_FrameList[0].LocalPosition.X, MathF.Round(view.m_FrameList[1].LocalPosition.X)));
        view.PreviewRecoil();
        Assert.Equal(170, view.m_FrameList[0].LocalPosition.X);
    }

    [Theory]
    [InlineData(0, 20)]
    [InlineData(-1, 10)]
    public void KeyframesPlayBothWays(float progress, float last)
    {
        var tool = new SceneObject("tool", null, ui: true).AddComponent<BattleAimCenterViewRifleTween>();
        var child = new SceneObject("ring", tool.Transform, ui: true);
        child.Rect.AnchoredPosition = new Vector2(10, 0);
        tool.m_TweenAnimationList.Add(new() { Name = "In",
            Curves = [new() { Path = "ring", PropertyName = "m_AnchoredPosition.x",
            Frames = [new() { Value = 10 }, new() { Time = 0.2f, Value = 20 }] }] });
        Assert.Null(tool.PlayTween("Out", 1, 0));
        Assert.Single(tool.PlayTween("In", 1, progress)!);
        if (progress < 0) Assert.Equal(20, child.Rect.AnchoredPosition.X, 0.01);
        Run(0.3f);
        Assert.Equal(last, child.Rect.AnchoredPosition.X, 0.01);
    }
}
