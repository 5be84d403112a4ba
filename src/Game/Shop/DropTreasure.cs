using System.Globalization;

/// <summary>
/// A box that has dropped in the lobby. Boxes are opened in the order in which they fell; each one waits for the page of the one before.
/// </summary>
public sealed class DropTreasure : Component
{
    string m_BoxId = "";
    SceneObject? m_Box;
    int m_DropIndex;
    Action? m_Callback;

    protected override void OnEnable()
    {
        this.Hear("Mainui:TreasrueOpened", OnOpened);
        this.Hear("Mainui:TreasrueUIShow", Hide);
        this.Hear("Mainui:TreasrueUIHide", Show);
    }

    void Hide(object?[] args) => Object.GetOrAddComponent<CanvasGroup>().Alpha = 0;

    void Show(object?[] args) => Object.GetOrAddComponent<CanvasGroup>().Alpha = 1;

    void OnOpened(object?[] args) => Open(GameUIHarvest.OpenTreasureIndex);

    /// <param name="isHidden">Another box is open already.</param>
    public void SetData(int dropIndex, string itemId, Transform layer, UiRect origin, bool isHidden)
    {
        m_DropIndex = dropIndex;
        InitBox(itemId);
        Transform.SetParent(layer, keepWorld: false);
        Transform.Position = origin.Position;
        Transform.LocalScale = new Vector3(0.6f);
        if (isHidden) Hide([]);
        else Show([]);
    }

    public bool InitBox(string boxId)
    {
        if (boxId == m_BoxId) return false;
        m_BoxId = boxId;
        if (m_Box.Alive()) SceneObject.Destroy(m_Box);
        m_Box = App.GameResManager.GetInstGameObject(string.Format(CultureInfo.InvariantCulture, GetTreatureUI.TreasureBoxUrl, boxId));
        m_Box?.Transform.SetParent(Transform, keepWorld: false);
        return true;
    }

    public void Drop(float dropRange, float appearTimeRes, Action callback)
    {
        m_Callback = callback;
        m_Box?.GetComponent<QOAnimator>()?.Play("Close");
        float angle = Chance.Range(-MathF.PI / 2, MathF.PI / 2), distance = Chance.Range(MathF.Min(1, dropRange), 1f);
        Transform.MoveTo(Transform.Position + new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * distance, appearTimeRes)
            .SetEase(Ease.OutExpo).OnComplete(() => Open(0));
    }

    public void Open(int index)
    {
        if (index != m_DropIndex || m_Callback is not { } callback) return;
        m_Callback = null;
        App.EventManager.Fire("Mainui:TreasrueDropped", m_BoxId);
        callback();
    }
}
