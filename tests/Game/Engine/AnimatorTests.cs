using System.Numerics;
using Engine;
using Xunit;

namespace EngineTests;

public sealed class AnimatorTests : IDisposable
{
    readonly HeadlessHost _host = new();
    readonly List<string> _lines = [];
    readonly SceneObject _object = new("page", null, ui: true);
    readonly Animator _animator;

    public AnimatorTests()
    {
        new SceneObject("Window", _object.Transform, ui: true).AddComponent<Image>();
        _animator = _object.AddComponent<Animator>();
        _object.AddComponent<Listener>().Lines = _lines;
        _animator.Controller = Controller();
        _animator.StateExited += s => _lines.Add($"-{s.Name}");
        _animator.EventRaised += text => _lines.Add($"!{text}");
        _animator.MachineExited += () => _lines.Add("rest");
    }

    public void Dispose() => _host.Dispose();

    sealed class Listener : Component
    {
        [NonSerialized] public List<string> Lines = [];
        public float Slow;
        void OnOpened() => Lines.Add("OnOpened");
        void OnText(string text) => Lines.Add($"OnText {text}");
        void OnNumber(float number) => Lines.Add($"OnNumber {number + 1:0.0}");
        protected override void OnAnimated() => Lines.Add($"slow {Slow:0.0}");
    }

    static AnimationKey Key(float time, float x, float y = 0) => new(time, new(x, y, 0, 0));

    static AnimatorController Controller(bool keep = false) => new()
    {
        Keep = keep,
        Floats = { ["Pace"] = 2 },
        Layers =
        [
            new()
            {
                States =
                [
                    new()
                    {
                        Name = "Open", Length = 0.4f,
                        Tracks = [new() { Object = "Window", Property = "scale", Keys = [Key(0, 0.5f, 0.5f), Key(0.4f, 1, 1)] }, new()
                        {
                            Property = "alpha", Keys = [Key(0, 0), Key(0.2f, 1)],
                        }],
                        Events = [new(0, "OnOpened"), new(0.2f, "", "half"), new(0.4f, "OnText", "end")],
                    },
                    new() { Name = "Idle", Hold = true },
                    new() { Name = "Intro", Length = 0.2f, Next = "Idle" },
                    new()
                    {
                        Name = "Spin", Length = 0.2f, Loop = true,
                        Tracks = [new() { Object = "Window", Property = "rotation", Keys = [Key(0, 0), Key(0.2f, 360)] }],
                        Events = [new(0.1f, "", "turn")],
                    },
                    new() { Name = "Fast", Length = 0.4f, SpeedParameter = "Pace" },
                    new()
                    {
                        Name = "Slow", Length = 0.2f, Hold = true,
                        Tracks = [new() { Property = "Listener.Slow", Keys = [Key(0, 1), Key(0.2f, 2)] }],
                    },
                ],
                Transitions =
                [
                    new() { To = "Spin", Conditions = [new(ConditionKind.Trigger, "spin")] },
                    new() { From = ["Idle"], To = "Open", Conditions = [new(ConditionKind.True, "open")] },
                ],
            },
            new() { Name = "Badge",
                States = [new() { Name = "On", Length = 0.1f, Hold = true,
                Tracks = [new() { Object = "Window", Property = "Image.Color.a", Keys = [Key(0, 1), Key(0.1f, 0)] }] }] },
        ],
    };

    [Fact]
    public void WhatGoesRoundStaysEvenForDays()
    {
        _animator.Play("Spin", normalizedTime: 4 * 86_400 / 0.2f);
        _host.Step();
        float Turned() => _animator.Current().NormalizedTime * 0.2f;
        float begun = Turned();
        for (int i = 1; i < 60; i++)
        {
            _host.Step();
            Assert.Equal(i / 60f, Turned() - begun, 0.001f);
        }
    }

    string Take()
    {
        string text = string.Join(" ", _lines);
        _lines.Clear();
        return text;
    }

    void Steps(int count)
    {
        for (int i = 0; i < count; i++) _host.Step(0.1f);
    }

    // What the animator plays, for how many tenths of a second, what it reports meanwhile, and its state at the end.
    [Theory]
    [InlineData("Open", 3, "OnOpened !half", "Open")]
    [InlineData("Open", 4, "OnOpened !half OnText end -Open rest", "empty")]
    [InlineData("Open", 9, "OnOpened !half OnText end -Open rest", "empty")]
    [InlineData("Idle", 9, "", "Idle")]
    [InlineData("Intro", 2, "-Intro", "Idle")]
    [InlineData("Spin", 3, "!turn !turn", "Spin")]
    [InlineData("Fast", 2, "-Fast rest", "empty")]
    [InlineData("Slow", 3, "slow 1.0 slow 1.5 slow 2.0", "Slow")]
    [InlineData("Nowhere", 1, "-Nowhere", "empty")]
    public void AStateIsLeftOnceAndSaysSo(string state, int steps, string reported, string stands)
    {
        Assert.Equal(state != "Nowhere", _animator.Play(state));
        _animator.Advance(0);
        Steps(steps);
        Assert.Equal(reported, Take());
        Assert.Equal(stands, _animator.Current().Name);
    }

