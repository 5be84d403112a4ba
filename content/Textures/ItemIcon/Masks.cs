/*
 * Paints four things that are worn on the face, from back to front around 0, 0. Wires, cords and
 * straps come first, so that the face piece hides where they are fastened, and small details come
 * last. Symmetric completes an outline from its right half, while Both gives a shape and its
 * mirror image, so a change on one side reaches the other. Sets draws three of these methods on
 * its figures, so the canvas has to be left as it was found.
 */
namespace Textures.ItemIcon;

static class Masks
{
    /// A cloth with a printed grin, knotted at the side.
    [Item(2810001)]
    static void GrinBandana(Canvas canvas)
    {
        const string Cloth = "#5A50A8";
        using var turned = canvas.At(-6, 4, turn: -4);
        // The two loose ends start from the same point, 88, -44. The cloth covers their inner
        // edges, and the knot covers the point itself.
        canvas.Part("M88,-44 C104,-40 118,-20 122,8 C108,6 96,-8 88,-24 Z", Cloth, 7);
        canvas.Part("M88,-44 C112,-52 124,-44 128,-30 C114,-24 98,-26 88,-32 Z", Cloth, 7);
        Shape bandana = "M-100,-64 C-50,-40 50,-40 96,-62 C106,0 66,62 4,104 Q0,106 -6,104 C-66,62 -108,0 -100,-64 Z";
        canvas.Body(bandana, Across("#7D73D0", Cloth, "#332C6C"), shadow: 11.5);
        // The dots are placed by hand and painted before the grin, which may then cover any that
        // come near it.
        foreach (var (x, y) in new[] { (-72, -22), (66, -20), (-2, 80), (-40, 56), (38, 54), (0, -34) })
            canvas.Fill(Circle(x, y, 5.5), "#A9A0EE", .8);
        canvas.Flat("M-66,-2 C-30,22 34,22 66,-4 C62,44 -56,56 -66,-2 Z", "#FFF6E2", 7);
        canvas.Stroke("M-44,12 L-38,32 M-22,17 L-18,42 M2,18 V44 M24,16 L20,41 M46,10 L38,32 M-50,26 C-20,36 30,34 54,18", Ink, 5);
        // The knot has to be last: its circle around 90, -40 lies over the cloth's corner and the
        // start of both ends.
        canvas.Part(Circle(90, -40, 13), Cloth, 7);
    }

    /// A rubber mask with two filters.
    [Item(2810002)]
    public static void FilterMuzzle(Canvas canvas)
    {
        canvas.Outlined(Together(Both("M84,-36 C104,-60 112,-70 118,-92")), Amber, 11, 6.5);
        // The half outline starts and ends on x 0, at y -84 and 96. Away from that line the two
        // halves wouldn't meet.
        var mask = Symmetric("M0,-84 C18,-84 26,-56 44,-46 L84,-52 C100,-20 92,40 60,74 C40,92 20,96 0,96");
        canvas.Body(mask, Across("#62CFC0", "#2F9488", "#1F6070"), shadow: 11.5);
        canvas.Stroke("M-52,70 C-20,84 20,84 52,70", Ink, 5, .6);
        // The sign sets both the place and the lean: -1 gives x -62 and turn 14, 1 gives x 62 and
        // turn -14. Each place closes before the next opens, or the second filter would be placed
        // from the first.
        foreach (var side in new[] { -1, 1 })
            using (canvas.At(side * 62, 30, turn: side * -14))
            {
                canvas.Body(Circle(0, 0, 44), Across("#FFE58A", Brass, "#C9622C"), shadow: 3.5);
                canvas.Flat(Circle(0, 0, 29), "#51466E");
                canvas.Stroke("M-15,-12 H15 M-20,0 H20 M-15,12 H15", "#9A8CC4", 6);
            }
        // The valve in the middle
        canvas.Part(Circle(0, 8, 21), "#7FE0CC", 7, light: 0);
        canvas.Stroke("M-8,2 H8 M-8,13 H8", Ink, 5);
        canvas.Stroke("M-24,-46 C-14,-60 -8,-68 0,-70", "#E6FFF8", 6, .8);
    }

