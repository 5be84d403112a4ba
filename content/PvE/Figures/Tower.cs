/*
 * Draws the pictures of the medicine stand's parts, each around the point by which the puppet
 * places it. The stand's three states build on each other: the broken one draws the cracked one,
 * which draws the whole one, so a change to Stand reaches them all. The doors are separate
 * pictures that lie over the dark opening.
 */
namespace PvE.Figures;

/// The stand with medicine. When its doors are open, it heals its own side.
static partial class Tower
{
    /// <summary>
    /// The holes in the broken stand use this colour too, so they show the same dark inside as the
    /// opening.
    /// </summary>
    const string Opening = "#2A2358";

    [PuppetPicture("tower/stand")]
    static void Stand(Canvas canvas)
    {
        canvas.Glossy(Box(-92, -16, 92, 14).Soft(8), "#3A3474", shadow: 6);
        var front = Corners((-80, -250, 14), (80, -250, 14), (86, -6, 8), (-86, -6, 8));
        canvas.Glossy(front, "#6FC9B4", shadow: 16, inside: () => canvas.Fill(Box(-96, -70, 96, -60), Cream, .7));
        canvas.Glossy(Box(-58, -218, 58, -88).Soft(12), Opening, shadow: 0, light: .25);
    }

    [PuppetPicture("tower/stand_1")]
    static void CrackedStand(Canvas canvas)
    {
        Stand(canvas);
        canvas.Stroke("M-80,-60 L-58,-46 L-64,-30 L-40,-14 M82,-240 L66,-222 L74,-206", Ink, 6);
    }

    /// The stand has holes, and a board is nailed over one of them.
    [PuppetPicture("tower/stand_2")]
    static void BrokenStand(Canvas canvas)
    {
        CrackedStand(canvas);
        foreach (var (x, y) in new[] { (34, -40), (-72, -150), (70, -130) })
            canvas.Inked(Star(x, y, 15, 9, 7, 102), Opening);
        // The board spans -62 to -38 and covers the upper part of the hole at 34, -40, while the
        // lower part stays visible.
        canvas.Glossy(Box(6, -62, 70, -38).Soft(4), "#D99A5E", 5, shadow: 4);
    }

    [PuppetPicture("tower/heart")]
    static void Medicine(Canvas canvas)
    {
        canvas.Shine(0, 0, 74, "#FF7A6A", .5);
        canvas.Glossy(Heart(0, 2, 40), Red, shadow: 7);
        canvas.Stroke("M-13,-6 H13 M0,-19 V7", Cream, 9);
    }

    /// The outer edge is at 0, 0, so that the door becomes narrow when it opens.
    [PuppetPicture("tower/door_l", true, Line = 0)]
    [PuppetPicture("tower/door_r", false, Line = 0)]
    static void Door(Canvas canvas, bool left)
    {
        using var side = canvas.At(0, 0, mirrored: !left);
        // Two doors of 62 by 136 cover the opening of 116 by 130 with a little to spare on each
        // side.
        canvas.Glossy(Box(0, -68, 62, 68).Soft(6), "#4F9F93", shadow: 8, inside: Slats);
        // The knob sits near the free edge at 62. For the right door the mirroring moves it to
        // -52.
        canvas.Inked(Circle(52, 2, 5), Gold, 3);

        void Slats() => canvas.Stroke("M-4,-42 H70 M-4,-16 H70 M-4,10 H70 M-4,36 H70", "#2F6F70", 5, .8);
    }

    [PuppetPicture("tower/roof")]
    static void Roof(Canvas canvas)
    {
        canvas.Glossy(Corners((-112, 22), (-86, -28), (86, -28), (112, 22)).Soft(10), Cream, shadow: 9, inside: Stripes);
        canvas.Cord("M0,-30 V-56", Steel, 4);
        canvas.Glossy(Circle(0, -66, 17), Gold, shadow: 5);

        void Stripes()
        {
            // Four stripes start at -120, -60, 0 and 60. The factor .78 leans them towards the
            // middle like the roof's sides: the last runs from 60..90 below to 46.8..70.8 above.
            for (var x = -120; x < 120; x += 60)
                canvas.Fill(Corners((x, 30), (x + 30, 30), (x * .78 + 24, -34), (x * .78, -34)), Red);
        }
    }

    /// A ring that spreads when the stand heals somebody.
    [PuppetPicture("tower/wave")]
    static void Wave(Canvas canvas)
    {
        canvas.Stroke(Circle(0, 0, 110), "#FF9A8A", 14, .7);
        canvas.Stroke(Circle(0, 0, 110), Cream, 4);
    }
}
