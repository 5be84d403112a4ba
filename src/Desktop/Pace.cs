using Engine;

/// <summary>Measures how smoothly the game runs.</summary>
sealed class Pace
{
    readonly float _begun = Time.RealNow;
    readonly List<float> _gaps = [];
    readonly TimeSpan _workBegun = Environment.CpuUsage.TotalTime;
    float _last = Time.RealNow;

    /// <summary>Called in each frame, to measure the time since the last one.</summary>
    public void Count()
    {
        _gaps.Add(Time.RealNow - _last);
        _last = Time.RealNow;
    }

    public override string ToString()
    {
        _gaps.Sort();
        float Share(float part) => _gaps.Count == 0 ? 0 : _gaps[(int)((_gaps.Count - 1) * part)] * 1000;
        double work = (Environment.CpuUsage.TotalTime - _workBegun).TotalMilliseconds / Math.Max(1, _gaps.Count);
        return FormattableString.Invariant(
            $"{_gaps.Count / Math.Max(0.001f, _last - _begun):F1} pictures a second, 99 of 100 within {Share(0.99f):F0} ms, the longest after {Share(1):F0} ms; each is {work:F1} ms of work on all cores");
    }
}
