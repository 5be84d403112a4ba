/// <summary>
/// The loading page before a fight. It doesn't know how long the loading takes, so its bar fills more and more slowly, and is full only when the page
/// closes.
/// </summary>
public class BattleEnteringUI : BaseUI
{
    /// <summary>Seconds in which the bar fills two thirds of what is still empty.</summary>
    const float Pace = 1;
    const float ADAPT_TOLERANCE = 0.1f;

    public Label m_TxtPgrs = null!, m_WaitOppoentBk = null!;
    public LauncherProgressSlider m_BarPgrs = null!;
    public SceneObject m_BgSprite = null!;

    float m_Begun;

    /// <summary>Seconds since the page appeared.</summary>
    public float Lasted => Time.Now - m_Begun;

    /// <summary>Lets the bar keep the percentage beside it up to date.</summary>
    protected override void Awake()
    {
        base.Awake();
        m_BarPgrs.m_SliderPercentBk = m_TxtPgrs;
    }

    protected override void OnEnable() => this.Hear("Battle:WaitOpponent", WaitOpponent);

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        m_BarPgrs.ResetValue();
        m_Begun = Time.Now;
    }

    protected override void Update()
    {
        if (IsShow) m_BarPgrs.SetValue(1 - MathF.Exp(-Lasted / Pace));
    }

    protected override Promise WillOpen(object?[] param)
    {
        m_WaitOppoentBk.Object.SetActive(false);
        return AwaitPlayAnimation("Open");
    }

    /// <param name="param">
    /// The path of the next page, if that begins with the same picture. The next page is created here already, so that no frame is without the
    /// picture.
    /// </param>
    protected override Promise WillClose(object?[] param)
    {
        m_BarPgrs.SetValue(1);
        return param is [string next] ? AwaitPlayAnimation("Arrive").Then(() => { App.GameUIManager.GetCachedUI(next); }) : AwaitPlayAnimation("Close");
    }

    void WaitOpponent(object?[] args)
    {
        m_WaitOppoentBk.Object.SetActive(true);
        m_WaitOppoentBk.SetKey("fight_loading_waiting");
    }

    /// <summary>On a wide screen the page's picture fills the width instead of the height.</summary>
    public void RefreshScreenAdpt()
    {
        if (App.GameobjectFind.Find("Canvas")?.GetComponent<Canvas>() is not { } canvas) return;
        float height = canvas.PixelHeight, width = canvas.PixelWidth, reference = canvas.ReferenceSize.Y / canvas.ReferenceSize.X;
        if (height / width >= reference - ADAPT_TOLERANCE) return;
        m_BgSprite.GetComponent<AspectFitter>()!.Mode = AspectMode.WidthControlsHeight;
        var rect = (UiRect)m_BgSprite.Transform;
        rect.OffsetMin = rect.OffsetMin with { X = 0 };
        rect.OffsetMax = rect.OffsetMax with { X = 0 };
    }
}
