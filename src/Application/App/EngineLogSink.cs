/// <summary>Writes the game's log lines into the engine's log.</summary>
sealed class EngineLogSink : ILogSink
{
    public bool EnableLog => App.WhiteList;
    public void Info(string line) => Log.Info(line);
    public void Warning(string line) => Log.Warning(line);
    public void Error(string line) => Log.Error(line);

    public void Collect(string message, string stack, string type)
    {
        if (!EnableLog) Log.Warning(message);   // errors must be in the log of ordinary players, too
        App.SdkClient.SaveLogInfo(message, stack, type);
    }
}
