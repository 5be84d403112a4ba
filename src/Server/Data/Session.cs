namespace Server;

/// <summary>One login of a player, with its last answer.</summary>
sealed class Session(string token, Player player)
{
    public string Token => token;
    public Player Player { get; set; } = player;
    public long Number { get; set; }
    public string Method { get; set; } = "";
    public string Answer { get; set; } = "";

    /// <summary>Whether a request has come with this session. From then on it's the player's only session.</summary>
    public bool IsInUse { get; set; }
}
