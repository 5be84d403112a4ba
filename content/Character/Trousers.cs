using static Character.Tailor;

namespace Character;

// Each hem is so narrow that it fits into all shoes.

/// Trousers with white stripes. The left leg is rolled up because of the bicycle's chain.
static class RidersTrousers
{
    const int Id = 2812001;
    const string Cotton = "#4B55A8";

    [Worn(Id, "pants")]
    static void Seat(Canvas canvas) => canvas.Seat(Cotton, 74);

    [Worn(Id, "leg_l", -1), Worn(Id, "leg_r", 1)]
    static void Leg(Canvas canvas, int side) => canvas.Limb(Cotton, 74, 66, hip: true, inside: () => Stripe(canvas, side));

    [Worn(Id, "calf_r")]
    static void Calf(Canvas canvas) => canvas.Limb(Cotton, 66, 54, length: 80, hem: true, inside: () => Stripe(canvas, 1));

    /// The rolled up leg, with a clip that reflects light.
    [Worn(Id, "calf_l")]
    static void RolledUpCalf(Canvas canvas)
    {
        canvas.Limb(Cotton, 66, 54, length: 44, hem: true, inside: () => Stripe(canvas, -1));
        canvas.Part(Band(42, 60, 20), Lit(Cotton, .15));
        canvas.Part(Band(20, 60, 12), Amber, 5);
        canvas.Flat(Box(-30, 14, -17, 27).Soft(3), Paper, 4);
    }

    static void Stripe(Canvas canvas, int side)
    {
        var stripe = Line((side * 24, -40), (side * 20, 120));
        canvas.Stroke(stripe, Dim(Cotton, .5), 13);
        canvas.Stroke(stripe, Cream, 7.5);
    }
}

/// Trousers with padded knees, and a hammer in a loop.
static class WorkshopTrousers
{
    const int Id = 2812002;
    const string Linen = "#6A4F78";

    [Worn(Id, "pants")]
    static void Seat(Canvas canvas)
    {
        canvas.Seat(Linen, 84);
        canvas.Part(Box(66, -12, 75, 46).Soft(4), Wood, 4.5);
        canvas.Part("M54,40 H86 C92,40 92,56 86,56 H60 C54,58 50,54 48,50 Z", Silver, 5);
        canvas.Part(Box(58, 4, 84, 16).Soft(4), Dim(Linen, .25), 4.5);
    }

    [Worn(Id, "leg_l"), Worn(Id, "leg_r")]
    static void Leg(Canvas canvas) => canvas.Limb(Linen, 84, 80, hip: true);

    [Worn(Id, "calf_l"), Worn(Id, "calf_r")]
    static void Calf(Canvas canvas)
    {
        canvas.Limb(Linen, 80, 66, length: 80, hem: true, inside: () =>
            canvas.Stroke("M-30,58 Q0,66 30,56 M-24,70 Q0,76 26,68", Dim(Linen, .5), 4)
        );
        Shape pad = "M-34,-20 C-20,-30 20,-30 34,-20 C40,-8 40,10 34,22 C20,30 -20,30 -34,22 C-40,10 -40,-8 -34,-20 Z";
        canvas.Part(pad, Amber, shadow: 4);
        canvas.Stroke("M-20,-4 Q0,3 20,-4 M-18,10 Q0,17 18,10", "#A8622A", 4);
    }
}

/// White trousers with a golden belt buckle.
static class DeckTrousers
{
    const int Id = 2812003;

    [Worn(Id, "pants")]
    static void Seat(Canvas canvas)
    {
        canvas.Seat(Cream, 80);
        canvas.Part("M-80,-6 C-40,4 40,4 80,-6 L82,14 C40,24 -40,24 -82,14 Z", Navy);
        canvas.Part(Box(-17, -4, 17, 22).Soft(5), Brass, 5);
        canvas.Fill(Box(-8, 4, 8, 14).Soft(2), Navy);
    }

    [Worn(Id, "leg_l", -1), Worn(Id, "leg_r", 1)]
    static void Leg(Canvas canvas, int side) => canvas.Limb(Cream, 80, 74, hip: true, inside: () => Stripe(canvas, side));

    [Worn(Id, "calf_l", -1), Worn(Id, "calf_r", 1)]
    static void Calf(Canvas canvas, int side) =>
        canvas.Limb(Cream, 74, 60, length: 80, hem: true, inside: () => Stripe(canvas, side));

    static void Stripe(Canvas canvas, int side)
    {
        var stripe = Line((side * 25, -40), (side * 22.5, 120));
        canvas.Stroke(stripe, Brass, 14);
        canvas.Stroke(stripe, Navy, 8);
    }
}

/// Wide trousers that end below the knee, with lanterns on them.
static class FestivalTrousers
{
    const int Id = 2812004;
    const string Plum = "#6A2F6E";

    [Worn(Id, "pants")]
    static void Seat(Canvas canvas)
    {
        canvas.Seat(Plum, 86);
        canvas.Part("M-80,-26 C-40,-16 40,-16 80,-26 L83,-4 C40,6 -40,6 -83,-4 Z", Fox);
        foreach (var end in Both("M2,-6 L22,24 L10,34 L-2,6 Z"))
            canvas.Part(end, Fox, 5);
        canvas.Part(Circle(0, -6, 11), Fox, 5);
    }

