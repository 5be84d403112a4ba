using System.Collections;

namespace Engine;

/// <summary>
/// Code that runs over several frames. To go on in the next frame it yields null or a number. It can also yield a Wait, an AsyncOperation, another
/// Routine, or an IEnumerator, which is then run to its end.
/// </summary>
public sealed partial class Routine
{
    readonly Stack<IEnumerator> _steps = new();
    bool _running;
    object? _wait;
    List<Routine>? _followers;
    int _waitFrame;
    float _waitUntil;

    internal Routine(IEnumerator steps, Component? owner)
    {
        _steps.Push(steps);
        Owner = owner;
    }

    internal Component? Owner { get; }

    public bool IsDone { get; private set; }

    /// <summary>If the routine stops itself, its code still runs to the next yield.</summary>
    public void Stop()
    {
        IsDone = true;
        if (!_running) Free();
    }

    internal void ResumeIfDue(RoutinePhase phase)
    {
        if (!IsDone && IsDue(phase)) Resume();
    }

    bool IsDue(RoutinePhase phase) => _wait switch
    {
        WaitEndOfFrame => phase == RoutinePhase.EndOfFrame,
        WaitFixedStep => phase == RoutinePhase.FixedStep,
        _ when phase != RoutinePhase.Frame => false,
        Routine => false,
        _ when Time.Frame <= _waitFrame => false,
        WaitSeconds => Time.Now >= _waitUntil,
        WaitRealSeconds => Time.RealNow >= _waitUntil,
        WaitUntil until => until.Condition(),
        WaitWhile hold => !hold.Condition(),
        AsyncOperation operation => operation.IsDone,
        _ => true,
    };

    /// <summary>Runs the code up to the next wait.</summary>
    internal void Resume()
    {
        _running = true;
        try
        {
            while (!IsDone && _steps.TryPeek(out var steps))
            {
                if (!steps.MoveNext())
                {
                    _steps.Pop();
                    (steps as IDisposable)?.Dispose();
                }
                else if (steps.Current is IEnumerator inner) _steps.Push(inner);
                else if (steps.Current is not Routine { IsDone: true })
                {
                    Wait(steps.Current);
                    return;
                }
            }
            IsDone = true;
        }
        catch (Exception e)
        {
            Log.Error($"routine of {Owner?.GetType().Name ?? "the engine"}", e);
            IsDone = true;
        }
        finally
        {
            _running = false;
            if (IsDone) Free();
        }
    }

    void Wait(object? wait)
    {
        _wait = wait;
        if (wait is Routine other) (other._followers ??= []).Add(this);
        _waitFrame = Time.Frame;
        _waitUntil = wait switch { WaitSeconds w => Time.Now + w.Seconds, WaitRealSeconds w => Time.RealNow + w.Seconds, _ => 0 };
    }

    void Free()
    {
        while (_steps.TryPop(out var steps))
            if (steps is IDisposable disposable) Host.Guard(disposable.Dispose);
        if (_followers is not { } followers) return;
        _followers = null;
        foreach (var follower in followers)
            if (!follower.IsDone) follower.Resume();
    }
}

public abstract record Wait;

/// <summary>Waits in game time. 0 means one frame.</summary>
public sealed record WaitSeconds(float Seconds) : Wait;

public sealed record WaitRealSeconds(float Seconds) : Wait;

/// <summary>Waits until the frame is drawn.</summary>
public sealed record WaitEndOfFrame : Wait;

public sealed record WaitFixedStep : Wait;

public sealed record WaitUntil(Func<bool> Condition) : Wait;

public sealed record WaitWhile(Func<bool> Condition) : Wait;

/// <summary>Work that goes on beside the frames, such as a download. Routines that wait for it look once per frame whether it is done.</summary>
public class AsyncOperation
{
    public bool IsDone { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; set; }
}
