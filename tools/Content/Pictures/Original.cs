using System.Numerics;

using SkiaSharp;
using Svg.Skia;

/// <summary>What an author has drawn: an SVG file, or the recording of a method in C#. Several pictures can be made from it.</summary>
/// <param name="Path">The path below content/, without an ending.</param>
/// <param name="Bytes">They change when the drawing does.</param>
abstract record Original(string Path, byte[] Bytes)
{
    /// <summary>The parts that keep their size when the picture is stretched: left, bottom, right, top.</summary>
    public virtual Vector4 Borders => default;

    /// <param name="frame">The area of the whole picture, in units.</param>
    public abstract SKPicture Open(out SKRect frame);

    public static Dictionary<string, Original> ReadAll(ContentFolder content)
    {
        var recorded = content.Files(Recording.Ending).AsParallel().AsOrdered()
            .Select(Original (file) => new Recorded(file, Recording.FromFile(content.Read(file))));
        var files = content.Files(".svg").AsParallel().AsOrdered().Select(Original (file) => new SvgFile(file, content.Read(file)));
        return recorded.Concat(files).DistinctBy(original => original.Path).ToDictionary(original => original.Path);
    }

    sealed record SvgFile(string File, byte[] Bytes) : Original(File[..^".svg".Length], Bytes)
    {
        public override SKPicture Open(out SKRect frame)
        {
            try
            {
                var picture = new SKSvg().Load(new MemoryStream(Bytes)) ?? throw new ContentException($"content/{File}: no drawing");
                frame = picture.CullRect;
                return picture;
            }
            catch (System.Xml.XmlException e) { throw new ContentException($"content/{File}({e.LineNumber}): {e.Message}"); }
        }
    }

    sealed record Recorded(string File, Recording Recording) : Original(File[..^Recording.Ending.Length], Recording.Strokes)
    {
        public override Vector4 Borders { get; } = new(Recording.Borders.Left, Recording.Borders.Bottom, Recording.Borders.Right, Recording.Borders.Top);

        public override SKPicture Open(out SKRect frame)
        {
            frame = new(0, 0, Recording.Width, Recording.Height);
            return SKPicture.Deserialize(Bytes);
        }
    }
}
