using QoCore.Dc;

/// <summary>Starts the fight it was opened for at once.</summary>
public class MainMatchUI : FightEntryUI
{
    public SceneObject m_MatchObj = null!, m_BtnBack = null!;

    bool m_Matched;
    float m_OpenedAt;

    protected override void OnEnable()
    {
        base.OnEnable();
        App.EventManager.Add("Main:MatchSuccess", OnMatched);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        App.EventManager.Remove("Main:MatchSuccess", OnMatched);
    }

    protected override Promise WillOpen(object?[] param)
    {
        m_Matched = false;
        return base.WillOpen(param);
    }

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        m_MatchObj.SetActive(false);
        m_OpenedAt = Time.RealNow;
        StartFight();
    }

    protected override void DidClose(object?[] param)
    {
        if (IsDuel)
        {
            var end = App.DCModel.CreateDcData<PrepareReadyDCData>();
            (end.prepare_result, end.duration) = (m_Matched ? PrepareResult.kFinish : PrepareResult.kEscape, (int)(Time.RealNow - m_OpenedAt));
            App.DCModel.Send<PrepareReadyDCData>();
        }
        base.DidClose(param);
    }

    protected override void Update()
    {
        base.Update();
        // Once somebody is found there's no way back.
        m_BtnBack.SetActive(!IsDuel || WorldRoot.Instance.FightWorld is not { FightStatus: > FightStatus.kMatching });
    }

    void OnMatched(object?[] args) => m_Matched = true;

    protected override void CancelMatching()
    {
        void Back() => App.EventManager.Fire("MainUI:BackToMain");
        App.GameUIManager.PopPage(FightPages.LobbyMatch).Then(_ => Back(), _ => Back());
    }

    /// <summary>An opponent who was found is shown for a moment first.</summary>
    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation(m_Matched ? "MatchSuccess" : "MainPrepareUIToMain");
}
