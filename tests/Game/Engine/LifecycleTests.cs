/*
 * Checks when the engine calls the hooks of components, and in which order, while objects are
 * made, switched, moved in the tree, destroyed and replaced with their scene. Components derived
 * from Recorder add a line per hook to one static list, and a test compares that list with the
 * expected sequence. Taking the lines also empties the list, so each comparison covers just what
 * happened since the last one. Frames pass only when a test steps the host, and the length of the
 * step decides whether fixed updates fall due.
 */
using Engine;
using Xunit;

namespace EngineTests;

public sealed class LifecycleTests : IDisposable
{
    readonly HeadlessHost _host = new();

    /// <summary>
    /// The list is static and outlives a test, so lines left by an earlier one have to go first.
    /// </summary>
    public LifecycleTests() => Recorder.Lines.Clear();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void HooksRunInTheOrderOfTheFrame()
    {
        var a = new SceneObject("a");
        a.AddComponent<Recorder>();
        Assert.Equal("a.awake a.enable", Recorder.Take());

        _host.Step(0.01f);
        Assert.Equal("a.start a.update a.late", Recorder.Take());
        _host.Step(0.1f);
        // Fixed steps are 0.05 long. The 0.01 of the first frame and the 0.1 of this one make
        // 0.11, enough for two.
        Assert.Equal("a.fixed a.fixed a.update a.late", Recorder.Take());

        SceneObject.Destroy(a);
        // Destroy only marks the object: it lives through one more frame, with update and late,
        // before its last hooks run.
        Assert.True(a.Alive());
        _host.Step(0.01f);
        Assert.Equal("a.update a.late a.disable a.destroy", Recorder.Take());
        Assert.False(a.Alive());
    }

    [Fact]
    public void ATreeWakesAsAWholeAndOnlyWhenAllAncestorsAreActive()
    {
        var parent = new SceneObject("p");
        parent.SetActive(false);
        parent.AddComponent<Recorder>();
        new SceneObject("c", parent.Transform).AddComponent<Recorder>();
        _host.Step();
        Assert.Equal("", Recorder.Take());

        parent.SetActive(true);
        // All of the tree is awake before anything in it is enabled, so an OnEnable can rely on
        // the Awake of parent and child.
        Assert.Equal("p.awake c.awake p.enable c.enable", Recorder.Take());

        var shelf = new SceneObject("hidden");
        shelf.SetActive(false);
        parent.Transform.SetParent(shelf.Transform);
        Assert.Equal("p.disable c.disable", Recorder.Take());
        parent.Transform.SetParent(null);
        Assert.Equal("p.enable c.enable", Recorder.Take());
        // No frame has passed since the tree woke, so the parent is switched off before its Start,
        // which therefore does not appear.
        parent.GetComponent<Recorder>()!.Enabled = false;
        _host.Step(0.01f);
        Assert.Equal("p.disable c.start c.update c.late", Recorder.Take());
    }

    sealed class Faulty : Component
    {
        public int Updates;

        protected override void Awake() => throw new InvalidOperationException("on purpose");

        protected override void Update()
        {
            Updates++;
            throw new InvalidOperationException("on purpose");
        }
    }

    [Fact]
    public void AnExceptionStopsOnlyItsOwnHook()
    {
        int errors = 0;
        void Count(LogLevel level, string text) => errors += level >= LogLevel.Error ? 1 : 0;
        Log.Written += Count;
        var faulty = new SceneObject("f").AddComponent<Faulty>();
        new SceneObject("a").AddComponent<Recorder>();
        _host.Step(0.01f);
        _host.Step(0.01f);
        Log.Written -= Count;
        Assert.Equal(2, faulty.Updates);
        // One error comes from Awake and two from the updates. The failed Awake does not keep
        // Update from being called.
        Assert.Equal(3, errors);
        Assert.Equal("a.awake a.enable a.start a.update a.late a.update a.late", Recorder.Take());
    }

