using System.Net;
using System.Net.Sockets;

/// <summary>A port of the loopback address for servers that stop and start again. No other test process takes it meanwhile.</summary>
sealed class KeptPort : IDisposable
{
    /// <summary>Below the ports that the system gives to connections.</summary>
    const int First = 20_000;

    /// <summary>Holds the port's number in UDP, because the servers need it in TCP.</summary>
    Socket? _claim;

    public int Number { get; } = First;

    public KeptPort()
    {
        // The port is claimed before it is tried. Otherwise the trial could take the port of another test just when its servers start again.
        while (!Claim() || !IsFree()) Number++;
    }

    bool Claim()
    {
        _claim?.Dispose();
        _claim = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        return Works(() => _claim.Bind(new IPEndPoint(IPAddress.Loopback, Number)));
    }

    /// <summary>Asks the system, because other programs use ports without claiming them.</summary>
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
