/// <summary>One of the things that can be chosen. Its animator has a trigger for each look.</summary>
public abstract class BattlePrepareCell : Component
{
    public abstract string Sid { get; }

    public bool IsChoosing { get; set; }

    /// <summary>The level may have changed meanwhile.</summary>
    public abstract void Refresh();

    public void SetDarken(bool darken) => Look(darken ? "StateDark" : "StateNormal");

    public void Look(string trigger)
    {
        if (!Object.ActiveInHierarchy || GetComponent<Animator>() is not { } animator) return;
        animator.SetTrigger(trigger);
        animator.Advance(0);
    }
}

/// <summary>The chosen thing; unfolded, all others in a column above it, or below where the step is negative. The owner decides when it folds.</summary>
public abstract class BattlePrepareChooseList<TCell> : Component where TCell : BattlePrepareCell
{
    const float AppearStep = 0.1f;

    public UiRect m_ChooseList = null!;

    /// <summary>Behind the unfolded list; grows and shrinks with it.</summary>
    public UiRect m_Bg = null!;

    /// <summary>Takes the first place of the unfolded list, if it has one: who presses there again folds it.</summary>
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

    /// <summary>Seconds until the last cell of a folding list has vanished.</summary>
    float FoldingTime => m_ChooseCellMoveDt * Math.Max(0, m_Cells.Count - 2);

    /// <summary>Gives each choice its cell, in order.</summary>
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

    /// <summary>Nobody sees it fold when its page comes again.</summary>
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
            // None of them was seen yet, so none has to fold.
            foreach (var cell in m_Cells) cell.Object.SetActive(false);
        }
        foreach (var cell in m_Cells)
        {
            // Another one may have been chosen on another page meanwhile.
            cell.IsChoosing = cell.Sid == ChoosingSid;
            cell.Refresh();
            cell.Rect.SetAsFirstSibling();
        }
        m_Cells.Find(cell => cell.IsChoosing)?.Rect.SetAsLastSibling();   // none of the others covers it on their way
    }

    protected TCell NewCell()
    {
        var cell = (m_Cells.Count == 0 ? m_ChooseCellTemplate : SceneObject.Instantiate(m_ChooseCellTemplate, m_ChooseList)).GetComponent<TCell>()!;
        // Hints of the tutorial stay on the first one.
        if (m_Cells.Count > 0 && cell.GetComponent<WeakGuideFlag>() is { } hint) hint.Enabled = false;
        cell.GetComponent<QOButton>()!.StateCallback += OnOpenChoose;
        m_Cells.Add(cell);
        return cell;
    }

    /// <summary>They come out from behind each other, each as far as its place: the order is the same whatever is chosen.</summary>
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

    /// <summary>The chosen one comes back in front of the others, which vanish behind it.</summary>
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
