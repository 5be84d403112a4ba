using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Xunit;

namespace NetTests;

public sealed class LoopbackTests
{
    sealed class Listener : SocketResponseHandler
    {
        public readonly BlockingCollection<string> Heard = [];

        public void OnConnectSuccess(string msg) => Heard.Add(msg);
        public void OnConnectError(string msg) => Heard.Add(msg);
        public void OnConnectClose(string msg) => Heard.Add(msg);
        public void OnReceiveMessage(byte[] bodyData) => Heard.Add($"{bodyData.Length} bytes");

        public string Next() => Heard.TryTake(out var heard, 5000) ? heard : "nothing";
    }

    [Fact]
    public void TheTestServerTalksAndListensAgain()
    {
        var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        int port = ((IPEndPoint)free.LocalEndpoint).Port;
        free.Stop();

        var listener = new Listener();
        var server = new ServerSocketChannel("127.0.0.1", port, listener);
        Assert.Equal("SOCKET_CONNECT", listener.Next());
        using (var client = new TcpClient("127.0.0.1", port))
        {
            client.GetStream().Write([3, 0, 0, 0, 1, 2, 3, 0, 0, 0, 0]);
            Assert.Equal("3 bytes", listener.Next());
            Assert.Equal("0 bytes", listener.Next());
            server.SendMessage([9]);
            var answer = new byte[5];
            client.GetStream().ReadExactly(answer);
            Assert.Equal([1, 0, 0, 0, 9], answer);
        }
        Assert.Equal("SOCKET_START_RECONNECT,SOCKET_RECONNECT", string.Join(",", new[] { listener.Next(), listener.Next() }.Order().Reverse()));
        using var again = new TcpClient("127.0.0.1", port);
        again.GetStream().Write([0, 0, 0, 0]);
        Assert.Equal("0 bytes", listener.Next());
        server.CloseChannel();   // before the client closes: otherwise the server's thread could log the lost connection during another test
    }
}
