public enum TimerHandlerMode { None = 0, EngineTime = 1, EngineFrame = 2, RealTime = 3 }

/// <summary>One timer; pooled.</summary>
public class TimerHandler : HashObject
{
    /// <summary>A timer may run this much early, so that rounding doesn't cost a frame.</summary>
    const float Tolerance = 0.004f;

    /// <summary>Seconds or frames.</summary>
    public float interval, delay;

    /// <summary>Runs in all; 0 is without end.</summary>
    public int repeat = 1;
    public int times, key;
    public Action? action;
    public TimerHandlerMode mode;

    /// <summary>Game seconds or a frame's number.</summary>
    public float nextExeTime;

    /// <summary>Milliseconds of the server's clock.</summary>
    public long nextExeRealTime;

    public float elapsed => mode == TimerHandlerMode.EngineFrame ? Time.Frame : Time.Now;

    public bool IsFinished => repeat != 0 && times >= repeat;

    /// <summary>Runs at most once; the next due point counts from the last one, but for the server's clock from now.</summary>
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
