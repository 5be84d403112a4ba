namespace Server;

/// <summary>Giving and taking items of every kind.</summary>
sealed partial class GameApi
{
    const int Coins = ItemIds.COIN, Diamonds = ItemIds.DIAMOND, Experience = ItemIds.USEREXP;

    OrderedDictionary<int, int> Gains => m_Info.GetValueOrDefault("gainInfo") is ServerGainInfo info ? info.resourceList
        : Start(new ServerGainInfo(), "gainInfo").resourceList;

    OrderedDictionary<int, int> Costs => m_Info.GetValueOrDefault("costInfo") is ServerCostInfo info ? info.resourceList
        : Start(new ServerCostInfo(), "costInfo").resourceList;

    T Start<T>(T record, string holder) where T : notnull
    {
        Tell(holder, record);
        return record;
    }

    static void Add(OrderedDictionary<int, int> amounts, int item, int count) => amounts[item] = amounts.GetValueOrDefault(item) + count;

    void Give(IEnumerable<KeyValuePair<string, int>>? items, OrderedDictionary<int, int>? gains = null) =>
        Give(items?.Select(i => KeyValuePair.Create(Id(i.Key), i.Value)), gains);

    void Give(IEnumerable<KeyValuePair<int, int>>? items, OrderedDictionary<int, int>? gains = null)
    {
        foreach (var (item, count) in items ?? []) Give(item, count, gains ?? Gains);
    }

    bool IsAtTopLevel => TblUserLevel.FromUserLevel(Tables, p.user.userLevel + 1) == null;

    /// <summary>Players on the top level get no experience.</summary>
    /// <param name="gains">The list that tells the client of the item.</param>
    void Give(int item, int count, OrderedDictionary<int, int> gains)
    {
        if (count <= 0 || item == Experience && IsAtTopLevel) return;
        switch (ItemClass.Of(item))
        {
            case ItemClass.CLOTHPART or ItemClass.CLOTHSET:
                GiveClothes(item, count, gains);
                return;
            case ItemClass.RES: SetResource(item, p.resources.GetValueOrDefault(item) + count); break;
            case ItemClass.DRONE: AddDrones(item, count); break;
            case ItemClass.FIGHTPROP: AddProp(item, count); break;
            case ItemClass.TREATURE:
                var box = p.boxes.GetValueOrDefault(item) ?? new ServerBoxInfo { boxId = item };
                box.boxCount += count;
                box.totalCount += count;
                p.boxes[item] = box;
                TellBoxes();
                break;
            default: throw new InvalidOperationException($"nobody can be given {item}");
        }
        Add(gains, item, count);
    }

    /// <summary>The first copy of an outfit or a piece comes with a gift. For each further copy the player gets something else instead.</summary>
    void GiveClothes(int item, int count, OrderedDictionary<int, int> gains)
    {
        bool isSet = ItemClass.Of(item) == ItemClass.CLOTHSET;
        ClothGain conf = isSet ? Conf<TblClothSet>(item) : Conf<TblClothPart>(item);
        for (; count > 0; count--)
        {
            bool isNew = !p.clothes.ContainsKey(item);
            Add(gains, item, 1);
            if (isNew) AddCloth(item, isSet);
            if (isNew && conf is TblClothSet set)
                foreach (int part in set.partList.Select(Id).Where(part => !p.clothes.ContainsKey(part))) AddCloth(part, isSet: false);
            foreach (var (gift, amount) in (isNew ? conf.contentFirst : conf.content) ?? []) Give(Id(gift), Id(amount), gains);
        }
    }

    void AddCloth(int item, bool isSet)
    {
        var cloth = new ServerClothInfo
        {
            clothType = (int)(isSet ? ClothPartType.Set : Conf<TblClothPart>(item).type), clothpartId = item, clothCount = 1,
        };
        p.clothes[item] = cloth;
        TellEntry("clothListInfo", "clothList", item, cloth);
        CountBest(TaskAction.Clothes, PiecesOfClothing);
        if (!isSet) CompleteOutfits();
    }

    /// <summary>Gives the player the outfits of which he has all pieces. The gifts of an outfit come only with the whole one.</summary>
    void CompleteOutfits()
    {
        foreach (var outfit in Tables.All<TblClothSet>().Where(set => set.isValid == 1 && !p.clothes.ContainsKey(Id(set.serverId))))
            if (outfit.partList.TrueForAll(part => p.clothes.ContainsKey(Id(part)))) AddCloth(Id(outfit.serverId), isSet: true);
    }

    void AddDrones(int levelId, int count)
    {
        var conf = Conf<TblDroneProp>(levelId);
        var drone = p.drones.GetValueOrDefault(levelId) ?? new ServerDroneInfo
        {
            droneLevelId = levelId, droneId = conf.propId, droneLevel = conf.level,
        };
        drone.droneCount += count;
        // A new drone needs the whole list, because a change would put it last.
        if (p.drones.TryAdd(levelId, drone)) Tell("droneListInfo", DroneList());
        else TellEntry("droneListInfo", "drones", levelId, drone);
    }

    void AddProp(int propId, int count)
    {
        var prop = p.props.GetValueOrDefault(propId) ?? new ServerPropInfo { propId = propId, propLevel = 1 };
        prop.propCount += count;
        p.props[propId] = prop;
        TellEntry("propListInfo", "props", propId, prop);
    }

    void SetResource(int item, int count)
    {
        p.resources[item] = count;
        TellEntry("resourceInfo", "resource", item, count);
    }

    /// <summary>Sends the whole list, because a change can't remove a box that is used up.</summary>
    void TellBoxes() => Tell("boxListInfo", new ServerBoxListInfo { boxList = new(p.boxes.Where(b => b.Value.boxCount > 0)) });

    int Owned(int item) => ItemClass.Of(item) switch
    {
        ItemClass.RES => p.resources.GetValueOrDefault(item),
        ItemClass.DRONE => p.drones.GetValueOrDefault(item)?.droneCount ?? 0,
        ItemClass.TREATURE => p.boxes.GetValueOrDefault(item)?.boxCount ?? 0,
        ItemClass.FIGHTPROP => p.props.GetValueOrDefault(item)?.propCount ?? 0,
        _ => 0,
    };

    /// <summary>Takes what something costs from the player. Refuses the request if he has too few of one item.</summary>
    void Take(IEnumerable<KeyValuePair<int, int>>? cost)
    {
        var items = cost?.ToArray() ?? [];
        Check(items.All(i => i.Value >= 0 && Owned(i.Key) >= i.Value), Codes.TooPoor);
        foreach (var (item, count) in items)
        {
            switch (ItemClass.Of(item))
            {
                case ItemClass.DRONE: AddDrones(item, -count); break;
                case ItemClass.FIGHTPROP: AddProp(item, -count); break;
                case ItemClass.TREATURE:
                    p.boxes[item].boxCount -= count;
                    TellBoxes();
                    break;
                default: SetResource(item, Owned(item) - count); break;
            }
            Add(Costs, item, count);
        }
    }

    void Take(int item, int count) => Take([KeyValuePair.Create(item, count)]);
}
