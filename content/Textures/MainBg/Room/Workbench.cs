/*
 * Builds the bench from solids in the room's perspective and stands flat drawings on it. Draw
 * works from the floor up, because later paint covers earlier: legs, shelf, boxes, top, then the
 * vice and the drone. `Stand` gives each small drawing a frame at the point where it stands, so
 * its lowest edge lies at y = 0.
 */
namespace Textures.MainBg;

/// The left side of the room: a workbench with a vice, and a drone that is being repaired.
static class Workbench
{
    /// <summary>
    /// The upper face of the bench. The vice and the drone stand at this height and follow a
    /// change, but the legs end at .82, the underside of the top.
    /// </summary>
    const double Height = .94;

    public static void Draw(Canvas canvas)
    {
        var camera = Room.Camera;
        foreach (var leg in new[] { -2.45, -1.2 })
            camera.Solid(canvas, Box(leg, .82, leg + .16, 0), near: 4.9, far: 5.1, "#8A5A72", line: 4.5);
        // The shelf runs from -2.35 to -1.15 and so ends inside both legs. Its upper edge, .27, is
        // repeated as the height at which the boxes stand.
        camera.Solid(canvas, Box(-2.35, .27, -1.15, .2), near: 4.95, far: 5.5, "#A8705A", line: 4);
        using (camera.Stand(canvas, -1.95, 5.1, height: .27))
            Boxes(canvas);
        camera.Solid(canvas, Box(-2.6, Height, -.98, .82), near: 4.8, far: 5.55, "#D98B5A", bright: .75);
        using (camera.Stand(canvas, -2.2, 5, Height))
            Vice(canvas);
        using (camera.Stand(canvas, -1.55, 5, Height))
            Drone(canvas);
    }

    static void Boxes(Canvas canvas)
    {
        canvas.Inked(Box(-22, -36, 22, 0), "#5A7FC0", shade: "M4,-40 H26 V4 H-6 Z");
        canvas.Inked(Box(30, -28, 66, 0), "#E4574F", shade: "M50,-32 H70 V4 H42 Z");
        canvas.Stroke("M-8,-20 H8 M42,-15 H54", Ink, 3.5);
    }

    /// A vice that holds a cartridge.
    static void Vice(Canvas canvas)
    {
        canvas.Inked("M-26,0 V-12 H-14 V-24 H12 V-12 H26 V0 Z", "#5D55A6", 4.5, shade: "M2,-28 H30 V4 H-4 Z");
        canvas.Inked(Box(-22, -38, -6, -24) + Box(8, -38, 24, -24), "#8F8BD6");
        // The jaws leave a gap from -6 to 8. The cartridge takes -4 to 6, which leaves 2 on either
        // side.
        canvas.Inked("M-4,-26 V-44 Q-4,-54 1,-56 T6,-44 V-26 Z", Brass, 3.5);
        canvas.Stroke("M26,-16 H44 M40,-24 V-8", Ink, 6);
    }

    /// The broken drone. One of its rotors is off, and only one eye is open.
    static void Drone(Canvas canvas)
    {
        // The stub for the rotor starts at -48, below the body's top edge at -50, so the body
        // covers its lower end.
        canvas.Stroke("M-8,-48 V-56", Ink, 15);
        canvas.Inked(
            "M-30,-8 V-38 Q-30,-50 -18,-50 H20 Q32,-50 32,-38 V-8 Q32,0 22,0 H-20 Q-30,0 -30,-8 Z",
            Across(1, 1, "#FF8A6A", "#B93A48"),
            4.5,
            shade: "M12,-54 H38 V4 H-4 Q18,-20 12,-54 Z",
            light: "M-25,-38 Q-24,-46 -14,-46 H8 V-43 H-12 Q-20,-42 -21,-34 Z"
        );
        canvas.Inked(Box(-25, -36, 25, -13).Soft(5), "#2B2350", 3.5);
        const string Yellow = "#FFE06A";
        canvas.Fill(Circle(-9, -25, 5.5), Yellow);
        canvas.Stroke("M5,-24 h12", Yellow, 4);
        const string Sparks = "M24,-46 l10,-8 l-2,8 l8,-4";
        canvas.Stroke(Sparks, Yellow, 3);
        using (canvas.At(-8, -60, scale: .7))
            Rotor.Draw(canvas);
        using (canvas.At(45, -8, turn: -6, scale: .62))
            Rotor.Draw(canvas);
    }
}
