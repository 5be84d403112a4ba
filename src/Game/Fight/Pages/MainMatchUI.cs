using QoCore.Dc;

/// <summary>Starts the fight it was opened for at once.</summary>
public class MainMatchUI : FightEntryUI
{
    public SceneObject m_MatchObj = null!, m_BtnBack = null!;

    float m_OpenedAt;

    /// <summary>By somebody who pressed "Back" while the page still opened.</summary>
    bool m_GivenUp;

    protected override string FoundState => "MatchSuccess";

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        m_GivenUp = false;
    }

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        m_MatchObj.SetActive(false);
        m_OpenedAt = Time.RealNow;
        if (m_GivenUp) CancelMatching();
        else StartFight();
    }

    protected override void Leave() => m_GivenUp = true;

    protected override void DidClose(object?[] param)
    {
        if (IsDuel)
        {
            var end = App.DCModel.CreateDcData<PrepareReadyDCData>();
            (end.prepare_result, end.duration) = (Matched ? PrepareResult.kFinish : PrepareResult.kEscape, (int)(Time.RealNow - m_OpenedAt));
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

    protected override void CancelMatching()
    {
        void Back() => App.EventManager.Fire("MainUI:BackToMain");
        App.GameUIManager.PopPage(FightPages.LobbyMatch).Then(_ => Back(), _ => Back());
    }
}

/// <summary>For templates of a search that is only looked at.</summary>
public sealed class NetMatchUI : BaseUI;
