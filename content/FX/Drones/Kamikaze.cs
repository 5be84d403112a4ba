/*
 * Draws the parts of the bumblebee: wings, body, scarf, fuse and three heads. The heads share
 * `Hood` and `Goggles` and differ in mouth and pupils. Each paints the hood first, then the mouth,
 * then the goggles and what is in them, because later shapes cover earlier ones.
 */
namespace FX.Drones;

/// The bumblebee whose sting is a burning fuse.
static partial class Kamikaze
{
    const double Size = .64;

    [PuppetPicture("1100050/wing_l", true, Scale = Size)]
    [PuppetPicture("1100050/wing_r", false, Scale = Size)]
    static void Wing(Canvas canvas, bool left)
    {
        // The drawing is that of the right wing, and the left one is its mirror image.
        using (canvas.At(0, 0, mirrored: left))
            Textures.DroneIcon.Drones.Wing(canvas, 0, 0, turn: 30, size: 1.12);
    }

    [PuppetPicture("1100050/body", Scale = Size)]
    static void Body(Canvas canvas)
    {
        canvas.Glossy(Oval(0, 0, 80, 76), Soft(Gold, Amber), shadow: 16, inside: Stripes);

        void Stripes() => canvas.Stroke(Oval(0, 10, 69, 66) + Oval(0, 10, 40, 38), Navy, 15);
    }

    [PuppetPicture("1100050/head", Scale = Size)]
    static void Head(Canvas canvas)
    {
        Hood(canvas);
        canvas.Inked("M-31,16 C-10,25 10,25 31,16 C29,48 -27,48 -31,16 Z", Paper, 5);
        Goggles(canvas);
        foreach (var pupil in Both(Oval(20, -5, 6.5, 7.5)))
            canvas.Fill(pupil, Ink);
    }

    /// The bumblebee screams while it dives.
    [PuppetPicture("1100050/head_attack", Scale = Size)]
    static void Screaming(Canvas canvas)
    {
        Hood(canvas);
        canvas.Flat("M-33,10 C-14,16 14,16 33,10 C40,56 -40,56 -33,10 Z", "#7A2450", inside: Mouth);
        Goggles(canvas);
        // Smaller than the pupils in `Head`, 4.5 by 5 instead of 6.5 by 7.5, but at the same
        // place, so the eyes don't jump when the puppet changes heads.
        foreach (var pupil in Both(Oval(20, -5, 4.5, 5)))
            canvas.Fill(pupil, Ink);

        void Mouth()
        {
            canvas.Fill("M-40,4 H40 L34,22 H-34 Z", Paper);
            canvas.Fill(Oval(0, 52, 22, 14), "#F0708C");
        }
    }

    [PuppetPicture("1100050/head_hit", Scale = Size)]
    static void Dizzy(Canvas canvas)
    {
        Hood(canvas);
        canvas.Stroke("M-20,32 C-10,22 -4,38 6,28 C12,22 18,34 22,28", Ink, 7);
        Goggles(canvas);
        // Moves to the height of the goggles, whose centres are at -8. The 23 is their distance
        // from the middle, so all three places must change together.
        using (canvas.At(0, -8))
            canvas.CrossedEyes(23, 7, line: 5);
    }

    /// The head with a pilot's cap.
    static void Hood(Canvas canvas)
    {
        canvas.Glossy(Oval(0, 0, 58, 55), Soft(Gold, Amber), inside: Cap);

        // The cap reaches beyond the head, to 70 and -80 against 58 and 55, so that only its
        // curved lower edge crosses the face.
        void Cap() => canvas.Inked("M-70,-8 C-40,-22 40,-22 70,-8 V-80 H-70 Z", "#8A5A86", 6);
    }

    static void Goggles(Canvas canvas)
    {
        foreach (var side in (int[])[-23, 23])
        {
            canvas.Glossy(Circle(side, -8, 23), Amber, 6, 4);
            canvas.Inked(Circle(side, -8, 14.5), "#BFF6FF");
        }
    }

    /// The two ends of the scarf flutter. Its knot is at 0, 0.
    [PuppetPicture("1100050/scarf", Scale = Size, Frames = 2)]
    static void Scarf(Canvas canvas, int frame)
    {
        // Either 0 or 14. In the second picture the middle of the upper end rises from 6 to -8
        // while its tip sinks from -2 to 12, which makes a wave. The corners at the knot stay in
        // place.
        var up = 14 * frame;
        Corner[] upper =
        [
            (4, -8),
            (40, 6 - up, 20),
            (78, -8 + up, 12),
            (96, -2 + up, 3),
            (84, 10 + up, 3),
            (94, 26 + up, 3),
            (66, 18 + up, 12),
            (36, 30 - up, 20),
            (0, 12),
        ];
        canvas.Glossy(Corners(upper), Red, shadow: 7);
        canvas.Glossy(
            Corners((2, 0), (28, 34 + up / 2, 14), (54, 46, 3), (46, 60, 3), (26, 54 + up / 2, 14), (-8, 10)),
            "#D9443F",
            shadow: 6
        );
        // The knot comes last because it hides where both ends begin.
        canvas.Glossy(Oval(0, 2, 14, 13), Red, shadow: 5);
    }

    /// The burning sting.
    [PuppetPicture("1100050/fuse", Scale = Size, Frames = 2)]
    static void Fuse(Canvas canvas, int frame)
    {
        canvas.Cord(Curve((0, 0), (16, -24), (40, -26), (52, -44)), "#F7D9A8", 12);
        using (canvas.At(54, -54))
            canvas.Spark(34 + 8 * frame, 10 + 24 * frame);
    }
}
