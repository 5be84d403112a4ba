/// <summary>Measures the pauses of repeating decorators. The application puts in its server-aligned clock.</summary>
public static class TreeClock
{
    public static Func<long> Milliseconds { get; set; } = () => Environment.TickCount64;
}
