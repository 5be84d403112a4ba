namespace RoRid.Android;

/// <summary>An object of the phone's Java side.</summary>
public interface IJavaObject
{
    /// <summary>Takes texts, flags and text arrays; answers a text, a flag or nothing.</summary>
    object? CallStatic(string method, params object[] arguments);
}

/// <summary>The way to the phone's Java side. Here its classes have stand-ins of our own.</summary>
public static class JavaBridge
{
    public static IJavaObject New(string javaClass) => javaClass switch
    {
        "com.corvantis.qam.quarry.SdkQuarryClient" => new DesktopSdk(),
        _ => throw new ArgumentException($"no stand-in for the Java class {javaClass}"),
    };
}
