/*
 * Draws the two things nearest to the viewer, a crate of plans on the left and a sleeping drone on
 * the right. They are a picture of their own with the same size as the room's, so it can be laid
 * over the room without any shift. Both stand 2.5 metres from the camera, nearer than the
 * platform's middle at 3.05. Each helper draws around the foot of its object, with y negative
 * upwards.
 */
namespace Textures.MainBg;

/// What stands between the player and the avatar.
static class Foreground
{
    const string Yellow = "#FFD36B";

    [Scene("front", 1200, 1920)]
    static void Draw(Canvas canvas)
    {
        // The camera gives the place and the size for that distance, and the inner scale then
        // shrinks the crate around its foot, so it stays on the floor.
        using (Room.Camera.Stand(canvas, -1.36, 2.5))
        using (canvas.At(0, 0, scale: .8))
            Plans(canvas);
        using (Room.Camera.Stand(canvas, 1.36, 2.5))
        using (canvas.At(0, 0, scale: .68))
            SleepingDrone(canvas);
    }

    /// Rolled plans in a crate.
    static void Plans(Canvas canvas)
    {
        canvas.Fill(Oval(8, 2, 52, 14), Ink, .4);
        // The rolls start at y = -30, and the crate's upper edge is at -46. The crate has to come
        // after them to hide their lower ends.
        foreach (var (x, turn, color) in new[] { (-24, -14, "#8FB8EE"), (-4, -3, "#FFF1DD"), (16, 10, "#FFB0A0") })
            using (canvas.At(x, -30, turn))
            {
                canvas.Inked(Box(-8, -72, 8, 0), color, 7, shade: Box(1, -76, 12, 2));
                // The end of the roll is mixed from its own colour, so a new roll needs only one
                // colour in the list.
                canvas.Inked(Oval(0, -72, 8, 3.5), Mix(color, Ink, .25), 6);
            }
        canvas.Inked(
            Box(-42, -46, 42, 0),
            Across(1, 1, "#E8A868", "#8A4A68"),
            8,
            shade: "M8,-50 H46 V4 H-10 Z",
            light: Box(-38, -42, 38, -39)
        );
        canvas.Stroke("M-42,-24 H42", Ink, 5);
        canvas.Inked(Star(0, -24, 12, 5), Yellow, 5);
    }

    /// A drone at its charger, with its lightning in its arms.
    static void SleepingDrone(Canvas canvas)
    {
        canvas.Fill(Oval(4, 2, 58, 14), Ink, .4);
        // The cable starts at 34, -6, under the charger, which is drawn next and hides the end.
        const string Cable = "M34,-6 C70,-2 52,-44 96,-40";
        canvas.Outlined(Cable, Yellow, 6, 4);
        const string Charger = "M-50,-2 Q-50,-15 0,-15 T50,-2 Q50,9 0,9 T-50,-2 Z";
        canvas.Inked(Charger, "#4A4590", 7);
        canvas.Inked(
            "M-42,-46 C-42,-98 42,-98 42,-46 C42,2 -42,2 -42,-46 Z",
            Across(1, 1, "#8FE8C8", "#2F8A86"),
            8,
            shade: "M10,-96 H50 V4 H-14 Q26,-36 10,-96 Z",
            light: "M-34,-50 C-33,-70 -18,-80 0,-80 L-22,-48 Z"
        );
        canvas.Inked(Box(-34, -68, 24, -32).Soft(14), "#2B2350", 6);
        // The first two arcs sag, because y grows downwards, and so read as closed eyes. The third
        // is the mouth.
        const string Face = "M-25,-50 q6,6 12,0 M3,-50 q6,6 12,0 M-8,-41 q3,2 6,0";
        canvas.Stroke(Face, "#A9FFF0", 4.5);
        const string Lightning = "M0,-42 L-24,-16 H-10 L-16,4 L10,-24 H-4 Z";
        canvas.Inked(Lightning, Yellow, 6);
        using (canvas.At(-12, -98, turn: -16))
            CrookedRotor(canvas);
    }

    static void CrookedRotor(Canvas canvas)
    {
        var ring = Oval(0, 0, 34, 10);
        // The yellow stroke of 9 is laid on this one of 19, which leaves a dark edge of 5 on each
        // side. The blades come between the two.
        canvas.Inked(ring, "#2B2350", 19);
        canvas.Stroke("M-22,-4 L22,4 M-20,4 L20,-4", "#CFCAF7", 5);
        canvas.Stroke(ring, Yellow, 9);
        canvas.Stroke("M-30,-4 Q-14,-11 6,-10", Spark, 3);
    }
}
