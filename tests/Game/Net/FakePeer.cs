using System.Net;
using System.Net.Sockets;
using System.Text;

/// <summary>A server of our own on the loopback address. Each accepted connection is handed to the test's own code, on a thread of its own.</summary>
sealed class FakePeer : IDisposable
{
    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly Action<NetworkStream> _serve;

    public int Port { get; }

    public FakePeer(Action<NetworkStream> serve)
    {
        _serve = serve;
        _listener.Start();
        Port = ((IPEndPoint)_listener.LocalEndpoint).Port;
        new Thread(Accept) { IsBackground = true }.Start();
    }

    void Accept()
    {
        try
        {
            while (true)
            {
                var client = _listener.AcceptTcpClient();
                new Thread(() => Serve(client)) { IsBackground = true }.Start();
            }
        }
        catch (Exception e) when (e is SocketException or InvalidOperationException) { }
    }

    void Serve(TcpClient client)
    {
        using (client)
            try { _serve(client.GetStream()); }
            catch (IOException) { } // the other side has gone
    }

    public void Dispose() => _listener.Dispose();

    /// <summary>
    /// An HTTP server. The function gets a request's address and body and returns the whole answer, or null to close the connection.
    /// </summary>
    public static FakePeer Http(Func<string, string, string?> answer) => new(stream =>
    {
        while (ReadRequest(stream) is var (target, body) && answer(target, body) is { } text) stream.Write(Encoding.UTF8.GetBytes(text));
    });

    public static string Ok(string body) =>
        $"HTTP/1.1 200 OK\r\nContent-Type: application/json\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\n\r\n{body}";

    static (string Target, string Body)? ReadRequest(NetworkStream stream)
    {
        var head = new StringBuilder();
        while (!head.ToString().EndsWith("\r\n\r\n", StringComparison.Ordinal))
        {
            int next = stream.ReadByte();
            if (next < 0) return null;
            head.Append((char)next);
        }
        var lines = head.ToString().Split("\r\n");
        var length = lines.FirstOrDefault(line => line.StartsWith("Content-Length:", StringComparison.OrdinalIgnoreCase))?[15..];
        var body = new byte[int.Parse(length ?? "0")];
        stream.ReadExactly(body);
        return (lines[0].Split(' ')[1], Encoding.UTF8.GetString(body));
    }
}
