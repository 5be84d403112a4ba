namespace RoRid.Api;

// The records that the game and the native SDK send each other. Their field names are the keys in these messages.

public class QoPaymentInfo
{
    public string? goodsId, price, name, desc, channelName;

    /// <summary>The native SDK sends this text back with the payment's result.</summary>
    public string? developerPayload;

    /// <summary>Headers for the message that asks the game server to deliver. Only sent together with <see cref="goodsDetail"/>.</summary>
    public Dictionary<string, string>? gameHeaderPayload;
    public string? gameEnvId;
    public List<QoGoodsDetial>? goodsDetail;

    public static string toJsonString(QoPaymentInfo paymentInfo)
    {
        var text = SdkJson.Fields(paymentInfo);
        if (paymentInfo.goodsDetail is not { Count: > 0 } goods) return QOJson.Encode(text, compact: true);
        text.Remove("gameEnvId");
        text["gameHeaderPayload"] = paymentInfo.gameHeaderPayload ?? [];
        text["gameEnvId"] = paymentInfo.gameEnvId ?? "";
        text["goodsDetail"] = goods.ConvertAll(g => SdkJson.Item(g.item_id, g.item_cnt));
        return QOJson.Encode(text, compact: true);
    }
}

public class QoGoodsDetial
{
    public string? item_id;
    public int item_cnt;
}

public class QoSubmitUserInfo
{
    public enum SubmitType { enterServer, createRole, levelUp }

    public string? userID, userName, level, gameZoneId, gameZoneName;

    /// <summary>The name of a <see cref="SubmitType"/>.</summary>
    public string? type;
    public string? roleCTime;
}

public class QoShareInfo
{
    public enum ShareType
    {
        PhotoAlbum, WeChatFriends, WeChatMoments, QQFriends, QZone, SinaWeibo, Facebook, Messager, Instagram, Twitter, Alipay, Tiktok, WhatsAPP, LinkedIn,
    }

    public string? shareType, imgPath, shareContent, shareTitle, targetUrl;
}

public class QoCommunityInfo
{
    public string? gold, silver, roleavatar, roleid, rolesid, vip, ext, uver, poor_network_tips, sure_tips, url, load_failed_tips;
    public bool useCommunity = true, useCustomerService = true, useRaiders = true;
}

/// <summary>A notice that the player's time of play is limited.</summary>
public class QoLimitNotifyInfo
{
    /// <summary>1 show a prompt, 2 force the player offline, 3 open <see cref="url"/>.</summary>
    public int type;
    public int status;
    public string? title, message;
    public bool canClose;
    public string? url;
}

public class QoUserInfo
{
    public string? channelUserName, channelToken, headimgurl, qamToken;
    public int channelName;
    public string? expireTime;
}

public class QoProductInfo
{
    public string? goodsId, sku, skuType, expiresTime;
    public bool autoRenew;
    public int paymentState;
    public string? orderId, purchaseTime, currency, price, showPrice, purchaseUid;
}

public class QoPayExtend
{
    public string? expiryMillis, autoRenew, purchaseToken;
    public int paymentState;
    public string? developerPayload;
}

public class QoVkProductDetail
{
    public string? item_id;
    public int item_cnt;

    public static string toJsonString(List<QoVkProductDetail> payProductDetail) =>
        QOJson.Encode(payProductDetail.ConvertAll(p => SdkJson.Item(p.item_id, p.item_cnt)), compact: true);
}

public enum QOLocaleLanguageCode { zh_hans, zh_hant, en, ko }

public enum QOTrackerNetworkName { adjust, firebase }

/// <summary>The names of events in the native SDK's messages, and the key under which a message contains the name.</summary>
public static class QoEventConstants
{
    public const string eventName = "EventName";
    public const string onPayResult = "OnPayResult";
    public const string onQueryMissOrder = "OnQueryMissOrder", onQueryPurchaseHistory = "OnQueryPurchaseHistory", onQueryAllProducts = "OnQueryAllProducts";
    public const string onLogin = "OnLogin", onLogout = "OnLogout", onSwitchAccount = "OnSwitchAccount", onGetVarifiedInfo = "OnGetVarifiedInfo";
    public const string onExitGame = "OnExitGame", onRequestPermissionResult = "OnRequestPermissionResult", onNotificationResult = "OnNotificationResult";
    public const string onShareResult = "OnShareResult", onUpdateResult = "OnUpdateResult", onLimitNotify = "OnLimitNotify", onBindAccount = "OnBindAccount";
}

public static class Qopermissions
{
    public const string CAMERA = "android.permission.CAMERA";
    public const string ACCESS_FINE_LOCATION = "android.permission.ACCESS_FINE_LOCATION";
    public const string ACCESS_COARSE_LOCATION = "android.permission.ACCESS_COARSE_LOCATION";
    public const string RECORD_AUDIO = "android.permission.RECORD_AUDIO";
    public const string READ_PHONE_STATE = "android.permission.READ_PHONE_STATE";
    public const string BODY_SENSORS = "android.permission.BODY_SENSORS";
    public const string READ_EXTERNAL_STORAGE = "android.permission.READ_EXTERNAL_STORAGE";
    public const string WRITE_EXTERNAL_STORAGE = "android.permission.WRITE_EXTERNAL_STORAGE";
    public const string iOS_IDFA_STATUS = "NSUserTrackingUsageDescription";
    public const string iOS_PHOTOSALBUM_STATUS = "NSPhotoLibraryUsageDescription";
}
