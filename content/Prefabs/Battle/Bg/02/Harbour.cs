/*
 * Paints the far part of the picture and sets the order of the whole. Back goes from the sky over
 * the other shore, lighthouse, water and crane to Solid, which adds the ship, the containers, the
 * quay and its things. Lights is a layer of its own that puts a shine on lamps painted elsewhere,
 * so its places have to agree with theirs. The parts of the class share s_camera; the far scenery
 * is placed in picture coordinates instead, 1200 wide and 1920 high.
 */
namespace Prefabs.Battle.Bg;

/// 02: a harbour in the evening. This file has the sky, the other shore, and the light. What stands at the quay is in the files
/// beside this one.
static partial class Harbour
{
    static readonly Camera s_camera = Street.Camera with { Haze = new("#B283BD", 10, 56) };

    [Layer("02/back")]
    static void Back(Canvas canvas)
    {
        Sky(canvas);
        OtherShore(canvas);
        Lighthouse(canvas);
        Water(canvas);
        // The crane comes after the water and before the ship and containers, which may then cover
        // its legs.
        Gantry.Draw(canvas, s_camera.Front(31));
        Solid(canvas);
    }

    /// <summary>
    /// Back calls this as its last step. It takes nothing but the canvas and relies on nothing that
    /// Back has set up, and its own order matters: later calls paint over earlier ones.
    /// </summary>
    [Solid("02")]
    static void Solid(Canvas canvas)
    {
        Ship.Draw(canvas, s_camera);
        Containers(canvas);
        Quay(canvas);
        Things(canvas);
    }

    static void Sky(Canvas canvas)
    {
        // The last colour is reached at 812, a little below the upper edge of the water at 804, so
        // no seam shows between them.
        canvas.Fill(
            Box(0, 0, 1200, 1920),
            Down(0, 812, (0, "#1C2762"), (.36, "#34479C"), (.66, "#6C64BB"), (.84, "#C07CAB"), (.95, "#F9A98C"), (1, "#FFD79C"))
        );
        canvas.Glow(560, 810, 560, 260, (0, "#FFE0A8", .85), (.4, "#FFB08A", .4), (1, "#F08A9A", 0));
        canvas.Stars(46, 1200, 420, seed: 3);
        using (canvas.At(296, 256))
        {
            canvas.Glow(0, 0, 130, 130, (0, "#CFD6FF", .5), (1, "#8F9AE8", 0));
            canvas.Fill("M-14,-38 A40,40 0 1 0 36,22 A33,33 0 0 1 -14,-38 Z", "#FFF6DC");
        }
        canvas.Cloud(420, 330, 1, "#9A8FD6", "#5A58AE", .55);
        canvas.Cloud(900, 250, .8, "#8F88D2", "#4F52A6", .5);
        canvas.Cloud(700, 470, .8, "#D9A0C4", "#8A6AB8", .7);
        canvas.Cloud(330, 600, .7, "#FFC3A8", "#C77FAE", .8);
        canvas.Cloud(800, 655, .5, "#FFD0A8", "#E08FA0", .85);
    }

    static void OtherShore(Canvas canvas)
    {
        canvas.Fill(
            "M0,806 V770 L90,744 L210,760 L330,720 L420,752 L520,774 L640,780 L760,752 L880,768 L1010,730 L1100,756 L1200,738 V806 Z",
            Down(720, 806, "#7F62B0", "#D98AA6")
        );
        using (canvas.At(372, 808))
            DistantCrane(canvas, "#6A55A8");
        // A crane is drawn around its foot, so a smaller scale still leaves it standing at 808.
        // The water, painted later, hides the last units.
        using (canvas.At(470, 808, scale: .72))
            DistantCrane(canvas, "#7F5FB0");
        using (canvas.At(742, 808, scale: .62, mirrored: true))
            DistantCrane(canvas, "#8A66B0");
        // The lit windows are squares of 4 between 772 and 804, so even the lowest ends where the
        // water begins.
        canvas.Fill(
            Together(Scattered(70, 8).Select(place => Box(place.X, 772 + place.Y * 28, place.X + 4, 776 + place.Y * 28))),
            "#FFDF9A",
            .8
        );
    }

