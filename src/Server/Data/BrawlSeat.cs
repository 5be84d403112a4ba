namespace Server;

/// <summary>A player's own part of a brawl: where he stands and what he has gathered.</summary>
sealed class BrawlSeat
{
    public ServerBrawlInfo info = new();
    public ServerSelectGunInfo? guns;
    public ServerSelectBuffInfo? buffs;

    /// <summary>Rounds in a row without a rare buff on offer.</summary>
    public int commonOffers;
    public bool isPaid;
    public OrderedDictionary<int, int> gains = [];
}
