using System.Text;

using System.Text.Json;

namespace QoCore;

/// <summary>What client and fight server must agree on. It is in Global/FightServer.json.</summary>
public sealed class FightSettings
{
    public string Key { get; set; } = "";
    public string IV { get; set; } = "";
    public string UniqueToken { get; set; } = "";
}

/// <summary>
/// A message on its way between client and fight server: first the length as a varint, then the encrypted message as base64 text. Recorded fights are
/// encrypted with the same key.
/// </summary>
public static class FightFrame
{
    public static FightSettings Settings { get; private set; } = new();

    public static void Load(string settingsFile) =>
        Settings = JsonSerializer.Deserialize<FightSettings>(File.ReadAllText(settingsFile))
            ?? throw new InvalidDataException(settingsFile + " is empty");

    public static byte[] Pack(byte[] message)
    {
        var text = Convert.ToBase64String(Encrypt(message));
        int prefix = VarintUtil.ComputeRawVarint32Size(text.Length);
        var frame = new byte[prefix + text.Length];
        VarintUtil.WriteRawVarint32(text.Length, prefix).CopyTo(frame, 0);
        Encoding.ASCII.GetBytes(text, frame.AsSpan(prefix));
        return frame;
    }

    /// <summary>
    /// Reads what follows the length in a frame. Throws <see cref="FormatException"/> or a cryptographic exception if the bytes aren't a frame.
    /// </summary>
    public static byte[] Unpack(byte[] text) => Decrypt(Convert.FromBase64String(Encoding.ASCII.GetString(text)));

    public static byte[] Encrypt(byte[] plain) => AES.AESEncrypt(plain, Settings.Key, Settings.IV);

    public static byte[] Decrypt(byte[] cipher) => AES.AESDecrypt(cipher, Settings.Key, Settings.IV);
}
