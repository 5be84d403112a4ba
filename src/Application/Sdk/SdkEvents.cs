namespace RoRid.Api;

// The results that the native SDK sends. Records inside them arrive as JSON text.

public class PayEventArgs : EventArgs
{
    /// <summary>1 paid, 2 cancelled, everything else failed.</summary>
    public int States { get; set; }
    public string? OrderId { get; set; }
    public string? Message { get; set; }
    public QoPayExtend? PaymentExtend { get; set; }

    public static QoPayExtend? GetPayExtend(string? text) => SdkJson.Read<QoPayExtend>(text);
}

public class AccountEventArgs : EventArgs
{
    public int States { get; set; }
    public string? ErrMsg { get; set; }
    public QoUserInfo? UserInfo { get; set; }

    public static QoUserInfo? GetQoUserInfo(string? text) => SdkJson.Read<QoUserInfo>(text);
}

public class BindAccountEventArgs : EventArgs
{
    public int States { get; set; }
    public string? ErrMsg { get; set; }
    public string? ChannelUid { get; set; }
}

public class ExitEventArgs : EventArgs
{
    public int States { get; set; }
    public bool isShow { get; set; }
}

public class LimitNotifyEventArgs : EventArgs
{
    public QoLimitNotifyInfo? NotifyInfo { get; set; }

    public static QoLimitNotifyInfo? GetNotifyInfo(string? text) => SdkJson.Read<QoLimitNotifyInfo>(text);
}

public class NotifyEventArgs : EventArgs
{
    public string? Message { get; set; }
}

public class PermissionEventArgs : EventArgs
{
    public int States { get; set; }
    public string? Granted { get; set; }
}

public class ProductInfosEventArgs : EventArgs
{
    public int States { get; set; }
    public QoProductInfo[]? ProductInfos { get; set; }

    public static QoProductInfo[]? GetQoProductInfos(string? text) => string.IsNullOrEmpty(text) ? null : JsonHelper.getJsonArray<QoProductInfo>(text);
}

public class ShareEventArgs : EventArgs
{
    public int States { get; set; }
    public string? Message { get; set; }
}

public class UpdateEventArgs : EventArgs
{
    public int States { get; set; }
    public int Progress { get; set; }
}

public class VerifiedEventArgs : EventArgs
{
    public bool Varified { get; set; }
    public int Adult { get; set; }
    public int Age { get; set; }
}

/// <summary>Raises an event for each result of the native SDK, always on the main thread.</summary>
public interface ISdkEvents
{
    event Action<string, EventArgs>? Raised;
}

/// <summary>Has an event for each result that the native SDK can send.</summary>
public abstract class SdkEvents : ISdkEvents
{
    public event Action<string, EventArgs>? Raised;
    public event EventHandler<PayEventArgs>? OnPayResult;
    public event EventHandler<AccountEventArgs>? OnLogin, OnLogout, OnSwitchAccount;
    public event EventHandler<VerifiedEventArgs>? OnGetVarifiedInfo;
    public event EventHandler<LimitNotifyEventArgs>? OnLimitNotify;
    public event EventHandler<ProductInfosEventArgs>? OnQueryMissOrder, OnQueryPurchaseHistory, OnQueryAllProducts;
    public event EventHandler<ExitEventArgs>? OnExitGame;
    public event EventHandler<PermissionEventArgs>? OnRequestPermissionResult;
    public event EventHandler<NotifyEventArgs>? OnNotificationResult;
    public event EventHandler<ShareEventArgs>? OnShareResult;
    public event EventHandler<UpdateEventArgs>? OnUpdateResult;
    public event EventHandler<BindAccountEventArgs>? OnBindAccount;

    protected void Raise(string name, EventArgs record)
    {
        Raised?.Invoke(name, record);
        switch (name)
        {
            case QoEventConstants.onPayResult: OnPayResult?.Invoke(this, (PayEventArgs)record); break;
            case QoEventConstants.onLogin: OnLogin?.Invoke(this, (AccountEventArgs)record); break;
            case QoEventConstants.onLogout: OnLogout?.Invoke(this, (AccountEventArgs)record); break;
            case QoEventConstants.onSwitchAccount: OnSwitchAccount?.Invoke(this, (AccountEventArgs)record); break;
            case QoEventConstants.onGetVarifiedInfo: OnGetVarifiedInfo?.Invoke(this, (VerifiedEventArgs)record); break;
            case QoEventConstants.onLimitNotify: OnLimitNotify?.Invoke(this, (LimitNotifyEventArgs)record); break;
            case QoEventConstants.onQueryMissOrder: OnQueryMissOrder?.Invoke(this, (ProductInfosEventArgs)record); break;
            case QoEventConstants.onQueryPurchaseHistory: OnQueryPurchaseHistory?.Invoke(this, (ProductInfosEventArgs)record); break;
            case QoEventConstants.onQueryAllProducts: OnQueryAllProducts?.Invoke(this, (ProductInfosEventArgs)record); break;
            case QoEventConstants.onExitGame: OnExitGame?.Invoke(this, (ExitEventArgs)record); break;
            case QoEventConstants.onRequestPermissionResult: OnRequestPermissionResult?.Invoke(this, (PermissionEventArgs)record); break;
            case QoEventConstants.onNotificationResult: OnNotificationResult?.Invoke(this, (NotifyEventArgs)record); break;
            case QoEventConstants.onShareResult: OnShareResult?.Invoke(this, (ShareEventArgs)record); break;
            case QoEventConstants.onUpdateResult: OnUpdateResult?.Invoke(this, (UpdateEventArgs)record); break;
            case QoEventConstants.onBindAccount: OnBindAccount?.Invoke(this, (BindAccountEventArgs)record); break;
        }
    }
}
