using System.Numerics;

namespace Engine;

/// <summary>Short ways to make the usual tweens. The object that changes is the tween's target.</summary>
public static class TweenExtensions
{
    public static Tween MoveTo(this Transform t, Vector3 to, float seconds) => Of(t, Tween.Value(() => t.Position, v => t.Position = v, to, seconds));
    public static Tween MoveLocalTo(this Transform t, Vector3 to, float seconds) =>
        Of(t, Tween.Value(() => t.LocalPosition, v => t.LocalPosition = v, to, seconds));
    public static Tween ScaleTo(this Transform t, Vector3 to, float seconds) =>
        Of(t, Tween.Value(() => t.LocalScale, v => t.LocalScale = v, to, seconds));
    public static Tween ScaleTo(this Transform t, float to, float seconds) => t.ScaleTo(new Vector3(to), seconds);
    public static Tween AnchorTo(this UiRect t, Vector2 to, float seconds) =>
        Of(t, Tween.Value(() => t.AnchoredPosition, v => t.AnchoredPosition = v, to, seconds));
    public static Tween SizeTo(this UiRect t, Vector2 to, float seconds) => Of(t, Tween.Value(() => t.SizeDelta, v => t.SizeDelta = v, to, seconds));
    public static Tween FadeTo(this CanvasGroup g, float to, float seconds) => Of(g, Tween.Value(() => g.Alpha, v => g.Alpha = v, to, seconds));
    public static Tween FadeTo(this Graphic g, float to, float seconds) =>
        Of(g, Tween.Value(() => g.Color.A, v => g.Color = g.Color with { A = v }, to, seconds));
    public static Tween ColorTo(this Graphic g, Color to, float seconds) => Of(g, Tween.Value(() => g.Color, v => g.Color = v, to, seconds));
    public static Tween FadeTo(this SpriteRenderer s, float to, float seconds) =>
        Of(s, Tween.Value(() => s.Color.A, v => s.Color = s.Color with { A = v }, to, seconds));

    static Tween Of(object target, Tween tween)
    {
        tween.Target = target;
        return tween;
    }
}
