namespace Drawing.Scenes;

public sealed partial record Camera
{
    /// Draws a solid thing that reaches from the distance `near` to `far`. `profile` is its front, with x and the height as
    /// coordinates and the corners clockwise. `bright` is how much light falls on it from above.
    public void Solid(Canvas canvas, Polygon profile, double near, double far, Color color, double line = 5, double bright = .5)
    {
        List<(Shape Shape, Paint Paint)> faces = [];
        foreach (var (from, to) in profile.Edges)
        {
            var side = Corners(At(from.X, from.Y, near), At(to.X, to.Y, near), At(to.X, to.Y, far), At(from.X, from.Y, far));
            if (side.IsClockwise)
                continue; // it's turned away from the camera
            Corner begin = side.All[0],
                end = side.All[3];
            var light = Lighted(color, from, to, bright);
            faces.Add((side, Fade(begin.X, begin.Y, end.X, end.Y, Dim(light, .14), Lit(light, .1))));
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
        var (right, up) = from.Direction(to);
        var light = .85 * right + .55 * up;
        return light > 0 ? Lit(color, light * bright) : Dim(color, .1 - .7 * light);
    }
}
