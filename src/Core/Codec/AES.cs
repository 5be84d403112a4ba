using System.Security.Cryptography;
using System.Text;

/// <summary>AES-128 in CBC mode with PKCS#7 padding; key and initialisation vector are texts.</summary>
public static class AES
{
    public static byte[] AESEncrypt(byte[] buffer, string password, string ivector)
    {
        using var cipher = Cipher(password);
        return cipher.EncryptCbc(buffer, GetByte(ivector, 16));
    }

    /// <summary>Throws a CryptographicException when the buffer isn't made of whole blocks of 16 bytes, or its padding is wrong.</summary>
    public static byte[] AESDecrypt(byte[] buffer, string password, string ivector)
    {
        using var cipher = Cipher(password);
        return cipher.DecryptCbc(buffer, GetByte(ivector, 16));
    }

    /// <summary>Returns the text's UTF-8 bytes, cut or filled with zeros to this length.</summary>
    public static byte[] GetByte(string s, int length)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(s);
        Array.Resize(ref bytes, length);
        return bytes;
    }

    static Aes Cipher(string password)
    {
        var cipher = Aes.Create();
        cipher.Key = GetByte(password, 16);
        return cipher;
    }
}
