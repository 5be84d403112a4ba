using System.Numerics;

namespace Engine;

/// <summary>Follows each pointer from its press to its release, and sends the events to the objects.</summary>
static class Fingers
{
    public sealed class Finger(int id)
    {
        public readonly PointerEvent Event = new() { PointerId = id };
        public bool IsDown, WentDown, WentUp;

        /// <summary>Whether the last press and release had no effect (see <see cref="FakePointer.Missed"/>).</summary>
        public bool Missed;

        /// <summary>The objects that get the click and the drags. Each is the object that was hit or one of its ancestors.</summary>
        public SceneObject? ClickTarget, DragTarget;
        public Vector2 LastPosition;

        /// <summary>The object that took the last press at this place. Null if there was none, or if it has gone since.</summary>
        public SceneObject? LastPressed;

        /// <summary>The id of the object that took the last click, which may have gone since.</summary>
        public int? LastClicked;
        public float PressedAt = float.NegativeInfinity, ClickedAt = float.NegativeInfinity;
    }

    /// <summary>How far a finger may move before a drag begins, in pixels of a screen that is 540 wide.</summary>
    const float DragStart = 8;

    /// <summary>The longest time between the two halves of a double click, in seconds.</summary>
    public const float DoubleClick = 0.5f;

    static readonly List<Finger> s_fingers = [];

    /// <summary>Whether a finger was lifted in this frame.</summary>
    public static bool AnyWentUp => s_fingers.Exists(static f => f.WentUp);

    public static List<Touch> Touches { get; } = [];

    public static Finger? Find(int id)
    {
        foreach (var f in s_fingers)
            if (f.Event.PointerId == id) return f;
        return null;
    }

    static Finger Get(int id)
    {
        if (Find(id) is { } known) return known;
        var finger = new Finger(id);
        s_fingers.Add(finger);
        return finger;
    }

    public static void Clear() => s_fingers.Clear();

    public static void BeginFrame()
    {
        foreach (var f in s_fingers)
        {
            f.WentDown = f.WentUp = false;
            f.LastPosition = f.Event.Position;
            if (f.LastPressed is { ActiveInHierarchy: false }) f.LastPressed = null;
        }
    }

    public static void EndInput()
    {
        foreach (var f in s_fingers) HandOver(f);
        Touches.Clear();
        foreach (var f in s_fingers)
        {
            if (f.Event.PointerId is -2 or -3) continue;
            if (!f.IsDown && !f.WentDown && !f.WentUp) continue;
            var moved = f.Event.Position - f.LastPosition;
            Touches.Add(new(f.Event.PointerId, f.Event.Position, moved,
                f.WentDown ? TouchPhase.Began : !f.IsDown ? TouchPhase.Ended : moved == Vector2.Zero ? TouchPhase.Stationary
                : TouchPhase.Moved));
        }
        if (Find(-1) is { } mouse) LookBelow(mouse);
    }

    static void HandOver(Finger f)
    {
        if (!f.IsDown || f.WentDown || Holds(f.Event.Pressed) || Holds(f.DragTarget)) return;
        LookBelow(f);
        if (Taker<IHeldPointer>(f.Event.Over) is not { } taker) return;
        f.Event.Pressed = f.DragTarget = taker;
        f.ClickTarget = null;
        Send<IPointerDown>(taker, f.Event, static (t, e) => t.OnPointerDown(e));
    }

    static bool Holds(SceneObject? target)
    {
        if (!target.Alive() || !target.ActiveInHierarchy) return false;
        foreach (var c in target.OwnComponents)
            if (c is IHeldPointer { IsHeld: false }) return false;
        return true;
    }

