using Prefabs.Battle.Bg;

namespace FX.Places;

/// What moves on the neon signs and on the ship.
static class MovingSigns
{
    [Piece("coffee_drop", 8, 14, 8, 14, Distance = 15)]
    static void CoffeeDrop(Canvas canvas) => canvas.Neon("M0,-8 V8", "#FFD36B");

    /// Every second bulb around the star shines.
    [Piece("bulbs_a", 50, 80, 50, 80, Distance = 13)]
    static void FirstBulbs(Canvas canvas) => Bulbs(canvas, first: 0);

    [Piece("bulbs_b", 50, 80, 50, 80, Distance = 13)]
    static void OtherBulbs(Canvas canvas) => Bulbs(canvas, first: 1);

    static void Bulbs(Canvas canvas, int first)
    {
        foreach (var (x, y) in ShopSigns.StarBulbs.Where((_, i) => i % 2 == first))
        {
            canvas.Fill(Circle(x, y, 9), "#FFE08A", .45);
            canvas.Fill(Circle(x, y, 5), White);
        }
    }

    // RoofGarden.NeonSigns draws both roof signs larger than they are measured. What moves on them must be as large, so it's drawn
    // as if it were nearer

    const double Noodles = 18.6 / 1.2;
    const double Waves = 21 / 1.35;

    /// The steam over the noodles sways.
    [Piece("steam_a", 90, 250, 40, 0, false, Distance = Noodles)]
    [Piece("steam_b", 90, 250, 40, 0, true, Distance = Noodles)]
    static void Steam(Canvas canvas, bool isMirrored)
    {
        Shape steam = "M0,0 q-20,-26 0,-52 t0,-52";
        if (isMirrored)
            steam = steam.Mirrored();
        canvas.Neon(steam.At(-80, -220), "#E8DCFF", 6);
        canvas.Neon(steam.At(-30, -220), "#E8DCFF", 6);
        canvas.Neon(steam.Scaled(.77).At(16, -240), "#E8DCFF", 6);
    }

    /// The fish that leaps over the waves.
    [Piece("leap_up", 100, 260, 100, 0, Distance = Waves)]
    static void LeapsUp(Canvas canvas) => Fish(canvas, -6, -226, turn: -32);

    [Piece("leap_over", 100, 260, 100, 0, Distance = Waves)]
    static void LeapsOver(Canvas canvas) => Fish(canvas, 0, -236, turn: 4);

    [Piece("leap_down", 100, 260, 100, 0, Distance = Waves)]
    static void FallsBack(Canvas canvas) => Fish(canvas, 8, -206, turn: 34);

    static void Fish(Canvas canvas, int x, int y, int turn)
    {
        using var place = canvas.At(x, y, turn);
        canvas.Neon("M-62,4 C-40,-36 24,-38 52,-4 L88,-32 Q78,0 92,30 L52,8 C24,38 -38,36 -62,4 Z", "#6FF0E0", 8);
        canvas.Neon("M-8,-27 Q4,-50 26,-44 L22,-24 M-22,-18 Q-10,2 -22,22", "#6FF0E0", 6);
        canvas.Fill(Circle(-40, -4, 6), "#FFF3C0");
    }

    [Piece("leap_splash", 100, 260, 100, 0, Distance = Waves)]
    static void Splash(Canvas canvas) => canvas.Neon("M-88,-168 l-14,-12 M-62,-156 l-2,-18", "#FFD36B", 6);

    /// The ship closes its eye.
    [Piece("ship_lid", 60, 70, 60, 70)]
    static void ShipLid(Canvas canvas)
    {
        var (x, y) = Street.Camera.At(Ship.X, 4.25, 14.1);
        using (canvas.At(-x, -y))
            Ship.Lid(canvas, Street.Camera);
    }
}
