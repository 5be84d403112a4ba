using System.Globalization;
using RoRid.Api;

/// <summary>
/// A developers' scene that tries one subject of the native SDK: its public methods are the scene's buttons, answers go to the log.
/// </summary>
public abstract class DemoScene : Component
{
    protected const string Hub = "demoMainScenes";

    /// <summary>It outlives the scenes, so each takes back by hand what it has asked to be told.</summary>
    protected static SdkClient Sdk => SdkClient.Instance;

    protected static void Say(string text) => Log.Info("Developer " + text);

    /// <summary>What somebody wrote into the scene's field of that name.</summary>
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

/// <summary>Leads to the others. Nothing in the game leads here.</summary>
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
