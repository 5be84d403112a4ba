public partial class App
{
    /// <summary>Accounts, payments, analytics: the native SDK.</summary>
    public static RoRid.Api.SdkClient SdkClient => RoRid.Api.SdkClient.Instance;
}
