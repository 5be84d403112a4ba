using System.Security.Cryptography;
using System.Text;

/// <summary>Keeps finished files by the digest of their sources, so that only changed ones are made again.</summary>
sealed class Cache(string folder)
{
    readonly string m_Folder = Directory.CreateDirectory(folder).FullName;

    public byte[] GetOrMake(string name, IEnumerable<byte[]> sources, Func<byte[]> make)
    {
        using var digest = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var source in sources) digest.AppendData(source);
        string file = Path.Combine(m_Folder, $"{name}-{Convert.ToHexStringLower(digest.GetHashAndReset())[..24]}");
        if (File.Exists(file)) return File.ReadAllBytes(file);

        byte[] made = make();
        foreach (var old in Directory.EnumerateFiles(m_Folder, name + "-????????????????????????")) File.Delete(old);
        string half = file + ".half";
        File.WriteAllBytes(half, made);
        File.Move(half, file, overwrite: true);
        return made;
    }

    public static byte[] Bytes(string text) => Encoding.UTF8.GetBytes(text);
}
