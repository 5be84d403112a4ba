namespace Engine;

/// <summary>
/// Pages side by side, one of them in view. A drag turns one page. A click on the bar shows the next page, and after the last one the first.
/// </summary>
public sealed class PagedView : Component, IBeginDrag, IDrag, IEndDrag
{
    const float TurnTime = 0.2f, FarEnough = 0.15f;

    readonly List<UiRect> _pages = [];
    Tween? _turning;
    float _at, _grabbedAt, _grabbed;

    /// <summary>A button with a dot for each page.</summary>
    public Button? Bar;
    public List<Image> Dots = [];
    public Color Lit = Color.White, Dim = Color.White with { A = 0.35f };

    public int PageCount => _pages.Count;

    public int Page { get; private set; }

    protected internal override void Awake() => Bar?.Click.Add(() => ShowPage((Page + 1) % Math.Max(1, PageCount)));

    public void AddPage(UiRect page)
    {
        _pages.Add(page);
        page.Object.SetActive(true);
        Place(_at);
    }

    public void RemoveAllPages()
    {
        foreach (var page in _pages) page.Object.SetActive(false);
        _pages.Clear();
        ShowPage(0, atOnce: true);
    }

    public void ShowPage(int page, bool atOnce = false)
    {
        Page = Math.Clamp(page, 0, Math.Max(0, PageCount - 1));
        for (int i = 0; i < Dots.Count; i++) Dots[i].Color = i == Page ? Lit : Dim;
        _turning?.Kill();
        if (atOnce) Place(Page);
        else _turning = Tween.Value(() => _at, Place, Page, TurnTime).SetEase(Ease.OutCubic).SetRealTime();
    }

    void Place(float at)
    {
        _at = at;
        for (int i = 0; i < _pages.Count; i++) _pages[i].AnchoredPosition = _pages[i].AnchoredPosition with { X = (i - at) * Rect.Width };
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (Picking.OnRect(Rect, e.Position) is not { } at) return;
        _turning?.Kill();
        (_grabbed, _grabbedAt) = (at.X, _at);
    }

    public void OnDrag(PointerEvent e)
    {
        if (Picking.OnRect(Rect, e.Position) is { } at)
            Place(Math.Clamp(_grabbedAt + (_grabbed - at.X) / Rect.Width, -FarEnough, PageCount - 1 + FarEnough));
    }

    public void OnEndDrag(PointerEvent e)
    {
        float moved = _at - Page;
        ShowPage(MathF.Abs(moved) < FarEnough ? Page : Page + MathF.Sign(moved));
    }
}
