namespace QoCore;

/// <summary>Hears of one fight-server connection. All calls come on the main thread, inside the connection's pump.</summary>
public interface SocketResponseHandler
{
    void OnConnectSuccess(string msg);

    /// <summary>One serialized message, deciphered.</summary>
    void OnReceiveMessage(byte[] bodyData);

    /// <summary>An attempt failed; see <see cref="SocketConst"/> for whether another one follows.</summary>
    void OnConnectError(string msg);

    void OnConnectClose(string msg);
}