    /// <summary>
    /// Tries to revive, move and destroy its object again from within the last hooks. None of these
    /// calls may lead to a second disable or destroy.
    /// </summary>
    sealed class Stubborn : Recorder
    {
        protected override void OnDisable()
        {
            Write("disable");
            Object.SetActive(false);
            Object.SetActive(true);
            Object.Transform.SetParent(null);
        }

        protected override void OnDestroy()
        {
            Write("destroy");
            SceneObject.DestroyNow(Object);
            SceneObject.DestroyNow(this);
        }
    }

    [Fact]
    public void LastHooksRunOnceAndBringNothingBack()
    {
        var parent = new SceneObject("p");
        new SceneObject("s", parent.Transform).AddComponent<Recorder>();
        parent.AddComponent<Stubborn>();
        Recorder.Take();
        SceneObject.DestroyNow(parent);
        Assert.Equal("p.disable s.disable p.destroy s.destroy", Recorder.Take());
        _host.Step();
        Assert.Equal("", Recorder.Take());
    }

    /// <summary>
    /// Makes an object in the middle of the round of starts. That object wakes at once, inside this
    /// call, but its own Start has to queue.
    /// </summary>
    sealed class Maker : Recorder
    {
        protected override void Start()
        {
            Write("start");
            new SceneObject("late").AddComponent<Recorder>();
        }
    }

    [Fact]
    public void WhatStartsMakesStartsAfterThoseThatWait()
    {
        new SceneObject("a").AddComponent<Maker>();
        new SceneObject("b").AddComponent<Recorder>();
        Recorder.Take();
        _host.Step(0.01f);
        // The new object starts behind b, which was waiting already, yet still in time for the
        // updates of the same frame.
        Assert.StartsWith("a.start late.awake late.enable b.start late.start a.update b.update late.update", Recorder.Take());
    }

    sealed class Clocks : Component
    {
        public readonly List<float> Steps = [], Frames = [];
        protected override void FixedUpdate() => Steps.Add(Time.Now);
        protected override void Update() => Frames.Add(Time.Now);
    }

    [Fact]
    public void AFixedStepHasItsOwnTime()
    {
        var clocks = new SceneObject("c").AddComponent<Clocks>();
        for (int i = 0; i < 60; i++) _host.Step(1 / 60f);
        Assert.Equal(20, clocks.Steps.Count);
        // Within FixedUpdate, Time.Now is the time of the step and not of the frame: the steps
        // read 0.05, 0.1 and so on up to 1, though frames end at multiples of 1/60.
        for (int i = 0; i < 20; i++) Assert.Equal((i + 1) * 0.05f, clocks.Steps[i], 1e-5f);
        Assert.Equal(1, clocks.Frames[^1], 1e-5f);
        Time.Scale = 0;
        _host.Step(1);
        Assert.Equal(20, clocks.Steps.Count);
    }

    [Fact]
    public void TheSceneIsReplacedBetweenFrames()
    {
        Scenes.Register("Second", () =>
        {
            var root = SceneObject.CreateTemplate("root");
            new SceneObject("one", root.Transform).AddComponent<Recorder>();
            new SceneObject("two", root.Transform).AddComponent<Recorder>();
            return root;
        });
        var old = new SceneObject("old");
        var kept = new SceneObject("kept");
        SceneObject.KeepOverScenes(kept);
        // The name is found although its case differs from the registered one. The load then
        // waits, however many frames pass, until activation is allowed.
        var load = Scenes.LoadInBackground("second");
        _host.Step();
        _host.Step();
        Assert.False(load.IsDone);
        load.AllowActivation = true;
        Assert.True(old.Alive());
        // The swap happens inside this step, and the new objects wake, start and update in it. The
        // step is short enough that no fixed update joins the expected lines.
        _host.Step(0.001f);
        Assert.Equal("one.awake two.awake one.enable two.enable one.start two.start one.update two.update one.late two.late", Recorder.Take());
        Assert.True(load.IsDone && kept.Alive() && !old.Alive());
        Assert.Equal("second", Scenes.ActiveName);
        Assert.NotNull(SceneObject.Find("two"));
    }
}
