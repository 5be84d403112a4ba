namespace Engine;

/// <summary>
/// Decides when a frame is shown and when the next one begins. With a graphics card each frame stays for a whole number of the monitor's refreshes,
/// so that about as many come per second as were asked for. This matters because waits and heartbeats count frames. With a software driver a timer
/// sets the pace.
/// </summary>
/// <param name="refreshRate">The monitor's refreshes per second. 0 if this isn't known, or if the driver draws in software.</param>
sealed class Beat(double refreshRate)
{
    /// <summary>
    /// After this many early frames in a row, swapping obviously doesn't wait for the monitor. Players can turn off this waiting in their driver's
    /// settings.
    /// </summary>
    const int Doubts = 30;

    /// <summary>The time when the next frame should appear, or should begin if the beat doesn't wait.</summary>
    double _due;
    int _early;

    /// <summary>Whether swapping waits until the monitor takes the frame.</summary>
    public bool Waits { get; private set; } = refreshRate > 0;

    /// <summary>
    /// A frame that is ready sooner is held back until this time, half a refresh before it should appear. The driver waits for the rest of the time.
    /// </summary>
    public double SwapAt => Waits ? _due - 0.5 / refreshRate : 0;

    /// <summary>Called right after a frame was swapped. Returns the time at which the next frame begins.</summary>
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