    [Worn(Id, "leg_l", -1), Worn(Id, "leg_r", 1)]
    static void Leg(Canvas canvas, int side) => canvas.Limb(Plum, 86, 92, hip: true, bulge: 3, inside: () =>
        {
            Lantern(canvas, side * -20, 22);
            Lantern(canvas, side * 16, 50);
            Lantern(canvas, side * -14, 78);
        });

    /// The lower half of a leg. It's so wide that it isn't drawn like others.
    [Worn(Id, "calf_l", -1), Worn(Id, "calf_r", 1)]
    static void Calf(Canvas canvas, int side)
    {
        const string Outline = "M46,0 C52,24 44,40 30,50 H-30 C-44,40 -52,24 -46,0";
        Shape calf = $"{Outline} C-46,-58 46,-58 46,0 Z";
        canvas.Fill(calf, Soft(Plum, .1, .1));
        using (canvas.Inside(calf))
        {
            Lantern(canvas, side * 14, 20);
            canvas.Stroke("M-14,50 Q-18,36 -26,28 M2,50 V32 M16,50 Q18,38 26,30", Dim(Plum, .6), 4);
            canvas.Fill("M20,-50 C26,0 30,30 20,60 H70 V-60 Z", Shade, .34);
            canvas.Stroke("M-33,0 Q-37,22 -30,38", Light, 6, .42);
        }
        canvas.Stroke(Outline, Ink, 7);
        canvas.Part(Band(54, 54, 15), Fox);
    }

    static void Lantern(Canvas canvas, double x, double y)
    {
        using var place = canvas.At(x, y);
        canvas.Fill(Oval(0, 0, 8, 9.5), Cream);
        canvas.Stroke("M-4,-11 H4 M-4,11 H4 M0,11 V17", Brass, 3.5);
    }
}

/// Jeans with a red patch on one leg, and worn thin on the other.
static class PatchedJeans
{
    const int Id = 2812005;
    const string Denim = "#5B62B8";

    [Worn(Id, "pants")]
    static void Seat(Canvas canvas)
    {
        canvas.Seat(Denim, 80);
        canvas.Stroke("M-30,-20 V-4 M30,-20 V-4", Dim(Denim, .3), 5);
        canvas.Button(0, -4);
    }

    [Worn(Id, "leg_l", -1), Worn(Id, "leg_r", 1)]
    static void Leg(Canvas canvas, int side)
    {
        canvas.Limb(Denim, 80, 74, hip: true, inside: Seams);

        void Seams()
        {
            Seam(canvas, side);
            canvas.Stroke($"M{side * 34},6 Q{side * 12},16 {side * 4},-4", Amber, 3);
        }
    }

    [Worn(Id, "calf_l")]
    static void WornCalf(Canvas canvas)
    {
        Calf(canvas, -1);
        canvas.Stroke("M-16,-6 L10,-8 M-10,3 L16,1 M-14,12 L4,11", Lit(Denim, .45), 3.5);
    }

    [Worn(Id, "calf_r")]
    static void PatchedCalf(Canvas canvas)
    {
        Calf(canvas, 1);
        using var turned = canvas.At(0, 2, turn: -7);
        canvas.Part(Box(-22, -20, 20, 16).Soft(4), Red, 4.5);
        canvas.Stroke("M-14,-26 V-15 M-14,12 V22 M-1,-26 V-15 M-1,12 V22 M12,-26 V-15 M12,12 V22", Cream, 3);
    }

    static void Calf(Canvas canvas, int side)
    {
        canvas.Limb(Denim, 74, 62, length: 72, hem: true, inside: () => Seam(canvas, side));
        canvas.Part(Band(68, 62, 15), Lit(Denim, .42));
    }

    static void Seam(Canvas canvas, int side) => canvas.Stroke(Line((side * 29, -40), (side * 27, 120)), Amber, 3);
}

/// Trousers with moons and stars.
static class MoonPyjamas
{
    const int Id = 2812006;

    [Worn(Id, "pants")]
    static void Seat(Canvas canvas)
    {
        canvas.Seat(Lavender, 86);
        foreach (var bow in Both("M0,4 C10,-12 30,-10 26,4 C22,14 8,10 0,4 M0,4 L14,30"))
            canvas.Outlined(bow, Cream, 4.5, 2.5);
    }

    [Worn(Id, "leg_l", -1), Worn(Id, "leg_r", 1)]
    static void Leg(Canvas canvas, int side)
    {
        canvas.Limb(Lavender, 86, 82, hip: true, bulge: 1, inside: Sky);

        void Sky()
        {
            Star(canvas, side * -20, 8);
            Moon(canvas, side * 14, 26);
            Moon(canvas, side * -16, 44);
            Star(canvas, side * 18, 58);
        }
    }

    [Worn(Id, "calf_l", -1), Worn(Id, "calf_r", 1)]
    static void Calf(Canvas canvas, int side)
    {
        canvas.Limb(Lavender, 82, 62, length: 72, hem: true, bulge: 1, inside: Sky);
        canvas.Part(Band(68, 62, 15), Lit(Lavender, .3));

        void Sky()
        {
            Moon(canvas, side * 10, 26);
            Star(canvas, side * -20, 40);
            Star(canvas, side * 14, 56);
        }
    }

    static void Moon(Canvas canvas, double x, double y) =>
        canvas.Fill(((Shape)"M4,-10 C-8,-10 -14,2 -7,10 C-1,16 9,13 11,6 C2,8 -4,-2 4,-10 Z").At(x, y), Brass);

    static void Star(Canvas canvas, double x, double y) => canvas.Fill(Shape.Star(x, y, 8, 3.8), Brass);
}
