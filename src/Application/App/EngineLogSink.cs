/// <summary>Brings the game's log lines to the engine's log.</summary>
sealed class EngineLogSink : ILogSink
{
    public bool EnableLog => App.WhiteList;
    public void Info(string line) => Log.Info(line);
    public void Warning(string line) => Log.Warning(line);
    public void Error(string line) => Log.Error(line);

    public void Collect(string message, string stack, string type)
    {
        if (!EnableLog) Log.Warning(message);   // a player's log must tell of it too
        App.SdkClient.SaveLogInfo(message, stack, type);
    }
}
