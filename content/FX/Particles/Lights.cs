namespace FX.Particles;

/// Light for all effects. Most of them show it as `light`, which brightens what is behind it.
static class Lights
{
    [Sprite("glow_gold", 128, 128, "#FFC24D")]
    [Sprite("glow_red", 128, 128, "#FF5B4A")]
    [Sprite("glow_mint", 128, 128, "#5FE0B8")]
    [Sprite("glow_violet", 128, 128, "#A88CF0")]
    [Sprite("glow_white", 128, 128, White)]
    static void Glow(Canvas canvas, string color) => canvas.Shine(0, 0, 62, color, 1);

    [Sprite("ember", 64, 64)]
    static void Ember(Canvas canvas)
    {
        canvas.Shine(0, 0, 30, "#FFB24A", .9);
        canvas.Fill(Circle(0, 0, 7), Spark);
    }

    [Sprite("twinkle", 96, 96)]
    static void Twinkle(Canvas canvas)
    {
        canvas.Shine(0, 0, 34, "#FFE7A8", .7);
        canvas.Fill(Star(0, 0, 44, 7, 4), Paper, .95);
        canvas.Fill(Star(0, 0, 30, 4, 4, start: 45), Paper, .95);
    }

    /// A streak of light that flies to the right.
    [Sprite("streak", 256, 32)]
    static void Streak(Canvas canvas)
    {
        const string Drop = "M-124,0 C-40,-3 60,-9 104,-9 C128,-9 128,9 104,9 C60,9 -40,3 -124,0 Z";
        canvas.Fill(Drop, Fade(-124, 0, 124, 0, (0, "#FFD98A", 0), (.7, "#FFE9B4", .6), Paper));
    }

    /// Rays that turn behind something good.
    [Sprite("rays", 360, 360)]
    static void Rays(Canvas canvas)
    {
        var light = Outwards(0, 0, 176, (0, "#FFF3C4", .8), (.35, "#FFE09A", .5), (1, "#FFC46B", 0));
        canvas.Fill(Shape.Rays(0, 0, 178, width: 24, apart: 72, from: 6), light);
        canvas.Fill(Shape.Rays(0, 0, 178, width: 16, apart: 72, from: 46), light);
    }

    /// The air that an explosion pushes away.
    [Sprite("wave", 256, 256)]
    static void Wave(Canvas canvas)
    {
        const string Air = "#FFF3C4";
        canvas.Glow(0, 0, 124, 124, (.72, Air, 0), (.9, Air, .75), (.95, Paper, .9), (1, Paper, 0));
    }
}
