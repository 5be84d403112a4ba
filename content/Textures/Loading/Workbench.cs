/*
 * Composes the picture of a workbench from the boards upwards, so that later things lie on earlier
 * ones. Most helpers draw around 0, 0, and Draw gives them their place and turn; Boards and Paw
 * use the coordinates of the whole picture. The darkness at the bottom and the light from the
 * upper left come last, because they have to fall on everything.
 */
namespace Textures.Loading;

/// A revolver on a workbench. The mat, and the cat that takes a cartridge from it, are in Workbench.Mat.cs.
static partial class Workbench
{
    [Scene("loading_02", 750, 1334)]
    static void Draw(Canvas canvas)
    {
        Boards(canvas);
        using (canvas.At(206, 236, turn: -8))
            Plan(canvas);
        canvas.Stroke(Circle(598, 402, 66), "#7A3A4E", 7, .35); // where the cup stood before
        using (canvas.At(604, 214))
            Coffee(canvas);
        using (canvas.At(375, 708, turn: 2))
            Mat(canvas);
        Paw(canvas);
        // The third number turns the slot, which Screw draws level, so that the screws don't look
        // alike.
        foreach (var (x, y, turn) in new[] { (60, 548, 30), (700, 560, 64), (664, 1100, 10), (86, 1004, 80) })
            using (canvas.At(x, y, turn))
                Screw(canvas);
        using (canvas.At(196, 1070, turn: 24))
            Spring(canvas);
        canvas.Fill(Box(0, 1000, 750, 1334), Down(1000, 1334, (0, Ink, 0), (.6, Ink, .42), (1, Ink, .7)));
        canvas.Glow(60, 40, 620, 520, (0, Light, .3), (1, Light, 0));
    }

    static void Boards(Canvas canvas)
    {
        canvas.Fill(Box(0, 0, 750, 1334), Fade(0, 0, 750, 1334, "#E8A878", "#B0707A", "#5A3A70"));
        // One source gives the numbers for the whole grain, four for each line in a fixed order.
        // An extra call in the loop would change every line after it.
        var chance = new Chance(5);
        // This gives six boards, from y = 0 to 1120, and the last runs out of the picture.
        for (var y = 0; y < 1334; y += 224)
        {
            canvas.Stroke(Line((0, y), (750, y)), Ink, 6, .45);
            canvas.Stroke(Line((0, y + 7), (750, y + 7)), "#FFD9B0", 3, .3);
            for (var i = 0; i < 4; i++)
            {
                // A line starts 34 to 196 below the board's upper edge and bends by at most 14, so
                // it stays between 20 and 210 and never crosses into the next board, 224 further
                // down.
                Corner from = (chance.Between(-40, 600), y + chance.Between(34, 196)),
                    to = (from.X + chance.Between(120, 240), from.Y);
                canvas.Stroke(Bent(from, ((from.X + to.X) / 2, from.Y + chance.Between(-14, 14)), to), "#5A2F5E", 4, .2);
            }
        }
    }

    /// The plan of a drone.
    static void Plan(Canvas canvas)
    {
        canvas.Fill(Box(-196, -176, 206, 196), Shade, .35);
        Shape paper = "M-210,-190 H190 V150 Q150,150 150,186 H-210 Z";
        canvas.Inked(paper, Across(1, 1, "#6D9BE0", "#33479C"), 6);
        // The fold uses the same curve as the cut corner of the paper, so both must change
        // together. In this method the name hides the type Corner.
        const string Corner = "M190,150 Q150,150 150,186 Z";
        canvas.Inked(Corner, "#A9C9F6", 5);
        // The clip does real work here: the last level line is at 200, below the paper, and the
        // others would run over the fold.
        for (var at = -180; at < 190; at += 40)
            canvas.Stroke(Line((at, -186), (at, 182)) + Line((-206, at + 20), (186, at + 20)), "#DFF0FF", 1.6, .3, inside: paper);
        const string Body = "M-52,4 C-52,-46 52,-46 52,4 C52,42 -52,42 -52,4 Z";
        // Only the right arm and rotor are written out; Both adds the left ones.
        const string Rotor = "M46,-16 L104,-52 M48,-56 Q104,-78 160,-56";
        canvas.Stroke(Together([Body, Circle(0, 2, 18), .. Both(Rotor)]), "#F2F8FF", 5);
        const string Measures = "M-160,-108 H160 M-160,-118 V-98 M160,-118 V-98 M-90,90 H90 M-90,80 V100 M90,80 V100";
        canvas.Stroke(Measures, "#F2F8FF", 3, .7);
        const string Heart = "M0,62 q-9,-12 -17,-2 t17,20 q25,-10 17,-20 t-17,2";
        canvas.Fill(Heart, "#FF8A9A");
    }

    /// A cup from above.
    static void Coffee(Canvas canvas)
    {
        canvas.Fill(Circle(14, 18, 96), Shade, .35);
        // Both ends of the handle are less than 88 from the middle, so the cup, drawn next, hides
        // them.
        const string Handle = "M70,-44 Q128,-66 122,-8 Q112,28 84,22";
        canvas.Outlined(Handle, Red, 18, 7);
        canvas.Inked(Circle(0, 0, 88), Across(1, 1, "#FF9A78", "#C93A48"), 7);
        canvas.Inked(Circle(0, 0, 68), "#5A2A3E", 5);
        // The coffee is shifted by 5 in all, and 62 + 5 is still less than 68. The dark inside
        // shows as a rim, 11 wide at the upper left and 1 at the lower right.
        canvas.Fill(Circle(3, 4, 62), "#8A4A3E");
        canvas.Stroke("M-40,-14 Q-20,-44 14,-42", "#E8B08A", 7, .7);
        canvas.Fill(Star(4, 6, 26, 13), "#F2D0A8", .8);
    }

    static void Screw(Canvas canvas)
    {
        canvas.Fill(Circle(5, 6, 19), Shade, .35);
        canvas.Inked(Circle(0, 0, 18), Silver, 5);
        canvas.Stroke("M-10,0 H10", Ink, 5.5);
    }

    static void Spring(Canvas canvas)
    {
        canvas.Stroke("M-70,8 H60", Shade, 22, .35);
        // Each t mirrors the bend before it, so the coils go up and down in turn, 16 apart.
        canvas.Outlined("M-78,0 q8,-26 16,0 t16,0 t16,0 t16,0 t16,0 t16,0 t16,0 t16,0", "#A9A6E6", 6, 4.5);
    }
}
