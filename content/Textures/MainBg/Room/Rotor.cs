namespace Textures.MainBg;

/// The ring with a rotor in it that carries a drone, 52 wide.
static class Rotor
{
    public static void Draw(Canvas canvas, string rim = "#8F8BD6")
    {
        canvas.Inked("M-26,-2 Q-26,-12 0,-12 T26,-2 V5 Q26,15 0,15 T-26,5 Z", rim, shade: Box(4, -14, 30, 18));
        canvas.Inked(Oval(0, -2, 20, 7.5), Night, 3);
        canvas.Stroke("M-15,-2 H15 M-4,-7 L5,3", "#D9D6FF", 3.4);
        canvas.Fill(Oval(0, -2, 4, 2.6), Amber);
    }
}
