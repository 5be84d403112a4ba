using System.Globalization;

namespace QoCore;

/// <summary>
/// Passes on what an answer of the game server contains: the session's values, then the data under each key to the holder of that key, in the order
/// of the answer.
/// </summary>
public abstract class HttpResponseHandler
{
    readonly Dictionary<string, IInfo> m_HandlerMap = [];
    Action<JsonMap, JsonMap?>? m_AllDataHandler;

    /// <summary>Throws if the key already has a holder.</summary>
    public void AddDataHander(string serverKey, IInfo holder) => m_HandlerMap.Add(serverKey, holder);

    public void SetAllDataHandler(Action<JsonMap, JsonMap?> callback) => m_AllDataHandler = callback;

    public virtual void OnResponseChangeInfo(JsonMap changeInfo)
    {
        foreach (var (key, value) in changeInfo)
        {
            if (!m_HandlerMap.TryGetValue(key, out var holder)) continue;
            holder.ChangeData(value);
            DidResponseChangeInfo(key, value);
        }
    }

    public virtual void OnResponseInfoSuccess(JsonMap info)
    {
        foreach (var (key, value) in info)
        {
            if (m_HandlerMap.TryGetValue(key, out var holder))
            {
                holder.SetData(value);
                DidResponseInfoSuccess(key, value);
            }
            if (HttpAnswer.IsZoneTime(key)) App.TimeManager.HttpSerMilliTimeStampWithZone = HttpAnswer.Number(info, key) * 1000;
        }
    }

    public void OnResponseAfterAllInfoUpdate(JsonMap info, JsonMap? changeInfo) => m_AllDataHandler?.Invoke(info, changeInfo);

    protected abstract void DidResponseChangeInfo(string key, object? value);

    protected abstract void DidResponseInfoSuccess(string key, object? value);

    public abstract void onResponseMethodError(int retCode, JsonMap result);

    /// <summary>Takes over the server's clock, request number, token and resource version.</summary>
    public virtual void DidResponseHeader(JsonMap header)
    {
        var session = App.GameHttpManager;
        App.TimeManager.HttpSerMilliTimeStamp = HttpAnswer.Number(header, "ts") * 1000;
        if (header.ContainsKey("st")) session.St = (int)HttpAnswer.Number(header, "st");
        if (header.TryGetValue("uk", out var uk)) session.Uk = Text(uk);
        if (!header.TryGetValue("cv", out var cv)) return;
        session.Cv = Text(cv);
        App.UpdateCheck.ResVersionResponse(session.Cv);
    }

    static string Text(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    public virtual void OnResponseError(int errCode, HttpChannel channel) { }
}
