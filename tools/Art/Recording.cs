/// <summary>Everything that a program has drawn, and what the game must know of the picture. It can be drawn again in any size.</summary>
/// <param name="Borders">The parts that keep their size when the picture is stretched.</param>
sealed record Recording(int Width, int Height, (int Left, int Top, int Right, int Bottom) Borders, byte[] Strokes)
{
    public const string Ending = ".picture";

    public byte[] ToFile()
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        foreach (int number in (int[])[Width, Height, Borders.Left, Borders.Top, Borders.Right, Borders.Bottom]) writer.Write(number);
        writer.Write(Strokes);
        return file.ToArray();
    }

    public static Recording FromFile(byte[] file)
    {
        using var reader = new BinaryReader(new MemoryStream(file));
        int Number() => reader.ReadInt32();
        return new(Number(), Number(), (Number(), Number(), Number(), Number()), reader.ReadBytes(file.Length));
    }
}
