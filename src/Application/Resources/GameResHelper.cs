/// <summary>A queue of loads. At most one of them starts in a frame, and none while frames take too long.</summary>
public sealed class GameResHelper : HashObject, IUpdateObject
{
    readonly Queue<ResAsyncAction> m_ResActions = new();
    int m_ReturnCount; // rises with each frame that was too slow for a load, and falls with the others

    public void Register(ResAsyncAction action)
    {
        if (m_ResActions.Count == 0) App.UpdateManager.RegisterUpdate(this);
        m_ResActions.Enqueue(action);
    }

    public void Update()
    {
        float usual = App.DeltaTimeUtil.DeltaTime, patience = GetMulti();
        if (Time.Delta > usual * patience)
        {
            // "I'm a little dizzy", because the last frame took too long
            LogUtil.Instance?.Log("我现在有点晕：", m_ResActions.Count, "dt:", Time.Delta, "avg:", usual, "multi:", patience);
            m_ReturnCount++;
            return;
        }
        m_ReturnCount /= 2;
        if (m_ResActions.TryDequeue(out var action))
        {
            action.Run(App.GameResManager);
            App.ObjectPool.Destroy(action);
        }
        if (m_ResActions.Count == 0) App.UpdateManager.UnRegisterUpdate(this);
    }

    /// <summary>
    /// Returns how many times longer than usual a frame may take without delaying the next load. Rises with each frame that took too long, and falls
    /// with the others.
    /// </summary>
    public float GetMulti() => m_ReturnCount switch
    {
        < 1 => 1.2f,
        <= 10 => 1.2f + 0.88f * m_ReturnCount,
        _ => 10,
    };

    /// <summary>Drops all waiting loads without calling back.</summary>
    public void Reset()
    {
        while (m_ResActions.TryDequeue(out var action)) App.ObjectPool.Destroy(action);
    }

    public override void Recycle() => Reset();
}
