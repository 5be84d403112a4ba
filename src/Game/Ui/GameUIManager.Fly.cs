/// <summary>Gained things that fly to their places in the lobby.</summary>
public sealed partial class GameUIManager
{
    readonly List<GameUIFly> m_UIFlyControllers = [];
    IReadOnlyList<UiRect> m_UIFlyTargets = [];
    GameUIHarvest? m_Harvester;

    /// <param name="amount">What he gets. There are never more than a few icons.</param>
    /// <param name="leavesAs">The picture that the player sees of a thing: it gets smaller on its way. Money bursts into coins all the same.</param>
    public void FlyItem(int itemId, UiRect startNode, int amount, Action<UiRect>? onComplete, GameUIFlyParams? flyParams = null, Image? leavesAs = null)
    {
        var controller = m_UIFlyControllers.Find(c => c.IsFree);
        if (controller == null) m_UIFlyControllers.Add(controller = new());
        controller.UpdateFlyLayer(MessageLayer, m_UIFlyTargets);
        controller.Play(itemId, startNode, amount, onComplete, FreeTouchAfterGains, flyParams, 0, leavesAs);
    }

    /// <summary>Unless more flies, or is still to come.</summary>
    public void FreeTouchAfterGains()
    {
        if (!m_UIFlyControllers.Exists(c => c.Flying) && m_Harvester is not { HasMoreToShow: true }) DisableLayerTouchMask();
    }

    /// <summary>Something flies to its place, or is still to come.</summary>
    public bool HasGainsToShow => m_Harvester is { FlyQueueCount: > 0 } || m_UIFlyControllers.Exists(c => c.Flying);

    public void HideGains()
    {
        foreach (var flight in m_UIFlyControllers.Where(c => !c.IsFree)) flight.Hide();
        DisableLayerTouchMask();
    }

    /// <summary>Owned already, but the player sees it on its way to his purse.</summary>
    public int CountOnTheWay(int item) => m_UIFlyControllers.Sum(c => c.ItemId == item ? c.OnTheWay : 0) + (m_Harvester?.CountToCome(item) ?? 0);

    /// <summary>What is brought home: gains of all kinds one after the other, in the order of their kinds.</summary>
    public void HarvestItems(List<Gain> gains, UiRect from, Action? callback) => Harvest(gains, from, callback, GameUIFlyParams.Harvest);

    void Harvest(List<Gain> gains, UiRect from, Action? callback, Func<int, GameUIFlyParams> way)
    {
        m_Harvester ??= new();
        m_Harvester.UpdateLayer(MessageLayer);
        m_Harvester.Play([.. gains.OrderBy(gain =>
            GameEnum.GetItemTypeOrder(int.Parse(gain.id, System.Globalization.CultureInfo.InvariantCulture)))], from, callback, way);
    }

    /// <summary>What the server's last answer gave, as a page pays it: out of the reward that stands there.</summary>
    public void HarvestGain(UiRect from, Action? callback)
    {
        var gains = App.GameDataManager.GetInfo<GainInfo>().ServerInfo?.resourceList;
        Harvest([.. (gains ?? [])
            .Select(gain => new Gain(gain.Key.ToString(System.Globalization.CultureInfo.InvariantCulture), gain.Value))], from, callback,
            _ => GameUIFlyParams.Pay);
    }

    public bool IsFlyItemId(int itemId) => m_UIFlyControllers.Exists(c => c.IsSeen && c.ItemId == itemId);

    void OnPagesChanged(object?[] data)
    {
        foreach (var flight in m_UIFlyControllers) flight.LowerLandedBar();
    }

    void OnFlyTargetsDefined(object?[] data) => m_UIFlyTargets = data.FirstOrDefault() as IReadOnlyList<UiRect> ?? [];
}
