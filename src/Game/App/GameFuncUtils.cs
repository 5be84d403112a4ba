using System.Net;
using System.Net.Sockets;

public class GameFuncUtils : HashObject
{
    /// <summary>The address of this device in its network, or nothing.</summary>
    public string GetHostIPv4()
    {
        try { return Dns.GetHostAddresses(Dns.GetHostName()).FirstOrDefault(a => a.AddressFamily == AddressFamily.InterNetwork)?.ToString() ?? ""; }
        catch (SocketException) { return ""; }
    }
}
