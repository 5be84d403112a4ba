namespace QoCore;

/// <summary>Is told what happens on a connection to the fight server. All calls come on the main thread.</summary>
public interface SocketResponseHandler
{
    void OnConnectSuccess(string msg);

    /// <summary>Gets one message, which is decrypted but not parsed yet.</summary>
    void OnReceiveMessage(byte[] bodyData);

    /// <summary>An attempt to connect has failed. The text, one of <see cref="SocketConst"/>, says whether another attempt follows.</summary>
    void OnConnectError(string msg);

    void OnConnectClose(string msg);
}
