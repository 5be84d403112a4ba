/*
 * Paints the built parts of the roof: its floor and edge, two signs, the stair house, the deck and
 * the coloured light on them. Shapes are given as places in the scene and go through s_camera,
 * where Ground takes sideways place and distance, Front takes sideways place and height, and Wall
 * takes distance and height. Solid calls the methods here in a fixed order, and later paint covers
 * earlier paint, so the order of calls decides what stands in front. The gradients are given in
 * heights of the picture, not of the scene.
 */
namespace Prefabs.Battle.Bg;

static partial class RoofGarden
{
    /// The edge of the roof.
    const double Far = 20.5;

    static Surface Ground => s_camera.Ground();

    /// The whole roof with the wall and the railing at its edge.
    static void Roof(Canvas canvas)
    {
        // The second and fourth numbers are distances, so this floor runs from 8 to the edge at
        // 20.5. Deck later paints over its middle.
        canvas.Fill(Ground.Box(-13, 8, 13, Far), Down(880, 1100, "#9A5FA4", "#5C4690"));
        var edge = s_camera.Front(Far);
        canvas.Fill(edge.Box(-13, 0, 13, .85), Down(830, 890, "#B9709E", "#7A4F92"));
        canvas.Fill(edge.Box(-13, .85, 13, 1), "#F0A8A8");
        // Range takes a start and a count, so 25 posts stand at -12 to 12, one for each whole x.
        // They rise from 1, the top of the coping, to the upper rail at 1.75.
        var posts = Enumerable.Range(-12, 25).Select(x => Line((x, 1), (x, 1.75)));
        canvas.Stroke(edge.On([Line((-13, 1.4), (13, 1.4)), Line((-13, 1.75), (13, 1.75)), .. posts]), "#4A2F78", 2.5);
    }

    /// Both signs stand beside and above the opponent's health bar, and have other colours than the bar.
    static void NeonSigns(Canvas canvas)
    {
        // Drawing on a stand is in centimetres with negative y upwards, so legs that start at 280
        // below a height of 2.6 reach down to -.2.
        using (s_camera.Stand(canvas, 6.4, 21, 2.6))
        {
            canvas.Stroke("M-90,280 V-240 M90,280 V-240 M-90,180 L90,-40 M90,180 L-90,-40", "#2A2258", 5);
            using (canvas.At(0, -130, scale: 1.35))
                RoofSigns.Waves(canvas);
        }
        // The legs end 80 below the stand's height of 3.9, at 3.1, which is Height in StairHouse.
        // If either number changes, the sign floats or sinks into the house.
        using (s_camera.Stand(canvas, -6.1, 18.6, 3.9))
        {
            // The legs come before the board, which hides their upper ends: its lower edge is at
            // -26 * 1.2 - 12 = -43.2, and the legs reach up to -60.
            canvas.Stroke("M-140,80 V-60 M-40,80 V-60 M60,80 V-60 M-140,80 L-40,-60 L60,80", "#2A2258", 6);
            using (canvas.At(0, -12, scale: 1.2))
                RoofSigns.Noodles(canvas);
        }
    }

    /// The small house with the door to the stairs.
    static void StairHouse(Canvas canvas)
    {
        const double Near = 12.4,
            End = 18.4,
            Height = 3.1;
        const string Color = "#5F4A9E";
        canvas.Fill(s_camera.Front(Near).Box(-10, -.2, -Street.Wall, Height), Dim(Color));
        var wall = s_camera.Wall(-Street.Wall);
        canvas.Fill(wall.Box(Near, -.2, End, Height), wall.Hazy(Color));
        // The remainder picks a scattered but fixed set of bricks. Row 0 keeps i = 0, 3, 5 and 8,
        // and row 1 keeps 1, 4 and 6. Odd rows also move by half a brick, .5 * .667.
        var bricks =
            from row in Enumerable.Range(0, 7)
            from i in Enumerable.Range(0, 9)
            where (row * 3 + i * 2) % 5 < 2
            let z = Near + (i + row % 2 * .5) * .667 + .08
            select Box(z, .2 + row * .4, z + .42, .44 + row * .4);
        canvas.Fill(wall.On(bricks), "#7F62B8", .45);
        // The door is painted after the bricks, so they needn't leave room for it. Frame, door and
        // pane follow from large to small.
        canvas.Fill(wall.Box(13.9, 0, 15.4, 2.25), "#2A2258");
        canvas.Fill(wall.Box(14.05, 0, 15.25, 2.12), wall.Hazy("#3F9A9A"));
        canvas.Fill(wall.Box(14.3, 1.2, 15, 1.8), "#FFE08A");
        canvas.Fill(wall.Box(Near, Height, End, Height + .24), wall.Hazy("#9A82D0"));
        canvas.Fill(s_camera.Front(Near).Box(-10, Height, -Street.Wall, Height + .24), "#9A82D0");
    }

