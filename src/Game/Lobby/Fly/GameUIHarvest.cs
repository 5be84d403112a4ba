using System.Globalization;
using Kx;

/// <summary>
/// Shows a list of gains in the lobby, one after the other: resources fly to their bars, other things drop first, and boxes are opened one at a time.
/// </summary>
public sealed class GameUIHarvest
{
    /// <summary>Whether the page of the next box is on its way or open. Meanwhile the other boxes lie closed in the lobby.</summary>
    enum Box { None, Coming, Open }

    const float AppearTimeGap = 0.3f, DropRange = 2, AppearTimeRes = 0.7f;

    /// <summary>Seconds by which boxes drop later than other gains, because a box's page would cover the lobby while the others fly there.</summary>
    const float BoxesLater = 1.8f;

    /// <summary>The index of the box that opens next. Each harvest counts its boxes from 0.</summary>
    public static int OpenTreasureIndex { get; set; }

    /// <summary>
    /// Lets the next box open. Called when the page of the box before has closed, when the server has refused to open that box, or when a fight
    /// postpones it.
    /// </summary>
    public static void OpenNext()
    {
        OpenTreasureIndex++;
        App.EventManager.Fire("Mainui:TreasrueOpened");
    }

    readonly Stack<DropIcon> m_DropIcons = [];
    readonly Stack<DropTreasure> m_DropTreasures = [];
    Transform m_Layer = null!;
    UiRect m_TargetNode = null!;

    /// <summary>
    /// The object from which resources start to fly. The page with the real start point may close before the last of them has left.
    /// </summary>
    SceneObject? m_Place;
    Action? m_Callback;

    /// <summary>The gains that still have to be shown. Several boxes of one kind are listed one by one.</summary>
    readonly List<Gain> m_Unshown = [];
    int m_FlyQueueCount, m_TreasureAmount, m_DropTreasureIndex;
    bool m_ListenerRegisted;
    Box m_Box;

    /// <summary>
    /// Seconds after which the lobby stops waiting for the page of a box. The request has failed by then, or the game asks the player something.
    /// </summary>
    const float LongestWait = 3;

    /// <summary>
    /// Whether gains or the page of a box are still to come. The lobby is locked until then, because they would lie over any page that the player
    /// opens.
    /// </summary>
    public bool HasMoreToShow => m_Box == Box.Coming || m_Box == Box.None && m_Unshown.Count > 0;

    public int CountToCome(int item) =>
        m_Unshown.Sum(gain => Id(gain) == item ? gain.count : item == ItemIds.COIN ? Assets.CoinsInsteadOf(Id(gain), gain.count) : 0);

    static UserAssetModel Assets => App.ModelManager.GetModel<UserAssetModel>();

    /// <summary>How many gains haven't arrived yet, including boxes that aren't opened. The harvest ends at 0.</summary>
    public int FlyQueueCount
    {
        get => m_FlyQueueCount;
        set
        {
            m_FlyQueueCount = Math.Max(0, value);
            if (m_FlyQueueCount > 0) return;
            App.GameUIManager.DisableLayerTouchMask();
            var callback = m_Callback;
            m_Callback = null;
            callback?.Invoke();
            App.EventManager.Fire("Mainui:AllHarvested");
        }
    }

    public void UpdateLayer(Transform layer)
    {
        m_Layer = layer;
        if (m_ListenerRegisted) return;
        m_ListenerRegisted = true;
        App.EventManager.Add("Mainui:TreasrueOpened", OnTreasureOpened);
        App.EventManager.Add("Mainui:TreasrueUIShow", _ => SetBox(Box.Open));
        App.EventManager.Add("Mainui:TreasrueUIHide", _ => SetBox(m_Box == Box.Open ? Box.None : m_Box));   // the next box may already be coming
    }

    void SetBox(Box box)
    {
        m_Box = box;
        if (HasMoreToShow) App.GameUIManager.EnableLayerTouchMask();
        else App.GameUIManager.DisableLayerTouchMask();
    }

    /// <param name="way">Returns for an item's id how it flies.</param>
    public void Play(List<Gain> list, UiRect target, Action? callback, Func<int, GameUIFlyParams> way)
    {
        m_TargetNode = target;
        if (!m_Place.Alive()) m_Place = new("GainsStart", m_Layer, ui: true);
        m_Place.SetActive(target.Object.ActiveInHierarchy);
        m_Place.Transform.Position = target.Position;
        m_Callback += callback;
        // Boxes of an earlier harvest may still be closed. They open by themselves, but this harvest doesn't wait for them.
        m_FlyQueueCount = Math.Max(0, m_FlyQueueCount - m_TreasureAmount);
        m_DropTreasureIndex = m_TreasureAmount = OpenTreasureIndex = 0;
        int slot = 0;
        bool isTopLevel = App.ModelManager.GetModel<UserModel>().RequiredExp == null;
        foreach (var gain in WithoutCoinsForClothes(list).OrderBy(IsBox))
        {
            int type = GameEnum.GetItemType(Id(gain)), copies = type == ItemClass.TREATURE ? gain.count : 1;
            if (type is not (ItemClass.WEAPON or ItemClass.FIGHTPROP or ItemClass.CLOTHSET or ItemClass.CLOTHPART or ItemClass.DRONE or ItemClass.RES or ItemClass.TREATURE)) continue;
            if (isTopLevel && Id(gain) == ItemIds.USEREXP) continue;   // the experience bar is full
            if (type == ItemClass.TREATURE) m_TreasureAmount += copies;
            float later = IsBox(gain) && slot > m_TreasureAmount - copies ? BoxesLater : 0;
            for (int copy = 0; copy < copies; copy++)
            {
                m_Unshown.Add(gain);
                Tween.Call(AppearTimeGap * slot++ + later, () => HarvestItemNearBy(gain, type, way));
            }
        }
        if (slot == 0)
        {
            FlyQueueCount = m_FlyQueueCount;   // nothing can be shown, so the harvest ends unless an earlier one still runs
            return;
        }
        if (!App.GameUIManager.isUIShow(FightPages.LobbyMatch)) App.GameUIManager.EnableLayerTouchMask();   // no gains are seen during a search
        m_FlyQueueCount += slot;
    }

