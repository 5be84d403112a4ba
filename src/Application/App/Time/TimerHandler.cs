public enum TimerHandlerMode { None = 0, EngineTime = 1, EngineFrame = 2, RealTime = 3 }

/// <summary>One timer. Pooled.</summary>
public class TimerHandler : HashObject
{
    /// <summary>A timer may run this many seconds early, because a rounding error would otherwise delay it by a frame.</summary>
    const float Tolerance = 0.004f;

    /// <summary>In seconds, or in frames for a timer that counts frames.</summary>
    public float interval, delay;

    /// <summary>How often the timer runs in all; 0 is without end.</summary>
    public int repeat = 1;
    public int times, key;
    public Action? action;
    public TimerHandlerMode mode;

    /// <summary>When the timer runs next: game seconds, or the number of a frame.</summary>
    public float nextExeTime;

    /// <summary>When a timer on the server's clock runs next, in Unix milliseconds.</summary>
    public long nextExeRealTime;

    public float elapsed => mode == TimerHandlerMode.EngineFrame ? Time.Frame : Time.Now;

    public bool IsFinished => repeat != 0 && times >= repeat;

    /// <summary>
    /// Runs the timer once if it is due. The interval until its next run begins when this run was due, or now for a timer on the server's clock.
    /// </summary>
    public bool CheckInvoke(long serverTime)
    {
        bool due = mode switch
        {
            TimerHandlerMode.EngineTime or TimerHandlerMode.EngineFrame => elapsed >= nextExeTime - Tolerance,
            TimerHandlerMode.RealTime => serverTime >= nextExeRealTime,
            _ => false,
        };
        if (!due) return false;
        times++;
        if (mode == TimerHandlerMode.RealTime) nextExeRealTime = serverTime + (int)MathF.Floor(interval * 1000);
        else nextExeTime += interval;
        action?.Invoke();
        return true;
    }

    public override void Recycle()
    {
        base.Recycle();
        nextExeRealTime = 0;
        nextExeTime = interval = delay = 0;
        repeat = 1;
        times = 0;
        action = null;
        mode = TimerHandlerMode.None;
    }
}
