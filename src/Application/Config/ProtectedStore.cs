using System.Security.Cryptography;
using System.Text;

/// <summary>Stores secrets on this device. They are encrypted with a key that was made here, and only the user can read the files.</summary>
public static class ProtectedStore
{
    const int NonceSize = 12, TagSize = 16, KeySize = 32;

    static string Folder => Path.Combine(Host.Current.Options.DataFolder, "protected");

    static string PathOf(string key) => Path.Combine(Folder, QoCore.MD5.GetMD5(key));

    public static void Save(string key, string text)
    {
        byte[] plain = Encoding.UTF8.GetBytes(text), sealedText = new byte[NonceSize + TagSize + plain.Length];
        var nonce = sealedText.AsSpan(0, NonceSize);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = new AesGcm(Key(), TagSize);
        cipher.Encrypt(nonce, plain, sealedText.AsSpan(NonceSize + TagSize), sealedText.AsSpan(NonceSize, TagSize), Encoding.UTF8.GetBytes(key));
        Write(PathOf(key), sealedText);
    }

    /// <summary>Returns an empty text if nothing is stored, or if the file is damaged or comes from another device.</summary>
    public static string Load(string key)
    {
        if (!File.Exists(PathOf(key))) return "";
        try
        {
            var sealedText = File.ReadAllBytes(PathOf(key)).AsSpan();
            var plain = new byte[sealedText.Length - NonceSize - TagSize];
            using var cipher = new AesGcm(Key(), TagSize);
            cipher.Decrypt(sealedText[..NonceSize], sealedText[(NonceSize + TagSize)..], sealedText.Slice(NonceSize, TagSize), plain,
                Encoding.UTF8.GetBytes(key));
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception e) when (e is CryptographicException or IOException or OverflowException or ArgumentException)
        {
            LogUtil.Error("a protected value can't be read:", e.GetType().Name);
            return "";
        }
    }

    public static void Delete(string key)
    {
        if (File.Exists(PathOf(key))) File.Delete(PathOf(key));
    }

    static byte[] Key()
    {
        var file = Path.Combine(Folder, "key");
        if (File.Exists(file) && File.ReadAllBytes(file) is { Length: KeySize } key) return key;
        Write(file, key = RandomNumberGenerator.GetBytes(KeySize));
        return key;
    }

    static void Write(string file, byte[] bytes)
    {
        Directory.CreateDirectory(Folder);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(file + ".new", options)) stream.Write(bytes);
        AtomicFile.Replace(file, file + ".new");
    }
}