    /// <summary>
    /// Leaves out the coins that were paid for clothes which the player had already, because these clothes turn into coins on their way.
    /// </summary>
    static IEnumerable<Gain> WithoutCoinsForClothes(List<Gain> gains)
    {
        int forClothes = gains.Sum(gain => Assets.CoinsInsteadOf(Id(gain), gain.count));
        return gains.Select(gain => Id(gain) == ItemIds.COIN ? new Gain(gain.id, gain.count - forClothes) : gain).Where(gain => gain.count > 0);
    }

    void HarvestItemNearBy(Gain gain, int type, Func<int, GameUIFlyParams> way)
    {
        bool drops = type is not (ItemClass.RES or ItemClass.TREATURE) && m_TargetNode.Object.Alive();
        if (!drops) m_Unshown.Remove(gain);
        if (!m_TargetNode.Object.Alive()) FlyQueueCount--;
        else if (type == ItemClass.RES)
            App.GameUIManager.FlyItem(Id(gain), m_Place!.Rect, gain.count, _ => FlyQueueCount--, way(Id(gain)));
        else if (type == ItemClass.TREATURE)
        {
            if (m_Box == Box.None) m_Box = Box.Coming;
            var box = Take(m_DropTreasures, UiNameDefine.Main.DropTreasure);
            box.SetData(m_DropTreasureIndex++, gain.id, m_Layer, m_TargetNode, isHidden: m_Box == Box.Open);
            box.Drop(DropRange * 0.3f, AppearTimeRes, way(Id(gain)).boxComesForward, () =>
            {
                SetBox(Box.Coming);
                Tween.Call(LongestWait, () =>
                {
                    if (m_Box != Box.Coming) return;
                    SetBox(Box.None);
                    box.OrNull()?.Leave();
                });
            }, gone: () => Put(m_DropTreasures, box));
        }
        else
        {
            var icon = Take(m_DropIcons, UiNameDefine.Main.DropIcon);
            icon.SetData(Id(gain), gain.count, m_Layer, m_TargetNode);
            icon.Drop(DropRange, AppearTimeRes, () =>
            {
                m_Unshown.Remove(gain);   // any earlier, and the lobby would count the coins for duplicate clothes before they fly
                Put(m_DropIcons, icon);
            }, _ => FlyQueueCount--);
        }
    }

    static T Take<T>(Stack<T> pool, string template) where T : Component
    {
        T? made = null;
        while (made == null && pool.TryPop(out var spare)) made = spare.OrNull();   // a relaunch destroys what is in the pool
        made ??= App.GameResManager.GetInstGameObject(template)!.GetComponent<T>()!;
        made.Object.SetActive(true);
        return made;
    }

    static void Put<T>(Stack<T> pool, T used) where T : Component
    {
        used.Object.SetActive(false);
        pool.Push(used);
    }

    void OnTreasureOpened(object?[] args)
    {
        if (m_Box == Box.Coming) m_Box = Box.None;
        App.GameUIManager.FreeTouchAfterGains();
        if (m_TreasureAmount == 0) return;
        m_TreasureAmount--;
        FlyQueueCount--;
    }

    static int Id(Gain gain) => int.Parse(gain.id, CultureInfo.InvariantCulture);

    public static bool IsBox(Gain gain) => GameEnum.GetItemType(Id(gain)) == ItemClass.TREATURE;
}

/// <summary>A thing that drops beside the start point and then flies to its place.</summary>
public sealed class DropIcon : Component
{
    int m_ItemId, m_Amount;

    public void SetData(int itemId, int amount, Transform layer, UiRect origin)
    {
        (m_ItemId, m_Amount) = (itemId, amount);
        var image = GetComponent<Image>()!;
        image.SetPicture(GameEnum.GetItemIconPathS(GameEnum.GetIconId(itemId)), nativeSize: true);
        Transform.SetParent(layer, keepWorld: false);
        Transform.Position = origin.Position;
    }

    public void Drop(float dropRange, float appearTimeRes, Action dropOutFunc, Action<UiRect> flyEndFunc)
    {
        float angle = Chance.Range(0f, 2 * MathF.PI), distance = Chance.Range(1f, dropRange);
        Transform.MoveTo(Transform.Position + new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * distance, appearTimeRes)
            .SetEase(Ease.OutExpo).OnComplete(() =>
        {
            int coins = App.ModelManager.GetModel<UserAssetModel>().CoinsInsteadOf(m_ItemId, m_Amount);
            App.GameUIManager.FlyItem(coins > 0 ? ItemIds.COIN : m_ItemId, Rect, coins > 0 ? coins : m_Amount, flyEndFunc);
            dropOutFunc();
        });
    }
}
