namespace Textures.GearAttributeIcon;

/// What skills and drones do, and how much of it.
static class Powers
{
    /// A boxing glove that hits.
    [Icon("icon_damage")]
    static void Damage(Canvas canvas)
    {
        canvas.Glossy(Star(0, 0, 122, 78, count: 11, uneven: .9).Soft(3), Soft("#FF9A35", "#EF5A30"), shadow: 10, light: 0);
        canvas.Fill(Star(0, 0, 94, 62, count: 11, uneven: .9).Soft(2), Gold);
        using var glove = canvas.At(0, 48);
        canvas.BoxingGlove();
        canvas.Glossy(Box(-42, -6, 42, 24).Soft(8), Cream, shadow: 6);
    }

    [Icon("icon_barrage_amount")]
    static void PaperPlanes(Canvas canvas)
    {
        foreach (var (x, y) in new[] { (-40, -64), (66, -14), (-44, 58) })
            using (canvas.At(x, y, scale: .6))
                canvas.PaperPlane();
    }

    /// How much health the members of a swarm have.
    [Icon("icon_barrage_hp")]
    static void SwarmHealth(Canvas canvas)
    {
        using (canvas.At(8, -12))
            canvas.PaperPlane();
        canvas.Glossy(Heart(-44, 54, 52), "#FF6254", shadow: 8);
    }

    /// A bomb in the middle of circles.
    [Icon("icon_affect_range")]
    static void Reach(Canvas canvas)
    {
        canvas.Glossy(Oval(0, 50, 122, 56), "#FF8A5A", shadow: 6, light: 0);
        canvas.Flat(Oval(0, 50, 86, 40), Cream);
        canvas.Flat(Oval(0, 50, 50, 23), "#FF8A5A");
        using (canvas.At(0, -8, scale: .66))
        {
            using (canvas.At(36, -76, turn: 28))
                canvas.Glossy(Box(-22, -22, 22, 22).Soft(8), Amber, shadow: 6);
            canvas.Glossy(Circle(0, 0, 86), Soft(Tin, "#5F58B0"), shadow: 16);
            canvas.Stroke(Curve((-58, -10), (-46, -36), (-24, -52)), White, 12, .9);
        }
        using (canvas.At(36, -84))
            canvas.Spark(32);
    }

    /// A raised thumb.
    [Icon("icon_benefit")]
    static void Benefit(Canvas canvas)
    {
        const string Hand =
            "M-34,-12 C-14,-34 -8,-62 -6,-90 C-4,-116 38,-116 40,-84 C42,-62 36,-44 30,-26 H78 C104,-26 106,4 88,12 "
            + "C102,22 98,44 82,48 C92,60 84,80 68,82 C72,96 60,108 44,108 L-34,100 Z";
        canvas.Glossy(Hand, Soft("#8F86E0", "#6A62BD"));
        canvas.Stroke("M52,12 H88 M50,47 L82,48 M46,80 L68,82", Ink, 7);
        canvas.Glossy(Box(-88, -20, -34, 108).Soft(10), Amber, shadow: 8);
    }

    /// A gauge whose needle points to the right.
    [Icon("icon_buff_rate")]
    static void BuffStrength(Canvas canvas)
    {
        const string Case = "M-116,66 C-122,-20 -66,-78 0,-78 C66,-78 122,-20 116,66 C114,78 108,82 98,82 H-98 C-108,82 -114,78 -116,66 Z";
        canvas.Glossy(Case, Soft("#8F86E0", "#6A62BD"));
        Scale(-90, -32, Mint);
        Scale(-32, 32, Gold);
        Scale(32, 90, Red);
        canvas.Cord(Line((0, 50), (50, -6)), Cream, 12, bright: 0);
        canvas.Glossy(Circle(0, 50, 20), Amber, shadow: 4);

        void Scale(double from, double to, string color) => canvas.Inked(Arc(0, 50, 73, from, to).Thick(30, flat: true), color, 6);
    }

    /// A heart, half of it made of metal.
    [Icon("icon_hp")]
    static void Health(Canvas canvas)
    {
        const string LeftHalf = "M0,-120 H-130 V120 H0 L-14,70 L14,30 L-16,-6 L12,-40 Z";
        canvas.Glossy(Heart(0, 4, 110), Soft("#B5B1EE", "#8D86D8"), shadow: 15, inside: () => canvas.Inked(LeftHalf, "#FF5D50", 7));
        foreach (var (x, y) in new[] { (38, -62), (80, -38), (70, 10), (32, 50) })
            canvas.Inked(Circle(x, y, 8), Gold, 5);
        canvas.Stroke(Curve((-82, -24), (-74, -54), (-50, -72)), "#FFE3D8", 12, .85);
    }
}
