namespace Server;

/// <summary>All that the server stores about a player. It's JSON with the names of these fields, so renaming one loses what players have.</summary>
sealed class Player
{
    public long uid;

    /// <summary>Signs the player's requests.</summary>
    public string secret = "";
    public bool isGuest = true;
    public long createdAt;

    public ServerUserInfo user = new();
    public OrderedDictionary<int, int> resources = [];
    public OrderedDictionary<int, ServerWeaponInfo> weapons = [];
    public OrderedDictionary<int, ServerPropInfo> props = [];
    public OrderedDictionary<int, ServerDroneInfo> drones = [];
    public OrderedDictionary<int, ServerEquipSlotInfo> slots = [];
    public OrderedDictionary<int, ServerClothInfo> clothes = [];
    public OrderedDictionary<int, ServerBoxInfo> boxes = [];

    /// <summary>
    /// Ids by set and slot; 0 is an empty slot. A set without slots has never been used or changed by the player (GameApi.Plans.cs).
    /// </summary>
    public List<List<int>> droneSets = [], skillSets = [];
    public ServerFightOverInfo fights = new() { lastResult = BattleResultType.None };
    public ServerPrestigeInfo prestige = new();

    /// <summary>The season in which the player won `prestige.lastStars`. Null means the one before the present season.</summary>
    public long? lastSeason;

    /// <summary>The season stars at the beginning of the day. The leaderboard shows who has moved since then.</summary>
    public int starsAtDawn;
    public Dictionary<int, int> guides = [];

    public Duel? duel;

    /// <summary>The machine opponents of the last duels. They don't come again at once.</summary>
    public List<int> lastOpponents = [];
    public TaskBook tasks = new();
    public ShopBook shop = new();
    public BrawlSeat? brawl;
}

/// <summary>The player's last duel, against a machine player or a person.</summary>
sealed class Duel
{
    public string playId = "";
    public int opponent;
    public long startedAt;
    public bool isOver, isPaid;

    /// <summary>Whether the game has told what the player did in the duel. It can do so after the pay.</summary>
    public bool isReported;

    /// <summary>
    /// Whether one of two persons left before the duel began. The other one is paid as for a draw, but it ends no row of victories or defeats.
    /// </summary>
    public bool neverBegan;

    /// <summary>None until the duel is over, and for a player who left before it began.</summary>
    public BattleResultType result = BattleResultType.None;

    /// <summary>The duel's pay, to be told again when the client asks again.</summary>
    public OrderedDictionary<int, int> gains = [];
}

/// <summary>The player's tasks and, by <see cref="TaskAction"/>, what he has done for them.</summary>
sealed class TaskBook
{
    /// <summary>Days since 1970. Each day new tasks are drawn.</summary>
    public long day;
    public OrderedDictionary<int, int> today = [], ever = [];
    public List<int> daily = [], gainedDaily = [], gainedGrowth = [];

    /// <summary>Guns that the player has won with today.</summary>
    public List<int> gunsToday = [];
    public int winsInRow;

    /// <summary>The progress of each task, as the client knows it.</summary>
    public Dictionary<int, int> told = [];
}

sealed class ShopBook
{
    public OrderedDictionary<int, Shelf> shelves = [];
    public OrderedDictionary<int, Purchase> bought = [];

    /// <summary>Orders for real money that were delivered.</summary>
    public HashSet<string> orders = [];
}

sealed class Shelf
{
    public List<int> goods = [];
    public long nextUpdate;
}

sealed class Purchase
{
    public int goodsId;
    public long lastBuyTime, cdOver;
    public int totalCount;
}