    /// A deck of boards in the middle, and gravel beside it.
    static void Deck(Canvas canvas)
    {
        canvas.Fill(
            Ground.Box(-Street.Wall, Street.Near, Street.Wall, Far),
            Down(880, 1920, (0, "#9A5FA4"), (.2, "#5C4690"), (1, "#2C2558"))
        );
        canvas.Fill(
            Ground.Box(-Street.Kerb, Street.Near, Street.Kerb, Far),
            Down(880, 1920, (0, "#E8949C"), (.12, "#B06C90"), (.4, "#6F4C86"), (1, "#382C62"))
        );
        Boards(canvas);
        foreach (var side in new[] { -1, 1 })
        {
            // For side -1 both x values are negated, so the corners come in the opposite order
            // from right to left.
            canvas.Fill(
                Ground.Box(side * Street.Kerb, Street.Near, side * 3.08, Far),
                Down(880, 1920, (0, "#FFD0B8"), (.2, "#C98AA8"), (1, "#6F5A9C"))
            );
            var lights = new[] { 3.6, 4.8, 6.2, 8, 10.2, 13, 16.5 }.Select(z => Box(side * 2.96, z, side * 3.02, z + .5));
            canvas.Fill(Ground.On(lights), "#FFE9B0", .9);
        }
        var chance = new Chance(2);
        // The query is deferred, so chance is drawn from only when the shapes are read. The first
        // 60 stones get x from -4.9 to -3.2, and the others from 3.2 to 4.9.
        var gravel =
            from i in Enumerable.Range(0, 120)
            let x = (i < 60 ? -4.9 : 3.2) + chance.Between(0, 1.7)
            let z = chance.Between(5, 16)
            select Corners((x, z), (x + .06, z + .05), (x + .12, z));
        canvas.Fill(Ground.On(gravel), "#C9A0D8", .35);
    }

    /// <summary>
    /// Each of the 12 columns is cut into boards of random length. Gaps and paler boards are
    /// collected first and then filled as two groups, each with one colour and opacity.
    /// </summary>
    static void Boards(Canvas canvas)
    {
        const int Count = 12;
        const double Width = 2 * Street.Kerb / Count;
        var chance = new Chance(2);
        List<Shape> gaps = [],
            paler = [];
        for (var i = 0; i < Count; i++)
        {
            var x = -Street.Kerb + i * Width;
            gaps.Add(Box(x - .014, Street.Near, x + .014, Far));
            // A column starts at a random distance, so the joints of neighbours don't line up. The
            // body must set end, because the loop's step reads it.
            for (double z = chance.Between(1.4, 3.4), end; z < 19; z = end)
            {
                end = z + chance.Between(2.6, 4.2);
                // The joint's depth is a hundredth of its distance, .02 at 2 and .18 at 18, so
                // that perspective doesn't thin the far ones away.
                gaps.Add(Box(x, z, x + Width, z * 1.01));
                // A board that starts just before 19 can end as far as 23.2, so its paler shape is
                // cut at Far.
                if (chance.Says(.35))
                    paler.Add(Box(x + .015, z, x + Width - .015, Math.Min(end, Far)));
            }
        }
        canvas.Fill(Ground.On(gaps), Ink, .42);
        canvas.Fill(Ground.On(paler), "#FFC0B0", .08);
    }

    /// The light of the greenhouse and of the neon signs, on the deck and on what stands there.
    static void ColoredLight(Canvas canvas)
    {
        // These glows are in coordinates of the picture, so they don't follow when the greenhouse
        // or a sign is moved.
        canvas.Glow(1010, 925, 190, 60, (0, "#F2E08A", .5), (1, "#FFB27A", 0));
        canvas.Glow(250, 1010, 260, 70, (0, "#A98AFF", .3), (1, "#A98AFF", 0));
        canvas.Glow(950, 1030, 240, 70, (0, "#6FF0E0", .22), (1, "#6FF0E0", 0));
    }
}
