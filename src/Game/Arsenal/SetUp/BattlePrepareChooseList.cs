using Kx;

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

    /// <summary>Behind the unfolded list; grows with it.</summary>
    public UiRect m_Bg = null!;

    /// <summary>The first cell; the others are its copies.</summary>
    public SceneObject m_ChooseCellTemplate = null!;
    public float m_ChooseCellSpaceV = 120, m_ChooseCellMoveDt = 0.15f;

    protected readonly List<TCell> m_Cells = [];
    readonly List<Tween> m_ChooseSequence = [];
    bool m_IsDarken;

    public string ChoosingSid { get; set; } = "";

    public bool IsChoosing { get; protected set; }

    /// <summary>Seconds until the last cell of an unfolding list has appeared.</summary>
    protected float AppearTime => AppearStep * Math.Max(0, m_Cells.Count - 1);

    /// <summary>Seconds until the last cell of a folding list has vanished.</summary>
    public float FoldingTime => m_ChooseCellMoveDt * Math.Max(0, m_Cells.Count - 2);

    /// <summary>Gives each choice its cell, in order.</summary>
    protected abstract void FillCells();

    protected abstract void Choose(TCell cell, bool changed);

    protected abstract void ReportToggle(bool changed);

    public void SetActive(bool active) => Object.SetActive(active);

    public virtual void SetChoosing(bool isChoosing)
    {
        IsChoosing = isChoosing;
        m_Bg.Object.SetActive(isChoosing);
        InitList();
        StopSequece();
        if (isChoosing) PlayListShow();
        else PlayListHide();
    }

    protected override void LateUpdate()
    {
        if (!IsChoosing) return;
        float farthest = m_Cells.Where(cell => cell.Object.ActiveSelf).Max(cell => Math.Abs(cell.Rect.AnchoredPosition.Y));
        m_Bg.SizeDelta = m_Bg.SizeDelta with { Y = farthest + 10 };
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
            // The owner may have been given another one elsewhere.
            cell.IsChoosing = cell.Sid == ChoosingSid;
            cell.Refresh();
            if (cell.IsChoosing) cell.Rect.SetAsLastSibling();   // none of the others covers it on their way
        }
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

    /// <summary>The chosen one stays below the finger that opened the list; the others follow it in their order.</summary>
    void PlayListShow()
    {
        m_IsDarken = false;
        foreach (var (i, cell) in m_Cells.OrderBy(cell => !cell.IsChoosing).Index())
        {
            Place(cell, i * m_ChooseCellSpaceV);
            if (cell.IsChoosing)
            {
                Enter(cell, "EnterDefault");
                continue;
            }
            cell.Object.SetActive(false);
            m_ChooseSequence.Add(new Sequence().AppendInterval(i * AppearStep).AppendCallback(() => Enter(cell, "EnterIn")));
        }
    }

    static void Enter(TCell cell, string how)
    {
        cell.Object.SetActive(true);
        cell.Look(cell.IsChoosing ? "StateHighlight" : "StateNormal");
        cell.Look(how);
    }

    /// <summary>The chosen one is back first, and the others vanish behind it.</summary>
    void PlayListHide()
    {
        foreach (var (i, cell) in m_Cells.OrderBy(cell => Math.Abs(cell.Rect.AnchoredPosition.Y)).Index())
        {
            if (cell.Object.ActiveSelf)
                m_ChooseSequence.Add(cell.Rect.AnchorTo(cell.Rect.AnchoredPosition with { Y = 0 },
                    m_ChooseCellMoveDt * (cell.IsChoosing ? 1 : m_Cells.Count - 1 - i)).OnComplete(() => Fold(cell)));
            else Fold(cell);
        }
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
        if (IsChoosing) OnChooseOne(button.GetComponent<TCell>()!);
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
