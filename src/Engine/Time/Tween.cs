using System.Numerics;

namespace Engine;

public enum Ease
{
    OutQuad, Linear, InSine, OutSine, InOutSine, InQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InQuart, OutQuart, InExpo, OutExpo, InBack, OutBack, OutElastic, OutBounce,
}

/// <summary>A value on its way. Runs in game time from the frame after it is made; ends by itself, also when its target is destroyed.</summary>
public abstract partial class Tween
{
    /// <summary>What <see cref="KillAll"/> finds it by.</summary>
    public object? Target { get; set; }

    public bool IsActive => throw new NotImplementedException();

    public Tween SetEase(Ease ease) => throw new NotImplementedException();

    /// <summary>On a sequence the curve re-times everything inside it.</summary>
    public Tween SetEase(Curve curve) => throw new NotImplementedException();

    /// <summary>-1 repeats for ever.</summary>
    public Tween SetLoops(int loops, bool yoyo = false) => throw new NotImplementedException();

    public Tween SetDelay(float seconds) => throw new NotImplementedException();

    /// <summary>Runs after all per-frame work instead of with the routines.</summary>
    public Tween SetLate() => throw new NotImplementedException();

    /// <summary>Runs in real time, whatever the time scale is.</summary>
    public Tween SetRealTime() => throw new NotImplementedException();

    public Tween OnUpdate(Action callback) => throw new NotImplementedException();

    public Tween OnComplete(Action callback) => throw new NotImplementedException();

    /// <summary>Stops where it is, or jumps to the end first. Later callbacks of a sequence don't fire.</summary>
    public void Kill(bool complete = false) => throw new NotImplementedException();

    public static void KillAll(object target, bool complete = false) => throw new NotImplementedException();

    public static Tween Value(Func<float> get, Action<float> set, float to, float seconds) => throw new NotImplementedException();

    public static Tween Value(Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds) => throw new NotImplementedException();

    public static Tween Value(Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds) => throw new NotImplementedException();

    public static Tween Value(Func<Color> get, Action<Color> set, Color to, float seconds) => throw new NotImplementedException();

    /// <summary>Through the points along a smooth (Catmull-Rom) curve.</summary>
    public static Tween Path(Transform target, IReadOnlyList<Vector3> points, float seconds, bool local = false) => throw new NotImplementedException();

    public static Tween Call(float afterSeconds, Action callback) => new Sequence().AppendInterval(afterSeconds).AppendCallback(callback);
}

public sealed partial class Sequence : Tween
{
    public Sequence Append(Tween tween) => throw new NotImplementedException();

    /// <summary>Starts together with the last appended one.</summary>
    public Sequence Join(Tween tween) => throw new NotImplementedException();

    public Sequence Insert(float atSeconds, Tween tween) => throw new NotImplementedException();

    public Sequence AppendInterval(float seconds) => throw new NotImplementedException();

    public Sequence AppendCallback(Action callback) => throw new NotImplementedException();
}

/// <summary>The usual tweens by name. Each has the moved thing as its target.</summary>
public static class TweenExtensions
{
    public static Tween MoveTo(this Transform t, Vector3 to, float seconds) => Of(t, Tween.Value(() => t.Position, v => t.Position = v, to, seconds));
    public static Tween MoveLocalTo(this Transform t, Vector3 to, float seconds) => Of(t, Tween.Value(() => t.LocalPosition, v => t.LocalPosition = v, to, seconds));
    public static Tween ScaleTo(this Transform t, Vector3 to, float seconds) => Of(t, Tween.Value(() => t.LocalScale, v => t.LocalScale = v, to, seconds));
    public static Tween ScaleTo(this Transform t, float to, float seconds) => t.ScaleTo(new Vector3(to), seconds);
    public static Tween TurnTo(this Transform t, float degrees, float seconds) => Of(t, Tween.Value(() => t.LocalEuler, v => t.LocalEuler = v, new Vector3(0, 0, degrees), seconds));
    public static Tween AnchorTo(this UiRect t, Vector2 to, float seconds) => Of(t, Tween.Value(() => t.AnchoredPosition, v => t.AnchoredPosition = v, to, seconds));
    public static Tween SizeTo(this UiRect t, Vector2 to, float seconds) => Of(t, Tween.Value(() => t.SizeDelta, v => t.SizeDelta = v, to, seconds));
    public static Tween FadeTo(this CanvasGroup g, float to, float seconds) => Of(g, Tween.Value(() => g.Alpha, v => g.Alpha = v, to, seconds));
    public static Tween FadeTo(this Graphic g, float to, float seconds) => Of(g, Tween.Value(() => g.Color.A, v => g.Color = g.Color with { A = v }, to, seconds));
    public static Tween ColorTo(this Graphic g, Color to, float seconds) => Of(g, Tween.Value(() => g.Color, v => g.Color = v, to, seconds));
    public static Tween FadeTo(this SpriteRenderer s, float to, float seconds) => Of(s, Tween.Value(() => s.Color.A, v => s.Color = s.Color with { A = v }, to, seconds));

    static Tween Of(object target, Tween tween)
    {
        tween.Target = target;
        return tween;
    }
}
