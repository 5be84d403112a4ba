public class CheckLocalInfo : IInfo;

/// <summary>Which player is this device's guest, and which one belongs to the account at a login channel, such as a store.</summary>
public sealed class CheckLocalModel : BaseModel
{
    public string Platform { get; private set; } = "";
    public string OpenId { get; private set; } = "";

    /// <summary>The id of the player who is this device's guest, or 0 if there is none.</summary>
    public long LocalUid { get; private set; }

    /// <summary>The id of the player to whom the channel's account is already bound, or 0 if there is none.</summary>
    public long TargetUid { get; private set; }

    public override void InitData() => Follow<CheckLocalInfo>();

    public override void InfoChange(object?[] obj)
    {
        var info = (JsonMap)obj[0]!;
        DictUtil.CopyObject(out long localUid, info, "localUid", LocalUid);
        DictUtil.CopyObject(out string? openId, info, "openId", OpenId);
        LogUtil.Instance?.Log("dict.ContainsKey(targetUid):", info.ContainsKey("targetUid"));
        DictUtil.CopyObject(out long targetUid, info, "targetUid", TargetUid);
        DictUtil.CopyObject(out string? platform, info, "platform", Platform);
        (LocalUid, OpenId, TargetUid, Platform) = (localUid, openId ?? "", targetUid, platform ?? "");
    }
}
