namespace PvE.Figures;

/// The light around figures that reach the player. He sees at once what they do to him: green helps and red harms.
static class Halos
{
    [PuppetPicture("moth/glow", true)]
    [PuppetPicture("idea/glow", true)]
    [PuppetPicture("snail/glow", false)]
    static void Glow(Canvas canvas, bool harms) => canvas.Shine(0, 0, 168, Color(harms), .85);

    public static string Color(bool harms) => harms ? "#F0353A" : "#2FD39A";
}
