using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Server;

/// <summary>
/// Carries the inputs of two players to each other. The game server opens a room for every match. Both clients simulate the same fight; this server
/// only decides in which logic frame an input counts. Players log in with the digest of the secret that the game server has given them, and can only
/// enter their own room.
/// </summary>
public sealed class FightServer : IDisposable
{
    readonly TcpListener m_Listener;
    readonly ConcurrentDictionary<long, FightRoom> m_Rooms = new(); // by the player's uid

    public FightServer(IPAddress address, int port = 0)
    {
        m_Listener = new TcpListener(address, port);
        m_Listener.Start();
        _ = Accept();
    }

    public int Port => ((IPEndPoint)m_Listener.LocalEndpoint).Port;

    /// <summary>Lets the room's players in. A player who is still in another fight leaves that one.</summary>
    public void Open(FightRoom room)
    {
        foreach (var player in room.Players)
        {
            if (m_Rooms.TryGetValue(player.Uid, out var earlier)) earlier.Abandon(player.Uid);
            m_Rooms[player.Uid] = room;
        }
        room.Closed += () => Close(room);
    }

    void Close(FightRoom room)
    {
        room.Stop();
        foreach (var player in room.Players) m_Rooms.TryRemove(new(player.Uid, room));
    }

    internal FightRoom? RoomOf(long uid) => m_Rooms.GetValueOrDefault(uid);

    async Task Accept()
    {
        try
        {
            while (true) _ = new FightClient(this, await m_Listener.AcceptTcpClientAsync()).Run();
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException or InvalidOperationException) { }
    }

    public void Dispose()
    {
        m_Listener.Dispose();
        foreach (var room in m_Rooms.Values) room.Stop();
    }
}
