using QoCore.Dc;

/// <summary>The page that the lobby opens for a duel or a brawl. It starts the fight at once, without a choice of guns.</summary>
public class MainMatchUI : FightEntryUI
{
    public SceneObject m_MatchObj = null!, m_BtnBack = null!;

    float m_OpenedAt;

    /// <summary>Whether the player pressed "Back" while the page was still opening.</summary>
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
        // Once the opponent of a duel is found, there is no way back.
        m_BtnBack.SetActive(!IsDuel || WorldRoot.Instance.FightWorld is not { FightStatus: > FightStatus.kMatching });
    }

    protected override void CancelMatching()
    {
        void Back() => App.EventManager.Fire("MainUI:BackToMain");
        App.GameUIManager.PopPage(FightPages.LobbyMatch).Then(_ => Back(), _ => Back());
    }
}

/// <summary>A page that only shows what a search looks like. The game itself doesn't use it.</summary>
public sealed class NetMatchUI : BaseUI;
