using Drawing;
using SkiaSharp;

/// <summary>Everything that a method has drawn. It can be drawn again in any size.</summary>
/// <param name="Path">The path below content/, without an ending.</param>
public sealed record Recording(string Path, int Width, int Height, Borders Borders, byte[] Strokes)
{
    public static Recording Of(string path, Recipe recipe)
    {
        using var recorder = new SKPictureRecorder();
        recipe.Draw(new(recorder.BeginRecording(new(0, 0, recipe.Width, recipe.Height))));
        using var picture = recorder.EndRecording();
        using var strokes = picture.Serialize();
        return new(path, recipe.Width, recipe.Height, recipe.Borders, strokes.ToArray());
    }

    public static void WriteAll(string file, IReadOnlyCollection<Recording> all)
    {
        using var writer = new BinaryWriter(File.Create(file));
        writer.Write(all.Count);
        foreach (var (path, width, height, (left, top, right, bottom), strokes) in all)
        {
            writer.Write(path);
            foreach (int number in (int[])[width, height, left, top, right, bottom, strokes.Length]) writer.Write(number);
            writer.Write(strokes);
        }
    }

    public static IEnumerable<Recording> ReadAll(string file)
    {
        using var reader = new BinaryReader(File.OpenRead(file));
        int Number() => reader.ReadInt32();
        for (int n = Number(); n > 0; n--)
            yield return new(reader.ReadString(), Number(), Number(), new(Number(), Number(), Number(), Number()), reader.ReadBytes(Number()));
    }
}
