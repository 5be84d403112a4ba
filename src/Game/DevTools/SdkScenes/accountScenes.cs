using System.Collections;
using System.Text;
using RoRid.Api;

/// <summary>Tries logging in and out, and asks the account service whether a login is genuine.</summary>
public sealed class accountScenes : TopicScene
{
    const string ApplicationId = "demo";

    /// <summary>The addresses of the account service by region. They all use https, because tokens must be encrypted on their way.</summary>
    static readonly (string Name, string Host)[] s_regions =
    [
        ("国服", "https://account-cn.example/"), ("韩服", "https://account-kr.example/"), ("美服", "https://account-us.example/"),
        ("新加坡服", "https://account-sg.example/"),
    ];

    public InputField? input_channel;
    public Dropdown? dropdown;
    public string serveHost = s_regions[0].Host;

    QoUserInfo? m_User;

    protected override void Start()
    {
        input_channel = SceneObject.Find("Canvas/channel")?.GetComponent<InputField>();
        dropdown = SceneObject.Find("Canvas/Dropdown")?.GetComponent<Dropdown>();
        dropdown?.ValueChanged.Add(GetValue);
        Sdk.OnLogin += OnLogin;
        Sdk.OnLogout += OnLogout;
        Sdk.OnSwitchAccount += OnSwitchAccount;
        Sdk.OnBindAccount += OnBindAccount;
        Sdk.OnLimitNotify += OnLimitNotify;
        Sdk.OnGetVarifiedInfo += OnGetVarifiedInfo;
    }

    protected override void OnDestroy()
    {
        Sdk.OnLogin -= OnLogin;
        Sdk.OnLogout -= OnLogout;
        Sdk.OnSwitchAccount -= OnSwitchAccount;
        Sdk.OnBindAccount -= OnBindAccount;
        Sdk.OnLimitNotify -= OnLimitNotify;
        Sdk.OnGetVarifiedInfo -= OnGetVarifiedInfo;
    }

    string Channel => input_channel?.Text ?? "";

    public void login()
    {
        Debuger.Log("点击登录测试 ： " + Channel);   // "login test"
        if (Channel.Length > 0) Sdk.Login(Channel);
    }

    public void logout()
    {
        Say(nameof(logout));
        Sdk.Logout();
    }

    public void switchAccount()
    {
        Say(nameof(switchAccount));
        Sdk.SwitchAccount(Channel);
    }

    public void varifyNameInfo()
    {
        Say(nameof(varifyNameInfo));
        Sdk.GetVerifiedInfo();
    }

    public void validateToken()
    {
        Say($"{Channel}, validateToken:{serveHost}");
        if (Channel.Length > 0 && m_User != null) StartRoutine(Validate(m_User));
    }

    IEnumerator Validate(QoUserInfo user)
    {
        Say("开始验证Token"); // "now the token is checked"
        var form = new Dictionary<string, string?>
        {
            ["channelToken"] = user.channelToken, ["channelName"] = Channel, ["appid"] = ApplicationId, ["qamToken"] = user.qamToken,
        };
        string body = string.Join('&', form.Select(static field => $"{field.Key}={Uri.EscapeDataString(field.Value ?? "")}"));
        WebAnswer? answer = null;
        Web.Post(serveHost + "api/validate", Encoding.UTF8.GetBytes(body), "application/x-www-form-urlencoded", 30, a => answer = a);
        yield return new WaitUntil(() => answer != null);
        Tell("Status Code: ", answer!.Value.Status);
        if (answer.Value.Status == 200) Log.Info(answer.Value.Text);
    }

    public void GetValue(int index)
    {
        Say("validateToken ： " + index);
        if (index < 0 || index >= s_regions.Length) return;
        Log.Info("区域：" + s_regions[index].Name);   // "region"
        serveHost = s_regions[index].Host;
    }

    void OnLogin(object? sender, AccountEventArgs e)
    {
        Tell("OnLogin States: ", e.States);
        if (e.UserInfo == null) return;
        Log.Info("OnLogin UserInfo: " + WithoutTokens(e.UserInfo));
        m_User = e.UserInfo;
        Sdk.SubmitRoleData(new() { userID = "001", userName = "name", level = "0", gameZoneId = "0", gameZoneName = "0", type = "enterServer" });
    }

    void OnLogout(object? sender, AccountEventArgs e) => Tell("OnLogout ", e.States);

    void OnSwitchAccount(object? sender, AccountEventArgs e)
    {
        Tell("OnSwitchAccount States: ", e.States);
        if (e.UserInfo != null) Log.Info("OnSwitchAccount: " + WithoutTokens(e.UserInfo));
    }

    void OnBindAccount(object? sender, BindAccountEventArgs e) => Tell("OnBindAccount States: ", e.States);

    void OnLimitNotify(object? sender, LimitNotifyEventArgs e)
    {
        Log.Info("onLimitNotify info: " + e.NotifyInfo?.message);
        Log.Info("onLimitNotify: " + (e.NotifyInfo == null ? "" : SdkJson.Write(e.NotifyInfo)));
    }

    void OnGetVarifiedInfo(object? sender, VerifiedEventArgs e) =>
        Tell("OnGetVarifiedInfo  isVarified:", e.Varified, " Adult:", e.Adult, "  Age:", e.Age);

    /// <summary>Replaces the tokens, because anybody who finds them in a log could log in with them.</summary>
    static string WithoutTokens(QoUserInfo user) => SdkJson.Write(new QoUserInfo
    {
        channelUserName = user.channelUserName, channelName = user.channelName, headimgurl = user.headimgurl, expireTime = user.expireTime,
        channelToken = "…", qamToken = "…",
    });
}
