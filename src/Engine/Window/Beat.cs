namespace Engine;

/// <summary>
/// When pictures are shown and the next ones begin. With a graphics card they keep the monitor's beat: each stays for so many refreshes that about as
/// many come in a second as were asked for, since waits and heartbeats count pictures. Else a timer paces them.
/// </summary>
/// <param name="refreshRate">Of the monitor, a second. 0 when nobody knows it, or when the driver draws in software.</param>
sealed class Beat(double refreshRate)
{
    /// <summary>So many pictures in a row that came too soon, and nothing holds them back: players can forbid it in their driver's settings.</summary>
    const int Doubts = 30;

    /// <summary>The moment from which the next picture is to be seen.</summary>
    double _due;
    int _early;

    /// <summary>Swapping lasts until the monitor takes the picture.</summary>
    public bool Waits { get; private set; } = refreshRate > 0;

    /// <summary>Who has drawn sooner waits until then: half a refresh before the picture's time. The driver does the rest.</summary>
    public double SwapAt => Waits ? _due - 0.5 / refreshRate : 0;

    /// <summary>Tells when the next picture begins, for one that was swapped just now.</summary>
    public double Next(double now, int wanted)
    {
        double length = 1.0 / wanted;
        if (refreshRate > 0) length = Math.Max(1, Math.Ceiling(refreshRate / wanted - 0.5)) / refreshRate;
        if (!Waits) return _due = Math.Max(_due + length, now - 0.05);
        _early = now < _due - 0.25 / refreshRate ? _early + 1 : 0;
        Waits = _early < Doubts;
        _due = now + length;
        return now;
    }
}
