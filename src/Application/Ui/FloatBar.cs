/// <summary>The toast bar: a short text over the page that disappears by itself. Opened through <see cref="GameUIManager.ShowToast"/>.</summary>
public sealed class FloatBar : BaseUI
{
    /// <summary>
    /// In a fight the toast's middle is this far above the screen's lower edge, because its usual place belongs to the clock and the opponent. It
    /// covers the fight's own hint there, and is smaller.
    /// </summary>
    const float AboveFoot = 176, FightScale = 0.75f;

    /// <summary>
    /// How far the toast's middle is below the screen's upper edge when it is to stand at the top. In the template it stands <c>AboveMiddle</c> above
    /// the screen's middle.
    /// </summary>
    const float BelowEdge = 110, AboveMiddle = 420;

    /// <summary>
    /// Heights of the toast. <c>Height</c> fits between the season's badge and the avatar's hair on the home page, <c>HeightAtTop</c> between the
    /// coins, the back button and the page's first panel.
    /// </summary>
    const float HeightInFight = 84, Height = 62, HeightAtTop = 54;

    /// <summary>
    /// How far the toast's middle is above the lower edge of a panel. There it covers neither the panel's last row nor the tabs below.
    /// </summary>
    const float AboveEdge = 9;

    /// <summary>
    /// The toast's middle is never lower than this on the screen, because the lower edge of a long list is hidden behind the tabs. <c>FromSide</c> is
    /// the smallest gap at the sides.
    /// </summary>
    const float AboveTabs = 170, FromSide = 8;

    public List<Label> m_TxtContent = null!;

    /// <summary>The bar whose height <see cref="Show"/> sets. Null keeps the template's height.</summary>
    public UiRect? m_Bar;

    protected override void Start() => m_QoAnimator!.OnComplete += OnAnimatorComplete;

    /// <summary>A toast that is still showing starts over with the new text.</summary>
    /// <param name="atFootOf">The panel in which something was tapped. The toast appears at its lower edge, because the player looks there.</param>
    /// <param name="over">A text near the tapped button. The toast covers it completely.</param>
    public void Show(string content, bool atTop = false, UiRect? atFootOf = null, UiRect? over = null)
    {
        Object.SetActive(true);
        bool isFight = App.GameUIManager.IsFighting();
        float half = App.GameUIManager.GetCanvasSize().Y / 2;   // not this page's own height, which comes only with the next layout
        Rect.AnchoredPosition = over != null ? On(over, over.Area.Y + over.Height / 2) : atFootOf != null ? On(atFootOf, atFootOf.Area.Y + AboveEdge)
            : new(0, isFight ? AboveFoot - half - AboveMiddle * FightScale : atTop ? half - BelowEdge - AboveMiddle : (Height - HeightInFight) / 2);
        Rect.LocalScale = new(isFight ? FightScale : 1);
        m_Bar?.SetHeight(over?.Height ?? (atTop || atFootOf != null ? HeightAtTop : isFight ? HeightInFight : Height));
        foreach (var label in m_TxtContent) label.Text = content;
        m_QoAnimator!.Animator.SetTrigger("Close");
        m_QoAnimator.Play("Show", 0, 0);
    }

    /// <summary>
    /// The place that puts the toast's middle at <c>y</c> in the rectangle's coordinates. It is moved if the toast would leave the screen or reach
    /// the tabs.
    /// </summary>
    Vector2 On(UiRect rect, float y)
    {
        var (at, screen) = (((UiRect)Rect.Parent!).ToLocal(rect.ToWorld(new(rect.Area.X + rect.Width / 2, y, 0))), App.GameUIManager.GetCanvasSize());
        float room = MathF.Max(0, (screen.X - (m_Bar?.Width ?? 0)) / 2 - FromSide);
        return new(Math.Clamp(at.X, -room, room), MathF.Max(at.Y, AboveTabs - screen.Y / 2) - AboveMiddle);
    }

    public void Hide() => Object.SetActive(false);

    protected override Promise WillOpen(object?[] param) => TriggerAndAwaitAnimation("Open", "Show");

    protected override Promise WillClose(object?[] param) => TriggerAndAwaitAnimation("Close", "Hide");

    void OnAnimatorComplete(StateInfo state)
    {
        if (state.IsName("Exit")) App.GameUIManager.HideToast();
    }
}
