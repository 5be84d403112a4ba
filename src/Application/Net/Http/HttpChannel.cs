namespace QoCore;

/// <summary>One request to the game server. It may be sent several times, but it's completed only once.</summary>
public sealed class HttpChannel
{
    const int Resends = 2;

    readonly string m_Url, m_Method;
    readonly JsonMap m_Param;
    readonly QOHeader m_Header;
    readonly HttpResponseHandler m_Handler;
    readonly HttpPriority m_Priority;
    readonly Action m_OnAsking;
    readonly Action<HttpChannel, int, object?> m_Callback;
    readonly List<object?> bodyDatas;
    int m_RetryCount;
    bool m_Dropped;

    public HttpChannel(string url, string method, JsonMap parameters, QOHeader header, HttpResponseHandler handler, HttpPriority priority,
        Action onAsking, Action<HttpChannel, int, object?> callback)
    {
        m_Url = url;
        m_Method = method;
        m_Param = parameters;
        m_Header = header;
        m_Handler = handler;
        m_Priority = priority;
        m_OnAsking = onAsking;
        m_Callback = callback;
        bodyDatas = [new JsonMap { ["method"] = method, ["params"] = parameters }];
    }

    public string Method => m_Method;
    public string Url => m_Url;
    public HttpPriority Priority => m_Priority;

    /// <summary>Whether the player is now being asked if the request shall be sent again.</summary>
    public bool IsAsking { get; private set; }

    /// <summary>How long the latest try took, in milliseconds.</summary>
    public int CostMs { get; private set; }

    /// <summary>The signature of the latest try.</summary>
    public string Sig { get; private set; } = "";

    public void Drop() => m_Dropped = true;

    /// <summary>Makes a new body for each try, because the common header may have changed since the last one.</summary>
    public void Send()
    {
        LogUtil.Instance?.Log(this, "Before Send ", m_Method);
        string body;
        try
        {
            body = FormatRequestData();
        }
        catch (Exception e)
        {
            LogUtil.Error(this, "request cannot be written:", m_Method, e.Message);
            Complete(500, e.Message);
            return;
        }
        float start = Time.Now;
        App.HttpRequest.Send(m_Url, body, (success, text) =>
        {
            if (m_Dropped) return;
            CostMs = (int)((Time.Now - start) * 1000);
            if (success) DoResponse(text);
            else DoError(text);
        });
    }

    public string FormatRequestData()
    {
        var header = m_Header.HeaderData;
        header["sig"] = Sig = RequestSignature.Sign(header, m_Param, m_Method, m_Header.SecretKey);
        return QOJson.Encode(new List<object?> { header, bodyDatas });
    }

    void DoResponse(string text)
    {
        var answer = new HttpAnswer();
        try
        {
            answer.Read(text, m_Method);
            m_Handler.DidResponseHeader(answer.Header);
            if (answer.ErrCode != 0) m_Handler.OnResponseError(answer.ErrCode, this);
            else if (answer.RetCode != Codes.Success) m_Handler.onResponseMethodError(answer.RetCode, answer.Result);
            else
            {
                m_Handler.OnResponseInfoSuccess(answer.Info);
                if (answer.ChangeInfo != null) m_Handler.OnResponseChangeInfo(answer.ChangeInfo);
                m_Handler.OnResponseAfterAllInfoUpdate(answer.Info, answer.ChangeInfo);
            }
            answer.Result["CostMs"] = CostMs;
        }
        catch (Exception e)
        {
            // The stack trace is only logged for faults of the game, not for unreadable answers of the server.
            LogUtil.Error(this, "httpchannel response error:", m_Method,
                e is FormatException or System.Text.Json.JsonException ? e.Message : e.ToString());
        }
        Complete(answer.ErrCode, answer.Result);
    }

    void DoError(string response)
    {
        if (++m_RetryCount <= Resends)
        {
            Send();
            return;
        }
        LogUtil.Instance?.Warn(this, "Send Fail", m_Method, response);
        if (m_Priority == HttpPriority.Low)
        {
            GiveUp(response);
            return;
        }
        Ask(true);
        AskRetry(response);
    }

    void Ask(bool on)
    {
        IsAsking = on;
        m_OnAsking();
    }

    /// <summary>Asks the player whether to try again or to end the game, because nothing else can be done without the server.</summary>
    void AskRetry(string response)
    {
        var texts = App.LocalizeManager;
        var box = new MessageBoxParam
        {
            Message = App.GlobalData.TakeNotice() is { Length: > 0 } reason ? reason : texts.GetText("http_fail_alert"),
            BtnYesText = texts.GetText("http_fail_retry"), BtnNoText = texts.GetText("http_fail_quit"),
            Callback = again =>
            {
                if (again) SendAgain();
                else Host.Current.Quit();
            },
            Unanswered = () => AskRetry(response),
        };
        MessageBoxUI.Show(box).Catch(_ => GiveUp(response));   // if the box can't be shown, nobody answers it, and the queue would wait for ever
    }

    void SendAgain()
    {
        if (m_Dropped) return;
        m_RetryCount = 0;
        Ask(false);
        Send();
    }

    void GiveUp(string response)
    {
        if (m_Dropped) return;
        m_Handler.OnResponseError(404, this);
        Complete(500, response);
    }

    void Complete(int code, object? value)
    {
        if (!m_Dropped) m_Callback(this, code, value);
    }
}
