/*
 * Composes the scene from three entries: Back for the sky, the town and the street, Solid for the
 * street alone, and Lights for the glow, which is a layer of its own. Back paints from far to near
 * and ends with Solid. The street is placed with s_camera, whereas the sky, the town and the rays
 * are measured in pixels of the picture.
 */
namespace Prefabs.Battle.Bg;

/// 01: a shop street at dusk. This file has the sky, the distant town, and the light. The houses, the road and what stands on
/// it are in the files beside this one.
static partial class ShopStreet
{
    /// <summary>
    /// A copy with its own haze; Street.Camera itself stays unchanged.
    /// </summary>
    static readonly Camera s_camera = Street.Camera with { Haze = new("#F6A77C", 9, 46, .82) };

    static readonly Corner s_sun = new(628, 706);

    [Layer("01/back")]
    static void Back(Canvas canvas)
    {
        Sky(canvas);
        Town(canvas);
        Solid(canvas);
    }

    /// <summary>
    /// The signs and garlands hang in front of the houses, so they follow them. LightPavement has
    /// to come after Road, which would paint over its light, and before the things that stand
    /// there.
    /// </summary>
    [Solid("01")]
    static void Solid(Canvas canvas)
    {
        Houses(canvas);
        Signs(canvas);
        foreach (var garland in Garlands)
            garland.Draw(canvas);
        Road(canvas);
        foreach (var house in s_houses)
            house.LightPavement(canvas, s_camera);
        Things(canvas);
    }

    static void Sky(Canvas canvas)
    {
        canvas.Fill(
            Box(0, 0, 1200, 1920),
            Down(0, 830, (0, "#2B3A80"), (.34, "#6B5BB0"), (.66, "#E5798A"), (.86, "#FFB072"), (1, "#FFDF9E"))
        );
        canvas.Glow(
            s_sun.X,
            s_sun.Y,
            560,
            560,
            (0, "#FFF3C4", .95),
            (.18, "#FFE09A", .7),
            (.5, "#FFB27A", .25),
            (1, "#FF9A7A", 0)
        );
        canvas.Fill(Circle(s_sun.X, s_sun.Y, 62), "#FFFBE6");
        canvas.Cloud(250, 120, .62, "#A99DDD", "#6A5CB4", .55);
        canvas.Cloud(905, 96, .5, "#C9A5DD", "#7B64B8", .6);
        canvas.Cloud(330, 262, 1.05, "#FFD0C4", "#B873B6", .85);
        canvas.Cloud(842, 348, .86, "#FFE3C0", "#E88F9C", .9);
        canvas.Cloud(480, 500, .56, "#FFF0CF", "#FFA58A", .95);
        canvas.Cloud(742, 590, .4, "#FFF3D2", "#FFB88E", .9);
    }

    static void Town(Canvas canvas)
    {
        var far = Skyline.Of(new(7), 330, 870, 812, (20, 46), (60, 170), chimneys: .2);
        canvas.Fill(far, Down(632, 812, "#F09A86", "#FCC998"));
        var near = Skyline.Of(new(5), 330, 870, 816, (20, 46), (34, 104), chimneys: .2);
        canvas.Fill(near, Down(636, 816, "#CB7791", "#F4C098"));
        // The tower shares the ground line of the far row, 812, but stands in front of both rows.
        // The glow comes last to cover the feet of them all.
        using (canvas.At(548, 812))
            ClockTower.Draw(canvas);
        canvas.Glow(620, 812, 330, 130, (0, "#FFE2A6", .85), (.5, "#FFC08A", .3), (1, "#FFB07A", 0));
    }

    /// The glow of the lamps, and rays of the sun between the houses.
    [Layer("01/light")]
    static void Lights(Canvas canvas)
    {
        foreach (var lamp in s_lamps)
        {
            // This is the head of the lamp, half a metre towards the middle: -3.35 gives -2.85.
            var (x, y) = s_camera.At(lamp.X - Math.Sign(lamp.X) * .5, 4.45, lamp.Z);
            canvas.Shine(x, y, 104, "#FFD98A", .9);
        }
        foreach (var garland in Garlands)
            garland.DrawLight(canvas);
        canvas.Glow(598, 812, 460, 330, (0, "#FFD490", .26), (.5, "#FFAE7A", .1), (1, "#FF9A7A", 0));
        // Each ray is a triangle with its tip in the sun. The colour is gone 950 away from there,
        // about where the rays end, so their lower edges hardly show: (58, 1466) is 570 across and
        // 760 down, which is just 950.
        Shape[] rays =
        [
            Corners(s_sun, (-122, 1466), (58, 1466)),
            Corners(s_sun, (138, 1606), (258, 1606)),
            Corners(s_sun, (978, 1606), (1118, 1606)),
            Corners(s_sun, (1228, 1406), (1428, 1406)),
        ];
        canvas.Fill(
            Together(rays),
            Outwards(s_sun.X, s_sun.Y, 950, (0, "#FFE9B0", .08), (.6, "#FFC98A", .025), (1, "#FFB07A", 0))
        );
    }
}
