/// <summary>The clock for the pauses of <see cref="BTDecRepeater"/>. The application replaces it with one that follows the server's time.</summary>
public static class TreeClock
{
    public static Func<long> Milliseconds { get; set; } = () => Environment.TickCount64;
}
