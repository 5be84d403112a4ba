/*
 * Places the loose things on the roof garden: planted beds, a scarecrow, a watering can and the
 * lanterns on their cable. Things and Lanterns put each object at a place in the scene through
 * s_camera, and the small methods draw it around that point. Nothing sorts by distance, so the
 * calls themselves must go from far to near. LanternPlaces is shared with Lights, which makes the
 * same lanterns shine in another layer.
 */
namespace Prefabs.Battle.Bg;

static partial class RoofGarden
{
    /// The beds, the scarecrow and the watering can, from far to near.
    static void Things(Canvas canvas)
    {
        Bed(canvas, -4.6, -3.1, 10.4, 12.4, height: .5, "#8A6AA0");
        // The last number is the height of the bed, so the plants stand on its top and not on the
        // roof. It must change together with the bed's height.
        using (s_camera.Stand(canvas, -4.1, 11.6, .5))
            Plants.Tomatoes(canvas, 150);
        using (s_camera.Stand(canvas, -3.5, 11.4, .5))
            Plants.Tomatoes(canvas, 120);

        Street.FootShadow(canvas, -2.95, 7.9, 1.15);
        Bed(canvas, -3.75, -2.15, 7.4, 8.5, height: .55, "#A8705A");
        foreach (var (x, height, turn) in new[] { (-3.4, 141, -4), (-2.5, 104, 5), (-2.95, 180, 2) })
            using (s_camera.Stand(canvas, x, 8, .52, turn))
                Plants.Sunflower(canvas, height);
        // The lettuces at 7.55 come after the sunflowers at 8 because they stand in front of them
        // in the same bed, which reaches from 7.4 to 8.5.
        Lettuces(canvas, 7.55, .55, (-3.5, "#6FB07A"), (-3.08, "#8AC07A"), (-2.66, "#5FA07A"), (-2.34, "#8AC07A"));

        using (s_camera.Stand(canvas, 2.55, 8.1))
            Scarecrow.Draw(canvas);
        Street.FootShadow(canvas, 3.2, 7.2, .9);
        Bed(canvas, 2.35, 3.9, 6.9, 7.7, height: .42, "#B0785A");
        Lettuces(canvas, 7.1, .42, (2.6, "#8AC07A"), (3.05, "#C9608A"), (3.5, "#6FB07A"));
        using (s_camera.Stand(canvas, -1.7, 7.3))
            WateringCan(canvas);
    }

    /// A box of boards with earth.
    static void Bed(Canvas canvas, double left, double right, double near, double far, double height, string color)
    {
        s_camera.Solid(canvas, Box(left, height, right, 0), near, far, color, bright: .75);
        // Two lines at a third and two thirds of the height make the front look like three boards.
        // For a height of .42 they are at .14 and .28.
        var gaps = Line((left, height / 3), (right, height / 3)) + Line((left, height * 2 / 3), (right, height * 2 / 3));
        canvas.Stroke(s_camera.Front(near).On(gaps), Ink, 2.5, .6);
        // The earth lies at the height of the bed's top and is a little smaller than the bed,
        // which leaves a rim of boards around it.
        canvas.Fill(s_camera.Ground(height).Box(left + .07, near + .08, right - .07, far - .08), "#3A2A4E");
    }

    static void Lettuces(Canvas canvas, double z, double height, params (double X, string Color)[] plants)
    {
        foreach (var (x, color) in plants)
            using (s_camera.Stand(canvas, x, z, height))
                Plants.Lettuce(canvas, color);
    }

    static void WateringCan(Canvas canvas)
    {
        canvas.Fill(Oval(4, 0, 24, 5), Ink, .35);
        canvas.Outlined("M-14,-26 Q0,-46 16,-26", "#8FD3D8", 3);
        canvas.Inked("M18,-8 L38,-28 L42,-24 L20,0 Z", "#4FA8B0", 3.5);
        canvas.Inked("M36,-32 L46,-24 L42,-19 L33,-27 Z", "#8FD3D8", 3.5);
        canvas.Inked(Box(-18, -28, 18, 0), "#4FA8B0", shade: "M4,-32 H22 V4 H-6 Z", light: Box(-14, -26, -9, -2));
    }

    /// <summary>
    /// The ends are projected first, so the cable hangs in the picture and not in the scene. They
    /// are .1 below the tops of the poles in Lanterns, so both sets of numbers belong together.
    /// </summary>
    static Corner[] LanternCable => Hanging(s_camera.At(-4.9, 7, 12.2), s_camera.At(4.9, 5.7, 10), 70, 18);

    /// <summary>
    /// Lanterns hang at the odd corners of the cable. The second i counts only the corners that are
    /// kept, so corners 1, 3, 5, 7 and 9 get colours 0, 1, 2, 3 and 0.
    /// </summary>
    static IEnumerable<(double X, double Y, string Color)> LanternPlaces =>
        LanternCable
            .Where((_, i) => i % 2 == 1)
            .Select((place, i) => (place.X, place.Y, ((string[])["#FFB04A", "#FF6A7A", "#FFD98A", "#5FE0C8"])[i % 4]));

    /// Paper lanterns between two poles.
    static void Lanterns(Canvas canvas)
    {
        foreach (var (x, height, z) in new[] { (-4.9, 7.1, 12.2), (4.9, 5.8, 10) })
            canvas.Outlined(s_camera.Front(z).On(Line((x, 0), (x, height))), "#7A5FB0", 4);
        canvas.Stroke(Line(LanternCable), Ink, 3.5);
        // The origin is the point on the cable, and the lantern hangs below it. At this scale its
        // paper reaches from about 4 to 33 under the cable.
        foreach (var (x, y, color) in LanternPlaces)
            using (canvas.At(x, y, scale: .62))
            {
                canvas.Inked(
                    "M-12,6 H12 C34,14 34,46 12,54 H-12 C-34,46 -34,14 -12,6 Z",
                    Outwards(0, 30, 32, "#FFF3C8", color),
                    3.5
                );
                canvas.Inked(Box(-10, 2, 10, 6) + Box(-10, 54, 10, 58), Ink, 2);
                canvas.Stroke("M-9,8 Q-18,30 -9,52 M9,8 Q18,30 9,52", "#A2445A", 2, .5);
            }
    }
}
