/// <summary>
/// Scrambles data files. The same operation makes them readable again. As a file stream it only works when a whole file is read or written in one
/// call, because each call starts anew with the key.
/// </summary>
public class MyStream : FileStream
{
    public MyStream(string path, FileMode mode) : base(path, mode) { }

    public MyStream(string path, FileMode mode, FileAccess access, FileShare share, int bufferSize, bool useAsync)
        : base(path, mode, access, share, bufferSize, useAsync) { }

    /// <summary>Changes the given array itself and returns it. So nobody else may be using that array.</summary>
    public static byte[] Decryption(byte[] bytes)
    {
        Transform(bytes, StreamKey.Key);
        return bytes;
    }

    public static MemoryStream ByteToStream(byte[] bytes) => new(Decryption(bytes));

    public override int Read(byte[] buffer, int offset, int count)
    {
        int read = base.Read(buffer, offset, count);
        Decryption(buffer);
        return read;
    }

    public override void Write(byte[] buffer, int offset, int count)
    {
        Decryption(buffer);
        base.Write(buffer, offset, count);
    }

    /// <summary>The position in the key moves from the last byte down to the first and back up, again and again.</summary>
    internal static void Transform(Span<byte> bytes, ReadOnlySpan<byte> key)
    {
        int position = key.Length - 1, step = -1;
        foreach (ref byte b in bytes)
        {
            b ^= key[position];
            if (position + step < 0 || position + step >= key.Length) step = -step;
            position += step;
        }
    }
}
