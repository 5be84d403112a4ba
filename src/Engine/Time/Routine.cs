namespace Engine;

/// <summary>
/// Steps over several frames. Yield null or a number for the next frame, one of the waits below, an <see cref="AsyncOperation"/>,
/// another Routine or an IEnumerator (which is then run to its end).
/// </summary>
public sealed partial class Routine
{
    public bool IsDone => throw new NotImplementedException();

    public void Stop() => throw new NotImplementedException();
}

public abstract record Wait;

/// <summary>Game seconds; 0 is one frame.</summary>
public sealed record WaitSeconds(float Seconds) : Wait;

public sealed record WaitRealSeconds(float Seconds) : Wait;

/// <summary>After drawing.</summary>
public sealed record WaitEndOfFrame : Wait;

public sealed record WaitFixedStep : Wait;

public sealed record WaitUntil(Func<bool> Condition) : Wait;

public sealed record WaitWhile(Func<bool> Condition) : Wait;

/// <summary>Work behind the engine (files, sockets, GPU uploads) that is polled once a frame.</summary>
public class AsyncOperation
{
    public bool IsDone { get; set; }

    /// <summary>0..1</summary>
    public float Progress { get; set; }
}
