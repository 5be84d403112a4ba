/*
 * Paints what stands on the quay: the stacks of containers at the left, and then the garland,
 * lamp, bollards, ropes, pots and barrels. Containers and Things are called apart, with the ground
 * painted between them. Both go mostly from far to near, because later paint covers earlier paint.
 * Small things are drawn around their foot after Stand has put them in place, where 100 units make
 * a metre and up is negative. Barrel also serves the nearest layer.
 */
namespace Prefabs.Battle.Bg;

static partial class Harbour
{
    /// The stacks at the left, from far to near. In each stack the lowest container comes first.
    static void Containers(Canvas canvas)
    {
        // Keep the order of falling z, or a far stack would cover a near one. From the third stack
        // on each is 6.2 long, with .4 between neighbours.
        Stack(44, 56, 0, ("#6F5AA8", null), ("#D9776F", null), ("#3F9A9A", null));
        Stack(31.5, 43.5, 0, (Amber, Container.Wave), ("#5A62B8", Container.Fish));
        Stack(24.6, 30.8, 0, ("#D9545A", null), ("#3F8AA8", Container.Leaf), ("#E0A04A", null), ("#6A55A8", Container.Fish));
        Stack(18, 24.2, 0, ("#5A62B8", Container.Lightning), ("#D9545A", Container.Wave));
        ContainerHome.Draw(canvas, s_camera);
        // This stack starts one Container.Height up, which leaves the ground from 11.4 to 17.6
        // free for the home painted just before it.
        Stack(11.4, 17.6, below: 1, ("#E08A4A", null), ("#7A6AC4", null));
        Stack(4.8, 11, 0, ("#C04A5A", null), ("#4A559C", null));

        // `below` is how many containers the stack stands on
        void Stack(double near, double far, int below, params (string Color, Shape? Mark)[] containers)
        {
            // The index gives the height of the bottom: with below 1 the first container stands at
            // one Height and the second at two. Painting upwards lets a container cover the one
            // under it.
            foreach (var (i, (color, mark)) in containers.Index())
                new Container(near, far, (below + i) * Container.Height, color, mark).Draw(canvas, s_camera);
        }
    }

    /// The lights of a party, from the home in the container to a pole.
    static Garland Party =>
        new(s_camera.At(-5, 2.75, 11.8), s_camera.At(-3.35, 4.1, 17.5), Sag: 26, Count: 9, Size: 6)
        {
            Colors = ["#FFF4CC", "#FFB0A0", "#B6FFF0"],
        };

    static void Things(Canvas canvas)
    {
        Party.Draw(canvas);
        // The pole stands at the x and z where Party ends, and its 409 units reach the garland's
        // height of 4.1 metres. Move them together.
        using (s_camera.Stand(canvas, -3.35, 17.5))
            canvas.Outlined("M0,0 V-409", "#8D88CF", 3, 2.5);
        // Lights puts its shine at the same x and z, 3.35 and 17, so the lamp can't be moved
        // alone.
        using (s_camera.Stand(canvas, 3.35, 17))
            Lamp(canvas);
        Bollard(canvas, 26);
        Bollard(canvas, 14.6);
        Bollard(canvas, 10.2);
        // The ropes repeat the z of the two nearer bollards, and their other end at x 5.7 is the
        // side of the ship, Ship.X.
        Rope(canvas, 14.6, s_camera.At(5.7, 5.75, 21));
        Rope(canvas, 10.2, s_camera.At(5.7, 6.1, 17.6));
        Street.FootShadow(canvas, 3.1, 8.3, .8);
        LobsterPot(canvas, 3.05, 8.3, 0);
        LobsterPot(canvas, 3.62, 7.9, 0);
        // The third pot stands on the other two: its height of .46 is the 46 units a pot is high.
        // It comes last, though its z isn't the smallest, so that it covers their tops.
        LobsterPot(canvas, 3.32, 8.2, .46);
        Street.FootShadow(canvas, -2.7, 7.4, 1);
        foreach (var (x, z, color) in new[] { (-3.1, 7.7, "#3F8AA8"), (-2.36, 7.6, "#E4574F"), (-2.7, 7, Amber) })
            using (s_camera.Stand(canvas, x, z))
                Barrel(canvas, color);
        using (s_camera.Stand(canvas, -1.85, 5.7))
            CoiledRope(canvas);
    }

