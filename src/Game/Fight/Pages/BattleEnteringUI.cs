/// <summary>The loading page before a fight. Nobody knows how long the way is: the bar fills ever more slowly, and is full when it ends.</summary>
public class BattleEnteringUI : BaseUI
{
    /// <summary>Seconds in which it covers two thirds of what is left.</summary>
    const float Pace = 1;
    const float ADAPT_TOLERANCE = 0.1f;

    public Label m_TxtPgrs = null!, m_WaitOppoentBk = null!;
    public LauncherProgressSlider m_BarPgrs = null!;
    public SceneObject m_BgSprite = null!;

    float m_Begun;

    /// <summary>Seconds since it came up.</summary>
    public float Lasted => Time.Now - m_Begun;

    /// <summary>The number runs with the bar.</summary>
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

    /// <param name="param">The page that takes over the picture, if one does. It's made here, so that no picture comes without both.</param>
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

    /// <summary>On a wide screen the picture fills the width instead of the height.</summary>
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
