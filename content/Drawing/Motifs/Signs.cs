namespace Drawing.Motifs;

/// What the signs of shops show. They are measured in centimetres, with 0, 0 in their middle.
public static class Signs
{
    const string Pale = "#FFE0B0";

    public static void FishSign(this Canvas canvas)
    {
        canvas.Inked("M-44,0 C-24,-30 14,-28 28,-4 L48,-20 V22 L28,6 C14,30 -24,28 -44,0 Z", Pale, 2.5);
        canvas.Fill(Circle(-24, -4, 4), Ink);
    }

    public static void UmbrellaSign(this Canvas canvas)
    {
        canvas.Inked("M-44,4 C-40,-44 40,-44 44,4 Q33,-8 22,4 Q11,-8 0,4 Q-11,-8 -22,4 Q-33,-8 -44,4 Z", Pale, 2.5);
        canvas.Stroke("M0,0 V34 Q0,44 10,44 T20,34", Pale, 5);
    }
}
