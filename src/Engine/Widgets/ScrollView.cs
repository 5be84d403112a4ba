using System.Numerics;

namespace Engine;

/// <summary>
/// Moves its content with the finger. When the finger is lifted, the content glides on, or comes back if it was pulled beyond an end.
/// </summary>
public partial class ScrollView : Component, IBeginDrag, IDrag, IEndDrag, IScroll
{
    /// <summary>
    /// The part of the speed that is left after a second, how fast the content comes back, and how many units a notch of the wheel moves it.
    /// </summary>
    const float Glide = 0.135f, Return = 14, WheelStep = 90;

    /// <summary>The canvas units over which the content fades out at an edge, if it goes on behind that edge.</summary>
    const float Fade = 36;

    Vector2 _grabbed, _contentAtGrab, _lastPosition, _reported = new(float.NaN);

    public UiRect Content = null!;
    public UiRect? Viewport;
    public bool Horizontal, Vertical = true;

    /// <summary>Whether the content can be pulled beyond its ends, and then comes back.</summary>
    public bool Elastic = true;
    public bool Inertia = true;
    public Signal<Vector2> ValueChanged { get; } = new();

    public bool IsDragging { get; private set; }

    public Vector2 Velocity { get; set; }

    UiRect View => Viewport ?? Rect;

    /// <summary>0 is the bottom, 1 the top.</summary>
    public float VerticalPosition { get => Part(1); set => SetPart(1, value); }

    public float HorizontalPosition { get => Part(0); set => SetPart(0, value); }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (Picking.OnRect(View, e.Position) is not { } at) return;
        IsDragging = true;
        Velocity = Vector2.Zero;
        (_grabbed, _contentAtGrab) = (at, Position);
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!IsDragging || Picking.OnRect(View, e.Position) is not { } at) return;
        var wanted = _contentAtGrab + Ways(at - _grabbed);
        var beyond = Beyond(wanted);
        if (Elastic) wanted += beyond - new Vector2(Stretch(beyond.X, View.Width), Stretch(beyond.Y, View.Height));
        else wanted += beyond;
        Position = wanted;
    }

    public virtual void OnEndDrag(PointerEvent e) => IsDragging = false;

    public virtual void OnScroll(PointerEvent e)
    {
        var wanted = Position + (Vertical ? new Vector2(0, -e.Scroll) : new Vector2(e.Scroll, 0)) * WheelStep;
        Position = wanted + Beyond(wanted);
        Velocity = Vector2.Zero;
    }

    protected internal override void OnDisable()
    {
        IsDragging = false;
        Velocity = Vector2.Zero;
    }

    protected internal override void LateUpdate()
    {
        float seconds = Time.RealDelta;
        if (Content == null || seconds <= 0) return;
        if (IsDragging) Velocity = Vector2.Lerp(Velocity, (Position - _lastPosition) / seconds, MathF.Min(1, seconds * 10));
        else Run(seconds);
        _lastPosition = Position;
        FadeEdges();
        var now = new Vector2(HorizontalPosition, VerticalPosition);
        if (now == _reported) return;
        _reported = now;
        ValueChanged.Raise(now);
    }

    internal void FadeEdges()
    {
        if (!Vertical || View.Object.GetComponent<Mask>() is not { } mask) return;
        var (hidden, below) = Outside(1);
        (mask.FadeTop, mask.FadeBottom) = (Length(hidden - below), Length(below));

        static float Length(float more) => Math.Clamp(MathF.Floor(more), 0, Fade);
    }

    void Run(float seconds)
    {
        var beyond = Beyond(Position);
        if (beyond != Vector2.Zero)
        {
            Velocity = Vector2.Zero;
            Position += beyond.Length() < 0.5f || !Elastic ? beyond : beyond * (1 - MathF.Exp(-Return * seconds));
        }
        else if (Velocity != Vector2.Zero)
        {
            Velocity = Inertia && Velocity.LengthSquared() > 16 ? Velocity * MathF.Pow(Glide, seconds) : Vector2.Zero;
            Position += Velocity * seconds;
        }
    }

    /// <summary>The position of the content's pivot in the view.</summary>
    private protected Vector2 Position
    {
        get => new(Content.LocalPosition.X, Content.LocalPosition.Y);
        set
        {
            if (value != Position) Content.LocalPosition = new(value, Content.LocalPosition.Z);
        }
    }

    Vector2 Ways(Vector2 v) => new(Horizontal ? v.X : 0, Vertical ? v.Y : 0);

    /// <summary>Returns how far the content must move back from this position, so that it isn't pulled beyond an end.</summary>
    Vector2 Beyond(Vector2 position)
    {
        var (view, content) = (View.Area, Content.Area);
        float left = position.X + content.X * Content.LocalScale.X, right = position.X + content.Right * Content.LocalScale.X;
        float low = position.Y + content.Y * Content.LocalScale.Y, top = position.Y + content.Top * Content.LocalScale.Y;
        float x = left > view.X || right - left <= view.Width ? view.X - left : MathF.Max(0, view.Right - right);
        float y = top < view.Top || top - low <= view.Height ? view.Top - top : MathF.Min(0, view.Y - low);
        return Ways(new(x, y));
    }

    /// <summary>Returns how far the content moves when it is pulled this far beyond an end. The farther the pull, the less it follows.</summary>
    static float Stretch(float beyond, float size) => size <= 0 ? 0 : MathF.CopySign((1 - 1 / (MathF.Abs(beyond) * 0.55f / size + 1)) * size, beyond);

    /// <summary>Returns how much of the content lies outside of the view, in total and below it (or to the left of it).</summary>
    (float Hidden, float Before) Outside(int axis)
    {
        var (view, content) = (View.Area, Content.Area);
        return axis == 1
            ? (content.Height * Content.LocalScale.Y - view.Height, view.Y - (Position.Y + content.Y * Content.LocalScale.Y))
            : (content.Width * Content.LocalScale.X - view.Width, view.X - (Position.X + content.X * Content.LocalScale.X));
    }

    float Part(int axis)
    {
        var (hidden, before) = Outside(axis);
        return hidden <= 0 ? axis : Math.Clamp(before / hidden, 0, 1);
    }

    void SetPart(int axis, float value)
    {
        var (hidden, before) = Outside(axis);
        if (hidden <= 0) return;
        float move = before - Math.Clamp(value, 0, 1) * hidden;
        Position += axis == 1 ? new Vector2(0, move) : new Vector2(move, 0);
        Velocity = Vector2.Zero;
    }
}
