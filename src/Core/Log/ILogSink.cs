/// <summary>Where log lines go. The application puts in its own; until then errors go to the console.</summary>
public interface ILogSink
{
    /// <summary>Whether errors are printed too, not only collected.</summary>
    bool EnableLog { get; }

    void Info(string line);
    void Warning(string line);
    void Error(string line);

    /// <summary>Hands an error to the collector of the native SDK.</summary>
    void Collect(string message, string stack, string type);
}

sealed class ConsoleLog : ILogSink
{
    public bool EnableLog => true;
    public void Info(string line) => Console.WriteLine(line);
    public void Warning(string line) => Console.WriteLine(line);
    public void Error(string line) => Console.Error.WriteLine(line);
    public void Collect(string message, string stack, string type) { }
}