    /// A mast with two lamps.
    static void Lamp(Canvas canvas)
    {
        canvas.Outlined("M0,-12 V-560 M-56,-548 H56", "#6A62B4", 5, 4);
        canvas.Inked("M-18,0 L-12,-40 H12 L18,0 Z", "#5D55A6", shade: "M2,-44 H22 V4 H-4 Z");
        foreach (var shade in Both("M30,-560 H76 L82,-536 H24 Z"))
            canvas.Inked(shade, "#4A4292");
        foreach (var light in Both("M32,-534 H74"))
            canvas.Stroke(light, "#FFF6CF", 6);
    }

    /// A post for the ropes of ships.
    static void Bollard(Canvas canvas, double z)
    {
        // The place holds until the method ends, so what follows is drawn around the foot of the
        // post.
        using var place = s_camera.Stand(canvas, 4.35, z);
        canvas.Fill(Oval(6, 0, 34, 7), Ink, .35);
        canvas.Inked("M-18,0 L-14,-30 H14 L18,0 Z", "#4A4590", 4.5, shade: "M2,-34 H24 V4 H-4 Z");
        canvas.Inked(
            "M-30,-40 Q-30,-52 0,-52 T30,-40 Q30,-28 0,-28 T-30,-40 Z",
            "#E4574F",
            4.5,
            shade: "M4,-54 H34 V-24 H-10 Q14,-30 4,-54 Z",
            light: "M-26,-42 C-20,-49 -6,-50 4,-50 C-8,-46 -18,-44 -22,-38 Z"
        );
    }

    /// A rope from a bollard to the ship.
    static void Rope(Canvas canvas, double z, Corner ship) =>
        canvas.Outlined(Line(Hanging(s_camera.At(4.35, .4, z), ship, 34)), "#E0B07A", 3.5, 2.25);

    static void LobsterPot(Canvas canvas, double x, double z, double height)
    {
        using var place = s_camera.Stand(canvas, x, z, height);
        canvas.Inked("M-40,0 V-22 Q-40,-46 0,-46 T40,-22 V0 Z", "#3F3A78", 4.5);
        canvas.Stroke("M-27,0 V-40 M-13,0 V-45 M0,0 V-46 M13,0 V-45 M27,0 V-40 M-40,-14 H40 M-38,-29 H38", Amber, 2.4);
        canvas.Fill(Circle(0, -18, 11), Night);
        canvas.Stroke(Circle(0, -18, 11), Amber, 3);
    }

    /// <summary>
    /// Draws a barrel 84 units high around its foot. The lid comes last, since its oval has the
    /// width of the body, 29 to each side, and hides the straight upper edge. The hoops scale with
    /// `line`: 4.5 gives about 3, and 8 gives 5.36.
    /// </summary>
    static void Barrel(Canvas canvas, string color, double line = 4.5)
    {
        canvas.Inked(
            "M-29,-84 V-4 Q0,8 29,-4 V-84 Z",
            Across(1, 0, (0, Lit(color)), (.4, color), (1, Dim(color))),
            line,
            shade: "M10,-90 H34 V10 H-4 Q14,-30 10,-90 Z",
            light: Box(-23, -80, -17, 0)
        );
        canvas.Stroke("M-29,-58 Q0,-48 29,-58 M-29,-30 Q0,-20 29,-30", Ink, line * .67);
        canvas.Inked(Oval(0, -84, 29, 9), Lit(color), line);
    }

    static void CoiledRope(Canvas canvas)
    {
        canvas.Fill(Oval(2, 1, 32, 7), Ink, .35);
        // From the lowest ring to the highest, so that each covers the back of the one below. The
        // dark oval then makes the hole in the top ring.
        foreach (var y in new[] { -5, -11, -17 })
            canvas.Inked(Oval(0, y, 28, 8), "#E0B07A");
        canvas.Inked(Oval(0, -18, 14, 4), "#6A4A78", 3);
    }
}
