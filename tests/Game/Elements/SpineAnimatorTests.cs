using Engine;
using EngineTests;
using Xunit;

public sealed class SpineAnimatorTests : IDisposable
{
    const string Idle = "final/shoot_idle/longgun", Walk = "final/walk_l/longgun", Hit = "final/hit_body_l/longgun";

    readonly HeadlessHost _host = new();
    readonly SkeletonRenderer _figure = new SceneObject("figure").AddComponent<SkeletonRenderer>();
    readonly List<string> _completed = [];

    public SpineAnimatorTests() => _figure.Data = Figures.Avatar(_ => null);

    public void Dispose() => _host.Dispose();

    SpineAnimator Machine()
    {
        var machine = new SpineAnimator
        {
            Transitions =
            [
                new() { SrcState = 2, DstState = 3, InterruptSrc = true, MixDuration = 0.3f },
                new() { DstState = 1, Loop = true },
                new() { DstState = 2, Loop = true, InterruptSrc = true },
                new() { DstState = 3, InterruptSrc = true },
                new() { SrcState = 9, DstState = 4 },
            ],
            IgnoreTransitions = new() { [3] = [-1] },
            CustomMixDurations = new() { [Idle] = -0.5f },
        };
        machine.OnComplete(_figure, e => _completed.Add(e.Animation));
        return machine;
    }

    [Fact]
    public void OnlyDeclaredChangesHappen()
    {
        var machine = Machine();
        Assert.Equal(0, machine.TransitionTo(_figure, 1, Idle, 1)!.MixSeconds);
        _host.Step(0.01f);
        var walk = machine.TransitionTo(_figure, 2, Walk, 0.5f)!;
        Assert.Equal((0.2f, 0.5f, true), (walk.MixSeconds, walk.Speed, walk.Loop));
        Assert.Null(machine.TransitionTo(_figure, 4, Hit, 1)); // possible from state 9 only
        Assert.Equal(0.3f, machine.TransitionTo(_figure, 3, Hit, 1)!.MixSeconds); // the first transition that fits counts
        Assert.Null(machine.TransitionTo(_figure, 1, Idle, 1)); // nothing interrupts state 3
        Assert.Equal((3, Hit), (machine.CurrentState, _figure.Player.Current(0)!.Animation));
    }

    [Fact]
    public void TheEndOfAMovementLeadsToZeroAndAPooledMachineHearsNoMore()
    {
        var machine = Machine();
        machine.TransitionTo(_figure, 3, Hit, 1);
        for (int i = 0; i < 100; i++) _host.Step();
        Assert.Equal((0, 1), (machine.CurrentState, _completed.Count));
        machine.TransitionTo(_figure, 2, Walk, 1);
        machine.Recycle();
        for (int i = 0; i < 100; i++) _host.Step();
        Assert.Equal((-1, 1), (machine.CurrentState, _completed.Count));
    }

    /// <summary>
    /// Animators are used again. If a drone's animator still had the rules of the opponent's figure, a drone that is shot down would hang in the air.
    /// </summary>
    [Fact]
    public void APooledMachineForgetsTheRulesOfItsLastFigure()
    {
        var machine = Machine();
        machine.TrackIndex = 1;
        machine.Recycle();
        machine.Transitions = [new() { DstState = 3 }, new() { DstState = 1 }];
        Assert.Equal(0, machine.TransitionTo(_figure, 3, Hit, 1)!.Track);
        Assert.Equal(0.2f, machine.TransitionTo(_figure, 1, Idle, 1)!.MixSeconds);
    }
}
