namespace Textures.ReputationUIIcon;

static class Steps
{
    /// The step that a player has reached inside a level: a ribbon with as many studs. It lies over the lower end of the badge.
    [Badge("medal_1", 224, 76, 1)]
    [Badge("medal_2", 224, 76, 2)]
    [Badge("medal_3", 224, 76, 3)]
    static void Step(Canvas canvas, int studs)
    {
        var half = 34 + 15 * studs;
        foreach (var end in Both($"M{half - 12},-14 H{half + 24} L{half + 12},4 L{half + 24},22 H{half - 12} Z"))
            canvas.Part(end, "#B8304A", 7);
        var ribbon = Slanted(-half - 4, -28, half + 4, 28, lean: .14).Soft(8);
        canvas.Flat(ribbon, Down(-28, 28, "#5D55AA", "#3A3370", "#241E4C"), 8);
        for (var stud = 0; stud < studs; stud++)
            using (canvas.At((stud - (studs - 1) / 2.0) * 36, 0))
            {
                canvas.Flat("M2,-18 L16,0 L-2,18 L-16,0 Z", Across(1, 1, "#FFE58A", Brass, "#D9782E"), 5);
                canvas.Stroke("M-7,-1 L-1,-8", "#FFFBE6", 4);
            }
    }
}