    public static void Move(int id, Vector2 position)
    {
        var f = Get(id);
        f.Event.Delta = position - f.Event.Position;
        f.Event.Position = position;
        if (!f.IsDown) return;
        LookBelow(f);
        if (f.DragTarget == null) return;
        if (!f.Event.Dragging)
        {
            if (IsNear(f, position)) return;
            f.Event.Dragging = true;
            f.Event.Delta = position - f.Event.PressPosition;
            if (f.Event.Pressed != f.DragTarget) GiveUpPress(f);
            TakeOver(f);
            Send<IBeginDrag>(f.DragTarget, f.Event, static (t, e) => t.OnBeginDrag(e));
        }
        Send<IDrag>(f.DragTarget, f.Event, static (t, e) => t.OnDrag(e));
    }

    /// <summary>Called when an object around the pressed button takes the drag, such as a list. The button is released without a click.</summary>
    static void GiveUpPress(Finger f)
    {
        Send<IPointerUp>(f.Event.Pressed, f.Event, static (t, e) => t.OnPointerUp(e));
        f.ClickTarget = f.Event.Pressed = null;
    }

    /// <summary>Ends the drag of another finger that moves the same list, because a list would jump to and fro between the two.</summary>
    static void TakeOver(Finger f)
    {
        if (f.DragTarget?.GetComponent<IBeginDrag>() == null) return;
        foreach (var other in s_fingers)
            if (other != f && other.Event.Dragging && other.DragTarget == f.DragTarget) EndDrag(other);
    }

    static void EndDrag(Finger f)
    {
        if (f.Event.Dragging) Send<IEndDrag>(f.DragTarget, f.Event, static (t, e) => t.OnEndDrag(e));
        f.Event.Dragging = false;
        f.DragTarget = null;
    }

    public static void Down(int id, Vector2 position)
    {
        var f = Get(id);
        if (f.IsDown) Up(id, f.Event.Position);
        f.IsDown = f.WentDown = true;
        bool isNear = IsNear(f, position), goesOn = isNear && Time.RealNow - f.PressedAt < DoubleClick;
        bool isSecond = isNear && Time.RealNow - f.ClickedAt < DoubleClick;
        f.PressedAt = Time.RealNow;
        f.Event.Position = f.Event.PressPosition = position;
        f.Event.Delta = Vector2.Zero;
        f.Event.Dragging = false;
        LookBelow(f);
        var hit = f.Event.Over;
        f.ClickTarget = Taker<IPointerClick>(hit);
        f.DragTarget = Taker<IDrag>(hit) ?? Taker<IBeginDrag>(hit);
        if (f.DragTarget?.GetComponent<ScrollView>() is { } list) list.Velocity = Vector2.Zero;   // a press stops a list that glides
        f.Event.Pressed = Taker<IPointerDown>(hit) ?? f.ClickTarget;
        // A press that nothing takes may have met a cover, such as that of a request. What was pressed before is still there then.
        var pressed = f.Event.Pressed ?? (isNear ? f.LastPressed : null);
        Input.IsStray = goesOn && (Input.IsStray || pressed != f.LastPressed);
        f.LastPressed = pressed;
        // Who double-clicks something doesn't mean what has come in its place meanwhile.
        if (isSecond && f.ClickTarget != null && f.ClickTarget.InstanceId != f.LastClicked) f.Event.Pressed = f.ClickTarget = null;
        Send<IPointerDown>(f.Event.Pressed, f.Event, static (t, e) => t.OnPointerDown(e));
    }

    static bool IsNear(Finger f, Vector2 position) =>
        Vector2.Distance(position, f.Event.PressPosition) < DragStart * Host.Current.ScreenWidth / 540f;

