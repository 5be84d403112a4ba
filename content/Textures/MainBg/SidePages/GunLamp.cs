/*
 * Paints two separate pictures, the lamp and its beam. Each has its own size and coordinates, and
 * neither method uses the other.
 */
namespace Textures.MainBg;

/// The lamp over the avatar on the page of the guns, and its light.
static class GunLamp
{
    [Picture("lamp", 184, 136)]
    static void Lamp(Canvas canvas)
    {
        using var middle = canvas.At(92, 0);
        // The bulb is drawn first so that the shade hides its flat top at 104. The shade's edge
        // hangs to about 109 in the middle, and the bulb shows from there to 126.
        canvas.Inked("M-26,104 a26,22 0 0 0 52,0 Z", "#FFF6D8", 5);
        canvas.Inked("M-18,10 H18 L22,34 H-22 Z", Steel, 6);
        canvas.Inked(
            "M-26,32 C-62,42 -78,70 -82,102 Q0,116 82,102 C78,70 62,42 26,32 Z",
            Across(1, 0, "#FF8A5E", Red, "#B8324A"),
            7,
            shade: "M12,32 C34,48 40,76 36,110 H90 V32 Z",
            dark: .35
        );
        canvas.Stroke("M-34,44 C-52,56 -61,74 -64,92", Light, 6, .6);
    }

    [Picture("lamp_light", 120, 200)]
    static void Beam(Canvas canvas)
    {
        // The gradient ends at 195, which is also the lowest point of the curved edge, so the
        // light has nearly faded out where the beam stops.
        canvas.Fill(
            "M41,1 H79 L118,188 Q60,202 2,188 Z",
            Down(1, 195, (0, "#FFE9B0", .42), (.45, "#FFDF9E", .2), (1, "#FFDF9E", .02))
        );
        canvas.Fill(Oval(60, 187, 57, 11), "#FFDF9E", .14);
    }
}
