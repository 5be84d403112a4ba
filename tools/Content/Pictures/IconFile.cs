using SkiaSharp;

/// <summary>The icon of the window and of the Windows program, drawn for each size that desktops ask for.</summary>
static class IconFile
{
    static readonly int[] s_sizes = [16, 24, 32, 48, 64, 128, 256];

    public static void Write(Original icon, string output)
    {
        byte[][] pictures = [.. s_sizes.Select(size => Draw(icon, size))];
        using var writer = new BinaryWriter(File.Create(Path.Combine(output, "icon.ico")));
        writer.Write((ReadOnlySpan<byte>)[0, 0, 1, 0, (byte)pictures.Length, 0]);
        int at = 6 + 16 * pictures.Length;
        foreach (var (size, picture) in s_sizes.Zip(pictures))
        {
            writer.Write((ReadOnlySpan<byte>)[(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);   // 256 is written as 0
            writer.Write(picture.Length);
            writer.Write(at);
            at += picture.Length;
        }
        foreach (byte[] picture in pictures) writer.Write(picture);
    }

    static byte[] Draw(Original icon, int size)
    {
        using var whole = Picture.Paint(new(icon.Path, icon, "", size / 256f));
        using var file = whole.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }
}
