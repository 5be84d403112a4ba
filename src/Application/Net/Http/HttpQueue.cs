namespace QoCore;

/// <summary>Sends one request at a time. The next one is sent after the callback of the one before.</summary>
public sealed class HttpQueue(QOHeader header)
{
    readonly Queue<HttpChannel> m_Channels = new();
    HttpChannel? m_InFlight;

    /// <summary>
    /// The page manager's Era in which touches were blocked, or null if they aren't blocked. A relaunch begins a new Era, in which nothing is blocked
    /// yet.
    /// </summary>
    object? m_Covered;

    public void AddChannel(string url, string method, JsonMap parameters, HttpResponseHandler handler, HttpPriority priority,
        Action<int, object?> callback) =>
        AddHttpChannel(new HttpChannel(url, method, parameters, header, handler, priority, Cover, (channel, code, value) =>
        {
            try
            {
                callback(code, value);
            }
            finally
            {
                OnHttpChannelComplete(channel);
            }
        }));

    void AddHttpChannel(HttpChannel channel)
    {
        m_Channels.Enqueue(channel);
        Execute();
        Cover();
    }

    void Execute()
    {
        if (m_InFlight != null || !m_Channels.TryDequeue(out var channel)) return;
        m_InFlight = channel;
        header.St++;
        channel.Send();
    }

    void OnHttpChannelComplete(HttpChannel channel)
    {
        if (m_InFlight != channel) return;
        m_InFlight = null;
        Execute();
        Cover();
    }

    /// <summary>
    /// Blocks touches while the player waits for an answer, even if other requests go first, because a second press would send the request twice.
    /// Unblocks them while the player is asked whether to try again.
    /// </summary>
    void Cover()
    {
        var pages = App.GameUIManager;
        bool covers = m_InFlight is { IsAsking: false } && m_Channels.Prepend(m_InFlight).Any(channel => channel.Priority == HttpPriority.High);
        if (covers == (m_Covered == pages.Era)) return;
        m_Covered = covers ? pages.Era : null;
        if (covers) pages.ShowNetWorkMask();
        else pages.HideNetWorkBusy();
    }

    /// <summary>Waiting requests are never sent, and the answer to the current one is ignored.</summary>
    public void Drop()
    {
        m_Channels.Clear();
        m_InFlight?.Drop();
        m_InFlight = null;
    }
}
