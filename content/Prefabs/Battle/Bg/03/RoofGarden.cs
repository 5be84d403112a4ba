/*
 * Puts the night scene together and gives it three layers. Back paints the sky, the city and then
 * Solid, which is also marked on its own, so a change in Solid shows in both. Lights and Nearest
 * are separate layers, for the glow of lanterns and signs and for two plants close to the viewer.
 * They use the same s_camera as the rest of the class, which keeps their places in line with the
 * things in Back.
 */
namespace Prefabs.Battle.Bg;

/// 03: a roof garden at night. This file has the sky and the light. The city, the roof and what grows on it are in the files
/// beside this one.
static partial class RoofGarden
{
    /// <summary>
    /// The with expression makes a changed copy, so this haze doesn't touch Street.Camera or other
    /// scenes that start from it.
    /// </summary>
    static readonly Camera s_camera = Street.Camera with { Haze = new("#8A4FA0", 11, 60, .78) };

    [Layer("03/back")]
    static void Back(Canvas canvas)
    {
        Sky(canvas);
        City.Draw(canvas, s_camera);
        Solid(canvas);
    }

    /// <summary>
    /// The order matters, as later calls cover earlier ones. ColoredLight must stay last, because
    /// it tints the deck and the things on it.
    /// </summary>
    [Solid("03")]
    static void Solid(Canvas canvas)
    {
        Roof(canvas);
        NeonSigns(canvas);
        StairHouse(canvas);
        Greenhouse.Draw(canvas, s_camera);
        Deck(canvas);
        Lanterns(canvas);
        Things(canvas);
        ColoredLight(canvas);
    }

    static void Sky(Canvas canvas)
    {
        canvas.Fill(
            Box(0, 0, 1200, 1920),
            Down(0, 830, (0, "#14183F"), (.34, "#262A72"), (.62, "#4F3F9A"), (.82, "#A0509C"), (1, "#FF9A94"))
        );
        // The glow at the horizon comes before the stars, the moon and the clouds, so it stays
        // behind them.
        canvas.Glow(620, 800, 620, 360, (0, "#FFB69A", .75), (.4, "#E0689C", .35), (1, "#8A4FB0", 0));
        canvas.Stars(60, 1200, 460, seed: 12);
        using (canvas.At(560, 250))
            Moon(canvas);
        canvas.Cloud(640, 320, .9, "#A078C4", "#5F4AA4", .8);
        canvas.Cloud(220, 440, .9, "#7A62B8", "#4A3F96", .6);
        canvas.Cloud(930, 400, .8, "#8A62B8", "#543F9A", .6);
        canvas.Cloud(500, 560, .6, "#D98AB0", "#9A5AA8", .7);
    }

    static void Moon(Canvas canvas)
    {
        canvas.Glow(0, 0, 210, 210, (0, "#FFE3C8", .55), (.4, "#C9A0E8", .2), (1, "#8F7AE8", 0));
        canvas.Fill(Circle(0, 0, 74), Fade(-50, -50, 50, 50, "#FFFBE6", "#F2C9B8"));
        Shape[] craters = [Circle(-26, -18, 14), Circle(22, 14, 18), Circle(-14, 34, 9), Circle(30, -30, 8)];
        canvas.Fill(Together(craters), "#E3A9B0", .45);
    }

    [Layer("03/light")]
    static void Lights(Canvas canvas)
    {
        // The light sits 14 below the cable, which is inside the lantern's paper.
        foreach (var (x, y, color) in LanternPlaces)
            canvas.Shine(x, y + 14, 84, color, .7);
        // The lights of the signs repeat the distances 18.6 and 21 from NeonSigns. The height fits
        // too: the middle of the noodle board is about 2.35 above its stand at 3.9, so near 6.2.
        // If a sign moves, its light must be moved here.
        var (noodlesX, noodlesY) = s_camera.At(-6.35, 6.2, 18.6);
        canvas.Shine(noodlesX, noodlesY, 215, "#A98AFF", .4);
        var (fishX, fishY) = s_camera.At(6.4, 6.8, 21);
        canvas.Shine(fishX, fishY, 170, "#6FF0E0", .4);
        canvas.Glow(610, 830, 420, 170, (0, "#FF9AA0", .25), (1, "#E0689C", 0));
    }

    /// The plants between the player and his opponent.
    [Layer("03/near")]
    static void Nearest(Canvas canvas)
    {
        // The plant at 2.8 is drawn before the one at 2.35, as it's farther away. The scale is
        // applied around the foot, so the plant shrinks without leaving the ground.
        using (s_camera.Stand(canvas, -1.52, 2.8))
        using (canvas.At(0, 0, scale: .62))
            Plants.RubberPlant(canvas, "#2F6A72");
        using (s_camera.Stand(canvas, 1.3, 2.35, mirrored: true))
        using (canvas.At(0, 0, scale: .62))
            Plants.RubberPlant(canvas, "#4A5F92");
    }
}
