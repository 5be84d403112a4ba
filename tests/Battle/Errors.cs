/// <summary>
/// Collects the errors that this thread logs. A test that expects errors must take them with <see cref="Take"/>, because it fails if any are left at
/// its end.
/// </summary>
sealed class Errors : IDisposable
{
    sealed class Sink : ILogSink
    {
        public bool EnableLog => true;
        public void Info(string line) { }
        public void Warning(string line) { }
        public void Error(string line) => t_Errors?.Add(line);
        public void Collect(string message, string stack, string type) { }
    }

    [ThreadStatic] static List<string>? t_Errors;

    static Errors() => LogUtil.Sink = new Sink();

    public Errors() => t_Errors = [];

    public string Take()
    {
        string all = string.Join('\n', t_Errors!);
        t_Errors!.Clear();
        return all;
    }

    public void Dispose() => Assert.Equal("", Take());
}
