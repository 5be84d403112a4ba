public class CheckLocalInfo : IInfo;

/// <summary>What the server knows of this device's guest and of the player's channel account.</summary>
public sealed class CheckLocalModel : BaseModel
{
    public string Platform { get; private set; } = "";
    public string OpenId { get; private set; } = "";

    /// <summary>The guest of this device; 0 when there is none.</summary>
    public long LocalUid { get; private set; }

    /// <summary>Who is bound to the channel account already; 0 when nobody is.</summary>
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
