using System.Text;

namespace QoCore;

public sealed class HttpRequest : HashObject
{
    /// <summary>In seconds.</summary>
    public float Timeout { get; set; } = 5;

    /// <summary>Calls back on the main thread, with true and the answer's text, or with false and the reason of the failure.</summary>
    public void Send(string url, string data, Action<bool, string> callback)
    {
        LogUtil.Instance?.Log(this, "request url:", url);
        Web.Post(url, Encoding.UTF8.GetBytes(data), "application/json;charset=UTF-8", Timeout, answer =>
            callback(answer.Ok, answer.Ok ? answer.Text : Reason(answer)));
    }

    static string Reason(WebAnswer answer) => answer.Error.Length > 0 ? answer.Error : $"HTTP status {answer.Status}";
}
