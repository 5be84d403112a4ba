/// <summary>
/// Has a method for each method of the game server. When the returned promise resolves, holders and models are up to date. If it's rejected, the
/// exception's message is the answer, or the reason of the failure, as JSON text.
/// </summary>
public sealed partial class GameHttpManager : HttpManager
{
    readonly GameHttpResponseHandler m_ResponseHandler = new();
    int m_NetworkLagAvg, m_NetworkLagTotal, m_NetworkLagCount;

    /// <summary>The average time until an answer comes, in milliseconds. The latest answer counts for a third.</summary>
    public int NetworkLag => m_NetworkLagAvg;

    public void AddGameDataHandler(string serverKey, IInfo holder) => m_ResponseHandler.AddDataHander(serverKey, holder);

    public void RegisterSettedInfo(string serverKey, string eventName) => m_ResponseHandler.RegisterSettedInfo(serverKey, eventName);

    public void RegisterChangedInfo(string serverKey, string eventName) => m_ResponseHandler.RegisterChangedInfo(serverKey, eventName);

    public string GetUrl(string method) =>
        $"{App.GlobalData.HttpUrl}?medhod={method}&uid={App.ModelManager.GetModel<PlatUserModel>().Uid}"; // the server expects the spelling "medhod"

    public Promise<JsonMap> PostRequestAsync(string method, JsonMap? data, HttpPriority priority)
    {
        var promise = new Promise<JsonMap>();
        PostData(GetUrl(method), method, data ?? [], m_ResponseHandler, priority, (code, value) =>
        {
            var result = value as JsonMap;
            if (code == 0 && result != null && result.TryGetValue("CostMs", out var cost)) RecordOneNetworkLag((int)cost!);
            if (code != 0 || result == null || !result.ContainsKey("retCode") || HttpAnswer.Number(result, "retCode") != Codes.Success)
            {
                promise.Reject(new Exception(QOJson.Encode(value)));
                return;
            }
            promise.Resolve(result);
            App.EventManager.Fire("GE:AfterHttpReqResolved", []);
        });
        return promise;
    }

    public void RecordOneNetworkLag(int ms)
    {
        if (m_NetworkLagCount >= 3)
        {
            m_NetworkLagTotal -= m_NetworkLagAvg;
            m_NetworkLagCount--;
        }
        m_NetworkLagTotal += ms;
        m_NetworkLagCount++;
        m_NetworkLagAvg = m_NetworkLagTotal / m_NetworkLagCount;
    }

    Promise<JsonMap> Post(string method, params (string Key, object? Value)[] parameters) => Post(HttpPriority.High, method, parameters);

    /// <summary>If the request fails, a toast says why. It's for buttons whose pages would only stay as they are.</summary>
    Promise<JsonMap> PostAndExplain(string method, params (string Key, object? Value)[] parameters) => Post(method, parameters).Failed(ServerError.Toast);

    Promise<JsonMap> PostQuietly(string method, params (string Key, object? Value)[] parameters) => Post(HttpPriority.Low, method, parameters);

    Promise<JsonMap> Post(HttpPriority priority, string method, (string Key, object? Value)[] parameters)
    {
        var data = new JsonMap();
        foreach (var (key, value) in parameters) data[key] = value;
        return PostRequestAsync(method, data, priority);
    }
}
