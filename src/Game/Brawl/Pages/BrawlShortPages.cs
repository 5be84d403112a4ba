// Pages that the brawl view shows for two seconds each.

public sealed class BrawlStartUI : BaseUI
{
    protected override Promise WillOpen(object?[] param) => AwaitPlayAnimation("BrawlStartUIOpen");

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("BrawlStartUIClose");
}

public sealed class BrawlRoundStartUI : BaseUI
{
    public MultipleTextLabel m_TxtRound = null!;

    protected override Promise WillOpen(object?[] param)
    {
        m_TxtRound.SetText(App.LocalizeManager.GetText("brawl_round_title", App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo.round + 1));
        return AwaitPlayAnimation("BrawlRoundStartUIOpen");
    }

    /// <summary>Gun and buttons go unseen, so that nothing of them shows until the fight.</summary>
    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        WorldRoot.Instance.FightWorld?.BattleView.HandleViewAction(new BattleViewActionBrawlHideWP());
    }

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("BrawlRoundStartUIClose");

    protected override void DidClose(object?[] param)
    {
        base.DidClose(param);
        FightPages.KeepDark(App.GameUIManager.BgFXLayer, "UntilNextPage");
    }
}

/// <summary>Round won, lost or drawn: three templates.</summary>
public sealed class BrawlWinLoseUI : BaseUI
{
    public string m_UIName = "";

    protected override Promise WillOpen(object?[] param) => AwaitPlayAnimation("Open");

    /// <summary>No hint waits for these.</summary>
    protected override void DidOpen(object?[] param) { }

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");
}
