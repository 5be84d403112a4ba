using System.Net;
using System.Net.Sockets;

public class GameFuncUtils : HashObject
{
    /// <summary>An id made of player, device and time, which is new in each second.</summary>
    public string GetSessionId() =>
        FormattableString.Invariant($"{App.ModelManager.GetModel<PlatUserModel>().Uid}_{Engine.Host.Current.DeviceId}_{DateUtil.TimeStamp}");

    /// <summary>The address of this device in its network, or an empty text.</summary>
    public string GetHostIPv4()
    {
        try { return Dns.GetHostAddresses(Dns.GetHostName()).FirstOrDefault(a => a.AddressFamily == AddressFamily.InterNetwork)?.ToString() ?? ""; }
        catch (SocketException) { return ""; }
    }
}
