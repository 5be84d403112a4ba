using System.Globalization;
using RoRid.Api;

/// <summary>
/// Base of scenes in which developers try the SDK for accounts, payments and analytics. Each public method has a button, and answers are written to
/// the log.
/// </summary>
public abstract class DemoScene : Component
{
    protected const string Hub = "demoMainScenes";

    /// <summary>The client remains when a scene closes, so each scene must remove its own event handlers.</summary>
    protected static SdkClient Sdk => SdkClient.Instance;

    protected static void Say(string text) => Log.Info("Developer " + text);

    /// <summary>Returns the text in the scene's input field of this name.</summary>
    protected static string Written(string field) => SceneObject.Find("Canvas/" + field)?.GetComponent<InputField>()?.Text ?? "";

    protected static void Load(string scene, string method)
    {
        Say(method);
        Scenes.Load(scene);
    }

    protected static void Tell(string what, params ReadOnlySpan<object?> values)
    {
        string text = what;
        foreach (object? value in values) text += Convert.ToString(value, CultureInfo.InvariantCulture);
        Log.Info(text);
    }
}

/// <summary>The scene that leads to all other scenes in which developers try the SDK. The game itself never opens it.</summary>
public sealed class MainScenes : DemoScene
{
    public SdkClient? sdkClient;

    protected override void Start()
    {
        Log.Info("Developer Version of the runtime: " + Environment.Version);
        Say("init sdk");
        Debuger.Enable = true;
        sdkClient = Sdk;
        sdkClient.InitDc("");
    }

    public void gotoDcScenes() => Load("dcScenes", nameof(gotoDcScenes));
    public void gotoAccountScences() => Load("accountScenes", nameof(gotoAccountScences));
    public void gotoPaymentScences() => Load("paymentScenes", nameof(gotoPaymentScences));
    public void gotoShareScences() => Load("shareScenes", nameof(gotoShareScences));
    public void gotoUtilsScences() => Load("utilsScenes", nameof(gotoUtilsScences));
}

public abstract class TopicScene : DemoScene
{
    public void gotoMainScenes() => Load(Hub, nameof(gotoMainScenes));
}
