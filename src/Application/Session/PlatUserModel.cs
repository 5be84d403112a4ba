using System.Globalization;

public sealed class PlatUserInfo : IInfo;

/// <summary>What the server has answered at login. The secret for signing requests is never stored on the device.</summary>
public sealed class PlatUserModel : BaseModel
{
    public const long NoAccount = 100000000;

    string m_PlatUid = "";

    public long Uid { get; private set; } = NoAccount;
    public string Platform { get; private set; } = "";
    public string UnionId { get; private set; } = "";
    public bool NewUser { get; private set; }
    public bool NewDevice { get; private set; }
    public string SecretKey { get; private set; } = "";
    public bool IsWhite { get; private set; }

    /// <summary>Whether the next login shall bind this device's guest to the account at the login channel.</summary>
    public bool BindGuest { get; set; }

    public bool HadLocalUser => Uid != NoAccount;

    /// <summary>
    /// The id that the server has given to this device, or else the device's own id. Setting any value only forgets the server's id.
    /// </summary>
    public string PlatUid
    {
        get => m_PlatUid.Length > 0 ? m_PlatUid : App.PlatformUid;
        set => m_PlatUid = "";
    }

    public override void InitData()
    {
        Follow<PlatUserInfo>();
        Follow<LoginInfo>();
    }

    public override void InfoChange(object?[] obj)
    {
        foreach (var (key, value) in (JsonMap)obj[0]!)
            switch (key)
            {
                case "uid": Uid = Convert.ToInt64(value, CultureInfo.InvariantCulture); break;
                case "platformUid": m_PlatUid = value as string ?? ""; break;
                case "platform": Platform = value as string ?? ""; break;
                case "unionId": UnionId = value as string ?? ""; break;
                case "newUser": NewUser = Convert.ToBoolean(value, CultureInfo.InvariantCulture); break;
                case "newDevice": NewDevice = Convert.ToBoolean(value, CultureInfo.InvariantCulture); break;
                case "secretKey": SecretKey = value as string ?? ""; break;
                case "isWhite": IsWhite = Convert.ToBoolean(value, CultureInfo.InvariantCulture); break;
            }
    }
}
