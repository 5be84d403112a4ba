namespace Textures.MainBg;

/// The room behind the lobby's pages: the player's workshop. This file has its order and its light, and the files beside this
/// one have what stands in it. README.md tells which places are covered.
static class Room
{
    public static readonly Camera Camera = new(600, 880, 1.3);

    // The walls, in metres
    public const double Back = 5.6;
    public const double Side = 2.8;
    public const double Ceiling = 5.2;

    [Scene("room", 1200, 1920)]
    static void Draw(Canvas canvas)
    {
        Walls.Draw(canvas);
        EveningWindow.Draw(canvas);
        WallScreen.Draw(canvas);
        ToolBoard.Draw(canvas);
        HangingLamp.DrawAll(canvas);
        Floor.Draw(canvas);
        Workbench.Draw(canvas);
        SewingCorner.Draw(canvas);
        Haze(canvas);
        Platform.Draw(canvas);
        Floor.Rubbish(canvas);
        Light(canvas);
    }

    /// Makes everything behind the player's avatar paler than him.
    static void Haze(Canvas canvas) =>
        canvas.Fill(
            Box(0, 0, 1200, 1300),
            Down(0, 1300, (0, "#8A72C4", .3), (.62, "#B98AC0", .42), (.84, "#C08AB4", .3), (1, "#C08AB4", 0))
        );

    /// The light of the window, the lamps, the screen, and of the platform.
    static void Light(Canvas canvas)
    {
        canvas.Glow(230, 640, 300, 340, (0, "#FFD08A", .35), (1, "#FF9A7A", 0));
        HangingLamp.LightAll(canvas);
        canvas.Glow(600, 627, 420, 400, (0, "#B9B4FF", .08), (.55, "#A9A4FF", .16), (1, "#8A84FF", 0));
        canvas.Glow(600, 1375, 420, 130, (0, "#FFF0C8", .4), (.6, "#FFD08A", .14), (1, "#FFC07A", 0));
    }
}
