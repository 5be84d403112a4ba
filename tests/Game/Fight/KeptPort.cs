using System.Net;
using System.Net.Sockets;

/// <summary>Of the loopback address, for servers that go away and come back to it: no other process of the tests takes it meanwhile.</summary>
sealed class KeptPort : IDisposable
{
    /// <summary>Below those that the system gives to any connection.</summary>
    const int First = 20_000;

    /// <summary>Servers use TCP; whoever has the same number of UDP may do so.</summary>
    readonly Socket _claim = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);

    public int Number { get; } = First;

    public KeptPort()
    {
        while (!IsFree() || !Claim()) Number++;
    }

    bool Claim() => Works(() => _claim.Bind(new IPEndPoint(IPAddress.Loopback, Number)));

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

    public void Dispose() => _claim.Dispose();
}
