/*
 * Draws six icons of skills, one method for each, that share no state. Each builds its picture
 * from back to front around 0, 0, so parts that end behind something are drawn before it. A
 * `using` without a block keeps its place until the method ends, while one with a block ends
 * early, so that later parts aren't moved with it.
 */
namespace Textures.PropIcon;

/// Skills that help the player for a while.
public static class Tricks
{
    /// A dustbin with two eyes, for players who hide.
    [GearIcon(1100004)]
    public static void Dustbin(Canvas canvas)
    {
        using var moved = canvas.At(0, 10);
        canvas.Glossy(Corners((-80, -34), (80, -34), (66, 108, 16), (-66, 108, 16)), Tin, shadow: 16, inside: Grooves);
        canvas.Flat(Oval(0, -34, 86, 25), Dusk);
        using (canvas.At(0, -37))
            canvas.Eyes(28, 18, look: (5, 2), "#FFE88A");
        // The lid's place counts from `moved`, so its middle is at y -62 of the picture. The
        // handle is drawn first, because the lid hides its two ends.
        using var lid = canvas.At(4, -72, turn: -9);
        canvas.Cord("M-18,-24 C-18,-45 22,-45 22,-24", Amber, 8);
        canvas.Glossy("M-94,2 C-90,-42 90,-42 94,2 C60,16 -60,16 -94,2 Z", "#ABA7E8", shadow: 10);

        // The lines go from y -40 to 120, past the bin's -34 and 108, so they reach both edges.
        // They lean inwards because the bin narrows from 80 to 66.
        void Grooves() => canvas.Stroke("M-50,-40 L-42,120 M-17,-40 L-14,120 M17,-40 L14,120 M50,-40 L42,120", Navy, 13, .4);
    }

    /// A cartridge with a boxing glove instead of a bullet.
    [GearIcon(1100006)]
    static void StrongCartridge(Canvas canvas)
    {
        using var turned = canvas.At(-12, 12, turn: 40, scale: 1.13);
        using (canvas.At(2, 16))
            canvas.BoxingGlove();
        // The case comes after the glove, so that the glove seems to stick in it.
        using (canvas.At(0, 63))
            canvas.Case(102, 84);
    }

    /// An umbrella that a bullet hits.
    [GearIcon(1100007)]
    public static void Umbrella(Canvas canvas)
    {
        // This isn't a call of the method itself, which has no `this` parameter and so can't be
        // called on a canvas.
        using (canvas.At(-16, 18, turn: 16, scale: 1.04))
            canvas.Umbrella();
        using (canvas.At(62, -58))
            canvas.Spark(46);
        using (canvas.At(80, -80, turn: 225))
            canvas.Bullet(74, 46);
    }

    /// A snail with a clock on its back, for more time.
    [GearIcon(1100008)]
    public static void Snail(Canvas canvas)
    {
        const string Skin = "#7FD8B4";
        // Both feelers start at -78, 20, inside the head. The body has the same colour and covers
        // the start, so they seem to grow out of it.
        canvas.Cord(Curve((-78, 20), (-92, -20), (-100, -60)), Skin, 7);
        canvas.Cord(Curve((-78, 20), (-73, -20), (-62, -70)), Skin, 7);
        canvas.Glossy(
            "M-106,10 C-110,-14 -60,-22 -50,6 C-44,30 -40,50 -10,52 L60,62 C90,66 110,84 116,104 "
                + "C112,112 -60,112 -78,108 C-104,100 -98,50 -106,10 Z",
            Skin,
            shadow: 10
        );
        foreach (var (x, y) in new[] { (-100, -62), (-62, -72) })
        {
            canvas.Flat(Circle(x, y, 14), Paper);
            // The pupil is 3 to the left and 2 down, so the snail looks ahead, to the side where
            // its head is.
            canvas.Fill(Circle(x - 3, y + 2, 6), Ink);
        }
        canvas.Stroke(Curve((-94, 26), (-84, 34), (-72, 30)), Ink, 6);
        // From here to the end 0, 0 is the middle of the clock. The knob on top comes before the
        // disc, which covers its lower end.
        using var shell = canvas.At(28, 4);
        canvas.Glossy(Box(-12, -102, 12, -76).Soft(8), Amber, shadow: 5);
        canvas.Glossy(Circle(0, 0, 84), Amber, shadow: 13);
        canvas.ClockFace(61, hour: -63);
        // A minute is 6 degrees, since 360 / 60 = 6, so the mark for 15 is turned by 90. There are
        // 12 marks, from 0 to 55. Each turn ends with its own mark, so the turns don't add up.
        for (var minutes = 0; minutes < 60; minutes += 5)
            using (canvas.At(0, 0, minutes * 6))
                canvas.Stroke(Line((0, -48), (0, -51)), Lilac, 4);
        canvas.Fill(Circle(0, 0, 8), Ink);
    }

    /// <summary>
    /// The two lines of speed come first, so that the runner lies over them.
    /// </summary>
    [GearIcon(1100009)]
    static void FastRunner(Canvas canvas)
    {
        canvas.Cord(Line((-114, -62), (-60, -62)), Cream, 17, bright: 0);
        canvas.Cord(Line((-108, -14), (-72, -14)), Cream, 17, bright: 0);
        canvas.Runner();
    }

    /// An angry pepper pot.
    [GearIcon(1100010)]
    public static void PepperPot(Canvas canvas)
    {
        // The block ends before the last loop, so the pot, face and lid are tilted, but the flying
        // grains keep the picture's own coordinates.
        using (canvas.At(0, 8, turn: 24))
        {
            var pot = Corners((-50, -38, 10), (50, -38, 10), (66, 84, 20), (-66, 84, 20));
            canvas.Can(pot, Soft("#FF6A4A", "#D92F44"), shadow: 13);
            using (canvas.At(0, 22))
                canvas.Eyes(24, 17, look: (0, 4), anger: .35);
            canvas.Stroke(Curve((-20, 56), (0, 46), (20, 56)), Ink, 7);
            canvas.Glossy("M-58,-34 C-58,-96 58,-96 58,-34 Z", "#B3AFF0", shadow: 9);
            foreach (var (x, y) in new[] { (-28, -56), (0, -64), (28, -56), (-14, -46), (14, -46) })
                canvas.Fill(Circle(x, y, 5), Ink);
        }
        foreach (var (x, y, size) in new[] { (70, -74, 9), (96, -48, 7), (52, -100, 7), (98, -92, 8), (84, -16, 6) })
            canvas.Flat(Circle(x, y, size), "#4A3A5E", 4);
    }
}
