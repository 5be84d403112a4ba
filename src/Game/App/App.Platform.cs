using Engine;

public partial class App
{
    /// <summary>What the servers know this device by.</summary>
    public string PlatformUid => Host.Current.DeviceId;
}
