using RoRid.Api;

/// <summary>Tries the SDK's analytics and the player's consent to them.</summary>
public sealed class dcScenes : TopicScene
{
    public void agreeConsent()
    {
        Say("同意隐私"); // "agrees to the privacy terms"
        Sdk.SetConsent(true);
    }

    public void disAgreeConsent()
    {
        Say("拒绝"); // "refuses the privacy terms"
        Sdk.SetConsent(false);
    }

    public void getInfo()
    {
        Say("GetDcCommonInfo:" + Sdk.GetDcCommonInfo());
        Say("GetDcCommonInfo:" + Sdk.GetCachePath());
    }

    public void enterServer() => Submit("enterServer");
    public void lvlUp() => Submit("levelUp");
    public void createRole() => Submit("createRole", "11111111");

    static void Submit(string type, string? created = null) =>
        Sdk.SubmitRoleData(new()
        {
            userID = "111", userName = "name", level = "111", gameZoneId = "0", gameZoneName = "0", type = type, roleCTime = created,
        });
}

public sealed class paymentScenes : TopicScene
{
    protected override void Start()
    {
        Sdk.OnPayResult += OnPayResult;
        Sdk.OnQueryMissOrder += OnQueryMissOrder;
        Sdk.OnQueryPurchaseHistory += OnHistory;
        Sdk.OnQueryAllProducts += OnQueryAllProducts;
    }

    protected override void OnDestroy()
    {
        Sdk.OnPayResult -= OnPayResult;
        Sdk.OnQueryMissOrder -= OnQueryMissOrder;
        Sdk.OnQueryPurchaseHistory -= OnHistory;
        Sdk.OnQueryAllProducts -= OnQueryAllProducts;
    }

    public void CallPay()
    {
        string channel = Written("channel"), goods = Written("goodsId");
        Debuger.Log("点击支付测试 channelName： " + channel);   // "payment test"
        Debuger.Log("点击支付测试 goodsId: " + goods);
        if (channel.Length == 0 || goods.Length == 0) return;
        Sdk.CallPay(new()
        {
            goodsId = goods, price = "0.01", name = TestWords.Legible("金币", "Coins"), desc = "100个金币", channelName = channel, developerPayload = "developerPayload",
            gameEnvId = "1",
            gameHeaderPayload = new() { ["aaa"] = "bbb", ["ccc"] = "dddd" }, goodsDetail = [new() { item_id = "111", item_cnt = 1 }],
        });
    }

    public void QueryAllProducts()
    {
        Say("QueryAllProducts....");
        Sdk.QueryAllProducts();
    }

    public void OnQueryPurchaseHistory()
    {
        Say("OnQueryPurchaseHistory....");
        Sdk.QueryPurchaseHistory();
    }

    void OnPayResult(object? sender, PayEventArgs e)
    {
        Tell("OnPayResult States: ", e.States);
        Log.Info("OnPayResult OrderId: " + e.OrderId);
        Log.Info("OnPayResult Message: " + e.Message);
        if (e.PaymentExtend != null) Log.Info("OnPayResult PaymentExtend: " + e.PaymentExtend.expiryMillis);
    }

    void OnQueryMissOrder(object? sender, ProductInfosEventArgs e) => List("onQueryMissOrder : ", "onQueryMissOrder  QoProductInfo ", e);
    void OnHistory(object? sender, ProductInfosEventArgs e) => List("onQueryPurchaseHistory : ", "onQueryPurchaseHistory  QoProductInfo ", e);
    void OnQueryAllProducts(object? sender, ProductInfosEventArgs e) => List("OnQueryAllProducts  ", "OnQueryAllProducts  QoProductInfo ", e);

    static void List(string count, string each, ProductInfosEventArgs e)
    {
        var products = e.ProductInfos ?? [];
        Tell(count, products.Length);
        foreach (var product in products) Log.Info(each + SdkJson.Write(product));
    }
}

public sealed class shareScenes : TopicScene
{
    protected override void Start() => Sdk.OnShareResult += OnShareResult;

    protected override void OnDestroy() => Sdk.OnShareResult -= OnShareResult;

    public void ShareTo()
    {
        if (Written("shareType") is { Length: > 0 } type)
            Sdk.ShareTo(new() { shareType = type, shareContent = "shareContent", shareTitle = "sharetitle", targetUrl = "https://share.example/" });
    }

    void OnShareResult(object? sender, ShareEventArgs e) => Tell("OnShareResult  ", e.States);
}

public sealed class utilsScenes : TopicScene
{
    protected override void Start()
    {
        Sdk.OnExitGame += OnExitGame;
        Sdk.OnRequestPermissionResult += OnRequestPermissionResult;
        Sdk.OnNotificationResult += OnNotificationResult;
        Sdk.OnUpdateResult += OnUpdateResult;
    }

    protected override void OnDestroy()
    {
        Sdk.OnExitGame -= OnExitGame;
        Sdk.OnRequestPermissionResult -= OnRequestPermissionResult;
        Sdk.OnNotificationResult -= OnNotificationResult;
        Sdk.OnUpdateResult -= OnUpdateResult;
    }

    public void ShowCommunity() => Sdk.ShowCommunity(new()
    {
        gold = "11", silver = "111", roleavatar = "https://pictures.example/avatar.png", roleid = "111111", rolesid = "0", vip = "1",
        uver = new string('0', 32), ext = "",
    });

    public void OpenStoreReview()
    {
        Say("OpenStoreReview....");
        Sdk.OpenStoreReview();
    }

    public void RequestPermissions()
    {
        Say("RequestPermissions....");
        string[] wanted = [Qopermissions.READ_EXTERNAL_STORAGE, Qopermissions.WRITE_EXTERNAL_STORAGE];
        bool granted = Sdk.HasPermissions(wanted);
        Debuger.Log($"权限 ：{string.Join(',', wanted)} 是否授权：{granted}");   // "permission, whether it was given"
        if (granted) Sdk.OpenSettingAuthorization();
        else Sdk.RequestPermissions(wanted);
    }

    /// <summary>Logs an error, to test whether it reaches the SDK's log collector.</summary>
    public void LogCenter()
    {
        Say("LogCenter....");
        Log.Error("test  log error");
    }

    public void GameUpdate()
    {
        Say("GameUpdate....");
        Sdk.GameUpdate(false, "https://download.example/game.apk");
    }

    public void OpenWebPage()
    {
        Say("OpenWebPage....");
        Sdk.ShowWebPage("https://pages.example/", "portrait");
    }

    void OnExitGame(object? sender, ExitEventArgs e) => Tell("OnExitGame  ", e.States);
    void OnRequestPermissionResult(object? sender, PermissionEventArgs e) => Tell("onRequestPermissionResult  ", e.States);
    void OnNotificationResult(object? sender, NotifyEventArgs e) => Log.Info("OnNotificationResult  " + e.Message);
    void OnUpdateResult(object? sender, UpdateEventArgs e) => Tell("OnUpdateResult  ", e.States, "  ", e.Progress);
}
