/*
 * Checks when routines continue and what ends them. The iterators add words to a list, and a test
 * steps the host and compares what was added since the last look. Routines and delayed calls
 * belong to an owner component, whose object is made right after the host.
 */
using System.Collections;
using Engine;
using Xunit;

namespace EngineTests;

public sealed class RoutineTests : IDisposable
{
    readonly HeadlessHost _host = new();
    readonly List<string> _lines = [];
    readonly Idle _owner = new SceneObject("owner").AddComponent<Idle>();

    public void Dispose() => _host.Dispose();

    public sealed class Idle : Component
    {
        public int Called;
        /// <summary>
        /// Called by its name through Invoke.
        /// </summary>
        void Count() => Called++;
    }

    string Take()
    {
        string text = string.Join(" ", _lines);
        _lines.Clear();
        return text;
    }

    IEnumerator Steps()
    {
        _lines.Add("begin");
        yield return null;
        _lines.Add("frame");
        yield return new WaitSeconds(0.1f);
        _lines.Add("time");
        yield return Inner();
        yield return new WaitEndOfFrame();
        _lines.Add("end");
    }

    IEnumerator Inner()
    {
        _lines.Add("inner");
        yield return 0;
        _lines.Add("inner2");
    }

    IEnumerator After(Routine other)
    {
        yield return other;
        _lines.Add("after");
    }

    [Fact]
    public void StepsRunWhenTheirWaitsEnd()
    {
        var routine = _owner.StartRoutine(Steps());
        _owner.StartRoutine(After(routine));
        Assert.Equal("begin", Take());
        _host.Step(0.06f);
        Assert.Equal("frame", Take());
        _host.Step(0.06f);
        Assert.Equal("", Take());
        _host.Step(0.06f);
        // The wait of 0.1 began in the first frame. After 0.06 it still runs, after 0.12 it is
        // over, and the inner iterator starts in the same frame.
        Assert.Equal("time inner", Take());
        _host.Step(0.06f);
        // When Inner ends, the outer routine goes on without losing a frame, and so does the one
        // that waits for it.
        Assert.Equal("inner2 end after", Take());
        Assert.True(routine.IsDone);
    }

    IEnumerator StopsAll()
    {
        yield return null;
        _owner.StopAllRoutines();
        // Stopping doesn't cut off the running code. It gets as far as the next yield and isn't
        // continued.
        _lines.Add("still runs");
        yield return null;
        _lines.Add("never");
    }

    [Fact]
    public void RoutinesEndWithTheirObject()
    {
        _owner.StartRoutine(StopsAll());
        for (int i = 0; i < 3; i++) _host.Step();
        Assert.Equal("still runs", Take());

        var routine = _owner.StartRoutine(Steps());
        _owner.Object.SetActive(false);
        // Switching the object back on doesn't revive the routine.
        _owner.Object.SetActive(true);
        Assert.True(routine.IsDone);
        _owner.Invoke("Count", 0.1f);
        _owner.Invoke("Count", 0.5f);
        _host.Step(0.2f);
        Assert.Equal(1, _owner.Called);
        // The call due after 0.1 has run, and the one due after 0.5 is taken back before its time.
        _owner.CancelInvoke();
        _host.Step(1);
        Assert.Equal(1, _owner.Called);
    }
}
