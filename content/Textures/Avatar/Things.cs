/*
 * Paints heads that are objects or an empty outline, from basic shapes instead of the skin in
 * Parts. Parts still gives the shoulders of two of them and the round eyes of the fish and the
 * lantern, so changes there show here too. Shapes go from back to front, as a later one covers an
 * earlier one. What has to stay within an outline, like the sea in the helmet or the glow in the
 * lantern, is passed to it as inside. Fish is a helper with its own coordinates, which Bubble
 * places by moving the canvas.
 */
namespace Textures.Avatar;

/// Heads that aren't made of flesh.
static class Things
{
    /// The empty place, which nobody has taken yet.
    [Head(3800009)]
    static void Nobody(Canvas canvas)
    {
        // One outline for head, tuft and shoulders, so that no line separates them. The lower
        // points, from (92, 54) round to (-92, 54), are those of Parts.Shoulders, so change both
        // together if this head should match the others.
        Shape outline =
            "M-92,54 C-84,34 -56,28 -40,26 C-66,8 -78,-20 -76,-44 C-74,-84 -44,-102 -12,-104 C-14,-114 -2,-122 10,-116 "
            + "C6,-112 8,-106 12,-103 C46,-100 74,-82 76,-44 C78,-20 66,8 40,26 C56,28 84,34 92,54 Q94,58 88,62 "
            + "L8,106 Q0,110 -8,106 L-88,62 Q-94,58 -92,54 Z";
        canvas.Body(outline, Across("#857DCC", "#6A62B4", "#453D86"), shadow: 6.5, light: 4, bright: .25);
    }

    /// A robot with a screen as its face.
    [Head(3800007)]
    static void Lumen(Canvas canvas)
    {
        const string Shine = "#8FFBE0";
        canvas.Shoulders("#5A5FB8", () => canvas.Stroke("M-26,20 V110 M26,20 V110", "#3A3F88", 6));
        // Neck
        canvas.Flat(Box(-30, 40, 30, 66), "#4A4590", 7);
        canvas.Stroke("M-30,53 H30", Ink, 5);
        // Aerial
        canvas.Stroke("M0,-92 V-104", Ink, 12);
        canvas.Halo(0, -108, 20, "#FFB072");
        canvas.Part(Circle(0, -108, 11), "#FF8A5C", shadow: 0, light: 0);
        // Comes before the head, whose sides at 84 hide the inner 9 of both ears. In the same way
        // its top at y -94 hides the foot of the aerial at -92.
        foreach (var ear in Both(Box(75, -40, 101, 6).Soft(7)))
            canvas.Part(ear, Amber, 7, shadow: 2.5, light: 3);
        canvas.Body(Box(-84, -94, 84, 48).Soft(26), Across("#DCD9FF", "#A9A5E6", "#5D5AA8"), shadow: 8.5);

        // The screen, with a face and a reflection
        canvas.Flat(Box(-66, -76, 66, 16).Soft(18), Down(-76, 16, "#27305F", "#1F4A70", "#1F6F80"), 8);
        canvas.Stroke(Together(Both("M18,-30 C22,-48 40,-48 44,-30")), Shine, 11);
        canvas.Stroke("M-18,-8 Q0,8 18,-8", Shine, 9);
        canvas.Fill("M-58,-66 L-26,-68 L-52,-30 L-58,-32 Z", White, .25);
        // A crack in the screen
        canvas.Stroke("M66,-54 L50,-48 L56,-38 L44,-32", "#DCD9FF", 4);

        // Paper comes out of a slit
        canvas.Fill(Box(-33, 23, 17, 35).Soft(5), Ink);
        // Starts at y 29, the middle of the slit from 23 to 35, so that the paper seems to come
        // out of it.
        canvas.Flat("M-24,29 H8 L6,52 L0,46 L-8,54 L-16,46 L-22,52 Z", Cream, 5);
        canvas.Stroke("M-14,38 H-2", Red, 3.5);
        // A button
        canvas.Flat(Circle(40, 30, 8), Red, 5);
    }

    /// A diver's helmet with a fish in it.
    [Head(3800014)]
    static void Bubble(Canvas canvas)
    {
        const string Copper = "#C9783E";
        canvas.Shoulders(Across("#FFD98A", "#D9904A", "#8A4F3A"));
        foreach (var screw in Both(Circle(64, 54, 7)))
            canvas.Flat(screw, Brass, 4.5);
        canvas.Flat(Circle(0, 82, 9), Brass, 5);
        foreach (var valve in Both(Box(81, -34, 107, 14).Soft(8)))
            canvas.Part(valve, Copper, 8);
        canvas.Part(Box(-20, -122, 20, -96).Soft(8), Copper, 8);
        canvas.Body(Oval(0, -20, 90, 86), Across("#FFE9A8", "#F2B04A", "#B4603A"), shadow: 10.5, light: 5.5);
        // Eight rivets are 45 degrees apart. Starting at half a step, 22.5, keeps them off the
        // middle lines, and the radius of 78 puts them between the window (62) and the edge of the
        // helmet.
        foreach (var (x, y) in Ring(0, -19, 78, 8, start: 22.5).All)
            canvas.Flat(Circle(x, y, 6), "#FFE08A", 4);

        canvas.Flat(Circle(0, -18, 62), "#C9F4FF", 9, Sea);
        // The move and turn end with this statement, so the gleam that follows is back in the
        // helmet's coordinates. It comes after the fish, since the glass is in front of it.
        using (canvas.At(-2, -10, turn: -6))
            Fish(canvas);
        canvas.Stroke("M-46,-36 C-42,-52 -30,-64 -14,-68", White, 9, .85);

        void Sea()
        {
            // Wider than the window, 80 against 62, so that the round glass cuts the water off and
            // no side edge shows.
            Shape water = "M-80,-48 C-50,-56 -30,-40 0,-48 C30,-56 50,-40 80,-48 V80 H-80 Z";
            canvas.Fill(water, Down(-52, 80, "#7FE0F0", "#3F9FD0", "#3A5FB0"));
            canvas.Stroke("M-34,44 C-42,24 -26,14 -34,-4 M-20,46 C-26,32 -14,24 -20,14", "#2F9C74", 8);
            canvas.Stroke(Circle(38, -28, 6) + Circle(44, -44, 3.5), White, 3.5);
        }
    }

