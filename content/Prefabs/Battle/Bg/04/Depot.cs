/*
 * Puts the depot together and gives it its layers. Back paints from far to near: the sky, the
 * street, the walls, the roof, a glow and then the ground with the trams. Solid repeats only the
 * walls and the ground with the trams, through the same methods, so both stay equal. Lights adds
 * beams, dust and headlights in a layer of its own, and its numbers must match the places of the
 * things below it.
 */
namespace Prefabs.Battle.Bg;

/// 04: an old tram depot on a rainy morning. This file has the sky, the street outside, and the light. The hall, its ground and
/// the trams are in the files beside this one.
static partial class Depot
{
    static readonly Camera s_camera = Street.Camera with { Haze = new("#E9C3C4", 10, 44) };

    [Layer("04/back")]
    static void Back(Canvas canvas)
    {
        Sky(canvas);
        StreetOutside(canvas);
        Walls(canvas);
        Roof(canvas);
        // The glow spills from the gate over walls and roof. It comes before the ground and the
        // trams, so it doesn't wash them out.
        canvas.Glow(600, 770, 360, 250, (0, "#FFF3D0", .8), (.4, "#FFE0B8", .35), (1, "#FFC9A8", 0));
        GroundAndTrams(canvas);
    }

    /// The roof is too high for dust.
    [Solid("04")]
    static void Solid(Canvas canvas)
    {
        Walls(canvas);
        GroundAndTrams(canvas);
    }

    /// <summary>
    /// The ground must come first, because trams and things stand on it. Back and Solid share this
    /// method so that their order can't differ.
    /// </summary>
    static void GroundAndTrams(Canvas canvas)
    {
        Ground(canvas);
        new SleepingTram().Draw(canvas, s_camera);
        new CheerfulTram().Draw(canvas, s_camera);
        Things(canvas);
    }

    static void Sky(Canvas canvas)
    {
        canvas.Fill(
            Box(0, 0, 1200, 1920),
            Down(0, 820, (0, "#6A74B8"), (.35, "#949AD0"), (.65, "#CDB8D6"), (.88, "#FFD3B8"), (1, "#FFF0CF"))
        );
        canvas.Cloud(300, 90, 1.5, "#C3C4EA", "#8088C4", .9);
        canvas.Cloud(760, 60, 1.6, "#D0CDF0", "#8D92CA", .9);
        canvas.Cloud(540, 210, 1.5, "#DCD4F0", "#9F9FD2", .9);
        canvas.Cloud(900, 260, 1.2, "#E0D4EE", "#A8A2D2", .9);
        canvas.Cloud(330, 350, 1.2, "#ECDCEE", "#B8A9D4", .9);
        canvas.Cloud(640, 430, 1.3, "#F6E2E6", "#C9B2D4", .9);
        canvas.Glow(600, 770, 300, 200, (0, "#FFFBE6", .95), (.4, "#FFE6B8", .5), (1, "#FFD0A8", 0));
    }

    /// Roofs, the clock tower and a tree in the rain, behind the gate.
    static void StreetOutside(Canvas canvas)
    {
        // The roofs are wider than the gate. Gable is painted later and covers what lies outside
        // its openings.
        canvas.Fill(
            "M330,830 V742 H380 V720 H420 V748 H455 V700 L480,684 L505,700 V745 H540 V724 H575 V760 H640 V716 H668 V738 H716 V698 H752 "
                + "V730 H800 V750 H870 V830 Z",
            Down(690, 830, "#C9A6C8", "#F6D3C0")
        );
        using (canvas.At(548, 812, scale: .62))
            ClockTower.Silhouette(canvas, "#B58FBC");
        canvas.Fill(Box(706, 770, 713, 824), "#8A6A98");
        canvas.Fill(Fluffy(710, 744, 36, 40, 10, seed: 3), Across(1, 1, "#A3B89A", "#7A8F9A"));
        canvas.Fill(Box(300, 812, 900, 960), Down(812, 960, (0, "#FFF0D0"), (.3, "#D9B8C4"), (1, "#9A86B4")));
        var chance = new Chance(6);
        // Each drop is a short line that goes 26 down and 5 to the left, so the rain falls at one
        // slant.
        var rain =
            from _ in Enumerable.Range(0, 90)
            let x = chance.Between(330, 870)
            let y = chance.Between(480, 830)
            select Line((x, y), (x - 5, y + 26));
        canvas.Stroke(Together(rain), White, 1.8, .6);
    }

    /// Light that falls through the roof, with dust in it, and the tram's headlights.
    [Layer("04/light")]
    static void Lights(Canvas canvas)
    {
        Beam(canvas, "M300,0 H470 L330,1240 H40 Z", .3);
        Beam(canvas, "M560,0 H640 L600,1240 H420 Z", .22);
        Beam(canvas, "M700,0 H860 L960,1240 H690 Z", .2);
        canvas.Glow(600, 770, 360, 230, (0, "#FFF3D0", .2), (1, "#FFC9A8", 0));
        // This is the front of CheerfulTram: the left track at -4.45, its Near of 10.6 and its
        // lamps at 1.12. The 58 to each side is measured in the picture and doesn't change with
        // distance, so it must be adjusted if the tram moves.
        var (x, y) = s_camera.At(-4.45, 1.12, 10.6);
        canvas.Shine(x - 58, y, 108, "#FFE39A", .85);
        canvas.Shine(x + 58, y, 108, "#FFE39A", .85);
        var chance = new Chance(17);
        // The arguments are evaluated from left to right, so each speck takes its place, then its
        // size, then its opacity from chance. Another order would give other dust.
        for (var i = 0; i < 22; i++)
            canvas.Fill(
                Circle(chance.Between(80, 1120), chance.Between(250, 1150), chance.Between(1.5, 3.4)),
                "#FFF6DC",
                chance.Of(.35, .6)
            );
    }

    /// <summary>
    /// The light fades out at 1240, where the beams' shapes end, so no lower edge shows. For an
    /// opacity of .3 it's .15 at 60% of the way, a height of 744, and 0 at the end.
    /// </summary>
    static void Beam(Canvas canvas, Shape beam, double opacity) =>
        canvas.Fill(beam, Down(0, 1240, (0, "#FFF3DC", opacity), (.6, "#FFE6D0", opacity * .5), (1, "#FFD9C8", 0)));
}
