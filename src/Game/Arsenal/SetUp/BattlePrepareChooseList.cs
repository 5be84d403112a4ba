/// <summary>A gun or a prop that can be chosen. Its animator has a trigger for each look.</summary>
public abstract class BattlePrepareCell : Component
{
    public abstract string Sid { get; }

    public bool IsChoosing { get; set; }

    /// <summary>Called whenever the list unfolds or folds, because the item's level may have changed.</summary>
    public abstract void Refresh();

    public void SetDarken(bool darken) => Look(darken ? "StateDark" : "StateNormal");

    public void Look(string trigger)
    {
        if (!Object.ActiveInHierarchy || GetComponent<Animator>() is not { } animator) return;
        animator.SetTrigger(trigger);
        animator.Advance(0);
    }
}

/// <summary>
/// A list of guns or props. Folded, it shows only the chosen one. Unfolded, it's a column that goes up, or down if the distance between cells is
/// negative. The page decides when it folds.
/// </summary>
public abstract class BattlePrepareChooseList<TCell> : Component where TCell : BattlePrepareCell
{
    const float AppearStep = 0.1f;

    public UiRect m_ChooseList = null!;

    /// <summary>The background of the unfolded list. It grows and shrinks with the list.</summary>
    public UiRect m_Bg = null!;

    /// <summary>The first place of the unfolded list. A press on it folds the list. Null if the list has none.</summary>
    public QOButton? m_Head;

    /// <summary>The first cell; the others are its copies.</summary>
    public SceneObject m_ChooseCellTemplate = null!;
    public float m_ChooseCellSpaceV = 120, m_ChooseCellMoveDt = 0.15f;

    protected readonly List<TCell> m_Cells = [];
    readonly List<Tween> m_ChooseSequence = [];
    bool m_IsDarken;

    public string ChoosingSid { get; set; } = "";

    public bool IsChoosing { get; protected set; }

    int FirstPlace => m_Head != null ? 1 : 0;

    /// <summary>Seconds until the last cell of an unfolding list has appeared.</summary>
    protected float AppearTime => AppearStep * Math.Max(0, m_Cells.Count - 1 + FirstPlace);

    /// <summary>Seconds in which the chosen cell returns to its place when the list folds.</summary>
    float FoldingTime => m_ChooseCellMoveDt * Math.Max(0, m_Cells.Count - 2);

    /// <summary>Makes a cell for each item, in the list's order.</summary>
    protected abstract void FillCells();

    protected abstract void Choose(TCell cell, bool changed);

    protected abstract void ReportToggle(bool changed);

    public void SetActive(bool active) => Object.SetActive(active);

    public virtual void SetChoosing(bool isChoosing)
    {
        IsChoosing = isChoosing;
        if (isChoosing) m_Bg.Object.SetActive(true);
        InitList();
        StopSequece();
        if (isChoosing) PlayListShow();
        else PlayListHide();
    }

    protected override void Awake()
    {
        if (m_Head != null) m_Head.StateCallback += OnOpenChoose;
    }

    protected override void LateUpdate()
    {
        if (!m_Bg.Object.ActiveSelf) return;
        float farthest = m_Cells.Max(cell => Math.Abs(cell.Rect.AnchoredPosition.Y));
        m_Bg.SizeDelta = m_Bg.SizeDelta with { Y = farthest + 10 };
        m_Bg.Object.SetActive(IsChoosing || farthest > 0);
    }

    /// <summary>Folds the list at once, so that it's folded when the page opens again.</summary>
    protected override void OnDisable()
    {
        IsChoosing = false;
        StopSequece();
        foreach (var cell in m_Cells) Fold(cell);
        m_Bg.Object.SetActive(false);
    }

    void InitList()
    {
        if (m_Cells.Count == 0)
        {
            FillCells();
            // New cells start hidden, because cells that the player never saw needn't fold.
            foreach (var cell in m_Cells) cell.Object.SetActive(false);
        }
        foreach (var cell in m_Cells)
        {
            // The player may have chosen another item on another page meanwhile.
            cell.IsChoosing = cell.Sid == ChoosingSid;
            cell.Refresh();
            cell.Rect.SetAsFirstSibling();
        }
        m_Cells.Find(cell => cell.IsChoosing)?.Rect.SetAsLastSibling();   // the chosen cell is drawn last, so that no other covers it
    }

    protected TCell NewCell()
    {
        var cell = (m_Cells.Count == 0 ? m_ChooseCellTemplate : SceneObject.Instantiate(m_ChooseCellTemplate, m_ChooseList)).GetComponent<TCell>()!;
        // Only the first cell shows hints of the guide.
        if (m_Cells.Count > 0 && cell.GetComponent<WeakGuideFlag>() is { } hint) hint.Enabled = false;
        cell.GetComponent<QOButton>()!.StateCallback += OnOpenChoose;
        m_Cells.Add(cell);
        return cell;
    }

    /// <summary>Moves each cell from the place of the chosen one to its own. The order is the same whatever is chosen.</summary>
    void PlayListShow()
    {
        m_IsDarken = false;
        foreach (var (i, cell) in m_Cells.Index())
        {
            if (!cell.Object.ActiveSelf) Place(cell, 0);
            Enter(cell, cell.IsChoosing ? "EnterDefault" : "EnterIn");
            Slide(cell, (i + FirstPlace) * m_ChooseCellSpaceV, (i + FirstPlace) * AppearStep);
        }
    }

    static void Enter(TCell cell, string how)
    {
        cell.Object.SetActive(true);
        cell.Look(cell.IsChoosing ? "StateHighlight" : "StateNormal");
        cell.Look(how);
    }

    /// <summary>Moves all cells back to the place of the chosen one, so that the others disappear behind it.</summary>
    void PlayListHide()
    {
        foreach (var (i, cell) in m_Cells.Index())
        {
            if (cell.Object.ActiveSelf) Slide(cell, 0, cell.IsChoosing ? FoldingTime : m_ChooseCellMoveDt * (m_Cells.Count - 1 - i)).OnComplete(() => Fold(cell));
            else Fold(cell);
        }
    }

    Tween Slide(TCell cell, float height, float seconds)
    {
        var slide = cell.Rect.AnchorTo(cell.Rect.AnchoredPosition with { Y = height }, seconds);
        m_ChooseSequence.Add(slide);
        return slide;
    }

    void Fold(TCell cell)
    {
        Place(cell, 0);
        cell.Object.SetActive(cell.IsChoosing);
        cell.SetDarken(m_IsDarken);
    }

    protected static void Place(TCell cell, float height) => cell.Rect.AnchoredPosition = cell.Rect.AnchoredPosition with { Y = height };

    protected void StopSequece()
    {
        foreach (var tween in m_ChooseSequence) tween.Kill();
        m_ChooseSequence.Clear();
    }

    public void SetDarken(bool darken)
    {
        m_IsDarken = darken;
        foreach (var cell in m_Cells) cell.SetDarken(darken);
    }

    void OnOpenChoose(QOButton button, QOButton.PointerState state)
    {
        if (state != QOButton.PointerState.PointerClick) return;
        if (IsChoosing && button != m_Head) OnChooseOne(button.GetComponent<TCell>()!);
        else ReportToggle(false);
    }

    protected virtual void OnChooseOne(TCell cell)
    {
        bool changed = cell.Sid != ChoosingSid;
        ChoosingSid = cell.Sid;
        Choose(cell, changed);
        ReportToggle(changed);
    }
}
