/*
 * Paints the nearest things on a layer of their own: a barrel at the left, and at the right a box
 * of fish with a crab on it. Nearest stands each group at its place through the shared camera, and
 * the helpers then draw around 0, 0 with the ground at y 0 and up as negative y. Barrel comes from
 * another part of the class.
 */
namespace Prefabs.Battle.Bg;

static partial class Harbour
{
    /// The things between the player and his opponent.
    [Layer("02/near")]
    static void Nearest(Canvas canvas)
    {
        using (s_camera.Stand(canvas, -1.12, 2.5))
        {
            canvas.Fill(Oval(10, 0, 44, 11), Ink, .35);
            // The line of 8 replaces the default of 4.5, in keeping with the heavy lines of the
            // fish box beside it. The hoops follow, as Barrel takes .67 of it.
            Barrel(canvas, "#3F8AA8", 8);
        }
        using (s_camera.Stand(canvas, 1.5, 2.7))
        {
            FishBox(canvas);
            // Painted after the box, so the crab lies over its upper edge, which is at -40.
            using (canvas.At(-34, -52, -14))
                Crab(canvas);
        }
    }

    /// A box of fish, whose tails look out.
    static void FishBox(Canvas canvas)
    {
        canvas.Fill(Oval(4, 2, 62, 13), Ink, .35);
        canvas.Inked(
            "M-52,-40 H56 L50,0 H-46 Z",
            Fade(-50, -40, 50, 0, "#6FA0DC", "#34509E"),
            8,
            shade: "M10,-44 H60 V4 H-14 Z",
            light: Box(-48, -37, 52, -33)
        );
        canvas.Stroke("M-36,-24 H42 M-34,-12 H38", Ink, 5, .6);
        Shape tail = "M-10,-40 C-10,-58 -5,-66 -3,-70 L-12,-82 L0,-76 L11,-84 L4,-68 C8,-60 9,-50 9,-40 Z";
        // The tail is moved by At, but its shade is given in the coordinates of the box, so x has
        // to be added there by hand. The tails end at -40, on the upper edge of the box.
        foreach (var x in new[] { -30, 2, 34 })
            canvas.Inked(tail.At(x, 0), "#9FB8EE", 5.5, shade: Corners((x + 3, -84), (x + 16, -84), (x + 16, -38), (x, -38)));
    }

    /// A crab that climbs out of the box.
    static void Crab(Canvas canvas)
    {
        canvas.Stroke("M-13,6 q-14,2 -15,14 M-15,0 q-16,0 -20,12 M14,6 q8,4 8,12", Ink, 8);
        foreach (var arm in Both("M16,-8 Q27,-14 25,-20"))
            canvas.Outlined(arm, Red, 5, 3.5);
        foreach (var claw in Both("M22,-18 C14,-24 18,-36 24,-40 L27,-30 L35,-38 C40,-32 34,-20 28,-16 Z"))
            canvas.Inked(claw, Red, 5.5);
        canvas.Inked(
            "M-20,0 C-20,-15 20,-15 20,0 C20,13 -20,13 -20,0 Z",
            Red,
            6.5,
            shade: "M4,-16 H24 V14 H-6 Q10,6 4,-16 Z",
            light: "M-15,-4 C-11,-9 -2,-10 4,-9 L-8,-1 Z"
        );
        foreach (var x in new[] { -6, 6 })
        {
            // The stalk starts at -11, where the curve of the body is highest (three quarters of
            // -15), and ends inside the eye, which is painted over it.
            canvas.Stroke(Line((x, -11), (x, -20)), Ink, 5);
            canvas.Inked(Circle(x, -21, 4.4), "#FFF6E2");
            canvas.Fill(Circle(x - 1, -21, 1.6), Ink);
        }
        canvas.Stroke("M-5,3 q5,4 10,0", Ink, 4);
    }
}
