using System.Globalization;

namespace ResultGraph;

public enum CellType { None, Gun, Prop, Drone }

public static class SumTypes
{
    /// <summary>
    /// Whether the statistic counts what items do themselves. In other statistics a gun's value is its owner's, because guns are neither hit nor
    /// healed.
    /// </summary>
    public static bool IsDealt(this SumType type) => type == SumType.Deal;
}

/// <summary>What one gun, prop or drone of a player did in a fight, or one of the player's empty slots.</summary>
public class CellData
{
    public CellType type;

    /// <summary>-1 for an empty slot.</summary>
    public int sid = -1, iconId = -1;
    public int level;

    /// <summary>The portrait of the player who carries the item.</summary>
    public int avatar = -1;
    public string itemName = "", ownerName = "";

    /// <summary>The item's value for each <see cref="SumType"/>, from Deal on.</summary>
    public int[]? values;

    /// <summary>Whether the item dealt the last blow.</summary>
    public bool isFinisher;

    /// <summary>The player level at which a locked slot opens. -1 if the slot isn't locked.</summary>
    public int unlockLevel = -1;
    public SumType curSumType;

    /// <summary>The highest value that any item of both players has. The bars are measured against it.</summary>
    public int mostValue;

    /// <summary>The order of the items: the gun first, then what dealt the last blow, then the rest, and empty slots last.</summary>
    public int sortValue;

    public int curValue => Value(curSumType);

    /// <summary>Whether the item is shown as a card: whether it's among <see cref="GraphData.Cards"/>.</summary>
    public bool isCard;

    public bool isEmpty => sid == -1;

    /// <summary>Whether the gun's card stands for its owner, because a gun is neither hit nor healed.</summary>
    public bool isOwner => isCard && type == CellType.Gun && !curSumType.IsDealt();

    /// <summary>
    /// Whether the card shows the sign of the last blow. Beside what a player took or healed, it would look as if he had been struck.
    /// </summary>
    public bool showsLastBlow => isFinisher && curSumType.IsDealt();

    /// <summary>
    /// Whether the item has the highest value in the chosen statistic. If its card stands for its owner, the owner's total must be the highest, too.
    /// </summary>
    public bool isMost;

    public string shownName => isOwner ? ownerName : itemName;

    /// <param name="gun">The image for guns, which are seen from the side and are wider than other icons.</param>
    public void ShowIcon(Image gun, Image thing)
    {
        gun.Object.SetActive(type == CellType.Gun);
        thing.Object.SetActive(type != CellType.Gun);
        if (type == CellType.Gun) gun.SetPicture(GameEnum.GetGunPath(iconId), nativeSize: true);
        else thing.SetPicture(GameEnum.GetItemIconPathS(iconId));
    }

    public int Value(SumType type) => values?.ElementAtOrDefault((int)type - 1) ?? 0;

    public CellData Sorted()
    {
        sortValue = type == CellType.Gun ? 0 : (1 << 24) + (isFinisher ? 0 : 1 << 20) + (sid == -1 ? 1 << 16 : 0);
        return this;
    }
}

public class CellDataComparer : IComparer<CellData>
{
    public int Compare(CellData? x, CellData? y) =>
        (x!.sortValue, -(long)x.curValue, x.sid, x.unlockLevel).CompareTo((y!.sortValue, -(long)y.curValue, y.sid, y.unlockLevel));
}

public class PlayerData
{
    public long uid = -1;
    public int avatar = -1, rankStar;
    public string nickName = "";
    public bool isWinner;
    public List<CellData> cells = new(8);

    public int Total => cells.Sum(static cell => cell.curValue);

    public bool Did(SumType type) => cells.Exists(cell => cell.Value(type) > 0);
}

/// <summary>The data of the graphs panel: how much each player did with which item.</summary>
public class GraphData
{
    public List<PlayerData> players = [];
    public SumType curSumType = SumType.Deal;

    public PlayerData? SelfData { get; private set; }

    public PlayerData? EnemyData { get; private set; }

    /// <summary>The name of the item or player that did most. Null if nothing was done.</summary>
    public string? Leader { get; private set; }

    public static GraphData CreateFromBattleModel(BattleModel battleModel)
    {
        GraphData data = new();
        long self = App.ModelManager.GetModel<PlatUserModel>().Uid;
        foreach (var player in battleModel.m_Players)
        {
            var shown = new PlayerGraph(battleModel, player, isSelf: player.userId == self).Build();
            data.players.Add(shown);
            if (player.userId == self) data.SelfData = shown;
            else data.EnemyData = shown;
        }
        data.Refresh();
        return data;
    }

