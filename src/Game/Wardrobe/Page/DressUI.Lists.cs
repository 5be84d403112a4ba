/// <summary>How the page's two lists fill, come in and keep in view what matters.</summary>
public sealed partial class DressUI
{
    const float NoFocus = -1, Fade = 12, FadingEdge = 36, SlideInTime = 0.12f, Hint = 0.4f, ScrollTime = 0.15f;

    /// <summary>The panel is as high as that for a few items, too.</summary>
    const int LeastRows = 2;

    Sequence? m_TabSlideInSeq, m_PartSlideInSeq;
    Tween? m_Scroll;

    /// <summary>Where in the list of groups the cell stands that is kept in view while tabs fold and unfold.</summary>
    float m_FocusGroupCellY = NoFocus;

    /// <summary>After all others, so that nothing lays the list out after it.</summary>
    protected override void LateUpdate()
    {
        if (m_FocusGroupCellY == NoFocus) return;
        var content = m_ScrollGroup.Content;
        content.AnchoredPosition = content.AnchoredPosition with
        {
            Y = MathF.Max(0, MathF.Min(content.Height - m_ScrollGroup.Rect.Height, m_FocusGroupCellY)),
        };
    }

    /// <summary>The row before it stays in view as well. The list begins with a whole row, clear of the edge where it fades, unless the cell were below it then.</summary>
    void FocusOn(UiRect cell, float most = float.MaxValue)
    {
        m_Scroll?.Kill();
        float top = MathF.Min(BelowTop(cell) - 1, most);
        float first = MathF.Max(0, Rows().Select(BelowTop).Where(row => row <= top).DefaultIfEmpty().Max() - Fade);
        bool isInView = BelowTop(cell) + cell.Height <= first + m_ScrollGroup.Rect.Height;
        m_FocusGroupCellY = isInView ? first : most;
    }

    /// <summary>Clear of the edges where the list fades. It moves no farther than it must, but begins with a whole row again.</summary>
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

    /// <summary>The chosen tab is in view when all have come, and the list begins with a whole row.</summary>
    void PlayTabScrollSlideIn()
    {
        SlideIn(ref m_TabSlideInSeq, Rows(), m_TabCellSeqConfig).AppendCallback(ClearFocus);
        m_ScrollGroup.Content.RebuildLayout();   // it knows only the rows of the last visit
        FocusOn(SelectedGroup.Tabs.FirstOrDefault(tab => tab.Data.IsSelectOn && tab.Object.ActiveSelf)?.Rect ?? SelectedGroup.Rect,
            m_ScrollGroup.Content.Height - m_ScrollGroup.Rect.Height);
    }

    void PlayClothPartScrollSlideIn(bool isChange) =>
        SlideIn(ref m_PartSlideInSeq, m_Items.Shown.Select(cell => cell.Rect), isChange ? m_PartCellChangeSeqConfig : m_PartCellSeqConfig,
            isChange ? Hint : 0);

    /// <summary>One after the other. The first is there at once: the list is never seen empty.</summary>
    /// <param name="hint">How much is to be seen of the others before: where items take the place of others, a dark panel would flash.</param>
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
        m_ScrollClothPart.Content.RebuildLayout();   // the panel behind them has their height in the same picture
        m_ScrollClothPart.VerticalPosition = 1;
    }
}
