/// <summary>The gains that fly to their places in the lobby.</summary>
public sealed class GainFlights : HashObject
{
    public readonly List<GameUIFly> Controllers = [];
    public IReadOnlyList<UiRect> Targets = [];
    public GameUIHarvest? Harvester;

    public GainFlights()
    {
        App.EventManager.Add("MainUI:FlyTargetInited", data => Targets = data.FirstOrDefault() as IReadOnlyList<UiRect> ?? []);
        App.EventManager.Add("Gb:OpenPageStart", OnPagesChanged);
        App.EventManager.Add("Gb:ClosePage", OnPagesChanged);
    }

    void OnPagesChanged(object?[] data)
    {
        foreach (var flight in Controllers) flight.LowerLandedBar();
    }
}

public static class PagesWithFlights
{
    static GainFlights Flights => App.GetManager<GainFlights>();

    extension(GameUIManager pages)
    {
        /// <param name="amount">The gained amount. It can be larger than the number of icons.</param>
        /// <param name="leavesAs">
        /// The picture of the item on the page. It flies itself and gets smaller on its way. Money, experience and stars fly as small icons all the
        /// same.
        /// </param>
        public void FlyItem(int itemId, UiRect startNode, int amount, Action<UiRect>? onComplete, GameUIFlyParams? flyParams = null, Image? leavesAs = null)
        {
            var controller = Flights.Controllers.Find(c => c.IsFree);
            if (controller == null) Flights.Controllers.Add(controller = new());
            controller.UpdateFlyLayer(pages.MessageLayer, Flights.Targets);
            controller.Play(itemId, startNode, amount, onComplete, pages.FreeTouchAfterGains, flyParams, 0, leavesAs);
        }

        /// <summary>Unlocks the screen, unless more gains fly or are still to come.</summary>
        public void FreeTouchAfterGains()
        {
            if (!Flights.Controllers.Exists(c => c.Flying) && Flights.Harvester is not { HasMoreToShow: true }) pages.DisableLayerTouchMask();
        }

        /// <summary>Whether gains fly or are still to come.</summary>
        public bool HasGainsToShow => Flights.Harvester is { FlyQueueCount: > 0 } || Flights.Controllers.Exists(c => c.Flying);

        public void HideGains()
        {
            foreach (var flight in Flights.Controllers.Where(c => !c.IsFree)) flight.Hide();
            pages.DisableLayerTouchMask();
        }

        /// <summary>The amount of an item that the player owns already, but that the lobby doesn't count yet because it's still on its way.</summary>
        public int CountOnTheWay(int item) => Flights.Controllers.Sum(c => c.ItemId == item ? c.OnTheWay : 0) + (Flights.Harvester?.CountToCome(item) ?? 0);

        /// <summary>Lets gains fly to their places in the lobby, one after the other and sorted by kind.</summary>
        public void HarvestItems(List<Gain> gains, UiRect from, Action? callback) => pages.Harvest(gains, from, callback, GameUIFlyParams.Harvest);

        void Harvest(List<Gain> gains, UiRect from, Action? callback, Func<int, GameUIFlyParams> way)
        {
            Flights.Harvester ??= new();
            Flights.Harvester.UpdateLayer(pages.MessageLayer);
            Flights.Harvester.Play([.. gains.OrderBy(gain =>
                GameEnum.GetItemTypeOrder(int.Parse(gain.id, System.Globalization.CultureInfo.InvariantCulture)))], from, callback, way);
        }

        /// <summary>Lets all gains of the server's last answer fly to the lobby, beginning at the reward on a page.</summary>
        public void HarvestGain(UiRect from, Action? callback)
        {
            var gains = App.GameDataManager.GetInfo<GainInfo>().ServerInfo?.resourceList;
            pages.Harvest([.. (gains ?? [])
                .Select(gain => new Gain(gain.Key.ToString(System.Globalization.CultureInfo.InvariantCulture), gain.Value))], from, callback,
                _ => GameUIFlyParams.Pay);
        }

        public bool IsFlyItemId(int itemId) => Flights.Controllers.Exists(c => c.IsSeen && c.ItemId == itemId);
    }
}
