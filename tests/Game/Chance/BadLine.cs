using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

/// <summary>
/// A bad network line between games and a server: data comes late, and the line stands still at times or breaks off. The seed decides what happens to
/// each connection.
/// </summary>
sealed class BadLine : IDisposable
{
    /// <summary>Possible standstills in seconds. In the two longest ones the game gives the connection up.</summary>
    static readonly double[] s_stalls = [0.3, 0.3, 1, 1, 3, 7, 40];

    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly int _target, _seed;
    readonly double _troubleEvery;
    readonly Action<Memory<byte>> _change;
    int _connections, _cuts, _stalls;

    /// <param name="troubleEvery">Average seconds between two standstills or breaks.</param>
    /// <param name="change">Sees all that the server sends, and may write something else of the same length.</param>
    public BadLine(int target, int seed, double troubleEvery, Action<Memory<byte>>? change = null)
    {
        (_target, _seed, _troubleEvery, _change) = (target, seed, troubleEvery, change ?? (_ => { }));
        _listener.Start();
        _ = Accept();
    }

    public int Port => ((IPEndPoint)_listener.LocalEndpoint).Port;
    public int Cuts => _cuts;
    public int Stalls => _stalls;

    async Task Accept()
    {
        try
        {
            while (true) _ = new Connection(this, new(_seed + _connections++)).Carry(await _listener.AcceptTcpClientAsync());
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException or InvalidOperationException) { }
    }

    public void Dispose() => _listener.Dispose();

    sealed class Connection(BadLine line, Random chance)
    {
        readonly Lock _gate = new();
        readonly int _delay = chance.Next(5, 120);
        long _nextTrouble = Later(chance, line._troubleEvery), _standsUntil;

        static long Later(Random chance, double seconds) => Stopwatch.GetTimestamp() + (long)(-Math.Log(1 - chance.NextDouble()) * seconds * Stopwatch.Frequency);

        public async Task Carry(TcpClient game)
        {
            using (game)
            using (var server = new TcpClient { NoDelay = true })
                try
                {
                    game.NoDelay = true;
                    await server.ConnectAsync(IPAddress.Loopback, line._target);
                    await await Task.WhenAny(Pump(game, server, _ => { }), Pump(server, game, line._change));
                }
                catch (Exception e) when (e is IOException or SocketException or ObjectDisposedException) { }
        }

        /// <summary>Carries data in one direction until the connection ends.</summary>
        async Task Pump(TcpClient from, TcpClient to, Action<Memory<byte>> change)
        {
            var buffer = new byte[1 << 17];
            while (await from.GetStream().ReadAsync(buffer) is > 0 and var count)
            {
                change(buffer.AsMemory(0, count));
                await Task.Delay(_delay);
                if (MeetsTrouble()) return;
                while (StandsFor is > 0 and var wait) await Task.Delay(wait);
                await to.GetStream().WriteAsync(buffer.AsMemory(0, count));
            }
        }

        int StandsFor
        {
            get { lock (_gate) return (int)Math.Ceiling(Stopwatch.GetElapsedTime(Stopwatch.GetTimestamp(), _standsUntil).TotalMilliseconds); }
        }

        /// <summary>Lets the line stand still or break off from time to time. Returns true if it breaks off now.</summary>
        bool MeetsTrouble()
        {
            lock (_gate)
            {
                if (Stopwatch.GetTimestamp() < _nextTrouble) return false;
                _nextTrouble = Later(chance, line._troubleEvery);
                if (chance.Next(3) == 0)
                {
                    Interlocked.Increment(ref line._cuts);
                    return true;
                }
                Interlocked.Increment(ref line._stalls);
                _standsUntil = Stopwatch.GetTimestamp() + (long)(s_stalls[chance.Next(s_stalls.Length)] * Stopwatch.Frequency);
                return false;
            }
        }
    }
}
