using System.Globalization;

/// <summary>The rewards of a brawl, on its result page.</summary>
public sealed class BrawlResultRewardBar : ResultRewardBar
{
    public Label m_Title = null!, m_Tips = null!;

    protected override void OnEnable() => ShowWaitTime = 0;

    public void Show()
    {
        var model = App.ModelManager.GetModel<BattleRewardModel>();
        UpdateData(model.LastRewards);
        model.ClearLastRewards();
        m_QoAnimator?.Play("Show");
    }

    /// <summary>Takes over the rewards. Clothes and drones get a cell for each piece, other things one cell with their number.</summary>
    void UpdateData(BattleRewardInfo? rewards)
    {
        var gains = new List<Gain>();
        foreach (var (id, count) in rewards?.Gains ?? [])
            if (GameEnum.GetItemType(Number(id)) is ItemClass.CLOTHSET or ItemClass.CLOTHPART or ItemClass.DRONE)
                gains.AddRange(Enumerable.Range(0, count).Select(_ => new Gain(id, 1)));
            else gains.Add(new(id, count));
        m_gainList = [.. gains.OrderBy(gain => GameEnum.GetItemTypeOrder(Number(gain.id)))];
    }

    static int Number(string id) => int.Parse(id, CultureInfo.InvariantCulture);

    /// <summary>Called by the animation of the bar.</summary>
    public void ShowRewards()
    {
        InitItems();
        PlayShow();
    }

    public override void PlayShow()
    {
        base.PlayShow();
        m_Title.SetKey("battle_reward_txt");
        m_Tips.Object.SetActive(false);
    }
}