    [Fact]
    public void PlayingTakesEffectWithTheNextEvaluationWhichReportsTheOldState()
    {
        _animator.Play("Spin");
        _animator.Advance(0);
        _animator.Play("Open");
        Assert.Equal("", Take());
        _animator.Advance(0);
        Assert.Equal("OnOpened -Spin", Take());
        var window = _object.Transform.Find("Window")!;
        Assert.Equal((0.5f, 0), (window.LocalScale.X, _object.GetComponent<CanvasGroup>()!.Alpha));

        _animator.Play("Open", 0, 1); // shows the last pose at once, but the end is only reported later
        _animator.Advance(0);
        Assert.Equal("OnText end -Open", Take());
        Assert.Equal(1, window.LocalScale.X);
        Steps(1);
        Assert.Equal("-Open rest", Take());
        Assert.Equal(1, window.LocalScale.X);
    }

    [Fact]
    public void AnEventCanHandOverANumber()
    {
        _animator.Controller = new() { Layers = [new() { States = [new() { Name = "Fade", Length = 0.1f, Events = [new(0, "OnNumber", "0.5")] }] }] };
        _animator.Play("Fade");
        Steps(1);
        Assert.Contains("OnNumber 1.5", Take());
    }

    [Fact]
    public void TriggersAndBoolsLeadOn()
    {
        _animator.Play("Idle");
        _animator.SetBool("open", true);
        _animator.SetBool("spin", true); // this doesn't set the trigger of the same name
        _animator.Advance(0);
        Steps(1);
        Assert.Equal("Open", _animator.Current().Name);
        _animator.SetTrigger("spin");
        _animator.Advance(0);
        Assert.Equal("Spin", _animator.Current().Name);
        Assert.Equal("OnOpened -Idle -Open", Take());
        _animator.CrossFade("Slow", 1);
        _animator.Advance(0);
        _animator.Advance(0.1f);
        Assert.Equal(0.75f, _object.GetComponent<Listener>()!.Slow, 0.001f); // the cross-fade is half-way from 0 to 1.5
    }

    [Fact]
    public void HandlersMayPlayOnAndStopListening()
    {
        int ends = 0;
        void Once(StateInfo state)
        {
            _animator.StateExited -= Once;
            ends++;
            _animator.Play("Intro");
            _animator.Advance(0);
        }
        _animator.Play("Open");
        _animator.Advance(0);
        _animator.StateExited += Once;
        Steps(4);
        Assert.Equal(("Intro", 1), (_animator.Current().Name, ends));
        Assert.EndsWith("-Open", Take()); // no "rest", because the handler has played another state
        Steps(2);
        Assert.Equal(("Idle", 1), (_animator.Current().Name, ends));
    }

    [Fact]
    public void HidingReportsWhatRanAndPutsBackWhatWasMoved()
    {
        var window = _object.Transform.Find("Window")!;
        _animator.Play("Open");
        Steps(1);
        _object.SetActive(false);
        Assert.Equal("OnOpened -Open", Take());
        Assert.Equal(1, window.LocalScale.X);
        Assert.False(_animator.Play("Open"));
        Assert.Equal("-Open", Take());
        _object.SetActive(true);
        Assert.Equal("empty", _animator.Current().Name);

        _animator.Controller = Controller(keep: true);
        _animator.Play("Open");
        Steps(1);
        _object.SetActive(false);
        _object.SetActive(true);
        Assert.Equal("Open", _animator.Current().Name);
        Steps(3);
        Assert.EndsWith("-Open rest", Take());
    }

    [Fact]
    public void LayersPlaySideBySideAndADisabledAnimatorWritesNothing()
    {
        var image = _object.GetComponentInChildren<Image>()!;
        _animator.Play("On", 1);
        _animator.Play("Spin");
        Steps(3);
        Assert.Equal(0, image.Color.A);
        Assert.Equal(1, image.Color.R);
        Assert.Equal(("On", "Spin"), (_animator.Current(1).Name, _animator.Current().Name));
        _animator.Enabled = false;
        image.Rect.LocalEuler = new(0, 0, 5);
        Steps(3);
        Assert.Equal(new Vector3(0, 0, 5), image.Rect.LocalEuler);
        _animator.Enabled = true;
        Assert.Equal("Spin", _animator.Current().Name);
    }

    [Fact]
    public void PlayingOnAllocatesNothing()
    {
        _animator.Play("Spin");
        for (int i = 0; i < 50; i++) _object.AddComponent<Recorderless>();
        var tween = _object.Transform.MoveTo(Vector3.One, 1).SetLoops(-1, yoyo: true);
        for (int i = 0; i < 1000; i++) _host.Step();
        _lines.Capacity = 60000;
        _animator.Controller!.Layers[0].States[3].Events.Clear();
        Assert.Equal(0, Garbage.Of(10000, () => _host.Step()));
        Assert.True(tween.IsActive);
    }

    sealed class Recorderless : Component
    {
        int _updates;
        protected override void Update() => _updates++;
        protected override void FixedUpdate() => _updates++;
    }
}
