namespace Server;

/// <summary>All that the server keeps of a player, stored as JSON by field name: renaming a field loses what players have.</summary>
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

    /// <summary>Ids by set and slot; 0 is an empty slot. A set without slots hasn't been packed yet (GameApi.Plans.cs).</summary>
    public List<List<int>> droneSets = [], skillSets = [];
    public ServerFightOverInfo fights = new() { lastResult = BattleResultType.None };
    public ServerPrestigeInfo prestige = new();

    /// <summary>When the day began: the leaderboard shows what has moved since then.</summary>
    public int starsAtDawn;
    public Dictionary<int, int> guides = [];

    public Duel? duel;

    /// <summary>The machines met in the last duels, who don't come again at once.</summary>
    public List<int> lastOpponents = [];
    public TaskBook tasks = new();
    public ShopBook shop = new();
    public BrawlSeat? brawl;
}

/// <summary>A fight against a machine opponent, from its start to its pay.</summary>
sealed class Duel
{
    public string playId = "";
    public int opponent;
    public long startedAt;
    public bool isOver, isPaid;
    public BattleResultType result = BattleResultType.None;

    /// <summary>What it paid; told again when the client asks again.</summary>
    public OrderedDictionary<int, int> gains = [];
}

/// <summary>What tasks count, by action.</summary>
sealed class TaskBook
{
    /// <summary>Days since 1970; a new one draws new tasks.</summary>
    public long day;
    public OrderedDictionary<int, int> today = [], ever = [];
    public List<int> daily = [], gainedDaily = [], gainedGrowth = [];

    /// <summary>Guns that the player has won with today.</summary>
    public List<int> gunsToday = [];
    public int winsInRow;

    /// <summary>The progress that the client knows.</summary>
    public Dictionary<int, int> told = [];
}

sealed class ShopBook
{
    public OrderedDictionary<int, Shelf> shelves = [];
    public OrderedDictionary<int, Purchase> bought = [];

    /// <summary>Those of the store that takes real money.</summary>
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
