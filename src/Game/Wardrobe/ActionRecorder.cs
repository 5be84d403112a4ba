/// <summary>A history of actions that can be undone and redone. The "Impl" methods are called when the history has changed already.</summary>
public abstract class ActionRecorder<T>
{
    protected readonly LinkedList<T> m_HistoryActions = [];

    /// <summary>The index of the last action that isn't undone; -1 if all are undone.</summary>
    protected int m_HistoryIndex = -1;

    public T LastAction => m_HistoryActions.Last!.Value;

    public void Do(T action)
    {
        // Actions that were undone can't be redone after a new one.
        DiscardToCurrentIndex();
        m_HistoryActions.AddLast(action);
        m_HistoryIndex++;
        DoImpl();
    }

    public bool CanUndo() => m_HistoryIndex >= 0;

    public void Undo()
    {
        if (!CanUndo()) return;
        m_HistoryIndex--;
        UndoImpl();
    }

    public bool CanRedo() => m_HistoryIndex < m_HistoryActions.Count - 1;

    public void Redo()
    {
        if (!CanRedo()) return;
        m_HistoryIndex++;
        RedoImpl();
    }

    public void Save()
    {
        DiscardToCurrentIndex();
        SaveImpl();
    }

    public void Discard()
    {
        m_HistoryActions.Clear();
        m_HistoryIndex = -1;
        DiscardImpl();
    }

    protected void DiscardToCurrentIndex()
    {
        while (CanRedo()) m_HistoryActions.RemoveLast();
    }

    protected abstract void DoImpl();
    protected abstract void UndoImpl();
    protected abstract void RedoImpl();
    protected abstract void SaveImpl();
    protected abstract void DiscardImpl();
}

/// <summary>The history of changes to an outfit. It has a copy of the outfit to try things on.</summary>
public sealed class DressActionRecorder(PlayerDressUpData origin) : ActionRecorder<DressAction>
{
    public PlayerDressUpData OriginData { get; } = origin;
    public PlayerDressUpData PreviewData { get; } = origin.Clone();

    protected override void DoImpl() { }
    protected override void UndoImpl() { }
    protected override void RedoImpl() { }
    protected override void SaveImpl() { }
    protected override void DiscardImpl() { }
}
