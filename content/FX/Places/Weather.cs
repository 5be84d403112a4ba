namespace FX.Places;

/// Rain and other small things that come and go.
static class Weather
{
    [Piece("drop", 4, 16, 4, 16)]
    static void Drop(Canvas canvas) => canvas.Stroke("M0,-11 V11", "#EAF0FF", 3.5);

    [Piece("rain", 6, 16, 6, 16)]
    static void Rain(Canvas canvas) => canvas.Stroke("M2,-12 L-2,12", White, 1.8, .7);

    [Piece("splash", 20, 20, 20, 4)]
    static void Splash(Canvas canvas) => canvas.Stroke("M-5,-3 l-9,-9 M0,-5 v-13 M5,-3 l9,-9", "#EAF0FF", 2.5);

    /// A ring on a puddle.
    [Piece("ring", 44, 14, 44, 14)]
    static void Ring(Canvas canvas) => canvas.Stroke(Oval(0, 0, 38, 9), White, 2.4);

    /// A puff of smoke.
    [Piece("puff", 18, 18, 18, 18)]
    static void Puff(Canvas canvas) => canvas.Fill(Circle(0, 0, 14), "#D9C8F0", .6);

    /// The letter Z above someone who sleeps.
    [Piece("sleep", 16, 20, 16, 20)]
    static void Sleep(Canvas canvas) => canvas.Outlined("M-7,-9 H7 L-7,9 H7", "#FFF3C8", 4.5, 3.25);
}
