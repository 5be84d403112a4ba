/*
 * Paints the poster bg_04, 330 by 455: a mechanic in front of a moon shaped like a cogwheel. Draw
 * works from back to front and later shapes cover earlier ones, so the order of its calls is the
 * order of depth. Each `At` moves 0, 0 until its block ends, which lets a part be drawn round its
 * own middle. Clothes, hair and helmet share a place that is shifted only sideways, to the sheet's
 * middle at x 165, so their y is still that of the sheet.
 */
namespace Textures.MainBg;

/// The mechanic with her drone, at night. The moon is a cogwheel.
static class Mechanic
{
    const string Skin = "#B8705A";
    const string Denim = "#2F9A82";
    const string Lamp = "#FFF6CF";

    [Poster(4)]
    static void Draw(Canvas canvas)
    {
        canvas.Fill(Poster.Sheet, Down(0, 455, (0, "#181C4C"), (.6, "#3A3A8E"), (1, "#6F4FA4")));
        canvas.Stars(30, 330, 330, seed: 9);
        using (canvas.At(176, 176))
            Moon(canvas);
        using (canvas.At(165, 0))
        {
            Clothes(canvas);
            var hair = Fluffy(0, 226, 94, 74, bumps: 13, seed: 6);
            canvas.Inked(hair, "#5A3550", 6.5, shade: "M31,120 H115 V320 H-5 Q61,240 31,120 Z");
            using (canvas.At(0, 246))
                Face(canvas);
            // The helmet comes after the face because its brim has to hide the top of it. That
            // lies at about 187, and the brim reaches down to 188 in the middle and to 210 at its
            // ends.
            Helmet(canvas);
        }
        using (canvas.At(272, 372, turn: 24))
            Spanner(canvas);
        // The hand uses the sheet's own coordinates and follows the spanner, so that the fingers
        // lie over the handle. If the spanner moves, the hand has to be moved separately.
        Hand(canvas);
        using (canvas.At(46, 306, turn: -8))
            Drone(canvas);
    }

    static void Moon(Canvas canvas)
    {
        const int Teeth = 14;
        Shape tooth = Corners((-13, -108), (-11, -132), (11, -132), (13, -108));
        // The half step leaves a gap at the very top instead of a tooth: the first two stand at
        // about 12.9 and 38.6 degrees. It also makes this a division of doubles, so no fraction is
        // cut off.
        var teeth = Enumerable.Range(0, Teeth).Select(i => tooth.Turned((i + .5) * 360 / Teeth));
        // The foot of a tooth is at most 109 from the middle and the disc's radius is 112. They
        // overlap, so merging gives one outline with no line between tooth and disc.
        var wheel = Merged([Circle(0, 0, 112), .. teeth]);
        canvas.Inked(wheel, Fade(-86, -96, 84, 94, "#FFFBE0", "#FFC98A"), 6);
        Shape[] craters = [Circle(-52, -58, 15), Circle(60, -48, 20), Circle(82, 24, 11), Circle(-80, 14, 10)];
        canvas.Fill(Together(craters), "#F0A884", .6);
    }

    static void Clothes(Canvas canvas)
    {
        // The clothes run down to 470 and the bib to 480, past the sheet's edge at 455, so their
        // lower outlines don't show.
        canvas.Inked(
            "M-147,470 Q-139,362 -73,344 L0,370 L73,344 Q139,362 147,470 Z",
            Fade(-115, 340, 125, 455, "#FFFAF0", "#BDB0E0"),
            6.5,
            shade: "M41,340 H165 V470 H-5 Q57,420 41,340 Z",
            dark: .25
        );
        canvas.Inked(Box(-61, 378, 61, 480).Soft(11), Denim, 5.5, shade: "M15,372 H67 V480 H-7 Z");
        foreach (var strap in Both(Line((53, 382), (73, 344))))
            canvas.Outlined(strap, Denim, 9, 5);
        // The button at 52, 384 covers the lower end of the strap at 53, 382.
        foreach (var button in Both(Circle(52, 384, 7)))
            canvas.Inked(button, "#FFD36B");
    }

