namespace Textures.MainBg;

/// Three walls and the ceiling.
static class Walls
{
    public static void Draw(Canvas canvas)
    {
        canvas.Fill(Box(0, 0, 1200, 1180), Fade(0, 200, 1200, 1000, (0, "#7A62B4"), (.45, "#5A4A98"), (1, "#3F3478")));
        Bricks(canvas);
        Panelling(canvas);
        // The side walls and the ceiling
        canvas.Fill("M0,0 L50,114 V1136 L0,1160 Z", Fade(0, 0, 50, 0, "#3A3072", "#4F4190"));
        canvas.Fill("M1200,0 L1150,114 V1136 L1200,1160 Z", Fade(1200, 0, 1150, 0, "#8A5F92", "#6A4F92"));
        canvas.Fill("M0,0 H1200 L1150,114 H50 Z", "#2F2866");
        foreach (var x in new[] { -1.9, -.63, .63, 1.9 })
            Beam(canvas, x);
        // The beam along the back wall, and its shadow
        canvas.Fill(Box(50, 114, 1150, 150), Fade(50, 0, 1150, 0, "#A3708E", "#5F4474"));
        canvas.Fill(Box(50, 150, 1150, 160), Shade, .5);
    }

    /// Only a few of the bricks show, because most have the wall's colour.
    static void Bricks(Canvas canvas)
    {
        var chance = new Chance(3);
        List<Shape> light = [],
            dark = [];
        for (var i = 0; i < 190; i++)
        {
            var row = chance.Whole(0, 27);
            double x = 56 + row % 2 * 31 + chance.Whole(0, 17) * 62,
                y = 130 + row * 27;
            (i % 3 == 0 ? dark : light).Add(Box(x, y, x + 56, y + 22));
        }
        canvas.Fill(Together(light), "#8F78C8", .22);
        canvas.Fill(Together(dark), Shade, .22);
    }

    /// The lower part of the wall is covered with boards.
    static void Panelling(Canvas canvas)
    {
        canvas.Fill(Box(50, 905, 1150, 1140), Fade(50, 900, 1150, 1140, "#8A5A86", "#6A4478", "#4A3068"));
        var gaps = Enumerable.Range(0, 25).Select(i => Line((92 + i * 44, 925), (92 + i * 44, 1135)));
        canvas.Stroke(Together(gaps), Ink, 3, .35);
        canvas.Fill(Box(50, 900, 1150, 922), "#B07A8E");
        canvas.Fill(Box(50, 922, 1150, 930) + Box(50, 1112, 1150, 1140), Shade, .45);
    }

    /// A beam below the ceiling. One of its sides is visible.
    static void Beam(Canvas canvas, double x)
    {
        const double Near = 3,
            Half = .11,
            Bottom = Room.Ceiling - .28;
        canvas.Fill(Room.Camera.Ground(Bottom).Box(x - Half, Near, x + Half, Room.Back), "#6A4A78");
        var side = Room.Camera.Wall(x < 0 ? x + Half : x - Half);
        canvas.Fill(side.Box(Near, Bottom, Room.Back, Room.Ceiling), x < 0 ? "#4A3468" : "#8A6288");
    }
}
