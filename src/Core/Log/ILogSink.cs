/// <summary>Receives the log lines. Until the application sets a sink of its own, they go to the console.</summary>
public interface ILogSink
{
    /// <summary>Whether errors are also passed to <see cref="Error"/>, and not only to <see cref="Collect"/>.</summary>
    bool EnableLog { get; }

    void Info(string line);
    void Warning(string line);
    void Error(string line);

    /// <summary>Reports an error to the native SDK, which collects errors.</summary>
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
