namespace Drawing.Motifs;

/// Strong arms, boxing gloves, running shoes, and plasters for those who have met them.
public static class Sport
{
    /// A flexed arm. The shoulder is at 0, 0 and the fist at the upper right.
    public static void StrongArm(this Canvas canvas, Paint? skin = null)
    {
        canvas.Glossy(
            "M-10,-16 C6,-34 30,-40 44,-28 C42,-38 40,-44 38,-50 C22,-54 20,-92 36,-96 C50,-104 82,-100 86,-80 "
                + "C90,-62 80,-48 78,-28 C90,4 74,34 42,34 C20,36 2,32 -10,24 Z",
            skin ?? Faces.Skin,
            shadow: 9
        );
        const string Elbow = "M44,-28 Q51,-18 46,-8";
        const string Fingers = "M30,-82 L54,-81 M30,-67 L54,-66 M40,-51 L62,-52";
        canvas.Stroke(Elbow + Fingers, Ink, 6);
    }

    /// A boxing glove that points up. The wrist is at 0, 0 and 64 wide.
    public static void BoxingGlove(this Canvas canvas)
    {
        var leather = Soft("#F0463C", "#D92F44");
        canvas.Glossy("M-36,2 C-52,-24 -58,-78 -34,-100 C-10,-120 40,-116 54,-86 C64,-58 52,-18 36,2 Z", leather, shadow: 13);
        const string Thumb =
            "M-40,-14 C-66,-20 -80,-50 -68,-68 C-56,-84 -38,-74 -34,-58 C-30,-44 -16,-44 0,-46 C8,-34 -10,-10 -40,-14 Z";
        canvas.Glossy(Thumb, leather, shadow: 7);
        canvas.Stroke("M-22,-88 Q-4,-104 18,-102", "#FFD9C8", 9, .85);
    }

    /// A shoe that points to the right. The ankle is at 0, 0.
    public static void Sneaker(this Canvas canvas, string color = Red)
    {
        canvas.Glossy(
            "M-24,-14 C-10,-20 8,-20 16,-14 C20,0 34,6 50,10 C60,14 60,30 58,32 H-28 C-32,14 -30,-4 -24,-14 Z",
            color,
            shadow: 6
        );
        canvas.Glossy(Box(-31, 22, 61, 37).Soft(7), Cream, shadow: 3, light: 0);
        canvas.Stroke("M14,2 L24,-6 M24,8 L34,0", Cream, 5);
    }

    /// A plaster that lies from left to right.
    public static void Plaster(this Canvas canvas, double length, double width, string color = "#FFD9AE")
    {
        canvas.Glossy(Box(-length / 2, -width / 2, length / 2, width / 2).Soft(width / 2), color, shadow: 8);
        foreach (var end in (double[])[-1, 1])
        foreach (var x in (double[])[0, .27])
        foreach (var y in (double[])[-.17, .17])
            canvas.Fill(Circle(end * (length * .28 + x * width), y * width, width * .05 + 1), "#B9736E");
    }
}
