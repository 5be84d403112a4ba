using System.Globalization;

namespace RoRid.Api;

/// <summary>
/// Receives the messages of the native SDK and raises an event for each. A message is a JSON object with the event's name and values. If it can't be
/// read, an exception is thrown.
/// </summary>
public class QoGameSDK : Component, ISdkEvents
{
    static QoGameSDK? s_instance;

    public event Action<string, EventArgs>? Raised;

    public static QoGameSDK? Instance { get => s_instance.OrNull(); set => s_instance = value; }

    protected override void Awake()
    {
        if (Instance != null) return;
        Instance = this;
        SceneObject.KeepOverScenes(Object);
    }

    public void ForwardEvent(string eventInfo)
    {
        if (QOJson.Decode(eventInfo) is not JsonMap message) throw new FormatException("a message of the native SDK must be a JSON object");
        string name = Text(message, QoEventConstants.eventName, null);
        if (Read(name, message) is { } record) Raised?.Invoke(name, record);
    }

    static EventArgs? Read(string name, JsonMap m) => name switch
    {
        QoEventConstants.onPayResult => new PayEventArgs
        {
            States = Number(m, "States"), OrderId = Text(m, "OrderId"), Message = Text(m, "Message"),
            PaymentExtend = PayEventArgs.GetPayExtend(Text(m, "PaymentExtend")),
        },
        QoEventConstants.onQueryMissOrder or QoEventConstants.onQueryPurchaseHistory or QoEventConstants.onQueryAllProducts => new ProductInfosEventArgs
        {
            States = Number(m, "States"), ProductInfos = ProductInfosEventArgs.GetQoProductInfos(Text(m, "ProductInfos")),
        },
        QoEventConstants.onLogin or QoEventConstants.onLogout or QoEventConstants.onSwitchAccount => new AccountEventArgs
        {
            States = Number(m, "States"), ErrMsg = Text(m, "ErrMsg"), UserInfo = AccountEventArgs.GetQoUserInfo(Text(m, "UserInfo")),
        },
        QoEventConstants.onGetVarifiedInfo => new VerifiedEventArgs { Age = Number(m, "Age", "0"), Varified = Flag(m, "Varified"), Adult = Number(m, "Adult", "2") },
        QoEventConstants.onExitGame => new ExitEventArgs { States = Number(m, "States"), isShow = Flag(m, "isShow") },
        QoEventConstants.onRequestPermissionResult => new PermissionEventArgs { States = Number(m, "States"), Granted = Text(m, "Granted") },
        QoEventConstants.onNotificationResult => new NotifyEventArgs { Message = Text(m, "Message") },
        QoEventConstants.onShareResult => new ShareEventArgs { States = Number(m, "States"), Message = Text(m, "Message") },
        QoEventConstants.onUpdateResult => new UpdateEventArgs { States = Number(m, "States"), Progress = Number(m, "Progress", "0") },
        QoEventConstants.onLimitNotify => new LimitNotifyEventArgs { NotifyInfo = LimitNotifyEventArgs.GetNotifyInfo(Text(m, "NotifyInfo")) },
        QoEventConstants.onBindAccount => new BindAccountEventArgs { States = Number(m, "States"), ChannelUid = Text(m, "ChannelUid"), ErrMsg = Text(m, "ErrMsg") },
        _ => null,
    };

    /// <param name="missing">The result if there is no such key. If it is null, a missing key is an error.</param>
    static string Text(JsonMap message, string key, string? missing = "")
    {
        if (!message.TryGetValue(key, out var value)) return missing ?? throw new FormatException($"a message of the native SDK has no {key}");
        return value is IConvertible plain ? plain.ToString(CultureInfo.InvariantCulture)
            : throw new FormatException($"{key} in a message of the native SDK must be a plain value");
    }

    static int Number(JsonMap message, string key, string? missing = null) =>
        int.Parse(Text(message, key, missing), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);

    /// <summary>True only if the value is the text "true".</summary>
    static bool Flag(JsonMap message, string key) => Text(message, key, "false") == "true";
}
