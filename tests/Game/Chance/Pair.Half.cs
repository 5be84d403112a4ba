using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

sealed partial class Pair
{
    /// <summary>One of the two players: the process in which he plays, and his line to the game server.</summary>
    sealed partial class Half : IDisposable
    {
        /// <summary>Milliseconds. Enough for a whole brawl and the way home from it.</summary>
        const int LongestOuting = 1_200_000;

        /// <summary>The ids of the duels that the server has told of. Each contains a time and the uids of the persons.</summary>
        readonly HashSet<string> _duels = [];

        readonly Process _process;
        readonly TcpClient _line;
        readonly StreamReader _reader;
        readonly StreamWriter _writer;

        public BadLine GameLine { get; }

        public List<string> Duels
        {
            get { lock (_duels) return [.. _duels]; }
        }

        public Half(Pair pair, int seed, int fightPort)
        {
            byte[] told = PortIs(fightPort), instead = PortIs(pair._fightLine.Port);
            GameLine = new(new Uri(pair._servers.GameUrl).Port, seed, GameTrouble, answer =>
            {
                if (DuelId().Match(Encoding.UTF8.GetString(answer.Span)) is { Success: true } duel)
                    lock (_duels) _duels.Add(duel.Groups[1].Value);
                for (int at; (at = answer.Span.IndexOf(told)) >= 0;) instead.CopyTo(answer.Span[at..]);
            });
            using var listener = new TcpListener(IPAddress.Loopback, 0);
            listener.Start();
            var start = new ProcessStartInfo("dotnet", [typeof(Half).Assembly.Location, "-method", $"{nameof(PairTests)}.{nameof(PairTests.OneOfThem)}"])
            {
                RedirectStandardOutput = true,
            };
            start.Environment[PairedPlayer.Variable] = JsonSerializer.Serialize(new PairedPlayer.Meeting(
                seed, ((IPEndPoint)listener.LocalEndpoint).Port, $"http://127.0.0.1:{GameLine.Port}/game", pair._servers.ContentUrl, pair._folder));
            _process = Process.Start(start)!;
            _process.BeginOutputReadLine();
            _line = listener.AcceptTcpClient();
            _line.ReceiveTimeout = LongestOuting;
            (_reader, _writer) = (new(_line.GetStream()), new(_line.GetStream()) { AutoFlush = true });
        }

        static byte[] PortIs(int port) => Encoding.ASCII.GetBytes($"\"port\":{port}");

        [GeneratedRegex("\"method\":\"fight_.*\"playId\":\"([^\"]+)\"")]
        private static partial Regex DuelId();

        public void Tell(string first) => _writer.WriteLine(first);

        public PairedPlayer.Report Hear() =>
            JsonSerializer.Deserialize<PairedPlayer.Report>(_reader.ReadLine() ?? throw new IOException("he has gone"))!;

        public void Dispose()
        {
            _line.Dispose();
            GameLine.Dispose();
            if (!_process.WaitForExit(10_000)) _process.Kill(entireProcessTree: true);
            _process.Dispose();
        }
    }
}
