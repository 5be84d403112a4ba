/*
 * Turns a solid's faces into camera corners once, in the constructor, and keeps them for drawing.
 * It drops faces turned away, writes the nearest distance at each grid point into the inherited
 * Distances, then drops faces behind that front. Together joins the rest into the silhouette that
 * DrawBehind and Draw paint, and Draw calls it again for each tone.
 */
namespace Drawing.Models;

/// A solid as a camera sees it: its visible faces, with light and shadow.
sealed class SeenSolid : SeenPart
{
    readonly Solid _solid;
    readonly ModelCamera _camera;
    readonly List<SeenFace> _faces;
    readonly Shape _shape;

    public SeenSolid(Solid solid, ModelCamera camera)
        : base(solid)
    {
        (_solid, _camera) = (solid, camera);
        var faces = solid
            .Faces.Where(face => camera.Sees(face.Corners[0], face.Normal))
            .Select(face => new SeenFace(face, camera))
            .ToList();
        foreach (var (place, distance) in faces.SelectMany(face => face.Distances))
            Distances[place] = Math.Min(distance, Distances.GetValueOrDefault(place, double.MaxValue));
        // Has to follow the loop above, which finds the front. With a front at 10, a face is
        // hidden only if it's beyond 11 at all its grid points; one with at most two points is
        // kept.
        _faces = faces.FindAll(face => !IsHidden(face));
        _shape = Together(_faces.Select(face => face.Corners));
    }

    /// Whether a face lies behind the solid's own front. Its outline would be seen through the front.
    bool IsHidden(SeenFace face) => face.Distances.Count > 2 && face.Distances.All(at => at.Distance > Distances[at.Place] + 1);

    public override void DrawBehind(Canvas canvas, Color color, double line)
    {
        canvas.Fill(_shape, color);
        canvas.Stroke(_shape, color, 2 * line);
    }

    public override void Draw(Canvas canvas, double line)
    {
        // The fill covers the inner half of this stroke, so half its width stays visible.
        canvas.Stroke(_shape, Ink, 2 * line * _solid.Line);
        canvas.Fill(_shape, _solid.Color);
        var tones = Lighting.Tones(_solid.Color);
        foreach (var tone in tones)
            canvas.Fill(Together(_faces.Select(face => face.With(tone))), tone.Color);
        foreach (var end in _faces.Where(face => face.IsEnd))
            DrawEnd(canvas, end, tones.LastOrDefault(tone => tone.Has(end.Light)));
        using var inside = canvas.Inside(_shape);
        foreach (var (mark, place) in _solid.Marks)
            mark.Draw(canvas, _camera, place);
    }

    void DrawEnd(Canvas canvas, SeenFace end, Tone? tone)
    {
        var shape = Corners(end.Corners);
        canvas.Fill(shape, _solid.Sheen ?? Soft(tone?.Color ?? _solid.Color, .16, .2));
        if (_solid.Sheen != null && tone is { IsBright: false })
            canvas.Fill(shape, Shade, .3);
    }

    /// One shape from faces that touch each other. An edge that two of them have is inside, and is left out.
    static Shape Together(IEnumerable<Corner[]> faces)
    {
        // Maps a corner to the ends of the edges that leave it. Neighbours run along a shared edge
        // in opposite directions, so A, B, C and A, C, D cancel C-A and leave A, B, C, D.
        var edges = new Dictionary<Corner, List<Corner>>();
        foreach (var face in faces)
            for (int i = 0, before = face.Length - 1; i < face.Length; before = i++)
                if (!From(face[i]).Remove(face[before]))
                    From(face[before]).Add(face[i]);
        return Shape.Together(edges.Keys.Select(Loop).Where(loop => loop.Length > 2).Select(loop => Shape.Corners(loop)));

        List<Corner> From(Corner corner) => edges.TryGetValue(corner, out var ends) ? ends : edges[corner] = [];

        Corner[] Loop(Corner start)
        {
            var loop = new List<Corner>();
            // Walked edges are removed, so a later start on the same loop gives an empty one,
            // which the filter drops. All corners already have a list, so From adds no key during
            // the enumeration.
            for (var corner = start; From(corner).Count > 0; loop.Add(corner))
            {
                var ends = From(corner);
                corner = ends[^1];
                ends.RemoveAt(ends.Count - 1);
            }
            return [.. loop];
        }
    }
}
