/// <summary>How the page's two lists are filled, how their cells appear, and how the lists scroll.</summary>
public sealed partial class DressUI
{
    const float NoFocus = -1, Fade = 12, FadingEdge = 36, SlideInTime = 0.12f, Hint = 0.4f, ScrollTime = 0.15f;

    /// <summary>The panel of items is at least as high as this many rows.</summary>
    const int LeastRows = 2;

    Sequence? m_TabSlideInSeq, m_PartSlideInSeq;
    Tween? m_Scroll;

    /// <summary>The scroll position at which the list of groups is held while tabs move; <see cref="NoFocus"/> if it isn't held.</summary>
    float m_FocusGroupCellY = NoFocus;

    /// <summary>Scrolls after all other updates, so that no layout changes the position again.</summary>
    protected override void LateUpdate()
    {
        if (m_FocusGroupCellY == NoFocus) return;
        var content = m_ScrollGroup.Content;
        content.AnchoredPosition = content.AnchoredPosition with
        {
            Y = MathF.Max(0, MathF.Min(content.Height - m_ScrollGroup.Rect.Height, m_FocusGroupCellY)),
        };
    }

    /// <summary>
    /// Keeps the cell visible, and the row before it, too. The list begins with a whole row, unless the cell would then be below the visible area.
    /// </summary>
    void FocusOn(UiRect cell, float most = float.MaxValue)
    {
        m_Scroll?.Kill();
        float top = MathF.Min(BelowTop(cell) - 1, most);
        float first = MathF.Max(0, Rows().Select(BelowTop).Where(row => row <= top).DefaultIfEmpty().Max() - Fade);
        bool isInView = BelowTop(cell) + cell.Height <= first + m_ScrollGroup.Rect.Height;
        m_FocusGroupCellY = isInView ? first : most;
    }

    /// <summary>
    /// Scrolls until the cell is clear of the list's faded edges. The list moves no farther than needed, but begins with a whole row.
    /// </summary>
    void ShowWhole(UiRect cell)
    {
        var content = m_ScrollGroup.Content;
        float now = content.AnchoredPosition.Y, view = m_ScrollGroup.Rect.Height, most = content.Height - view;
        float highest = MathF.Max(0, BelowTop(cell) - FadingEdge), lowest = MathF.Min(most, BelowTop(cell) + cell.Height + FadingEdge - view);
        if (now >= lowest && now <= highest) return;
        var starts = Rows().Select(row => BelowTop(row) - Fade);
        float to = now > highest ? starts.Where(start => start <= highest).Prepend(0).Max() : starts.Where(start => start >= lowest).Append(most).Min();
        m_Scroll?.Kill();
        m_Scroll = Tween.Value(() => now, y => m_FocusGroupCellY = y, to, ScrollTime).SetEase(Ease.OutSine).OnComplete(ClearFocus);
    }

    IEnumerable<UiRect> Rows() => m_GroupTree.Groups.SelectMany(group =>
        group.Data.IsExpand ? group.Tabs.Select(tab => tab.Rect).Prepend(group.BtnExpand.Rect) : [group.BtnExpand.Rect]);

    float BelowTop(UiRect cell) => m_ScrollGroup.Content.Area.Top - m_ScrollGroup.Content.ToLocal(cell.ToWorld(new(0, cell.Area.Top, 0))).Y;

    void ClearFocus() => m_FocusGroupCellY = NoFocus;

    /// <summary>Lets the rows appear one after the other, and scrolls to the selected tab.</summary>
    void PlayTabScrollSlideIn()
    {
        SlideIn(ref m_TabSlideInSeq, Rows(), m_TabCellSeqConfig).AppendCallback(ClearFocus);
        m_ScrollGroup.Content.RebuildLayout();   // the layout still has the rows of the last visit
        FocusOn(SelectedGroup.Tabs.FirstOrDefault(tab => tab.Data.IsSelectOn && tab.Object.ActiveSelf)?.Rect ?? SelectedGroup.Rect,
            m_ScrollGroup.Content.Height - m_ScrollGroup.Rect.Height);
    }

    void PlayClothPartScrollSlideIn(bool isChange) =>
        SlideIn(ref m_PartSlideInSeq, m_Items.Shown.Select(cell => cell.Rect), isChange ? m_PartCellChangeSeqConfig : m_PartCellSeqConfig,
            isChange ? Hint : 0);

    /// <summary>Fades in the cells one after the other. The first one is visible at once, so that the list never looks empty.</summary>
    /// <param name="hint">
    /// How visible the other cells are before their turn. Where items replace others it's more than 0, because the dark panel behind them would
    /// flash.
    /// </param>
    static Sequence SlideIn(ref Sequence? running, IEnumerable<UiRect> cells, IntervalAnimationConfig config, float hint = 0)
    {
        running?.Kill(complete: true);
        var sequence = running = new Sequence();
        foreach (var (i, cell) in cells.Index())
        {
            var look = cell.Object.GetOrAddComponent<CanvasGroup>();
            look.Alpha = i == 0 ? 1 : hint;
            if (i > 0) sequence.AppendInterval(config.Interval).AppendCallback(() => look.FadeTo(1, SlideInTime));
        }
        config.ApplyToTween(sequence);
        return sequence;
    }

    void RefreshClothPartScroll()
    {
        m_Items.Clear();
        m_Places.Clear();
        foreach (var cell in SelectedTab?.PartCells ?? []) m_Items.Next().RefreshView(cell);
        int perRow = m_ScrollClothPart.Content.Object.GetComponent<GridLayout>()!.PerRow;
        for (int filled = m_Items.Shown.Count(); filled < LeastRows * perRow || filled % perRow != 0; filled++) m_Places.Next().Transform.SetAsLastSibling();
        m_ScrollClothPart.Content.RebuildLayout();   // so that the panel behind the items has the right height in the same frame
        m_ScrollClothPart.VerticalPosition = 1;
    }
}