    public void Show(SumType type)
    {
        curSumType = type;
        Refresh();
    }

    /// <summary>
    /// The player's items that are shown as cards: those with a value. A gun without a value is also shown for dealt damage, or if it's the player's
    /// only card. If neither player has a value, there are no cards.
    /// </summary>
    public List<CellData> Cards(PlayerData player, SumType type)
    {
        bool showsGun = players.Exists(other => other.Did(type)) && (type.IsDealt() || !player.Did(type));
        return player.cells.FindAll(cell => cell.Value(type) > 0 || showsGun && cell.type == CellType.Gun);
    }

    /// <summary>Sorts the items by the chosen statistic, and decides which are cards and which did most.</summary>
    public void Refresh()
    {
        foreach (var player in players)
        {
            foreach (var cell in player.cells) cell.curSumType = curSumType;
            player.cells.Sort(new CellDataComparer());
        }
        int most = players.SelectMany(static player => player.cells).Max(static cell => (int?)cell.curValue) ?? 0;
        var first = players.MaxBy(static player => player.Total)!;
        Leader = most > 0 ? first.nickName : null;
        foreach (var player in players)
        {
            var cards = Cards(player, curSumType);
            foreach (var cell in player.cells)
            {
                cell.mostValue = most;
                cell.isCard = cards.Contains(cell);
                cell.isMost = most > 0 && cell.curValue == most && (!cell.isOwner || player.Total == first.Total);
                if (cell.isMost) Leader = cell.shownName;
            }
        }
    }
}

/// <summary>Collects the data of one player. Only the player of this device also sees which slots are still empty or locked.</summary>
sealed class PlayerGraph(BattleModel world, BattlePlayer player, bool isSelf)
{
    readonly GearModel m_Gear = App.ModelManager.GetModel<GearModel>();

    public PlayerData Build()
    {
        PlayerData data = new()
        {
            uid = player.userId,
            avatar = player.stagePlayerConfig.avatar,
            rankStar = player.stagePlayerConfig.prestigeStar,
            nickName = player.nickName,
            isWinner = player.side == world.Result.winnerSide,
        };
        if (player.elem.weapon is { } gun)
            data.cells.Add(Cell(CellType.Gun, gun.config.name, gun.levelConfig.serverId, gun.clothPartId, gun.levelConfig.level, player.elem.insId));
        for (int i = 0; i < BattleWorldConfig.CarryPropCntMax; i++)
        {
            if (player.elem.carryProps?.ElementAtOrDefault(i) is { } prop)
                data.cells.Add(Cell(CellType.Prop, prop.propConf.name, prop.levelConf.serverId, Number(prop.levelConf.propId), prop.levelConf.level, prop.insId));
            else if (isSelf) data.cells.Add(Empty(CellType.Prop, i < m_Gear.UnlockSkillSlotNum() ? -1 : m_Gear.GetSkillSlotUnlockLevel(i)));
        }
        for (int i = 0; i < BattleWorldConfig.CarryDroneCntMax; i++)
        {
            if (player.drones?.Find(d => d.carryIndex == i) is { } drone)
                data.cells.Add(Cell(CellType.Drone, drone.propConf.name, drone.droneConfig.serverId, drone.droneConfig.propId, drone.droneConfig.level, drone.insId));
            else if (isSelf) data.cells.Add(Empty(CellType.Drone, i < m_Gear.UnlockDroneSlotNum() ? -1 : m_Gear.GetDroneSlotUnlockLevel(i)));
        }
        return data;
    }

    CellData Cell(CellType type, string name, string serverId, int iconId, int level, int sumInsId) => new CellData
    {
        type = type,
        sid = Number(serverId),
        iconId = iconId,
        level = level,
        values = [.. Enumerable.Range(1, (int)SumType.Max - 1).Select(type => world.EntitySum.GetAmount((SumType)type, sumInsId))],
        isFinisher = world.Result.finisherSumInsId == sumInsId,
        avatar = player.stagePlayerConfig.avatar,
        itemName = App.LocalizeManager.GetText(name),
        ownerName = player.nickName,
    }.Sorted();

    static CellData Empty(CellType type, int unlockLevel) => new CellData { type = type, unlockLevel = unlockLevel }.Sorted();

    static int Number(string id) => int.Parse(id, CultureInfo.InvariantCulture);
}
