/// <summary>Shows message boxes one after the other, so that the player can answer each of them.</summary>
public sealed class MessageBoxes : HashObject
{
    readonly Queue<Action> m_Waiting = [];
    bool m_Showing;

    /// <summary>Resolves when the box has opened.</summary>
    public Promise Show(MessageBoxParam param) => new((resolve, reject) =>
    {
        m_Waiting.Enqueue(() => App.GameUIManager.ShowWidget(MessageBoxUI.Path, param).Then(resolve).Catch(e =>
        {
            Closed();
            reject(e);
        }));
        if (!m_Showing) ShowNext();
    });

    /// <summary>Drops all questions. The launcher calls this when it starts over, because nobody waits for the answers any more.</summary>
    public void Clear()
    {
        m_Waiting.Clear();
        m_Showing = false;
    }

    public void Closed()
    {
        m_Showing = false;
        ShowNext();
    }

    void ShowNext()
    {
        if (!m_Waiting.TryDequeue(out var next)) return;
        m_Showing = true;
        next();
    }
}
