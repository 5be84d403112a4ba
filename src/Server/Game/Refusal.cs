namespace Server;

/// <summary>Ends a server method without any effect. The client gets the code.</summary>
sealed class Refusal(int code) : Exception($"refused: {code}")
{
    public int Code => code;
}
