using System.Collections;

/// <summary>What a pointer last did to a widget, and who is told of it when.</summary>
sealed class PointerReport<TState> where TState : struct, Enum
{
    public TState Last { get; set; }

    /// <summary>
    /// At the end of the frame: a click follows its release within the frame and takes its place, and listeners hear of one of them.
    /// The application's root runs it, so that it completes also when the press has disabled the widget.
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
