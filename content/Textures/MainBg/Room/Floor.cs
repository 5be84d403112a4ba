/*
 * Draws the wooden floor of the room in perspective. Shapes on the floor are given in metres, as
 * the distance to the side and away from the camera, and the camera's ground turns them into
 * picture coordinates; colour gradients are already in those. Draw lays down the ground, the
 * boards, a shadow along the back wall and the light from the window. Rubbish is separate because
 * the room calls it after the haze and the platform, so neither covers it.
 */
namespace Textures.MainBg;

static class Floor
{
    /// Where the floor leaves the picture.
    const double Near = 1.35;

    public static void Draw(Canvas canvas)
    {
        var ground = Room.Camera.Ground();
        canvas.Fill(
            ground.Box(-Room.Side, Near, Room.Side, Room.Back),
            Down(1130, 1920, (0, "#C98A86"), (.2, "#A2688A"), (.55, "#6A4A84"), (1, "#3A2D66"))
        );
        Boards(canvas);
        canvas.Fill(ground.Box(-Room.Side, Room.Back - .5, Room.Side, Room.Back), Shade, .35);
        EveningLight(canvas);
    }

    /// A washer and wood shavings beside the platform.
    public static void Rubbish(Canvas canvas)
    {
        // The washer is drawn upright at its place, so its ovals are flattened by hand. The
        // shavings below lie in metres on the ground, and the camera flattens them.
        using (Room.Camera.Stand(canvas, -.8, 4.5))
        {
            canvas.Inked(Oval(0, 0, 9, 3.6), Silver, 3);
            canvas.Inked(Oval(0, 0, 3.6, 1.4), "#6A4A78", 2);
        }
        Shape[] shavings = [Line((-1.2, 4.4), (-.9, 4), (-1.05, 3.9)), Line((1.15, 4.3), (1.3, 3.9))];
        canvas.Stroke(Room.Camera.Ground().On(shavings), "#FFF1DD", 3, .35);
    }

    /// Thirteen rows of boards with different lengths. Some boards are paler.
    static void Boards(Canvas canvas)
    {
        const double Width = 2 * Room.Side / 13;
        var chance = new Chance(8);
        List<Shape> gaps = [],
            pale = [];
        for (var i = 0; i < 13; i++)
        {
            var x = -Room.Side + i * Width;
            gaps.Add(Box(x - .008, Near, x + .008, Room.Back));
            // The first joint may be nearer than Near and so out of the picture. The board before
            // it is never pale, since pale ones start at a joint.
            var z = chance.Between(1.2, 2.6);
            while (z < Room.Back)
            {
                // The joint gets wider with distance, .012 at 2 metres and .03 at 5, because the
                // camera shrinks far ones so strongly.
                gaps.Add(Box(x, z, x + Width, z * 1.006));
                var end = z + chance.Between(1.2, 2.2);
                // The chance is asked once for each board, so changing the loop changes all the
                // boards after it. The inset of .01 keeps the pale area off the gaps, which reach
                // .008 to each side.
                if (chance.Says(.4))
                    pale.Add(Box(x + .01, z, x + Width - .01, Math.Min(end, Room.Back)));
                z = end;
            }
        }
        var ground = Room.Camera.Ground();
        canvas.Fill(ground.On(pale), "#FFC9A8", .1);
        canvas.Fill(ground.On(gaps), Ink, .4);
    }

    /// The evening light that falls through the panes of the window.
    static void EveningLight(Canvas canvas)
    {
        // Two columns and three rows give six panes. The steps of .47 leave strips of .08 and .05
        // between them, as the shadows of the bars.
        var panes = from x in new[] { -.93, -.46 } from z in new[] { 3.9, 4.37, 4.84 } select Box(x, z, x + .39, z + .42);
        canvas.Fill(Room.Camera.Ground().On(panes), "#FFD08A", .5);
    }
}
