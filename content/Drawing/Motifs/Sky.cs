namespace Drawing.Motifs;

public static class Sky
{
    /// A cloud with light on its upper edge. At the size 1 it's 350 wide. x, y is the middle of its flat lower edge.
    public static void Cloud(this Canvas canvas, double x, double y, double size, Color top, Color bottom, double opacity)
    {
        Shape cloud =
            "M-168,0 C-190,-30 -146,-58 -112,-46 C-104,-92 -34,-104 -8,-70 C16,-104 84,-92 88,-52 C124,-62 160,-34 140,-14 "
            + "C172,-16 186,0 168,0 Z";
        Shape upperEdge =
            "M-112,-46 C-104,-92 -34,-104 -8,-70 C-36,-84 -84,-78 -90,-40 C-98,-44 -106,-46 -112,-46 Z "
            + "M-8,-70 C16,-104 84,-92 88,-52 C76,-78 30,-84 8,-58 C4,-64 -2,-68 -8,-70 Z";
        using var place = canvas.At(x, y, scale: size);
        using var faded = canvas.Faded(opacity);
        canvas.Fill(cloud, Down(-96, 0, top, bottom));
        canvas.Fill(upperEdge, "#FFF3D8", .5);
    }

    /// Stars that are scattered over this part of the sky.
    public static void Stars(this Canvas canvas, int count, double width, double height, int seed, double opacity = .75)
    {
        var chance = new Chance(seed);
        canvas.Fill(
            Together(
                from _ in Enumerable.Range(0, count)
                let x = chance.Between(15, width - 15)
                let y = chance.Between(10, height)
                let radius = chance.Between(1.6, 4.5)
                select Star(x, y, radius, radius * .35, 4)
            ),
            "#E8E4FF",
            opacity
        );
    }
}
