namespace Server;

/// <summary>One player's part of a brawl: status, offers and rewards.</summary>
sealed class BrawlSeat
{
    public ServerBrawlInfo info = new();
    public ServerSelectGunInfo? guns;
    public ServerSelectBuffInfo? buffs;

    /// <summary>How many offers in a row had no rare buff.</summary>
    public int commonOffers;
    public bool isPaid;
    public OrderedDictionary<int, int> gains = [];
}
