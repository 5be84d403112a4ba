using System.Numerics;

namespace Engine;

/// <summary>
/// Changes a value over time. A tween begins when it is made, and reads the start value when it first changes the value. It ends by itself, also when
/// its target is destroyed.
/// </summary>
public abstract partial class Tween
{
    Ease _ease;
    Curve? _curve;
    int _loops = 1;
    bool _yoyo;
    float _delay;
    Action? _onComplete;

    private protected Tween(float seconds, Ease ease = Ease.OutQuad)
    {
        _ease = ease;
        Length = MathF.Max(seconds, 0);
        Tweens.Add(this);
    }

    /// <summary><see cref="KillAll"/> finds the tween by this object. If the object is destroyed, the tween ends.</summary>
    public object? Target { get; set; }

    public bool IsActive { get; internal set; } = true;

    internal bool IsLate { get; private set; }

    internal bool IsRealTime { get; private set; }

    /// <summary>The time of the last update. A tween that is made inside a fixed step begins at the time of that step.</summary>
    internal double LastTime { get; set; } = Time.Exact;

    /// <summary>Seconds of one loop.</summary>
    internal float Length { get; private protected set; }

    internal float TotalLength => _loops < 0 ? float.PositiveInfinity : _delay + Length * _loops;

    /// <summary>How far the tween has come on its own time line, in seconds. The delay counts, too.</summary>
    public float Elapsed { get; private set; }

    /// <summary>0.5 is half as fast. -1 runs backwards, and the tween then ends at its start.</summary>
    public float Speed { get; set; } = 1;

    public Tween SetEase(Ease ease)
    {
        (_ease, _curve) = (ease, null);
        return this;
    }

    /// <summary>On a sequence, the curve changes the timing of everything in it.</summary>
    public Tween SetEase(Curve curve)
    {
        _curve = curve;
        return this;
    }

    /// <summary>-1 repeats for ever.</summary>
    public Tween SetLoops(int loops, bool yoyo = false)
    {
        (_loops, _yoyo) = (loops == 0 ? 1 : loops, yoyo);
        return this;
    }

    public Tween SetDelay(float seconds)
    {
        _delay = seconds;
        return this;
    }

    /// <summary>Runs the tween after LateUpdate instead of right after the routines.</summary>
    public Tween SetLate()
    {
        IsLate = true;
        return this;
    }

    /// <summary>Runs in real time, whatever the time scale is.</summary>
    public Tween SetRealTime()
    {
        IsRealTime = true;
        LastTime = Time.ExactReal;
        return this;
    }

    public Tween OnComplete(Action callback)
    {
        _onComplete += callback;
        return this;
    }

    /// <summary>Stops the tween where it is, or lets it jump to its end first. The remaining callbacks of a sequence don't run.</summary>
    public void Kill(bool complete = false)
    {
        if (!IsActive) return;
        IsActive = false;
        if (!complete || float.IsInfinity(TotalLength)) return;
        MoveTo(TotalLength, withCallbacks: false);
        Raise(_onComplete);
    }

    public static void KillAll(object target, bool complete = false) => Tweens.Kill(target, complete);

    /// <summary>Jumps to this time and plays on from there.</summary>
    public void GoTo(float seconds) => MoveTo(Math.Clamp(seconds, 0, TotalLength), withCallbacks: false);

    static void Raise(Action? callback)
    {
        if (callback != null) Host.Guard(callback);
    }

    internal bool TargetIsGone => Target is EngineObject { IsDestroyed: true } or Transform { Object.IsDestroyed: true };

    /// <summary>Called by the sequence that contains this tween.</summary>
    internal void MoveWithin(float seconds, bool withCallbacks)
    {
        if (TargetIsGone) return;
        MoveTo(MathF.Min(seconds, TotalLength), withCallbacks);
        if (!withCallbacks) return;
        if (seconds >= TotalLength) Raise(_onComplete);
    }

    internal void Advance(float seconds)
    {
        float to = Elapsed + seconds * Speed;
        MoveTo(Math.Clamp(to, 0, TotalLength), withCallbacks: true);
        if (!IsActive || (Speed < 0 ? to > 0 : to < TotalLength)) return;
        IsActive = false;
        Raise(_onComplete);
    }

    /// <summary>Moves to this time since the tween's beginning. Delay, loops and ease decide how far the value is then.</summary>
    internal void MoveTo(float seconds, bool withCallbacks)
    {
        Elapsed = seconds;
        if (seconds < _delay) return;
        float passed = Length > 0 ? (seconds - _delay) / Length : _loops < 0 ? 0 : _loops;
        int loop = Math.Max((int)passed, 0);
        if (_loops > 0 && loop >= _loops) loop = _loops - 1;
        float t = MathF.Min(passed - loop, 1);
        if (_yoyo && loop % 2 == 1) t = 1 - t;
        Show(_curve?.Evaluate(t * (_curve.Length > 0 ? _curve.Length : 1)) ?? _ease.At(t), loop, withCallbacks);
    }

    /// <summary>Sets the value for this part of a loop (0 to 1, or a little beyond).</summary>
    private protected abstract void Show(float t, int loop, bool withCallbacks);

    public static Tween Value(Func<float> get, Action<float> set, float to, float seconds) =>
        new ValueTween<float>(get, set, to, seconds, static (a, b, t) => a + (b - a) * t);

    public static Tween Value(Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds) =>
        new ValueTween<Vector2>(get, set, to, seconds, static (a, b, t) => a + (b - a) * t);

    public static Tween Value(Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds) =>
        new ValueTween<Vector3>(get, set, to, seconds, static (a, b, t) => a + (b - a) * t);

    public static Tween Value(Func<Color> get, Action<Color> set, Color to, float seconds) =>
        new ValueTween<Color>(get, set, to, seconds, Color.Lerp);

    /// <summary>Moves the target through the points on a smooth (Catmull-Rom) curve, at an even speed.</summary>
    public static Tween Path(Transform target, IReadOnlyList<Vector3> points, float seconds, bool local = false) =>
        new PathTween(target, points, seconds, local) { Target = target };

    public static Tween Call(float afterSeconds, Action callback) => new Sequence().AppendInterval(afterSeconds).AppendCallback(callback);
}

sealed class ValueTween<T>(Func<T> get, Action<T> set, T to, float seconds, Func<T, T, float, T> mix) : Tween(seconds)
{
    T? _from;
    bool _begun;

    private protected override void Show(float t, int loop, bool withCallbacks)
    {
        if (!_begun)
        {
            _begun = true;
            _from = get();
        }
        set(t == 1 ? to : mix(_from!, to, t));
    }
}
