using System.Collections;

/// <summary>Remembers what a pointer last did to a widget, and tells a listener at the end of the frame.</summary>
sealed class PointerReport<TState> where TState : struct, Enum
{
    public TState Last { get; set; }

    /// <summary>
    /// Tells the listener only at the end of the frame, because a click follows its release in the same frame, and only the click is to be reported.
    /// The routine runs on the application's root object, so that it goes on even if the press has disabled the widget.
    /// </summary>
    public void TellLater(TState state, Action<TState> tell) => App.Instance?.StartRoutine(Tell(state, tell));

    IEnumerator Tell(TState state, Action<TState> tell)
    {
        Last = state;
        yield return new WaitEndOfFrame();
        var last = Last;
        Last = default;
        if (!last.Equals(default(TState))) tell(last);
    }
}
