namespace Engine;

/// <summary>Runs all tweens except those in a sequence, which the sequence runs.</summary>
static class Tweens
{
    static readonly List<Tween> s_running = [];

    public static void Add(Tween tween) => s_running.Add(tween);

    public static void Remove(Tween tween)
    {
        int at = s_running.LastIndexOf(tween);
        if (at >= 0) s_running[at] = s_gone;
    }

    /// <summary>Tweens that are made while this runs wait for the next call.</summary>
    public static void Run(bool late)
    {
        int count = s_running.Count;
        for (int i = 0; i < count; i++)
        {
            var tween = s_running[i];
            if (!tween.IsActive || tween.IsLate != late) continue;
            double now = tween.IsRealTime ? Time.ExactReal : Time.Exact, passed = now - tween.LastTime;
            tween.LastTime = now;
            try
            {
                if (tween.TargetIsGone) tween.Kill();
                else tween.Advance((float)passed);
            }
            catch (Exception e)
            {
                Log.Error("tween", e);
                tween.Kill();
            }
        }
        s_running.RemoveAll(static t => !t.IsActive);
    }

    public static void Kill(object target, bool complete)
    {
        for (int i = 0; i < s_running.Count; i++)
            if (ReferenceEquals(s_running[i].Target, target)) s_running[i].Kill(complete);
    }

    public static void Clear()
    {
        foreach (var tween in s_running) tween.Kill();
        s_running.Clear();
    }

    /// <summary>Replaces a tween that was moved into a sequence, so that the others keep their places while the list is being run.</summary>
    static readonly Tween s_gone = MakeGone();

    static Tween MakeGone()
    {
        var tween = new Sequence();
        tween.Kill();
        return tween;
    }
}
