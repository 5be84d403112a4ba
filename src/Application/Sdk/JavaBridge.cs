namespace RoRid.Android;

/// <summary>A Java object on the phone, whose methods the game can call.</summary>
public interface IJavaObject
{
    /// <summary>Arguments can be texts, booleans and arrays of texts. Returns a text, a boolean or null.</summary>
    object? CallStatic(string method, params object[] arguments);
}

/// <summary>Creates objects of the phone's Java classes. On a desktop, classes of the game stand in for them.</summary>
public static class JavaBridge
{
    public static IJavaObject New(string javaClass) => javaClass switch
    {
        "com.corvantis.qam.quarry.SdkQuarryClient" => new DesktopSdk(),
        _ => throw new ArgumentException($"no stand-in for the Java class {javaClass}"),
    };
}
