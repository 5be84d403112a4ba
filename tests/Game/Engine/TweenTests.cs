using System.Numerics;
using Engine;
using Xunit;

namespace EngineTests;

public sealed class TweenTests : IDisposable
{
    readonly HeadlessHost _host = new();
    readonly Transform _thing = new SceneObject("thing").Transform;
    readonly List<string> _lines = [];

    public void Dispose() => _host.Dispose();

    void Steps(int count, float seconds = 0.125f)
    {
        for (int i = 0; i < count; i++) _host.Step(seconds);
    }

    [Fact]
    public void EveryEaseBeginsAtZeroAndEndsAtOne()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ease.At(0), 1e-3f);
            Assert.Equal(1, ease.At(1), 1e-3f);
        }
        Assert.Equal((0.25f, 0.75f, 0.125f, 0.96875f),
            (Ease.InQuad.At(0.5f), Ease.OutQuad.At(0.5f), Ease.InOutQuad.At(0.25f), Ease.OutExpo.At(0.5f)));
        Assert.True(Ease.OutBack.At(0.7f) > 1 && Ease.InBack.At(0.3f) < 0);
    }

    [Fact]
    public void CurvesGoThroughTheirKeysAndHoldAtTheirEnds()
    {
        var curve = new Curve(new(0, 0), new(1, 2), new(2, 0, 0, 5));
        Assert.Equal((0, 1, 2, 1, 0), (curve.Evaluate(-1), curve.Evaluate(0.5f), curve.Evaluate(1), curve.Evaluate(1.5f), curve.Evaluate(3)));
        Assert.Equal(0.3125f, curve.Evaluate(0.25f), 1e-5f);
        var heavy = new Curve(new(0, 0, OutWeight: 0.9f), new(1, 1, InWeight: 0.1f)); // a curve that rises slowly at first
        Assert.InRange(heavy.Evaluate(0.5f), 0.01f, 0.2f);
        Assert.Equal(1.5f, Curve.Lines((0, 0), (1, 1), (2, 2)).Evaluate(1.5f), 1e-5f);
    }

    [Fact]
    public void AValueTravelsAndTheTweenEnds()
    {
        var tween = _thing.MoveTo(new(8, 0, 0), 1).SetEase(Ease.Linear).OnComplete(() => _lines.Add("done"));
        Steps(4);
        Assert.Equal(4, _thing.Position.X, 0.001f);
        Steps(5);
        Assert.Equal(8, _thing.Position.X);
        Assert.False(tween.IsActive);
        Assert.Equal(["done"], _lines);

        _thing.MoveTo(Vector3.Zero, 1).OnComplete(() => _lines.Add("never"));
        Steps(1);
        float at = _thing.Position.X;
        Tween.KillAll(_thing);
        Steps(9);
        Assert.Equal(at, _thing.Position.X);

        var other = new SceneObject("other").Transform;
        other.MoveTo(Vector3.One, 1).OnComplete(() => _lines.Add("never"));
        SceneObject.DestroyNow(other.Object);
        Steps(9);
        Assert.Equal(["done"], _lines);
    }

    sealed class StepMover : Component
    {
        protected override void FixedUpdate() => Transform.MoveTo(new(Time.Now * 10, 0, 0), Time.FixedDelta).SetEase(Ease.Linear);
    }

    [Fact]
    public void MovesStayEvenInAGameThatIsOpenForDays()
    {
        _host.Step(4 * 86_400);
        _thing.MoveTo(new(60, 0, 0), 1).SetEase(Ease.Linear);
        for (int i = 1; i < 60; i++)
        {
            _host.Step();
            Assert.Equal(i, _thing.Position.X, 0.01f);
        }
    }

    [Fact]
    public void ATweenMadeInAFixedStepCountsFromTheStepsOwnTime()
    {
        var mover = new SceneObject("mover").AddComponent<StepMover>();
        _host.Step(0.01f);
        _host.Step(0.05f); // the fixed step at 0.05 s begins a move to 0.5, which takes until 0.1 s; now it's 0.06 s
        Assert.Equal(0.1f, mover.Transform.Position.X, 0.001f);
    }

    [Fact]
    public void ASequenceKeepsItsOrderWhateverTheFrameLength()
    {
        foreach (float frame in new[] { 0.125f, 10f })
        {
            _lines.Clear();
            _thing.Position = Vector3.Zero;
            new Sequence()
                .AppendCallback(() => _lines.Add("begin"))
                .Append(_thing.MoveTo(new(1, 0, 0), 1).SetEase(Ease.Linear).OnComplete(() => _lines.Add($"at {_thing.Position.X}")))
                .Join(_thing.ScaleTo(2, 0.5f))
                .AppendInterval(0.5f)
                .AppendCallback(() => _lines.Add("pause over"))
                .Append(_thing.MoveTo(new(1, 5, 0), 1))
                .OnComplete(() => _lines.Add($"end {_thing.Position.Y}"));
            Steps(frame > 1 ? 1 : 20, frame);
            Assert.Equal(["begin", "at 1", "pause over", "end 5"], _lines);
            Assert.Equal(2, _thing.LocalScale.X);
        }
    }

    [Fact]
    public void AnEaseOnTheWholeRetimesPausesAndKillingStopsLaterCallbacks()
    {
        Sequence sequence = new();
        for (int i = 1; i <= 4; i++)
        {
            int cell = i;
            sequence.AppendInterval(1).AppendCallback(() => _lines.Add($"{cell}"));
        }
        sequence.SetEase(Ease.InQuad); // the first quarter of the way takes half the time
        Steps(15);
        Assert.Empty(_lines);
        Steps(2);
        Assert.Equal(["1"], _lines);
        sequence.AppendCallback(() => _lines.Add("never"));
        sequence.Kill();
        Steps(40);
        Assert.Equal(["1"], _lines);
    }

    [Fact]
    public void PathsLoopsAndJumps()
    {
        var path = Tween.Path(_thing, [Vector3.Zero, new(1, 1, 0), new(2, 0, 0)], 1).SetEase(Ease.Linear);
        Steps(4);
        Assert.True(Vector3.Distance(new(1, 1, 0), _thing.Position) < 0.01f);
        path.Kill(complete: true);
        Assert.Equal(new(2, 0, 0), _thing.Position);

        _thing.Position = Vector3.Zero;
        var swing = _thing.MoveTo(new(1, 0, 0), 1).SetEase(Ease.Linear).SetLoops(-1, yoyo: true);
        Steps(10);
        Assert.Equal(0.75f, _thing.Position.X, 0.001f);
        swing.GoTo(0.5f);
        Assert.Equal(0.5f, _thing.Position.X, 0.001f);
        Time.Scale = 0;
        float real = 0;
        Tween.Value(() => real, v => real = v, 1, 0.5f).SetRealTime();
        Steps(5);
        Assert.Equal((1, 0.5f), (real, _thing.Position.X));
    }
}
