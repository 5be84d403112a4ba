using SkiaSharp;

namespace Drawing.Models;

/// A thing in three dimensions, from which pictures of any side are drawn. Parts are added to it like shapes to a canvas.
/// Their lengths are in centimetres.
public sealed partial class Model
{
    readonly List<(string Layer, Part Part)> _parts;
    readonly string _layer;

    public Model()
        : this("base", []) { }

    Model(string layer, List<(string, Part)> parts) => (_layer, _parts) = (layer, parts);

    /// Returns a model to which parts are added that move. They belong to this one, but can also be drawn alone.
    public Model Layer(string name) => new(name, _parts);

    /// Draws the model. It gets a thick outline, and thinner lines between its parts. If a layer is given, only its parts are
    /// drawn.
    public void Draw(Canvas canvas, ModelCamera camera, double outline, double line, string? layer = null)
    {
        var parts = Sorted([.. from part in _parts where layer == null || layer == part.Layer select part.Part.Seen(camera)]);
        foreach (var part in parts)
            part.DrawBehind(canvas, Ink, outline);
        foreach (var part in parts)
            part.Draw(canvas, line);
    }

    /// Draws only what the model covers, with an edge of this width around it.
    public void DrawBehind(Canvas canvas, ModelCamera camera, Color color, double edge)
    {
        foreach (var (_, part) in _parts)
            part.Seen(camera).DrawBehind(canvas, color, edge);
    }

    /// The box around the model in a picture.
    public SKRect Bounds(ModelCamera camera) => Line([.. _parts.SelectMany(part => part.Part.Outline).Select(camera.At)]).Bounds;

    /// From the back to the front: again and again the part that covers least of the others.
    static List<SeenPart> Sorted(List<SeenPart> parts)
    {
        var covered = parts.ToDictionary(
            part => part,
            part => parts.ToDictionary(other => other, other => Math.Max(0, part.Covers(other)))
        );
        var sorted = new List<SeenPart>();
        while (parts.Count > 0)
        {
            sorted.Add(parts.MinBy(part => parts.Sum(other => covered[part][other]))!);
            parts.Remove(sorted[^1]);
        }
        return sorted;
    }
}
