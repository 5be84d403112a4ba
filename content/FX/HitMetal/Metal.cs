/*
 * Draws a nut, a screw, a spring and a plate, each in a method of its own that paints from back to
 * front and shares only colours with the others.
 */
namespace FX.HitMetal;

/// What flies off a drone.
static class Metal
{
    const string Bright = "#D8D5FF";

    [Thing("nut", 36, 36, Line = 11)]
    static void Nut(Canvas canvas)
    {
        // A star with six points looks like a hexagon here, because the sides of a hexagon with
        // radius 46 are 39.8 from its middle, almost the same as the inner radius of 40.
        canvas.Glossy(Star(0, 0, 46, 40, 6, 90).Soft(5), "#ABA7E8", shadow: 8);
        canvas.Inked(Circle(0, 0, 19), "#3A3474", 7);
    }

    [Thing("screw", 44, 44, Line = 11)]
    static void Screw(Canvas canvas)
    {
        canvas.Glossy(Corners((-9, -14), (9, -14), (9, 34), (0, 50), (-9, 34)).Soft(2), Tin, shadow: 5);
        canvas.Stroke("M-14,5 L14,-4 M-14,18 L14,9 M-14,31 L14,22", Ink, 6);
        // The head comes after the shaft and covers the seam at -14, where they meet.
        canvas.Glossy(Box(-28, -40, 28, -14).Soft(11), Amber, shadow: 6);
        canvas.Stroke("M-10,-34 L10,-20", Ink, 6);
    }

    [Thing("spring", 44, 44, Line = 11)]
    static void Spring(Canvas canvas) =>
        canvas.Cord("M24,-44 L-24,-29 L24,-14 L-24,1 L24,16 L-24,31 L24,46", Bright, 8, bright: 0);

    [Thing("plate", 48, 48, Line = 11)]
    static void Plate(Canvas canvas)
    {
        canvas.Glossy(Corners((-44, -26), (14, -40), (46, -8), (30, 30), (-12, 22), (-36, 36)).Soft(5), Tin, shadow: 9);
        canvas.Inked(Circle(-28, -14, 6), Bright, 5);
        canvas.Inked(Circle(24, 12, 6), Bright, 5);
    }
}
