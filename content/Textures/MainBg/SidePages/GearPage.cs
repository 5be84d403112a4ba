/*
 * Paints the side page MainBg/TY_Gear as a drawing on squared paper. Draw strokes a fine and a
 * coarse grid, scatters three outlines over them with Pattern, and adds two measuring lines.
 */
namespace Textures.MainBg;

/// The wall behind skills and drones: a plan on blue paper.
static class GearPage
{
    const string Chalk = "#EAFFFB";

    [SidePage("Gear", "#62C4B4", "#2F5A94")]
    static void Draw(Canvas canvas)
    {
        canvas.Stroke(Grid(25, 17, 50), Chalk, 1.6, .16);
        // The coarse lines fall on fine ones: 125 = 25 + 2 * 50 and 217 = 17 + 4 * 50. If one grid
        // is moved, the other has to follow.
        canvas.Stroke(Grid(125, 217, 250), Chalk, 3.5, .18);
        canvas.Pattern(140, (226, 196), .34, Drone, Bomb, Flask);
        const string Measures = "M90,300 H250 M90,290 V310 M250,290 V310 M520,880 H690 M520,870 V890 M690,870 V890";
        canvas.Stroke(Measures, Chalk, 3, .26);
    }

    /// Lines over the whole page. The first ones are at x and y.
    static Shape Grid(int x, int y, int apart)
    {
        // The division is one of whole numbers: 750 / 50 gives 15 columns, from 25 to 725. Rows
        // get one more because 1334 / 50 is cut to 26, and the 27th is at 1317. In the coarse grid
        // the extra row falls at 1467, below the page.
        var columns = Enumerable.Range(0, 750 / apart).Select(i => Line((x + i * apart, 0), (x + i * apart, 1334)));
        var rows = Enumerable.Range(0, 1334 / apart + 1).Select(i => Line((0, y + i * apart), (750, y + i * apart)));
        return Together([.. columns, .. rows]);
    }

    static void Drone(Canvas canvas)
    {
        canvas.Stroke("M-34,0 C-34,-30 34,-30 34,0 C34,24 -34,24 -34,0 Z", Chalk, 5);
        canvas.Stroke(Circle(0, 0, 11), Chalk, 5);
        // Arm and rotor are one path, so they are mirrored together.
        canvas.Stroke(Together(Both("M30,-12 L62,-34 M28,-38 Q62,-50 96,-38")), Chalk, 5);
    }

    /// A round bomb with a burning fuse.
    static void Bomb(Canvas canvas) =>
        canvas.Stroke(
            "M-26,8 C-26,-24 26,-24 26,8 C26,38 -26,38 -26,8 Z M-9,-18 V-30 H9 V-18 "
                + "M9,-26 Q24,-44 34,-30 M40,-42 L48,-50 M46,-30 H56",
            Chalk,
            5
        );

    static void Flask(Canvas canvas) =>
        canvas.Stroke("M-9,-40 H9 M-6,-40 V-14 L-28,26 Q-30,36 -18,36 H18 Q30,36 28,26 L6,-14 V-40 M-18,12 H18", Chalk, 5);
}
