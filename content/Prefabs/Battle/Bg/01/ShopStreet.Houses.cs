namespace Prefabs.Battle.Bg;

static partial class ShopStreet
{
    const double Left = -Street.Wall;
    const double Right = Street.Wall;

    /// Each house has its side, the distances at which it begins and ends, its height, its floors and its colour. On each side
    /// those that are farther away come first, because the nearer ones cover them.
    static readonly House[] s_houses =
    [
        new(Left, 52, 80, 14, 4, "#8A5A96") { Lit = .3, Chimneys = 1.2 },
        new(Left, 38, 52, 10.6, 3, "#6F5AA8") { Lit = .35, Chimneys = 1.2 },
        new(Left, 27, 38, 16.4, 5, "#5A4F9C") { Chimneys = 1.2 },
        new(Left, 18.5, 27, 10.4, 2, "#4D4A94")
        {
            Lit = .5,
            HasArches = true,
            Chimneys = 1.5,
            Shop = "#3FB6A8",
        },
        new(Left, 11, 18.5, 15.2, 4, "#453F86")
        {
            Chimneys = 1,
            Shop = "#E4574F",
            Neighbour = "#6A2F58",
            Flowers = ("#FF9AB0", 1),
        },
        new(Left, 5, 11, 12.4, 3, "#3A3474")
        {
            Lit = .5,
            HasArches = true,
            Neighbour = "#4A2A5E",
        },
        new(Right, 50, 80, 12.6, 4, "#E08A78") { Lit = .3, Chimneys = 1.2 },
        new(Right, 36, 50, 15.6, 5, "#D9776F") { Lit = .3, Chimneys = 1.2 },
        new(Right, 25, 36, 10.2, 3, "#E78D62")
        {
            Lit = .35,
            HasArches = true,
            Chimneys = 1.4,
        },
        new(Right, 17, 25, 14.6, 4, "#CF6A66")
        {
            Lit = .35,
            Chimneys = 1.1,
            Shop = "#F2B13C",
        },
        new(Right, 10.2, 17, 11.2, 2, "#DD7F5D")
        {
            HasArches = true,
            Chimneys = 1.5,
            Shop = "#3D7FC4",
            Neighbour = "#8A3A4E",
            Flowers = (Red, 2),
        },
        new(Right, 4.5, 10.2, 16, 4, "#A9536A"),
    ];

    static void Houses(Canvas canvas)
    {
        var chance = new Chance(11);
        foreach (var house in s_houses)
            house.Draw(canvas, s_camera, chance);
    }

    /// The signs hang high or far to the sides, because the opponent's health bar and the numbers beside it need the middle.
    static void Signs(Canvas canvas)
    {
        using (s_camera.Stand(canvas, -4.2, 15, 7))
        {
            canvas.SignBoard(110, 330, fixedAt: -1, "#2C2A66", "#6FF0E0");
            canvas.CoffeeSign();
        }
        using (s_camera.Stand(canvas, 4.12, 13, 6.3))
        {
            canvas.SignBoard(125, 180, fixedAt: 1, "#8A2A4C", "#FFD36B");
            canvas.StarSign();
        }
        using (s_camera.Stand(canvas, -4.1, 9.2, 3.1))
        {
            canvas.SignBoard(130, 90, fixedAt: -1, "#2F7A8A", "#FFE0B0");
            canvas.FishSign();
        }
        using (s_camera.Stand(canvas, 4.15, 8.8, 3.15))
        {
            canvas.SignBoard(120, 120, fixedAt: 1, "#3F5FA8", "#FFE0B0");
            canvas.UmbrellaSign();
        }
    }

    static Garland[] Garlands =>
        [
            new(s_camera.At(Left, 9.6, 14), s_camera.At(Right, 9.1, 16), Sag: 80, Count: 8, Size: 9),
            new(s_camera.At(Left, 7.4, 25), s_camera.At(Right, 8, 27), Sag: 40, Count: 8, Size: 5),
        ];
}
