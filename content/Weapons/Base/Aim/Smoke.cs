/*
 * Each dust picture passes its own puffs to one shared method, which gives them all the same
 * colours, so they look like one cloud. From picture to picture the puffs climb, grow until the
 * third, then shrink and drift apart.
 */
namespace Weapons.Base.Aim;

/// What a bullet leaves in a wall: a hole, and the dust that rises from it in four pictures.
static class Smoke
{
    [Picture("hole", 60, 60)]
    static void Hole(Canvas canvas)
    {
        canvas.Inked(Star(30, 30, 24, 11, 7, 67, uneven: .85), "#40356E", 2);
        canvas.Fill(Circle(30, 30, 10), Ink);
        // Shares the hole's centre and radius, so the light lies along its edge.
        canvas.Stroke(Arc(30, 30, 10, 107, 222), Light, 2.6, .75);
    }

    /// The dust flies up with a bang.
    [Picture("smoke1", 120, 120)]
    static void Bang(Canvas canvas)
    {
        canvas.Fill(Star(60, 70, 43, 21, 8, 101), Gold);
        canvas.Stroke(Star(60, 70, 43, 21, 8, 101), Ember, 5);
        // Comes after the star, so that the dust covers its middle.
        Dust(canvas, (60, 70, 15), (47, 76, 11), (73, 76, 12));
    }

    [Picture("smoke2", 120, 120)]
    static void Dense(Canvas canvas) => Dust(canvas, (60, 62, 23), (38, 70, 16), (82, 69, 17), (66, 44, 14));

    [Picture("smoke3", 120, 120)]
    static void Rising(Canvas canvas)
    {
        // Lasts until the method ends, so dust and curl fade together.
        using var faded = canvas.Faded(.9);
        Dust(canvas, (60, 56, 25), (35, 63, 17), (85, 60, 18), (50, 36, 17), (75, 33, 14));
        canvas.Stroke("M74,62 C74,50 54,48 52,60 C51,71 67,71 66,62", "#8A72B0", 4.5);
    }

    [Picture("smoke4", 120, 120)]
    static void Thin(Canvas canvas)
    {
        using var faded = canvas.Faded(.72);
        Dust(canvas, (38, 56, 13), (26, 48, 8), (80, 46, 12), (91, 55, 8), (58, 24, 10), (66, 18, 7));
    }

    static void Dust(Canvas canvas, params Puff[] puffs) =>
        canvas.Cloud(puffs, 5, "#A58CC4", "#E2CFE0", "#FFF4E6");
}