    /// <summary>If the position is NaN, the finger is lifted where it is.</summary>
    public static void Up(int id, Vector2 position)
    {
        var f = Get(id);
        if (!f.IsDown) return;
        if (!float.IsNaN(position.X) && position != f.Event.Position) Move(id, position);
        f.IsDown = false;
        f.WentUp = true;
        LookBelow(f);
        var click = f.ClickTarget != null && f.Event.IsPrimary && Taker<IPointerClick>(f.Event.Over) == f.ClickTarget ? f.ClickTarget : null;
        if (click != null)
        {
            Input.LastClick = Time.Now;
            (f.LastClicked, f.ClickedAt) = (click.InstanceId, Time.RealNow);
        }
        f.Missed = click == null && (f.ClickTarget != null || f.Event.Pressed == null);
        Release(f, click);
        if (id >= 0) Leave(f);
    }

    static void Release(Finger f, SceneObject? click)
    {
        Send<IPointerUp>(f.Event.Pressed, f.Event, static (t, e) => t.OnPointerUp(e));
        Send<IPointerClick>(click, f.Event, static (t, e) => t.OnPointerClick(e));
        EndDrag(f);
        f.Event.Pressed = f.ClickTarget = null;
    }

    /// <summary>Lifts all fingers without a click.</summary>
    public static void LetGo()
    {
        foreach (var f in s_fingers.ToArray()) LetGo(f.Event.PointerId);
    }

    /// <summary>Lifts the finger without a click.</summary>
    public static void LetGo(int id)
    {
        var f = Get(id);
        f.ClickTarget = null;
        Up(id, f.Event.Position);
    }

    /// <summary>
    /// Puts the finger elsewhere without a drag. What it holds is released without a click, but an <see cref="IHeldPointer"/> below it takes it over.
    /// </summary>
    public static void Shift(int id, Vector2 position)
    {
        var f = Get(id);
        if (f.IsDown) Release(f, click: null);
        Move(id, position);
    }

    public static void Scroll(int id, Vector2 position, float amount)
    {
        Move(id, position);
        var f = Get(id);
        LookBelow(f);
        f.Event.Scroll = amount;
        Send<IScroll>(Taker<IScroll>(f.Event.Over), f.Event, static (t, e) => t.OnScroll(e));
        f.Event.Scroll = 0;
    }

    /// <summary>Called when a finger is lifted, because only the mouse can still be over an object then.</summary>
    static void Leave(Finger f)
    {
        Send<IPointerExit>(Taker<IPointerExit>(f.Event.Over), f.Event, static (t, e) => t.OnPointerExit(e));
        f.Event.Over = null;
    }

    static void LookBelow(Finger f)
    {
        var now = Input.Pick(f.Event.Pressed.OrNull()?.GetComponent<Selectable>()?.WherePressed(f.Event.Position) ?? f.Event.Position);
        if (now == f.Event.Over) return;
        var (left, entered) = (Taker<IPointerExit>(f.Event.Over.OrNull()), Taker<IPointerEnter>(now));
        f.Event.Over = now;
        if (left == entered) return;
        Send<IPointerExit>(left, f.Event, static (t, e) => t.OnPointerExit(e));
        Send<IPointerEnter>(entered, f.Event, static (t, e) => t.OnPointerEnter(e));
    }

    /// <summary>
    /// Returns the nearest object, upwards from the one that was hit, with an enabled component that takes the event. Objects in a group that isn't
    /// interactable get no events, but still cover what lies behind them.
    /// </summary>
    static SceneObject? Taker<T>(SceneObject? hit) where T : class
    {
        SceneObject? taker = null;
        for (var t = hit?.Transform; t != null; t = t.Parent)
            foreach (var c in t.Object.OwnComponents)
                if (c is CanvasGroup { Enabled: true, Interactable: false })
                {
                    taker = null;
                    break;
                }
                else if (taker == null && c is T && c.Enabled) taker = t.Object;
        return taker;
    }

    static void Send<T>(SceneObject? to, PointerEvent e, Action<T, PointerEvent> call) where T : class
    {
        if (!to.Alive() || !to.ActiveInHierarchy) return;
        foreach (var c in to.OwnComponents.ToArray())
            if (c is T target && c.IsActiveAndEnabled) Host.Guard(() => call(target, e));
    }
}
