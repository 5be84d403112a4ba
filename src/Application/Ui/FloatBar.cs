/// <summary>The toast bar: a short text that slides in and out by itself. Opened through ShowToast of the page manager.</summary>
public sealed class FloatBar : BaseUI
{
    /// <summary>
    /// In a fight the clock, the opponent and his health are where it stands elsewhere: there it is smaller, and covers the fight's own hint,
    /// whose middle is so far above the screen's lower edge.
    /// </summary>
    const float AboveFoot = 176, FightScale = 0.75f;

    /// <summary>Of its middle from the screen's upper edge, and as the template has it from the screen's own middle.</summary>
    const float BelowEdge = 110, AboveMiddle = 420;

    /// <summary>
    /// At home it fits between the season's badge and the player's hair, at the top between his coins, the button that leads back and the
    /// first panel.
    /// </summary>
    const float HeightInFight = 84, Height = 62, HeightAtTop = 54;

    /// <summary>Of its middle over the lower edge of a panel: there it covers neither the last row nor the tabs below.</summary>
    const float AboveEdge = 9;

    /// <summary>And over the screen's lower edge at least: long lists end behind the lit tab.</summary>
    const float AboveTabs = 170, FromSide = 8;

    public List<Label> m_TxtContent = null!;

    /// <summary>What changes its height. A page without it leaves it as it is.</summary>
    public UiRect? m_Bar;

    protected override void Start() => m_QoAnimator!.OnComplete += OnAnimatorComplete;

    /// <summary>Again while it shows: starts over with the new text.</summary>
    /// <param name="atFootOf">The panel in which something was tapped: the player looks there.</param>
    /// <param name="over">Words beside what was tapped, which it covers whole.</param>
    public void Show(string content, bool atTop = false, UiRect? atFootOf = null, UiRect? over = null)
    {
        Object.SetActive(true);
        bool isFight = App.GameUIManager.IsFighting();
        float half = App.GameUIManager.GetCanvasSize().Y / 2;   // its own height comes with the next layout
        Rect.AnchoredPosition = over != null ? On(over, over.Area.Y + over.Height / 2) : atFootOf != null ? On(atFootOf, atFootOf.Area.Y + AboveEdge)
            : new(0, isFight ? AboveFoot - half - AboveMiddle * FightScale : atTop ? half - BelowEdge - AboveMiddle : (Height - HeightInFight) / 2);
        Rect.LocalScale = new(isFight ? FightScale : 1);
        m_Bar?.SetHeight(over?.Height ?? (atTop || atFootOf != null ? HeightAtTop : isFight ? HeightInFight : Height));
        foreach (var label in m_TxtContent) label.Text = content;
        m_QoAnimator!.Animator.SetTrigger("Close");
        m_QoAnimator.Play("Show", 0, 0);
    }

    /// <summary>Whole on the screen, with its middle at that height of the rectangle or as near as may be.</summary>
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
