using QoCore.Dc;

/// <summary>
/// Sends analytics events. A sender calls <c>CreateDcData&lt;T&gt;()</c>, fills the record that it gets, and calls <c>Send&lt;T&gt;()</c>. There is
/// at most one unsent record of each class.
/// </summary>
public class DCModel : HashObject
{
    /// <summary>The page from which the player goes to the shop, as analytics events name it. Only the wardrobe sets it.</summary>
    public struct SceneTrack
    {
        public string? Scene, SubScene, OperationId;
    }

    readonly Dictionary<Type, IDCData> m_DcMaps = [];
    readonly string? m_SessionId = SessionId();
    int m_ActionSeqId;
    SceneTrack m_CurrentScene;

    public SceneTrack CurrentScene => m_CurrentScene;

    public void ChangeScene(string scene, string subScene, string? operationId) =>
        m_CurrentScene = new SceneTrack { Scene = scene, SubScene = subScene, OperationId = operationId };

    public void ChangeSubScene(string subScene) => m_CurrentScene.SubScene = subScene;

    public string NextActionUid() => FormattableString.Invariant($"{m_SessionId}|{++m_ActionSeqId}");

    public T CreateDcData<T>() where T : IDCData, new()
    {
        if (!m_DcMaps.TryGetValue(typeof(T), out var data)) m_DcMaps.Add(typeof(T), data = App.ObjectPool.Create<T>());
        data.Clear();
        return (T)data;
    }

    /// <summary>
    /// Returns the record that was created and not sent yet. If there is none, returns null or, with <paramref name="force"/>, logs an error and
    /// creates one.
    /// </summary>
    public T? GetDcData<T>(bool force = true) where T : IDCData, new()
    {
        if (m_DcMaps.TryGetValue(typeof(T), out var data)) return (T)data;
        if (!force) return null;
        LogUtil.Error("Get Dc Data error, please call CreateDcData, data:" + typeof(T).FullName);
        return CreateDcData<T>();
    }

    /// <param name="remove">If false, the record keeps its fields and can be sent again.</param>
    public void Send<T>(bool remove = true) where T : IDCData, new()
    {
        if (!m_DcMaps.TryGetValue(typeof(T), out var data))
        {
            LogUtil.Instance?.Warn("dc model warnning, can not find dc data: " + typeof(T).FullName);
            return;
        }
        data.ActionUid = NextActionUid();
        data.Send();
        App.EventManager.Fire("GE:AfterDcSend", data);
        if (!remove) return;
        m_DcMaps.Remove(typeof(T));
        App.ObjectPool.Destroy(data);
    }

    public void CreateAndSend<T>() where T : IDCData, new()
    {
        CreateDcData<T>();
        Send<T>();
    }

    /// <summary>The session id of the native SDK, so that its events and the game's have the same one. If there is none, a new id.</summary>
    static string? SessionId()
    {
        try
        {
            if (QOJson.Decode(App.SdkClient.GetDcCommonInfo()) is JsonMap info && info.TryGetValue("dcsession_id", out var id)) return id as string;
        }
        catch (System.Text.Json.JsonException) { }
        return FormattableString.Invariant($"{Engine.Host.Current.DeviceId}|{DateUtil.MilliTimeStamp}");
    }
}
