public partial class App
{
    /// <summary>The native SDK, for accounts, payments and analytics.</summary>
    public static RoRid.Api.SdkClient SdkClient => RoRid.Api.SdkClient.Instance;
}
