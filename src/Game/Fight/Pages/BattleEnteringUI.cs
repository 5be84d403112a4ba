/// <summary>The loading page before a fight.</summary>
public class BattleEnteringUI : BaseUI
{
    /// <summary>Percent, shown before anybody can tell.</summary>
    const float FirstProgress = 20;
    const float ADAPT_TOLERANCE = 0.1f;

    public Label m_TxtPgrs = null!, m_WaitOppoentBk = null!;
    public LauncherProgressSlider m_BarPgrs = null!;
    public SceneObject m_BgSprite = null!;

    /// <summary>The number runs with the bar.</summary>
    protected override void Awake()
    {
        base.Awake();
        m_BarPgrs.m_SliderPercentBk = m_TxtPgrs;
    }

    protected override void OnEnable()
    {
        this.Hear("Battle:LoadingProgress", OnLoadingProgressUpdate);
        this.Hear("Battle:WaitOpponent", WaitOpponent);
    }

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        m_BarPgrs.ResetValue();
        ShowProgress(FirstProgress);
    }

    protected override Promise WillOpen(object?[] param)
    {
        m_WaitOppoentBk.Object.SetActive(false);
        return AwaitPlayAnimation("Open");
    }

    /// <param name="param">The page that takes over the picture, if one does. It's made here, so that no picture comes without both.</param>
    protected override Promise WillClose(object?[] param) => param is [string next]
        ? AwaitPlayAnimation("CloseFoot").Then(() => { App.GameUIManager.GetCachedUI(next); })
        : AwaitPlayAnimation("Close");

    void OnLoadingProgressUpdate(object?[] args) => ShowProgress((float)args[0]!);

    void ShowProgress(float percent) => m_BarPgrs.SetValue(percent / 100);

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