    /// <summary>
    /// Drawn around its own origin, looking left. Fins and tail come before the body, which hides
    /// where they begin.
    /// </summary>
    static void Fish(Canvas canvas)
    {
        canvas.Flat("M34,-4 C48,-28 60,-24 58,-12 C56,-4 54,2 58,12 C60,26 46,26 34,8 Z", Flame);
        canvas.Flat("M-6,-26 C2,-42 20,-40 22,-22 Z", Flame);
        Shape body = "M-42,2 C-40,-24 -12,-32 12,-24 C26,-18 34,-8 38,0 C32,16 16,28 -8,28 C-28,28 -42,18 -42,2 Z";
        canvas.Part(body, Across("#FFD08A", "#FF9A4A", "#E85A3A"), 7, shadow: 4.5, light: 3);
        canvas.Stroke("M8,-8 Q16,2 8,12 M20,-4 Q26,2 20,8", "#C9482E", 4);
        canvas.RoundEye(-16, -6, 13, look: (-3, 0), line: 5);
        canvas.Stroke("M-24,-26 L-10,-28", Ink, 5);
        canvas.Flat(Oval(-38, 12, 6, 7), "#7A2440", 4.5);
    }

    /// A paper lantern that winks.
    [Head(3800015)]
    static void Wick(Canvas canvas)
    {
        const string Folds = "#B8304A";
        // Hook, and tassels at the lower end
        canvas.Stroke("M-10,-108 C-12,-124 10,-124 8,-108", Ink, 8);
        canvas.Halo(0, -16, 118, "#FFB07A", .5);
        // Comes before the lantern's body, which ends at y 72 and so hides the upper edge at 66.
        // The upper ring follows the body instead and covers its top.
        canvas.Flat(Box(-40, 66, 40, 88).Soft(7), Violet, 8);
        canvas.Outlined("M-10,92 V97 M0,92 V105 M10,92 V97", Brass, 4.5, 3);
        canvas.Body(
            Symmetric("M0,-92 H40 C80,-78 98,-48 98,-12 C98,26 78,58 40,72 H0"),
            Across("#FF9A6B", Red, Folds),
            inside: Glowing
        );
        canvas.Flat(Box(-46, -108, 46, -86).Soft(7), Across(1, .2, "#6A66B8", Violet, Navy), 8);

        canvas.RoundEye(-28, -32, 27, look: (5, 4), line: 8);
        // The closed eye, and brows
        canvas.Stroke("M18,-32 C30,-46 50,-44 60,-30 M-58,-66 C-44,-76 -20,-76 -8,-66 M22,-60 L58,-64", Ink, 9);
        canvas.Flat("M-62,10 C-30,22 30,22 62,8 C62,44 34,58 2,58 C-34,58 -60,44 -62,10 Z", "#7A1F3E", 8, inside: () =>
            canvas.Fill("M-70,2 L-44,12 L-34,28 L-24,16 L24,16 L34,28 L44,12 L70,0 V-10 H-70 Z", "#FFFAF0")
        );
        Shape tongue = "M-18,34 C-8,26 12,28 20,34 C24,50 26,66 18,80 C8,92 -10,88 -14,74 C-18,60 -18,48 -18,34 Z";
        // Painted over the mouth, not inside it, since the tongue reaches well below the lip at
        // 58.
        canvas.Part(tongue, "#FF7A8A", 7, light: 0);
        canvas.Stroke("M2,40 C4,52 4,62 2,70", Folds, 4.5);

        void Glowing()
        {
            // The opacity falls from .95 through .5 to 0, so that the glow fades out without an
            // edge.
            canvas.Glow(-4, -10, 78, 78, (0, "#FFF6C8", .95), (.55, "#FFD98A", .5), (1, "#FFB07A", 0));
            // A fold sags in the middle: for y -70 it starts at -76 and comes down to -65.5. There
            // is none between -44 and 34, which keeps the middle of the face calm.
            foreach (var y in new[] { -70, -44, 34, 56 })
                canvas.Stroke($"M-110,{y - 6} C-50,{y + 8} 50,{y + 8} 110,{y - 6}", Folds, 4, .55);
        }
    }
}
