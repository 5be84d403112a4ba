public delegate void QOButtonDelegate(QOButton button, QOButton.PointerState pointerState);

/// <summary>
/// A button that reports what its pointer does. Unless <c>m_singlePointer</c> is false, two fingers can't press two buttons of the game at once.
/// </summary>
public class QOButton : Button
{
    public enum PointerState { None, PointerDown, PointerUp, PointerClick, PointerEnter, PointerExit }

    /// <summary>Stands in <see cref="Pointers"/> in place of a pointer that was released.</summary>
    const int NULL_CLICK = 9999;

    /// <summary>Pointers that have pressed any button since the mouse or the first finger last went down.</summary>
    static readonly List<int> Pointers = [];

    /// <summary>The ids of the pointers that were moved off their button while they pressed it.</summary>
    static readonly List<int> ExitPointers = [];

    static int m_FirstPointer;

    public bool m_singlePointer = true;

    /// <summary>
    /// Seconds after a click in which the button takes no other one. For buttons that spend something or switch something on and off, because many
    /// people double-click.
    /// </summary>
    public float m_Pause;
    float m_ReadyAt;
    readonly PointerReport<PointerState> m_Pointer = new();

    public event QOButtonDelegate? StateCallback;

    public override void OnPointerDown(PointerEvent e)
    {
        if (e.PointerId <= 0 && e.IsPrimary) Pointers.Clear();
        Pointers.Add(e.PointerId);
        if (m_singlePointer && Pointers.Count > 1) return;
        base.OnPointerDown(e);
        Report(PointerState.PointerDown);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        if (Pointers.Count > 0)
        {
            m_FirstPointer = Pointers[0];
            if (ExitPointers.Remove(e.PointerId)) MarkReleased(e.PointerId);
            if (m_singlePointer && e.PointerId != m_FirstPointer)
            {
                MarkReleased(e.PointerId);
                ClearPointer(false);
                return;
            }
        }
        base.OnPointerUp(e);
        DeliverLater(PointerState.PointerUp);
    }

    public override void OnPointerClick(PointerEvent e)
    {
        ExitPointers.Remove(e.PointerId);
        MarkReleased(e.PointerId);
        ClearPointer(false);
        if (m_singlePointer && e.PointerId != m_FirstPointer || Time.Now < m_ReadyAt) return;
        m_ReadyAt = Time.Now + m_Pause;
        base.OnPointerClick(e);
        DeliverLater(PointerState.PointerClick);
    }

    public override void OnPointerEnter(PointerEvent e)
    {
        if (m_Pointer.Last == PointerState.None) return;
        if (e.Over == Object) ExitPointers.Remove(e.PointerId);
        base.OnPointerEnter(e);
        Report(PointerState.PointerEnter);
    }

    public override void OnPointerExit(PointerEvent e)
    {
        if (m_Pointer.Last is not (PointerState.PointerEnter or PointerState.PointerDown)) return;
        if (Pointers.Contains(e.PointerId)) ExitPointers.Add(e.PointerId);
        base.OnPointerExit(e);
        Report(PointerState.PointerExit);
    }

    void Report(PointerState state)
    {
        m_Pointer.Last = state;
        StateCallback?.Invoke(this, state);
    }

    static void MarkReleased(int pointerId)
    {
        int i = Pointers.IndexOf(pointerId);
        if (i >= 0) Pointers[i] = NULL_CLICK;
    }

    /// <summary>Empties <see cref="Pointers"/> if all pointers in it were released, or always if <c>clearAll</c> is true.</summary>
    static void ClearPointer(bool clearAll)
    {
        if (clearAll || Pointers.TrueForAll(p => p == NULL_CLICK)) Pointers.Clear();
    }

    /// <summary>
    /// Reports at the end of the frame: this state to the event bus, but the last state of the frame to the callback (see
    /// <see cref="PointerReport{TState}"/>).
    /// </summary>
    void DeliverLater(PointerState state) => m_Pointer.TellLater(state, last =>
    {
        StateCallback?.Invoke(this, last);
        if (!IsDestroyed) App.EventManager.Fire("Bt:PointerState", state, Object.Name);
    });
}

/// <summary>Sets a trigger of the button's animator when the button is pressed, released or clicked.</summary>
public sealed class QOButtonAnimator : Component
{
    protected override void OnEnable()
    {
        if (GetComponent<QOButton>() is { } button) this.Hear(button, OnPointerState);
    }

    void OnPointerState(QOButton button, QOButton.PointerState pointerState)
    {
        if (pointerState is not (QOButton.PointerState.PointerDown or QOButton.PointerState.PointerUp or QOButton.PointerState.PointerClick)) return;
        if (GetComponent<Animator>() is not { } animator) return;
        animator.SetTrigger("On" + pointerState);
        animator.Advance(0);
    }
}

/// <summary>Does nothing by itself. Templates may put it on a button as a mark.</summary>
public sealed class BtnEnabled : Component;
