namespace Drawing.Motifs;

public static class Umbrellas
{
    /// An open umbrella from the side, 216 wide. 0, 0 is in the middle of its cloth's lower edge.
    public static void Umbrella(this Canvas canvas)
    {
        canvas.UmbrellaHandle();
        const string Cloth =
            "M-108,14 C-106,-54 -58,-92 0,-92 C58,-92 106,-54 108,14 C92,-2 70,-2 54,14 "
            + "C38,-2 16,-2 0,14 C-16,-2 -38,-2 -54,14 C-70,-2 -92,-2 -108,14 Z";
        canvas.Glossy(Cloth, "#B5B1EE", shadow: 13, inside: Panels);
        canvas.Stroke("M0,-90 C-43,-62 -54,-24 -54,8 M0,-90 V8 M0,-90 C43,-62 54,-24 54,8", Ink, 5);
        foreach (var x in (double[])[-81, -27, 27, 81])
            canvas.Inked(Circle(x, -12, 5), Gold);

        void Panels()
        {
            canvas.Fill("M0,-92 C-50,-70 -56,-20 -54,14 L0,20 Z M0,-92 C50,-70 56,-20 54,14 H130 V-92 Z", "#7F7AC8");
            canvas.Fill("M-30,-96 h16 L-64,24 h-16 Z M2,-96 h16 L-32,24 h-16 Z", White, .4);
        }
    }

    public static void UmbrellaHandle(this Canvas canvas) => canvas.Cord("M0,0 V66 C0,96 -40,96 -40,70", Amber, 18);
}
