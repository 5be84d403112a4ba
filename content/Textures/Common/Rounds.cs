namespace Textures.Common;

/// The rounds in a gun's magazine, as the fight shows them. They are flattened when a magazine holds many rounds.
static class Rounds
{
    const string Brass = "#F6B33E",
        BrassLight = "#FFF3C0",
        BrassShade = "#B95A2C";

    static readonly Polygon s_foot = Box(51, 7, 56, 27).Soft(1.5);

    /// The place of a round that is gone. It's light enough to be visible in front of a dark gun.
    [Picture("shell_slot", 64, 34)]
    [Stretch(left: 20, right: 16)]
    static void Slot(Canvas canvas)
    {
        var slot = Corners((14, 4), (60, 4), (60, 30), (14, 30), (4, 22), (4, 12)).Soft(5);
        canvas.Fill(slot, Steel);
        canvas.Fill(Box(0, 4, 64, 12), Ink, .4, inside: slot);
        canvas.Fill(Box(0, 25, 64, 30), "#C9C2F5", .8, inside: slot);
        canvas.Stroke(slot, Ink, 5);
    }

    /// Covers the inner part of that place when a round comes or goes.
    [Picture("shell_flash", 64, 34)]
    [Stretch(left: 20, right: 16)]
    static void Flash(Canvas canvas) =>
        canvas.Fill(Corners((14.5, 6.5), (57.5, 6.5), (57.5, 27.5), (14.5, 27.5), (6.5, 21), (6.5, 13)).Soft(4), White);

    [Picture("shell", 64, 34)]
    [Stretch(left: 30, right: 18)]
    static void Shell(Canvas canvas)
    {
        Metal(canvas, "M24,8 L24,26 L20,26 Q10,23 8,17 Q10,11 20,8 Z", "#E8703A", light: ("#FFD0A0", .9), shade: ("#9C3340", .75));
        Metal(canvas, Box(24, 8, 50, 26), Brass, light: (BrassLight, .95), shade: (BrassShade, .8));
        Foot(canvas);
    }

    /// The shotgun's shells are light, so that they can be counted in front of a red gun.
    [Picture("shell_shotgun", 64, 34)]
    [Stretch(left: 30, right: 26)]
    static void ShotgunShell(Canvas canvas)
    {
        var body = Box(10, 8, 42, 26).Soft(2);
        canvas.Fill(body, "#FFEBC4");
        canvas.Fill(Box(10, 8, 17, 26), "#F0483C", inside: body);
        canvas.Fill(Box(10, 10, 44, 13.5), White, .8, inside: body);
        canvas.Fill(Box(10, 21, 44, 27), "#B9727A", .7, inside: body);
        Metal(canvas, Box(42, 8, 50, 26), Brass, light: (BrassLight, .95), shade: (BrassShade, .8));
        Foot(canvas);
    }

    static void Foot(Canvas canvas)
    {
        canvas.Fill(s_foot, Gold);
        canvas.Fill(Box(50, 21, 57, 27), BrassShade, .8, inside: s_foot);
    }

    /// A round part, with light along its upper edge and shadow along the lower one.
    static void Metal(Canvas canvas, Shape part, string color, (string Color, double Opacity) light, (string Color, double Opacity) shade)
    {
        canvas.Fill(part, color);
        canvas.Fill(Box(0, 10, 64, 13.5), light.Color, light.Opacity, inside: part);
        canvas.Fill(Box(0, 21, 64, 27), shade.Color, shade.Opacity, inside: part);
    }
}