    /// A false beard on a wire. A fish is caught in it.
    [Item(2810003)]
    public static void SeaBeard(Canvas canvas)
    {
        canvas.Stroke(Together(Both("M84,-50 C112,-60 116,-100 96,-104 C84,-106 80,-94 86,-86")), Silver, 6);
        // The curls hide the ends of the wire: 84, -50 is about 20 from the centre of the first
        // curl, whose radius is 32.
        canvas.Curls(Cream, light: 0, (82, -30, 32), (84, 10, 35), (66, 50, 37), (36, 80, 36), (40, 20, 48), (0, 92, 34), (0, 30, 66));
        canvas.Stroke(
            "M-92,4 C-84,-8 -66,-2 -70,12 C-72,20 -82,18 -80,10 M-70,58 C-64,44 -44,48 -46,64 C-48,72 -58,70 -56,62 M62,62 "
                + "C66,44 86,48 86,62 M-12,92 C-6,78 14,80 12,96 C10,104 0,102 2,94 M34,44 C40,32 56,36 54,48 M-38,36 "
                + "C-32,24 -16,28 -18,40",
            Crease,
            5
        );

        // The mouth is painted before the moustache, whose lower edge then hides its corners at y
        // -8.
        canvas.Fill("M-30,-8 C-20,4 20,4 30,-8 C26,16 -26,16 -30,-8 Z", "#5A2F5E");
        var moustache = Symmetric("M0,-36 C16,-62 52,-58 66,-40 C78,-26 96,-30 104,-42 C108,-10 70,10 40,0 C20,-6 8,-14 0,-16");
        canvas.Part(moustache, "#FFFAF0", 8, shadow: 4, light: 0);

        // This place holds until the method returns, so the fish must stay last. The turn of 58
        // brings its nose from -24, 0 to about 31, 56, up in the curls.
        using var fish = canvas.At(44, 76, turn: 58);
        canvas.Part("M-24,0 C-14,-18 12,-18 22,-2 L36,-14 L34,14 L22,2 C12,16 -14,18 -24,0 Z", Red);
        canvas.Fill(Circle(-13, -3, 3.4), Ink);
        canvas.Stroke("M-2,-9 Q4,0 -2,8", Ink, 3.5);
    }

    /// A fox's face with closed eyes, and a bell at each side.
    [Item(2810004)]
    public static void FestivalMask(Canvas canvas)
    {
        foreach (var cord in Both("M92,-10 C108,4 112,30 108,66"))
            canvas.Outlined(cord, Red, 6, 3.5);
        // The bells follow the cords. A cord ends at 108, 66, which is 10 from the bell's centre
        // and so lies under it.
        foreach (var bell in Both(Circle(107, 76, 15)))
            canvas.Part(bell, Brass, 7);
        canvas.Stroke("M-107,80 V89 M107,80 V89", Ink, 5);

        var face = Symmetric("M0,-92 C44,-92 84,-78 96,-34 C102,0 96,26 84,44 C62,60 38,84 14,110 Q6,116 0,116");
        // Fur paints the markings as part of the face. Eyes, cheeks and nose are separate layers
        // on top.
        canvas.Body(face, Ivory, light: 0, inside: Fur);
        canvas.Stroke(Together(Both("M28,0 C40,-22 66,-24 80,-10")), Ink, 12);
        canvas.Stroke(Together(Both("M80,-10 L90,-22 M46,34 L84,22 M44,48 L72,46")), Red, 6);
        canvas.Fill("M-18,68 C-18,56 18,56 18,68 C18,79 6,87 0,87 C-6,87 -18,79 -18,68 Z", Ink);
        // The glint isn't mirrored, because light falls on one side of the nose.
        canvas.Fill(Oval(-6, 67, 4, 3), Silver);
        canvas.Stroke("M0,86 V92 M0,92 C-8,102 -18,98 -22,90 M0,92 C8,102 18,98 22,90", Ink, 5);

        void Fur()
        {
            // The fur reaches x 110 and y -110, past the face's 96 and -92, so no pale gap is left
            // at the edge. It relies on being drawn inside the face.
            canvas.Fill(Symmetric("M0,-110 C60,-110 110,-90 110,-40 C80,-64 50,-56 30,-36 C20,-20 16,10 14,40 C10,50 4,52 0,52"), Fox);
            canvas.Fill("M0,-84 C8,-66 8,-46 0,-32 C-8,-46 -8,-66 0,-84 Z", Cream);
            canvas.Fill(Together(Both("M30,-86 C20,-72 16,-58 18,-46 C30,-56 34,-72 30,-86 Z")), Cream);
        }
    }
}