    /// The mechanic's face, with oil on one cheek and a bubble of chewing gum.
    static void Face(Canvas canvas)
    {
        // The class name is needed because this class has a Face of its own. The scale ends with
        // that call, so the features below are not shrunk.
        Poster.Face(canvas, Skin, .97);
        foreach (var side in new[] { -1, 1 })
            using (canvas.At(side * 34, -14))
                Eye(canvas, side);
        foreach (var cheek in Both(Circle(48, 12, 11)))
            canvas.Fill(cheek, "#E0605A", .4);
        canvas.Stroke("M-6,6 Q0,12 7,6", "#7A3A42", 4.5);
        const string Oil = "M-60,18 l16,-6 M-58,28 l18,-8";
        canvas.Stroke(Oil, "#4A2A4E", 5.5, .8);
        canvas.Inked(Circle(4, 42, 25), Across(1, 1, "#FFB0CC", "#E8608E"), 5.5, shade: "M14,14 H40 V72 H-4 Q24,46 14,14 Z");
        canvas.Stroke("M-10,34 Q-8,26 0,24", White, 5, .9);
    }

    static void Eye(Canvas canvas, int side)
    {
        using (canvas.At(0, 0, mirrored: side < 0))
        {
            canvas.Inked("M-20,0 q18,-18 38,-2 q-16,18 -38,2 Z", "#FFFAF0", 4.5);
            canvas.Stroke("M-20,-20 Q0,-30 22,-22", Ink, 6.5);
        }
        // Pupil and glint are outside the mirrored block, so both eyes look the same way. Inside
        // it, the left pupil would move from -2 to 2 and she would squint.
        canvas.Fill(Circle(-2, 0, 7.5), Ink);
        canvas.Fill(Circle(-5, -3, 2.6), White);
    }

    /// A miner's helmet with a lamp.
    static void Helmet(Canvas canvas)
    {
        canvas.Inked(
            "M-81,194 Q-99,92 0,88 T81,194 Q41,172 0,172 T-81,194 Z",
            Fade(-85, 90, 75, 190, "#6FD0B0", "#22706E"),
            6.5,
            shade: "M25,84 H95 V204 H15 Q41,140 25,84 Z",
            light: "M-71,160 Q-71,112 -25,100 L-19,106 Q-59,122 -59,162 Z"
        );
        // The ridges end at 174, just below the brim's upper edge there, so the brim hides their
        // ends.
        canvas.Stroke("M-37,98 Q-51,130 -49,174 M37,98 Q51,130 49,174", Ink, 4, .55);
        Shape brim = "M-87,210 Q-91,186 -73,180 Q0,152 73,180 Q91,186 87,210 Q41,188 0,188 T-87,210 Z";
        canvas.Inked(brim, "#2F8A7E", 6);
        canvas.Inked(Circle(0, 164, 29), "#C98B45", 6);
        canvas.Inked(Circle(0, 164, 19), Lamp, 4.5);
        canvas.Inked(Circle(0, 84, 14), "#FFF1DD", 5.5);
    }

    /// The spanner over her shoulder.
    static void Spanner(Canvas canvas) =>
        canvas.Inked(ToolBoard.Spanner.Scaled(1.18), "#A9A6E6", 6, shade: Box(2, -134, 38, 102), light: Box(-8, -70, -3, 86));

    static void Hand(Canvas canvas)
    {
        canvas.Inked("M244,400 Q246,380 270,380 T300,396 L296,424 Q270,438 248,424 Z", Skin, 5.5);
        canvas.Stroke("M250,396 Q272,388 296,398 M250,410 Q272,402 296,412", Ink, 4);
    }

    static void Drone(Canvas canvas)
    {
        canvas.Inked(Box(-24, -20, 26, 28).Soft(10), "#9A8FE0", 5, shade: "M8,-24 H32 V34 H-6 Q18,6 8,-24 Z");
        canvas.Inked(Circle(0, 4, 15), Amber, 4.5);
        canvas.Fill(Circle(0, 4, 9), "#3FC6C8");
        canvas.Fill(Circle(2, 5, 4.5), Ink);
        canvas.Stroke("M0,28 V40 M-6,44 H6", Ink, 5);
        // The body spans -24 to 26, so x 1 is its middle.
        using (canvas.At(1, -28, scale: 1.15))
            Rotor.Draw(canvas, "#5FB0A0");
    }
}
