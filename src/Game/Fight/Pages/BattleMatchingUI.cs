/// <summary>The page that looks for another opponent after a fight, and stays while the next fight is loaded.</summary>
public class BattleMatchingUI : BaseUI
{
    const float FirstProgress = 0.2f;

    public MatchingText m_Text = null!;
    public Label m_WaitOppoentBk = null!, m_WaitOppoentFr = null!;
    public Image m_HeadImage = null!;
    public SceneObject m_SliderObj = null!;
    public LauncherProgressSlider m_BarPgrs = null!;

    protected override void OnEnable()
    {
        m_Text.DoMatching();
        m_SliderObj.SetActive(false);
        m_BarPgrs.ResetValue();
        this.Hear("Battle:MatchSuccess", OnMatchSuccess);
        this.Hear("Battle:LoadingProgress", OnLoadingProgressUpdate);
        this.Hear("Battle:WaitOpponent", WaitOpponent);
    }

    protected override Promise WillOpen(object?[] param)
    {
        ShowWaiting(false);
        return AwaitPlayAnimation("NetMatchUIOpen");
    }

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        m_BarPgrs.SetValue(FirstProgress);
        App.EventManager.Fire("Battle:StartMatch");
    }

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("NetMatchUIClose");

    void OnMatchSuccess(object?[] args)
    {
        m_Text.Stop();
        m_SliderObj.SetActive(true);
        m_QoAnimator!.Play("NetMatchUISuccess");
    }

    void OnLoadingProgressUpdate(object?[] args) => m_BarPgrs.SetValue((float)args[0]! / 100);

    void WaitOpponent(object?[] args)
    {
        ShowWaiting(true);
        foreach (var text in (Label[])[m_WaitOppoentBk, m_WaitOppoentFr]) text.SetKey("fight_loading_waiting");
    }

    void ShowWaiting(bool show)
    {
        m_WaitOppoentBk.Object.SetActive(show);
        m_WaitOppoentFr.Object.SetActive(show);
    }

    protected override void OnClick(Button button)
    {
        if (button.Object.Name == "BtnBack") App.EventManager.Fire("Battle:CancelMatch");
    }
}
