namespace Server;

/// <summary>Ends a method without any effect; the client gets the code.</summary>
sealed class Refusal(int code) : Exception($"refused: {code}")
{
    public int Code => code;
}
