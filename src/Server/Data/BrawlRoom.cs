namespace Server;

/// <summary>One player's brawl: he and machine players, who are knocked out round by round.</summary>
sealed class BrawlRoom
{
    public ServerBrawlInfo info = new();
    public List<BrawlRival> rivals = [];

    /// <summary>The uid of the round's opponent; 0 until he is found.</summary>
    public int opponent;
    public ServerSelectGunInfo? guns;
    public ServerSelectBuffInfo? buffs;

    /// <summary>Rounds in a row without a rare buff on offer.</summary>
    public int commonOffers;
    public int wins;

    /// <summary>Milliseconds; 0 while the player is in.</summary>
    public long outAt;
    public bool isPaid;
    public OrderedDictionary<int, int> gains = [];
    public List<ServerBrawlReport> reports = [];
}

sealed class BrawlRival
{
    /// <summary>Small numbers, unlike those of people.</summary>
    public int uid;

    /// <summary>His record among the machine opponents.</summary>
    public int model;
    public int weaponId, wins;
    public long outAt;
}
