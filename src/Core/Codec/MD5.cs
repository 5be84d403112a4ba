using System.Text;

namespace QoCore;

/// <summary>Gives the digest as 32 lower-case hexadecimal characters.</summary>
public static class MD5
{
    public static string GetMD5(string message) => GetMD5(Encoding.UTF8.GetBytes(message));

    public static string GetMD5(byte[] bytes) => Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(bytes));

    /// <summary>Reads the file from its current position to its end.</summary>
    public static string GetMD5(FileStream file) => Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(file));
}
