using System.Globalization;

/// <summary>
/// A box that has dropped in the lobby. Boxes are opened in the order in which they fell; each one waits until the page of the one before has closed.
/// </summary>
public sealed class DropTreasure : Component
{
    /// <summary>The box's shadow on the floor of the lobby's room.</summary>
    public Graphic m_Shadow = null!;

    string m_BoxId = "";
    SceneObject? m_Box;
    int m_DropIndex;
    Action? m_Callback, m_Gone;

    /// <summary>True from the moment when the page of the box is requested until this object has left the lobby.</summary>
    bool m_IsOpening;

    protected override void OnEnable()
    {
        this.Hear("Mainui:TreasrueOpened", OnOpened);
        this.Hear("Mainui:TreasrueUIShow", args =>
        {
            if (m_IsOpening) Leap();
            else Hide(args);
        });
        this.Hear("Mainui:TreasrueUIHide", Show);
    }

    void Hide(object?[] args) => Object.GetOrAddComponent<CanvasGroup>().Alpha = 0;

    void Show(object?[] args) => Object.GetOrAddComponent<CanvasGroup>().Alpha = 1;

    void OnOpened(object?[] args)
    {
        Leave();   // this box is still here only if the server has refused to open it, so that no page came
        Open(GameUIHarvest.OpenTreasureIndex);
    }

    /// <summary>Lets the box leap up and fade out. On the page that opens, the same box falls down from there.</summary>
    void Leap()
    {
        const float seconds = 0.12f, top = 400, size = 1.8f;
        m_Shadow.Object.SetActive(false);
        Object.GetOrAddComponent<CanvasGroup>().FadeTo(0, seconds);
        Transform.ScaleTo(size, seconds).SetEase(Ease.OutQuad);
        Transform.MoveLocalTo(new(0, top, 0), seconds).SetEase(Ease.OutQuad).OnComplete(Leave);
    }

    /// <summary>Removes the box from the lobby, unless it still waits for its turn.</summary>
    public void Leave()
    {
        if (!m_IsOpening) return;
        m_IsOpening = false;
        m_Gone!();
    }

    /// <param name="isHidden">True while the page of another box is open.</param>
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

    /// <param name="comesForward">Whether the box grows and moves to the middle of the screen, instead of falling onto the floor nearby.</param>
    /// <param name="callback">Called when the box begins to open.</param>
    /// <param name="gone">Called when the box has left the lobby.</param>
    public void Drop(float dropRange, float appearTimeRes, bool comesForward, Action callback, Action gone)
    {
        // slant flattens the way of the box, because the floor is seen from the side. rise keeps the box above the fight button.
        const float near = 1.2f, slant = 0.15f, rise = 0.3f;
        (m_Callback, m_Gone, m_IsOpening) = (callback, gone, false);
        m_Box?.GetComponent<QOAnimator>()?.Play("Close");
        m_Shadow.Object.SetActive(!comesForward);
        if (comesForward)
        {
            Transform.ScaleTo(near, appearTimeRes).SetEase(Ease.OutExpo);
            Transform.MoveLocalTo(default, appearTimeRes).SetEase(Ease.OutExpo).OnComplete(Land);
            return;
        }
        Hop(appearTimeRes);
        float angle = Chance.Range(-MathF.PI / 2, MathF.PI / 2), distance = Chance.Range(MathF.Min(1, dropRange), 1f);
        Transform.MoveTo(Transform.Position + new Vector3(MathF.Cos(angle), MathF.Sin(angle) * slant + rise, 0) * distance, appearTimeRes)
            .SetEase(Ease.OutExpo).OnComplete(Land);
    }

    /// <summary>Lets the box jump up, fall onto the floor and squash a little, while it moves to its place.</summary>
    void Hop(float seconds)
    {
        const float height = 330, up = 0.4f, down = 0.35f, crouch = 0.08f;
        m_Shadow.Color = m_Shadow.Color with { A = 0 };
        m_Shadow.FadeTo(1, seconds * (up + down)).SetEase(Ease.InQuad);
        if (m_Box?.Transform is not { } box) return;
        box.LocalScale = new(0.3f);
        box.ScaleTo(1, seconds * up).SetEase(Ease.OutQuad);
        new Sequence()
            .Append(box.MoveLocalTo(new(0, height, 0), seconds * up).SetEase(Ease.OutQuad))
            .Append(box.MoveLocalTo(Vector3.Zero, seconds * down).SetEase(Ease.InQuad))
            .Append(box.ScaleTo(new Vector3(1.16f, 0.8f, 1), seconds * crouch).SetEase(Ease.OutQuad))
            .Append(box.ScaleTo(1, seconds * (1 - up - down - crouch)).SetEase(Ease.OutBack));
    }

    /// <summary>Opens the first box, and any other one whose turn came before it was there.</summary>
    void Land()
    {
        Open(0);
        Open(GameUIHarvest.OpenTreasureIndex);
    }

    public void Open(int index)
    {
        if (index != m_DropIndex || m_Callback is not { } callback) return;
        m_Callback = null;
        m_IsOpening = true;
        App.EventManager.Fire("Mainui:TreasrueDropped", m_BoxId);
        callback();
    }
}
