using System.Numerics;

using SkiaSharp;

/// <summary>What a program in content/ has drawn. Several pictures can be made from it.</summary>
/// <param name="Path">The path below content/, without an ending.</param>
sealed record Original(string Path, Recording Recording)
{
    /// <summary>They change when the drawing does.</summary>
    public byte[] Bytes => Recording.Strokes;

    /// <summary>The parts that keep their size when the picture is stretched: left, bottom, right, top.</summary>
    public Vector4 Borders => new(Recording.Borders.Left, Recording.Borders.Bottom, Recording.Borders.Right, Recording.Borders.Top);

    public static Dictionary<string, Original> ReadAll(ContentFolder content) =>
        content.Files(Recording.Ending).AsParallel()
            .Select(file => new Original(file[..^Recording.Ending.Length], Recording.FromFile(content.Read(file))))
            .ToDictionary(original => original.Path);

    public SKPicture Open() => SKPicture.Deserialize(Bytes);
}
