/*
 * Composes the title picture from the back to the front: sky and town, street, opponent, dust,
 * newspaper, player. Darken comes last because it has to tint everything below it. The layers
 * share one coordinate system of 750 by 1334 with the horizon near y = 690, so a change of the
 * horizon or the sun touches several methods.
 */
namespace Textures.Launcher;

/// What the player sees while the game starts: the moment before a duel, from the height of his hip. The sky is free for the
/// game's name from y = 60 to 330, and the dark street for the progress bar below y = 1170.
static partial class Title
{
    /// <summary>
    /// The opponent, his glow and the glow on the street repeat the x of 322 as a plain number, so
    /// they have to be moved along with the sun.
    /// </summary>
    static readonly Corner s_sun = new(322, 596);

    [Scene("title", 750, 1334)]
    static void Draw(Canvas canvas)
    {
        Evening(canvas);
        Street(canvas);
        OpponentInSunlight(canvas);
        Dust(canvas);
        using (canvas.At(104, 916, turn: -16))
            Newspaper(canvas);
        Player.Draw(canvas);
        Darken(canvas);
    }

    static void Evening(Canvas canvas)
    {
        var (x, y) = s_sun;
        Stop[] sky = [(0, "#232F72"), (.3, "#5A52AE"), (.6, "#D46C9A"), (.84, "#FF9A68"), (1, "#FFD28A")];
        canvas.Fill(Box(0, 0, 750, 1334), Down(0, 690, sky));
        // From -83 to 82 are 165 degrees, exactly 12 steps of 13.75. The rays are 900 long but
        // their paint is clear from 760 on, so their ends don't show.
        var rays = Rays(x, y, 900, width: 5.7, apart: 13.75, from: -83, to: 82);
        canvas.Fill(rays, Outwards(x, y, 760, (0, "#FFE9B0", .34), (.5, "#FFC08A", .13), (1, "#FF9A8A", 0)));
        canvas.Glow(x, y, 380, 380, (0, "#FFF3C4", .95), (.35, "#FFD08A", .6), (1, "#FF9A7A", 0));
        // The disc reaches down to y = 718, below the horizon. The town and the road, painted
        // later, hide its lower edge.
        canvas.Fill(Circle(x, y, 122), Down(y - 122, y + 122, "#FFFBE6", "#FFD98A"));
        canvas.Cloud(150, 398, size: .62, "#FFD0C4", "#C270A4", opacity: .85);
        canvas.Cloud(92, 250, size: .5, "#C79AD4", "#7A5CB4", opacity: .6);
        const string Birds = "M250,300 q10,-10 18,0 q10,-10 18,0 M300,282 q8,-8 14,0 q8,-8 14,0";
        canvas.Stroke(Birds, "#4A3A7D", 3.5);
        // The roofs lie between y = 602 and 664, which is why the paint runs from 600 to 700.
        var town = Skyline.Of(new(4), left: 150, right: 540, ground: 700, width: (16, 36), height: (36, 98));
        canvas.Fill(town, Down(600, 700, "#E07A84", "#FFC08A"));
    }

    static void OpponentInSunlight(Canvas canvas)
    {
        const string Shadow = "M300,826 L170,1334 H470 L344,826 Z";
        canvas.Fill(Shadow, Down(820, 1300, (0, Ink, .55), (1, Ink, .12)));
        canvas.Fill(Oval(322, 826, 74, 11), Ink, .5);
        canvas.Glow(322, 640, 190, 220, (0, "#FFF3C4", .75), (.6, "#FFD08A", .3), (1, "#FFB07A", 0));
        // He is 640 * .46, or about 294 units high here, so his head is at y = 530, in front of
        // the sun.
        using (canvas.At(322, 824, scale: .46))
            Opponent.Draw(canvas);
    }

    static void Dust(Canvas canvas)
    {
        var chance = new Chance(8);
        // The query is lazy: the numbers are drawn when Together walks through it, in the order x,
        // y, radius. Walking through it twice would give different grains.
        var grains =
            from _ in Enumerable.Range(0, 18)
            select Circle(chance.Between(90, 560), chance.Between(560, 800), chance.Between(1.4, 3.4));
        canvas.Fill(Together(grains), "#FFE6B0", .55);
    }

    /// A sheet that the wind has blown onto the road.
    static void Newspaper(Canvas canvas)
    {
        canvas.Inked(
            "M-34,-10 Q-12,-30 8,-14 T44,-18 L40,18 Q18,22 2,14 T-36,22 Z",
            "#F7EAD0",
            4.5,
            shade: "M6,-22 H50 V26 H-4 Q12,6 6,-22 Z",
            dark: .22
        );
        canvas.Stroke("M-24,-6 Q-10,-18 4,-8 M-24,4 Q-10,-8 4,2 M-24,13 Q-10,2 2,9", "#8A6A8E", 3);
    }

    /// Makes the edges darker, and the places where texts are.
    static void Darken(Canvas canvas)
    {
        // The middle stays clear up to .62 * 900 = 558 units from the centre. The lower right
        // corner is 796 away and gets about .42 of ink.
        canvas.Fill(Box(0, 0, 750, 1334), Outwards(360, 640, 900, (0, Ink, 0), (.62, Ink, 0), (1, Ink, .6)));
        canvas.Fill(Box(0, 0, 750, 420), Down(0, 420, (0, "#1D1B52", .5), (1, "#1D1B52", 0)));
        canvas.Fill(Box(0, 1080, 750, 1334), Down(1080, 1334, (0, Ink, 0), (.55, Ink, .5), (1, Ink, .78)));
    }
}
