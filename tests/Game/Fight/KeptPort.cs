using System.Net;
using System.Net.Sockets;

/// <summary>Of the loopback address, for servers that go away and come back to it: no other process of the tests takes it meanwhile.</summary>
sealed class KeptPort : IDisposable
{
    /// <summary>Below those that the system gives to any connection.</summary>
    const int First = 20_000;

    /// <summary>Servers use TCP; whoever has the same number of UDP may do so.</summary>
    Socket? _claim;

    public int Number { get; } = First;

    public KeptPort()
    {
        // Claimed first, because the look at a port that another test keeps would be in the way of its servers when they come back.
        while (!Claim() || !IsFree()) Number++;
    }

    bool Claim()
    {
        _claim?.Dispose();
        _claim = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        return Works(() => _claim.Bind(new IPEndPoint(IPAddress.Loopback, Number)));
    }

    /// <summary>Of others, who claim nothing.</summary>
    bool IsFree() => Works(() =>
    {
        using var probe = new TcpListener(IPAddress.Loopback, Number);
        probe.Start();
    });

    static bool Works(Action action)
    {
        try { action(); }
        catch (SocketException e) when (e.SocketErrorCode == SocketError.AddressAlreadyInUse) { return false; }
        return true;
    }

    public void Dispose() => _claim?.Dispose();
}
