using System.Net;
using System.Net.Http.Headers;

namespace Engine;

/// <summary>HTTP requests. They complete on the main thread, but never inside the call that started them.</summary>
public static partial class Web
{
    static readonly HttpClient s_client = new(new SocketsHttpHandler { Proxy = new ProxyForOthers() }) { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>
    /// Uses no proxy for servers on the player's own machine. A proxy can't reach them, but many networks set one for all addresses.
    /// </summary>
    sealed class ProxyForOthers : IWebProxy
    {
        public ICredentials? Credentials { get => HttpClient.DefaultProxy.Credentials; set => HttpClient.DefaultProxy.Credentials = value; }

        public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);

        public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
    }

    /// <summary>Status 0 means that the connection failed or took too long. The answer's <see cref="WebAnswer.Error"/> then has the reason.</summary>
    public static void Post(string url, byte[] body, string contentType, float timeoutSeconds,
        Action<WebAnswer> done, IReadOnlyDictionary<string, string>? headers = null) =>
        Send(() =>
        {
            var request = new HttpRequestMessage(HttpMethod.Post, url) { Content = new ByteArrayContent(body) };
            request.Content.Headers.ContentType = MediaTypeHeaderValue.Parse(contentType);
            foreach (var (name, value) in headers ?? new Dictionary<string, string>()) request.Headers.TryAddWithoutValidation(name, value);
            return request;
        }, timeoutSeconds, done);

    public static void Get(string url, float timeoutSeconds, Action<WebAnswer> done) =>
        Send(() => new HttpRequestMessage(HttpMethod.Get, url), timeoutSeconds, done);

    /// <summary>Writes a temporary file and renames it when it is complete. Stops with an error after more bytes than the largest size.</summary>
    public static WebDownload Download(string url, string toFile, long largest = long.MaxValue, float timeoutSeconds = 10)
    {
        var (download, asker) = (new WebDownload(), Host.Current);
        _ = Task.Run(async () =>
        {
            string error = "";
            try { await Fetch(url, toFile, largest, timeoutSeconds, download).ConfigureAwait(false); }
            catch (Exception e) { error = Reason(e); }
            Tell(asker, () =>
            {
                download.Error = error;
                download.IsDone = true;
            });
        });
        return download;
    }

    /// <summary>Works on another thread, because the very first request takes as long as three frames.</summary>
    static void Send(Func<HttpRequestMessage> make, float timeoutSeconds, Action<WebAnswer> done)
    {
        var asker = Host.Current;
        _ = Task.Run(async () =>
        {
            WebAnswer answer;
            try
            {
                using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(timeoutSeconds));
                using var request = make();
                using var response = await s_client.SendAsync(request, limit.Token).ConfigureAwait(false);
                answer = new((int)response.StatusCode, await response.Content.ReadAsByteArrayAsync(limit.Token).ConfigureAwait(false), "");
            }
            catch (Exception e) { answer = new(0, [], Reason(e)); }
            Tell(asker, () => done(answer));
        });
    }

    /// <summary>Drops the answer if another host runs by now, because the request belonged to the previous game.</summary>
    static void Tell(Host asker, Action action) => Host.Post(() =>
    {
        if (Host.Current == asker) action();
    });

    /// <summary>The time-out starts again whenever bytes arrive.</summary>
    static async Task Fetch(string url, string toFile, long largest, float timeoutSeconds, WebDownload download)
    {
        var patience = TimeSpan.FromSeconds(timeoutSeconds);
        using var limit = new CancellationTokenSource(patience);
        using var response = await s_client.GetAsync(url, HttpCompletionOption.ResponseHeadersRead, limit.Token).ConfigureAwait(false);
        response.EnsureSuccessStatusCode();
        long? length = response.Content.Headers.ContentLength;
        string beside = toFile + ".part";
        await using (var from = await response.Content.ReadAsStreamAsync(limit.Token).ConfigureAwait(false))
        await using (var to = File.Create(beside))
        {
            var buffer = new byte[1 << 16];
            for (int read; (read = await from.ReadAsync(buffer, limit.Token).ConfigureAwait(false)) > 0;)
            {
                if (download.Cancelled) throw new OperationCanceledException("cancelled");
                await to.WriteAsync(buffer.AsMemory(0, read), limit.Token).ConfigureAwait(false);
                download.Bytes += read;
                if (download.Bytes > largest) throw new InvalidDataException($"it is larger than the {largest} bytes that were announced");
                if (length > 0) download.Progress = (float)((double)download.Bytes / length.Value);
                limit.CancelAfter(patience);
            }
        }
        AtomicFile.Replace(toFile, beside);
    }

    static string Reason(Exception e) => e is OperationCanceledException and not { Message: "cancelled" } ? "timeout" : e.Message;
}

public readonly record struct WebAnswer(int Status, byte[] Body, string Error)
{
    public bool Ok => Status is >= 200 and < 400;
    public string Text => System.Text.Encoding.UTF8.GetString(Body);
}

public sealed class WebDownload : AsyncOperation
{
    public long Bytes { get; internal set; }

    /// <summary>Empty if nothing went wrong.</summary>
    public string Error { get; internal set; } = "";
    public void Cancel() => Cancelled = true;
    internal bool Cancelled { get; private set; }
}
