using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Server;

/// <summary>
/// Carries the inputs of two players to each other. The game server opens a room for every match; both clients simulate the same fight, and
/// this server only says on which frame an input counts. A player is let in with the digest of the secret that the game server gave him,
/// and only to his own room.
/// </summary>
public sealed class FightServer : IDisposable
{
    readonly TcpListener _listener;
    readonly ConcurrentDictionary<long, FightRoom> _rooms = new(); // by player

    public FightServer(IPAddress address, int port = 0)
    {
        _listener = new TcpListener(address, port);
        _listener.Start();
        _ = Accept();
    }

    public int Port => ((IPEndPoint)_listener.LocalEndpoint).Port;

    /// <summary>From now on its players may come. Who is still in another fight has left that one.</summary>
    public void Open(FightRoom room)
    {
        foreach (var player in room.Players)
        {
            if (_rooms.TryGetValue(player.Uid, out var earlier)) earlier.Abandon(player.Uid);
            _rooms[player.Uid] = room;
        }
        room.Closed += () => Close(room);
    }

    void Close(FightRoom room)
    {
        room.Stop();
        foreach (var player in room.Players) _rooms.TryRemove(new(player.Uid, room));
    }

    internal FightRoom? RoomOf(long uid) => _rooms.GetValueOrDefault(uid);

    async Task Accept()
    {
        try
        {
            while (true) _ = new FightClient(this, await _listener.AcceptTcpClientAsync()).Run();
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException or InvalidOperationException) { }
    }

    public void Dispose()
    {
        _listener.Dispose();
        foreach (var room in _rooms.Values) room.Stop();
    }
}
