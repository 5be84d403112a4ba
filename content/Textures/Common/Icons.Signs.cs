namespace Textures.Common;

static partial class Icons
{
    /// A skull, for players who are beaten.
    [Picture("icon_skull", 64, 64, Scale = Size)]
    static void Skull(Canvas canvas)
    {
        canvas.Solid(
            "M32,5 C49,5 58,16 58,29 C58,37 54,42 47,45 L46,55 C46,58 43,59 41,59 L23,59 C21,59 18,58 18,55 L17,45 "
                + "C10,42 6,37 6,29 C6,16 15,5 32,5 Z",
            Down(8, 56, Paper, "#D9CBE8"),
            light: 1.5
        );
        // Eyes, nose and teeth
        canvas.Fill("M12,27 L27,32 C28,39 22,42 17,40 C12,38 11,32 12,27 Z", Ink);
        canvas.Fill("M52,27 L37,32 C36,39 42,42 47,40 C52,38 53,32 52,27 Z", Ink);
        canvas.Fill(Circle(20, 35, 2.6) + Circle(44, 35, 2.6), Red);
        canvas.Fill(Corners((32, 39), (36, 46), (28, 46)).Soft(1.5), Ink);
        canvas.Stroke("M26,52 V58 M32,52 V58 M38,52 V58", Ink, 3.5);
        // A crack
        canvas.Stroke("M42,7 L38,14 L43,18 L40,23", Ink, 2.5);
    }

    [Picture("icon_crosshair", 64, 64, Scale = Size)]
    static void Crosshair(Canvas canvas)
    {
        canvas.Outlined(Circle(32, 32, 18), Paper, 4.5, 3.25);
        for (var turn = 0; turn < 360; turn += 90)
            canvas.Outlined(Line((32, 6.5), (32, 19)).Turned(turn, 32, 32), Paper, 5);
        canvas.Inked(Circle(32, 32, 5.5), Red);
    }

    /// Four slanted bars. `icon_network` is white, so that the game can tint it.
    [Picture("icon_network", 64, 64, White, "#B9B0DC", Scale = Size)]
    [Picture("icon_network_good", 64, 64, "#96F5CC", "#1C9F88", Scale = Size)]
    static void Network(Canvas canvas, string light, string deep)
    {
        for (var i = 0; i < 4; i++)
        {
            var height = 16 + i * 11;
            var bar = Slanted(3 + i * 11.6, 57 - height, 14.5 + i * 11.6 + height * .22, 57, lean: .22).Soft(2);
            canvas.Solid(bar, Down(57 - height, 57, light, deep), 4, shadow: (1.5, 2), light: 0);
        }
    }

    [Picture("icon_wifi_off", 64, 64, Scale = Size)]
    static void WifiOff(Canvas canvas)
    {
        canvas.Outlined(Arc(32, 51, 37, -43, 43), "#8F89D8", 6, 3.5);
        canvas.Outlined(Arc(32, 51, 23.5, -43, 43), "#8F89D8", 6, 3.5);
        canvas.Solid(Circle(32, 50, 6), "#8F89D8", 4, shadow: (1, 1), light: 0);
        canvas.Outlined(Line((13, 9), (51, 57)), Red, 7, 3.5);
        canvas.Stroke(Line((13, 7.8), (50, 54.5)), "#FFC0A0", 2);
    }

    /// A person who has no portrait yet.
    [Picture("icon_head", 128, 128)]
    static void Head(Canvas canvas)
    {
        Shape shoulders = "M12,118 C14,96 34,84 64,84 C94,84 114,96 116,118 Z";
        canvas.Inked(shoulders, Across(1, 1, "#5FB0FF", "#2F6FD0"), 9);
        Shape head = "M64,10 C88,10 100,26 100,50 C100,74 84,92 64,92 C44,92 28,74 28,50 C28,26 40,10 64,10 Z";
        canvas.Inked(head, Across(1, 1, "#FFD9A0", "#F0AE6C"), 9);
        Shape hair = "M20,52 C40,50 56,44 66,32 C74,44 88,50 108,52 L108,0 L20,0 Z";
        using (canvas.Inside(head))
            canvas.Inked(hair, "#F29A2E", 9);
        canvas.Stroke(head, Ink, 9);
        canvas.Stroke("M52,60 V61 M77,60 V61", Ink, 10);
        canvas.Stroke("M54,75 C60,80 69,80 75,75", Ink, 6);
    }

    // White signs, which the game tints. They show what belongs into an empty place.

    [Picture("sign_skill", 96, 96)]
    static void Skill(Canvas canvas)
    {
        canvas.Stroke(Circle(42, 57, 27), White, 6);
        canvas.Stroke("M54,29 L59,22 L71,30 L66,38 M65,25 C69,14 78,14 80,20", White, 6);
        canvas.Stroke("M86,8 L84,12 M92,20 H87 M88,32 L85,28 M26,54 C27,46 32,42 38,41", White, 6);
    }

    [Picture("sign_drone", 96, 96)]
    static void Drone(Canvas canvas)
    {
        canvas.Stroke("M28,50 C28,30 68,30 68,50 C68,64 60,70 48,70 C36,70 28,64 28,50 Z", White, 6);
        canvas.Stroke(Circle(48, 51, 8), White, 6);
        canvas.Stroke("M30,43 L18,34 V26 M66,43 L78,34 V26 M5,24 H31 M65,24 H91 M40,71 L37,82 M56,71 L59,82", White, 6);
    }

    [Picture("sign_season", 96, 96)]
    static void Medal(Canvas canvas)
    {
        canvas.Stroke(Circle(48, 36, 28), White, 5);
        canvas.Stroke(Star(48, 37, 17, 8), White, 5);
        canvas.Stroke("M31,60 L24,90 L36,83 L45,91 L48,66 M65,60 L72,90 L60,83 L51,91", White, 5);
    }

    // The arrows of the radar

    const string Arrowhead = "M5,32 L49,14 Q58,11 54,20 L45,32 L54,44 Q58,53 49,50 Z";

    [Picture("radar_element", 76, 76)]
    static void RadarElement(Canvas canvas)
    {
        using (canvas.At(1.1875, 0, scale: 76 / 64.0))
            RadarArrow(canvas, "#FFF0A0", "#FFB52E");
    }

    [Picture("radar_enemy", 112, 112)]
    static void RadarEnemy(Canvas canvas)
    {
        using var large = canvas.At(7.57, 7.57, scale: 112 / 74.0);
        canvas.Stroke(Arrowhead, "#FFF6E4", 14);
        RadarArrow(canvas, "#FF7A5C", "#E0301F");
    }

    static void RadarArrow(Canvas canvas, string light, string deep)
    {
        canvas.Inked(Arrowhead, Across(0, 1, light, deep), 6);
        canvas.Stroke(Line((14, 31), (48, 17)), Light, 4, .5);
    }
}
