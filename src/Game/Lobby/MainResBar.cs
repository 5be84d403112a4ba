using System.Globalization;

/// <summary>The player's amount of one resource. Gains are counted when they land here, not before.</summary>
public sealed class MainResBar : Component
{
    public int m_ResTypeId;
    public Label m_AmountLabel = null!;

    static UserAssetModel Model => App.ModelManager.GetModel<UserAssetModel>();

    int Own => Model.GetOwnCount(m_ResTypeId) - Model.CountInOpenBox(m_ResTypeId) - App.GameUIManager.CountOnTheWay(m_ResTypeId);

    protected override void OnEnable()
    {
        var rewards = App.ModelManager.GetModel<BattleRewardModel>();
        string id = m_ResTypeId.ToString(CultureInfo.InvariantCulture);
        int waiting = rewards.HasBattleRewards ? rewards.CombineRewardsList().Where(gain => gain.id == id).Sum(gain => gain.count) : 0;
        m_AmountLabel.Text = (Own - waiting).ToString(CultureInfo.InvariantCulture);
        this.Hear("Cost", OnCost);
        this.Hear("Mainui:IconFlyed", OnIconFly);
        this.Hear("User:InfoChanged", OnChanged);
        this.Hear("Mainui:AllHarvested", OnChanged);
    }

    void OnCost(object?[] args)
    {
        if (App.GameDataManager.GetInfo<CostInfo>().ServerInfo?.resourceList.ContainsKey(m_ResTypeId) ?? false) App.TimeManager.OnceFrame(1, Roll);
    }

    void OnIconFly(object?[] args)
    {
        if (args[0] is int item && item == m_ResTypeId) Roll();
    }

    /// <summary>
    /// Counts one frame later, because the page that has caused the change may still let the gain fly, and flying gains aren't counted.
    /// </summary>
    void OnChanged(object?[] args) => App.TimeManager.OnceFrame(1, () =>
    {
        if (!App.ModelManager.GetModel<BattleRewardModel>().HasBattleRewards) Roll();
    });

    void Roll()
    {
        if (this.Alive()) m_AmountLabel.GetComponent<NumberTextRoll>()?.RollTo(Own, "{0}");
    }
}
