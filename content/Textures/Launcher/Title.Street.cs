/*
 * Builds the street in metres and lets one camera turn it into picture coordinates, so houses and
 * road share the same perspective. Street paints the houses first, then the road over their feet,
 * then a glow over both. Distances grow away from the viewer.
 */
namespace Textures.Launcher;

static partial class Title
{
    // In metres from the middle of the street
    const double Left = -5;
    const double Right = 5;
    /// <summary>
    /// Half the width of the carriageway. The pavement fills the rest, up to the house fronts at
    /// Left and Right.
    /// </summary>
    const double Kerb = 2.9;

    static readonly Camera s_camera = new(330, 690, Eye: .95, Focal: 764) { Haze = new("#F6A77C", 8, 40, .86) };

    /// On each side, the houses that are farther away come first.
    static readonly House[] s_houses =
    [
        new(Left, Near: 34, Far: 60, Height: 12, Floors: 4, "#8A5A96") { Lit = .3, Chimneys = 1.2 },
        new(Left, Near: 22, Far: 34, Height: 9.4, Floors: 2, "#6F5AA8") { Chimneys = 1.4 },
        new(Left, Near: 13.5, Far: 22, Height: 12.4, Floors: 3, "#4D4A94")
        {
            Lit = .5,
            HasArches = true,
            Chimneys = 1.2,
            Shop = "#3FB6A8",
        },
        new(Left, Near: 6, Far: 13.5, Height: 10.4, Floors: 2, "#3F3A82") { Lit = .6, Shop = "#E4574F" },
        new(Right, Near: 30, Far: 60, Height: 11, Floors: 3, "#E08A78") { Lit = .3, Chimneys = 1.2 },
        new(Right, Near: 18, Far: 30, Height: 13.4, Floors: 4, "#D9776F") { HasArches = true, Chimneys = 1.3 },
        new(Right, Near: 8, Far: 18, Height: 10.6, Floors: 2, "#DD7F5D")
        {
            Lit = .45,
            Chimneys = 1.3,
            Shop = "#3D7FC4",
        },
    ];

    static void Street(Canvas canvas)
    {
        // One Chance serves all the houses in turn, so a change to the list can also alter the
        // houses after it.
        var chance = new Chance(18);
        foreach (var house in s_houses)
            house.Draw(canvas, s_camera, chance);
        Road(canvas);
        canvas.Glow(322, 700, 330, 130, (0, "#FFF0C0", .85), (.4, "#FFC98A", .4), (1, "#FFB07A", 0));
    }

    static void Road(Canvas canvas)
    {
        // With the usual perspective, ground at z metres lands at y = 690 + 764 * .95 / z. The
        // bottom edge, 1334, is then about 1.13 metres away, so .9 fills the picture. Near must
        // stay above zero.
        const double Near = .9,
            Far = 160;
        var ground = s_camera.Ground();
        canvas.Fill(
            ground.Box(Left, Near, Right, Far),
            Down(690, 1334, (0, "#FFCF95"), (.05, "#E79A86"), (.2, "#8F6292"), (.6, "#4A3F7C"), (1, "#2B2456"))
        );
        canvas.Fill(
            ground.Box(-Kerb, Near, Kerb, Far),
            Down(690, 1334, (0, "#FFE0A8"), (.05, "#D98A83"), (.2, "#74548A"), (.6, "#3A3168"), (1, "#221C48"))
        );
        // For side -1 the box runs from -2.9 to -3.08, so its first x is the larger one.
        foreach (var side in new[] { -1, 1 })
            canvas.Fill(
                ground.Box(side * Kerb, Near, side * (Kerb + .18), Far),
                Down(690, 1200, (0, "#FFE6B8"), (.25, "#D79AA0"), (1, "#7D6CAB"))
            );
        // Dashes start at 8, 11.4 and so on to 28.4 metres. Each is 1.5 long, which leaves gaps of
        // 1.9.
        var dashes = Enumerable.Range(0, 7).Select(i => 8 + i * 3.4).Select(z => Box(-.07, z, .07, z + 1.5));
        canvas.Fill(ground.On(dashes), "#FFDBA0", .7);
    }
}
