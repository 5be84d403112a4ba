using static Drawing.Colors;
using static Drawing.Paint;
using static Drawing.Shape;

namespace Drawing.Scenes;

public sealed partial record Camera
{
    /// Draws a solid thing that reaches from the distance `near` to `far`. `profile` is its front, with x and the height as
    /// coordinates and the corners clockwise. `bright` is how much light falls on it from above.
    public void Solid(Canvas canvas, Polygon profile, double near, double far, Color color, double line = 5, double bright = .5)
    {
        List<(Shape Shape, Paint Paint)> faces = [];
        var corners = profile.All;
        for (var i = 0; i < corners.Count; i++)
        {
            Corner from = corners[i],
                to = corners[(i + 1) % corners.Count];
            var face = Corners(At(from.X, from.Y, near), At(to.X, to.Y, near), At(to.X, to.Y, far), At(from.X, from.Y, far));
            var light = Lighted(color, from, to, bright);
            if (IsVisible(face))
                faces.Add(
                    (face, Fade(face.All[0].X, face.All[0].Y, face.All[3].X, face.All[3].Y, Dim(light, .14), Lit(light, .1)))
                );
        }
        var front = Front(near).On(profile);
        faces.Add((front, Across(1, 1, Lit(color, .16), Dim(color, .3))));
        canvas.Inked(Together(faces.Select(face => face.Shape)), Ink, line * 2);
        foreach (var (shape, paint) in faces)
            canvas.Inked(shape, paint, 3);
    }

    /// The colour of the side that begins at this edge of the profile. The light comes from the upper left.
    static Color Lighted(Color color, Corner from, Corner to, double bright)
    {
        double right = to.X - from.X,
            up = to.Y - from.Y;
        var light = (.85 * right + .55 * up) / Math.Sqrt(right * right + up * up);
        return light > 0 ? Lit(color, light * bright) : Dim(color, .1 - .7 * light);
    }

    /// Whether a side of a solid thing is turned to the camera. Its corners are clockwise then.
    static bool IsVisible(Polygon side)
    {
        var corners = side.All;
        return corners
                .Select((corner, i) => (corner, next: corners[(i + 1) % corners.Count]))
                .Sum(edge => edge.corner.X * edge.next.Y - edge.next.X * edge.corner.Y) < 0;
    }
}
