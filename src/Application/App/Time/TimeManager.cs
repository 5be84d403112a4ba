namespace QoCore;

/// <summary>
/// Timers that count game seconds or frames, or follow the server's clock. They run after all components and before behaviour trees. A callback may
/// add and remove timers, also its own.
/// </summary>
public partial class TimeManager : HashObject, IUpdateObject
{
    int m_FrameCount;
    float m_ElapsedTime;
    int m_TimerKey;
    readonly List<TimerHandler?> m_IterList = [];
    readonly List<TimerHandler?> m_PendingList = [];

    public int FrameId => Time.Frame - m_FrameCount;
    public int FrameCount => Time.Frame;
    public float Elapsed => Time.Now - m_ElapsedTime;
    public float GameElapsed => Time.Now;
    public float TimeScale { set => Time.Scale = value; }

    public void Start()
    {
        Restart();
        App.UpdateManager.RegisterUpdate(this);
    }

    public void Reset() => Restart();

    void Restart()
    {
        m_IterList.Clear();
        m_PendingList.Clear();
        m_FrameCount = Time.Frame;
        m_ElapsedTime = Time.Now;
    }

    // All methods that add a timer return its key for Remove. Keys begin with 1 and are never used again.
    public int OnceTimer(float delay, Action callback) => AddTimer(delay, callback, 1, 0);
    public int OnceFrame(float delay, Action callback) => AddFrame(delay, callback, 1, 0);
    public int OnceRealTimer(float delay, Action callback) => AddRealTimer(delay, callback, 1, 0);

    /// <param name="repeat">How often the timer runs in all; 0 is without end.</param>
    public int AddTimer(float delay, Action callback, int repeat, float interval) =>
        Add(TimerHandlerMode.EngineTime, delay, callback, interval, repeat);
    public int AddFrame(float delay, Action callback, int repeat, float interval) =>
        Add(TimerHandlerMode.EngineFrame, delay, callback, interval, repeat);
    public int AddRealTimer(float delay, Action callback, int repeat, float interval) =>
        Add(TimerHandlerMode.RealTime, delay, callback, interval, repeat);

    int Add(TimerHandlerMode mode, float delay, Action callback, float interval, int repeat)
    {
        var timer = App.ObjectPool.Create<TimerHandler>();
        timer.interval = interval;
        timer.delay = delay;
        timer.repeat = repeat;
        timer.times = 0;
        timer.action = callback;
        timer.mode = mode;
        if (mode == TimerHandlerMode.RealTime) timer.nextExeRealTime = HttpSerMilliTimeStamp + (int)MathF.Floor(delay * 1000);
        else timer.nextExeTime = timer.elapsed + delay;
        timer.key = ++m_TimerKey;
        m_PendingList.Add(timer);
        return timer.key;
    }

    /// <summary>Does nothing when there is no timer with this key.</summary>
    public void Remove(int key)
    {
        if (!Remove(m_IterList, key)) Remove(m_PendingList, key);
    }

    static bool Remove(List<TimerHandler?> timers, int key)
    {
        int index = timers.FindLastIndex(t => t?.key == key);
        if (index >= 0) Free(timers, index);
        return index >= 0;
    }

    /// <summary>
    /// Leaves an empty place in the list until the next pass. If the list closed the gap at once, the current pass could run a timer twice.
    /// </summary>
    static void Free(List<TimerHandler?> timers, int index)
    {
        var timer = timers[index]!;
        timers[index] = null;
        App.ObjectPool.Destroy(timer);
    }

    public void Update()
    {
        m_IterList.AddRange(m_PendingList);
        m_PendingList.Clear();
        m_IterList.RemoveAll(static t => t == null);
        long serverTime = HttpSerMilliTimeStamp;
        for (int i = m_IterList.Count - 1; i >= 0; i--)
        {
            if (i >= m_IterList.Count || m_IterList[i] is not { } timer) continue;   // a callback has removed the timer
            if (timer.IsFinished) Free(m_IterList, i);
            else Run(timer, serverTime);
        }
    }

    static void Run(TimerHandler timer, long serverTime)
    {
        try { timer.CheckInvoke(serverTime); }
        catch (Exception e) { LogUtil.Error("timer failed:", e.ToString()); }
    }
}
