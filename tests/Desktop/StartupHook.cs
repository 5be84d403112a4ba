/// <summary>.NET runs this in a game that a test wants to crash, before the game itself.</summary>
static class StartupHook
{
    public const string Reason = "a test wanted this crash";

    /// <summary>Lets a thread crash as soon as the file that the variable CRASH names exists.</summary>
    public static void Initialize() => new Thread(() =>
    {
        while (!File.Exists(Environment.GetEnvironmentVariable("CRASH"))) Thread.Sleep(10);
        throw new InvalidOperationException(Reason);
    }).Start();
}