    static void DistantCrane(Canvas canvas, string color)
    {
        canvas.Fill(
            "M-26,0 L-16,-150 H-8 L-16,0 Z M26,0 L16,-150 H8 L16,0 Z M-90,-160 H150 V-148 H-90 Z M-12,-150 V-214 H0 V-150 Z "
                + "M-22,-70 H22 V-64 H-22 Z M60,-148 V-96 M-70,-148 H-40 V-128 H-70 Z",
            color
        );
        canvas.Stroke("M-6,-214 L146,-158 M-6,-214 L-88,-158 M70,-148 V-104", color, 2.5);
        // The container hangs at the end of the cables, which come down from -148 to -104 and
        // lower.
        canvas.Fill(Box(54, -104, 88, -86), Mix(color, Amber, .5));
        canvas.Fill(Circle(-6, -217, 4.5) + Circle(148, -164, 3.5), "#FF6A5A");
    }

    static void Lighthouse(Canvas canvas)
    {
        using (canvas.At(1088, 800))
        {
            canvas.Fill("M-52,8 Q-30,-18 0,-16 T56,8 Z", "#6A4F9C");
            canvas.Fill("M-13,-14 L-8,-112 H8 L13,-14 Z", Across(1, 0, "#FFE9D8", "#B98AB8"));
            canvas.Fill("M-11.4,-46 L-10,-74 H10 L11.4,-46 Z", "#E4574F");
            canvas.Fill("M-12,-112 H12 V-117 H-12 Z M-10,-132 L0,-144 L10,-132 Z", "#5A3F8E");
            canvas.Fill(Box(-8, -132, 8, -117), "#FFF3B8");
        }
        // The beams are in picture coordinates, outside the block above. Their origin, 1088 and
        // 675, is the middle of the lantern, 125 above the place at 800, and Lights repeats it. A
        // new place for the lighthouse means changing all of them.
        canvas.Fill("M1088,675 L600,540 L580,640 Z", Fade(1088, 0, 600, 0, (0, "#FFF0B8", .5), (1, "#FFF0B8", 0)));
        canvas.Fill("M1088,675 L1200,636 V708 Z", Fade(1088, 0, 1200, 0, (0, "#FFF0B8", .5), (1, "#FFF0B8", .2)));
    }

    static void Water(Canvas canvas)
    {
        canvas.Fill(Box(0, 804, 1200, 1010), Down(804, 1010, (0, "#F2A68F"), (.16, "#A878B4"), (.5, "#5A5AAC"), (1, "#2F3A86")));
        // Squaring Y crowds the waves towards the horizon: .5 gives 855.5 and 1 gives 998, so half
        // of the range falls into the first 48 units. Size gives a half width from 10 to 44.
        var waves =
            from place in Scattered(70, 9)
            let y = 808 + 190 * place.Y * place.Y
            let half = 10 + 34 * place.Size
            select Corners((place.X - half, y), (place.X, y - 1.6), (place.X + half, y), (place.X, y + 1.6));
        canvas.Fill(Together(waves), "#FFD9B8", .42);
    }

    /// Places by chance. X goes over the whole picture, and the other numbers from 0 to 1.
    static IEnumerable<(double X, double Y, double Size)> Scattered(int count, int seed)
    {
        // One Chance serves the whole sequence, and Select asks it only when somebody goes through
        // the result. Go through it once: a second time would draw further numbers and give other
        // places.
        var chance = new Chance(seed);
        return Enumerable.Range(0, count).Select(_ => (chance.Between(0, 1200), chance.Between(0, 1), chance.Between(0, 1)));
    }

    /// The glow of the lamp at the quay, of the home in the container, of the party, and of the lighthouse.
    [Layer("02/light")]
    static void Lights(Canvas canvas)
    {
        // The lamp's foot from Things, x 3.35 and z 17, at 5.5 metres, which is about the height
        // of its crossbar.
        var (x, y) = s_camera.At(3.35, 5.5, 17);
        canvas.Shine(x, y, 170, "#FFD98A", .9);
        (x, y) = s_camera.At(-5, 1.4, 14);
        canvas.Shine(x, y, 146, "#FFC97A", .4);
        Party.DrawLight(canvas);
        canvas.Shine(1088, 675, 90, "#FFE9A8", .9);
    }
}
