/*
 * Draws the clock tower in two ways, either with its colours and details or as one flat outline
 * with a pale clock face. Both use the same measures, with y negative upwards: the shaft ends at
 * -196, the roof begins at -270 and its tip is at -336. A change of the shape must therefore be
 * made in Draw and in Silhouette. Both finish with Vane, which shares one shape.
 */
namespace Prefabs.Battle.Bg;

/// The town's clock tower. Its weather vane is a revolver. 0, 0 is in the middle of its foot.
static class ClockTower
{
    static readonly Shape s_vane = "M0,-336 V-366 M-22,-362 H14 L18,-357 H6 L2,-346 H-6 V-356 H-22 Z";

    public static void Draw(Canvas canvas)
    {
        canvas.Fill(Box(-30, -196, 30, 0), Across(1, 0, "#F3A98C", "#B9688F"));
        canvas.Fill(Box(-36, -206, 36, -196) + Box(-34, -270, 34, -262), "#FFD2A6");
        canvas.Fill(Box(-30, -262, 30, -206), Across(1, 0, "#EB9A86", "#A95F8C"));
        canvas.Fill("M-32,-270 L0,-336 L32,-270 Z", Across(1, 0, "#C0648C", "#7C4A90"));
        canvas.Fill(Circle(0, -234, 22), "#FFF0C4");
        canvas.Stroke(Circle(0, -234, 22), "#8A4F86", 3);
        canvas.Stroke("M0,-234 V-250 M0,-234 L9,-226", "#6A3F80", 3.5);
        Vane(canvas, "#7C4A90");
        Shape door = "M-14,-180 V-150 Q-14,-162 -7,-162 Q0,-162 0,-150 V-180 Z";
        canvas.Fill(door + Box(4, -130, 14, -96), "#7C4A90", .5);
    }

    /// The tower in the mist.
    public static void Silhouette(Canvas canvas, Color color)
    {
        canvas.Fill("M-30,0 V-196 H-36 V-206 H-30 V-262 H-32 V-270 L0,-336 L32,-270 V-262 H30 V-206 H36 V-196 H30 V0 Z", color);
        canvas.Fill(Circle(0, -234, 20), "#FFF3DC");
        Vane(canvas, color);
    }

    /// <summary>
    /// The pole in the shape is a bare line from the roof's tip to -366 and has no area to fill, so
    /// only the stroke makes it visible.
    /// </summary>
    static void Vane(Canvas canvas, Color color)
    {
        canvas.Fill(s_vane, color);
        canvas.Stroke(s_vane, color, 2.5);
    }
}
