namespace FX.ThrowBomb;

/// A bomb has hit the player: there is smoke at all edges of the screen.
static class Soot
{
    [Screen("soot")]
    static void Smoke(Canvas canvas)
    {
        canvas.Mist(Ink, .9, .42);
        var fall = new Chance(12);
        using (canvas.Faded(.72))
            canvas.Cloud(Ring(34, 74), 7, Shade, "#4B3A78", "#6A4A86");
        canvas.Cloud(Ring(-10, 66), 7, Ink, "#34285F", "#4B3A78");

        Puff[] Ring(double inside, double size) => [.. Enumerable.Range(0, 30).Select(i => At(i * 12, inside, size))];

        Puff At(double turn, double inside, double size)
        {
            var (x, y) = Screens.Edge(turn + fall.Between(-3, 3), inside + fall.Between(-26, 16));
            return (x, y, size * fall.Between(.66, 1.2));
        }
    }
}
