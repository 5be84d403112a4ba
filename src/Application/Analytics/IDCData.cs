namespace QoCore.Dc;

/// <summary>One analytics event: what happened, where, and values of its own. Everything is sent as text.</summary>
public abstract class IDCData : HashObject
{
    public const string UserEventAcType = "user_event";
    public const string UserStatusType = "user_status";
    public const string ResChangeAcType = "resource_change";

    /// <summary>Whether the event is sent with scene, sub-scene, action and client version.</summary>
    public virtual bool HadScene => true;
    public abstract string AcType { get; }
    public abstract string? Scene { get; }
    public abstract string? SubScene { get; }
    public abstract string? Action { get; }

    /// <summary>A new id each time the event is sent.</summary>
    public string? ActionUid { get; set; }

    /// <summary>Resets the record's own fields.</summary>
    public abstract void Clear();

    /// <summary>Returns the event's own values, or null if the event isn't to be sent.</summary>
    public abstract IDictionary<string, string?>? GetDcData();

    public override void Recycle()
    {
        base.Recycle();
        Clear();
    }

    /// <summary>Never throws. An event that can't be sent is lost.</summary>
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

/// <summary>Where an event happened, for event classes that several pages share.</summary>
public record DCScene(string Scene, string SubScene, string Action);
