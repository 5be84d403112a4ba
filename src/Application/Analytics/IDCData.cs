namespace QoCore.Dc;

/// <summary>One analytics event: what happened, where, and its own values, all of them texts.</summary>
public abstract class IDCData : HashObject
{
    public const string UserEventAcType = "user_event";
    public const string UserStatusType = "user_status";
    public const string ResChangeAcType = "resource_change";

    /// <summary>Whether scene, sub-scene, action and client version go with it.</summary>
    public virtual bool HadScene => true;
    public abstract string AcType { get; }
    public abstract string? Scene { get; }
    public abstract string? SubScene { get; }
    public abstract string? Action { get; }

    /// <summary>Stamped at each send.</summary>
    public string? ActionUid { get; set; }

    /// <summary>Puts the record's own fields back.</summary>
    public abstract void Clear();

    /// <summary>The record's own values; null sends nothing.</summary>
    public abstract IDictionary<string, string?>? GetDcData();

    public override void Recycle()
    {
        base.Recycle();
        Clear();
    }

    /// <summary>A failure costs this event and nothing else.</summary>
    public void Send()
    {
        try
        {
            if (GetDcData() is not { } payload) return;
            if (HadScene)
            {
                payload.Add("scene", Scene);
                payload.Add("sub_scene", SubScene);
                payload.Add("action", Action);
                payload.Add("client_version", App.AppBuildInfo.Version);
            }
            payload.Add("action_uid", ActionUid);
            LogUtil.Instance?.Log(this, "event_id:", AcType, "DcData:", payload);
            App.SdkClient.DC(AcType, payload);
        }
        catch (Exception e) { LogUtil.Instance?.Warn("Send Dc Error:", e.ToString()); }
    }
}

/// <summary>Scene, sub-scene and action of a record that serves several pages.</summary>
public record DCScene(string Scene, string SubScene, string Action);
