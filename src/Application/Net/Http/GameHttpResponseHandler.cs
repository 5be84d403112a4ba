/// <summary>Turns the game server's answers into events: for each registered key of the data, for all data together, and for some errors.</summary>
public sealed class GameHttpResponseHandler : HttpResponseHandler
{
    readonly Dictionary<string, string> m_SettedKeyDicts = [], m_ChangedKeyDicts = [];

    static readonly Dictionary<int, string> s_methodEvents = new()
    {
        [Codes.LogInAgain] = "GE:Relogin",
        [Codes.SignedAnew] = "GE:ReSign",
        [Codes.MovedAway] = "GE:ChangeServer",
        [Codes.LoginExpired] = "GE:SdkLogin",
        [Codes.AccountUsed] = "GE:AccountBindFail",
        [Codes.AccountNotUnbound] = "GE:AccountUnbindFail",
        [Codes.TaskNotFinished] = "Reputation:TaskNotFinish",
    };

    public GameHttpResponseHandler() => SetAllDataHandler(OnAllDataHandler);

    public void RegisterSettedInfo(string serverKey, string eventName) => m_SettedKeyDicts.Add(serverKey, eventName);

    public void RegisterChangedInfo(string serverKey, string eventName) => m_ChangedKeyDicts.Add(serverKey, eventName);

    protected override void DidResponseInfoSuccess(string key, object? value)
    {
        if (m_SettedKeyDicts.TryGetValue(key, out var name)) Fire(name, value);
    }

    protected override void DidResponseChangeInfo(string key, object? value)
    {
        if (m_ChangedKeyDicts.TryGetValue(key, out var name)) Fire(name, value);
    }

    void OnAllDataHandler(JsonMap info, JsonMap? changeInfo) => Fire("GE:AllDataHandler", info, changeInfo);

    public override void OnResponseError(int errCode, HttpChannel channel)
    {
        LogUtil.Error(this, channel.Url, " OnResponseError:", errCode);
        switch (errCode)
        {
            case Codes.OtherServers: Fire("GE:ChangeServer"); break;
            case Codes.ApplicationTooOld: Fire("GE:GameUpdate"); break;
            case Codes.UnknownMethod: LogUtil.Error("调用方法不存在"); break; // the called method does not exist
            case >= 400: break;
            default: Fire("GE:RepeatLogin"); break;
        }
    }

    public override void onResponseMethodError(int retCode, JsonMap result)
    {
        LogUtil.Instance?.Log(this, "onResponseMethodError:", QOJson.Encode(result));
        if (retCode == Codes.DiskFull) ServerError.Toast(retCode);   // shown here for all pages, because it can happen on each of them
        if (s_methodEvents.TryGetValue(retCode, out var name)) Fire(name);
        else LogUtil.Error(this, "onResponseMethodError:", QOJson.Encode(result));
    }

    static void Fire(string name, params object?[] args) => App.EventManager.Fire(name, args);
}
