namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>Any thread may write. Errors begin with ERROR in the file.</summary>
public static partial class Log
{
    /// <summary>On the thread that wrote.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Info(string text) => throw new NotImplementedException();
    public static void Warning(string text) => throw new NotImplementedException();
    public static void Error(string text) => throw new NotImplementedException();
    public static void Error(string text, Exception exception) => throw new NotImplementedException();
}

/// <summary>Small values under text keys, kept over runs. Read as another kind than stored, they give the default. Written beside, then renamed.</summary>
public static partial class Preferences
{
    public static string GetString(string key, string fallback = "") => throw new NotImplementedException();
    public static int GetInt(string key, int fallback = 0) => throw new NotImplementedException();
    public static float GetFloat(string key, float fallback = 0) => throw new NotImplementedException();
    public static void Set(string key, string value) => throw new NotImplementedException();
    public static void Set(string key, int value) => throw new NotImplementedException();
    public static void Set(string key, float value) => throw new NotImplementedException();
    public static bool Has(string key) => throw new NotImplementedException();
    public static void Delete(string key) => throw new NotImplementedException();
    public static void DeleteAll() => throw new NotImplementedException();
    public static void Save() => throw new NotImplementedException();
}

/// <summary>HTTP that completes on the main thread, never inside the call that started it.</summary>
public static partial class Web
{
    /// <summary>Status 0 is a failure of the connection or the time; the text is then the reason.</summary>
    public static void Post(string url, byte[] body, string contentType, float timeoutSeconds, Action<WebAnswer> done, IReadOnlyDictionary<string, string>? headers = null) => throw new NotImplementedException();

    public static WebDownload Download(string url, string toFile, float timeoutSeconds = 30) => throw new NotImplementedException();

    public static void Get(string url, float timeoutSeconds, Action<WebAnswer> done) => throw new NotImplementedException();
}

public readonly record struct WebAnswer(int Status, byte[] Body, string Error)
{
    public bool Ok => Status is >= 200 and < 400;
    public string Text => System.Text.Encoding.UTF8.GetString(Body);
}

public sealed class WebDownload : AsyncOperation
{
    public long Bytes { get; internal set; }

    /// <summary>Empty when all went well.</summary>
    public string Error { get; internal set; } = "";
    public void Cancel() => Cancelled = true;
    internal bool Cancelled { get; private set; }
}
