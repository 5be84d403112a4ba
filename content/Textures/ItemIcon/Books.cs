/*
 * Draws five gun books and four armour blueprints from two templates. The book methods hand `Book`
 * a cover colour and an emblem method, and `Book` calls that method last, in a frame whose origin
 * is the middle of the cover's pale disc. The plan methods hand `Blueprint` a path that is centred
 * on the sheet, and it strokes this over a grid before adding the rolled ends. A new book or plan
 * therefore needs just its colour and emblem, or its lines, drawn around (0,0).
 */
namespace Textures.ItemIcon;

/// Experience for equipment: a book for each gun, with the gun's emblem on it, and a blueprint for each piece of armour.
static class Books
{
    [Item(2007001)]
    static void MagpieBook(Canvas canvas) => Book(canvas, "#4A5FB8", Magpie);

    [Item(2007002)]
    static void CricketBook(Canvas canvas) => Book(canvas, Teal, Cricket);

    [Item(2007003)]
    static void JugBook(Canvas canvas) => Book(canvas, Grape, Jug);

    [Item(2007004)]
    static void NeedleBook(Canvas canvas) => Book(canvas, Amber, Needle);

    [Item(2007005)]
    static void SewingMachineBook(Canvas canvas) => Book(canvas, Red, SewingMachine);

    /// <summary>
    /// Paints back cover, pages, front cover, ribbon and disc in that order. The front cover ends
    /// at y 82 and hides the pages' upper edge at 78, while the back cover reaches 114 and shows
    /// below them.
    /// </summary>
    static void Book(Canvas canvas, string color, Action<Canvas> emblem)
    {
        using var turned = canvas.At(0, 0, turn: -7);
        Shape back = "M-74,-104 H82 Q92,-104 92,-94 V104 Q92,114 82,114 H-66 Q-88,114 -88,94 V-86 Q-88,-104 -74,-104 Z";
        // The back takes a darker shade of the same colour, so callers pass one colour for the
        // whole book.
        canvas.Flat(back, Dim(color, .45), 9);
        Shape pages = "M-66,78 H84 V102 H-66 Q-78,102 -78,90 Q-78,78 -66,78 Z";
        canvas.Part(pages, Cream, 5, shadow: (0, 5.5), light: 0);
        canvas.Stroke("M-62,87 H82 M-62,95 H82", Crease, 2.5);
        Shape cover = "M-72,-104 H82 Q92,-104 92,-94 V82 H-66 Q-80,82 -88,94 V-86 Q-88,-104 -72,-104 Z";
        canvas.Body(cover, color, 8, shadow: 5);
        canvas.Stroke("M-60,-98 V80", Ink, 5, .55);
        canvas.Fill(Box(-53, -96, -48, 76), Light, .25);
        // The ribbon is red, except on the red sewing machine book, where it would vanish against
        // the cover and turns amber. Its lower corners at y 122 and the middle point at 112 make
        // the notch.
        canvas.Flat(Corners((58, 76), (78, 76), (78, 122), (68, 112), (58, 122)).Soft(1), color == Red ? Amber : Red, 5);
        canvas.Inked(Circle(19, -14, 58), Cream, 5);
        // Moves the origin to the centre of the disc, within the tilt of the book, so emblems turn
        // along with the cover.
        using var middle = canvas.At(19, -14);
        emblem(canvas);
    }

    /// A bird with a ring in its beak.
    static void Magpie(Canvas canvas)
    {
        const string Feathers = "#35306E";
        // Tail, body, belly and wing
        canvas.Stroke("M14,28 L46,44", Ink, 15);
        canvas.Fill("M0,4 L50,36 L38,50 L-4,30 Z", Feathers);
        canvas.Flat("M-36,-6 C-30,-34 0,-32 6,-12 C30,-10 34,14 18,28 C2,42 -26,34 -28,8 Z", Feathers, 5);
        canvas.Fill("M-24,12 C-10,2 4,10 6,24 C-4,36 -22,30 -24,12 Z", White);
        canvas.Fill("M4,-4 C20,-4 26,12 16,22 C6,16 2,6 4,-4 Z", Blue);
        // Beak, eye and ring
        canvas.Flat("M-30,-14 L-52,-4 L-30,0 Z", Amber, 4);
        canvas.Fill(Circle(-18, -12, 5), White);
        // The pupil sits one unit left of the eye's centre, so the bird looks towards its beak and
        // the ring.
        canvas.Fill(Circle(-19, -12, 2.6), Ink);
        canvas.Outlined(Circle(-46, 12, 8), Brass, 4, 2);
    }

    static void Cricket(Canvas canvas)
    {
        // Feelers and legs
        canvas.Stroke("M-30,-14 C-34,-36 -20,-46 -6,-44 M-34,-10 C-48,-28 -44,-42 -36,-46", Ink, 4);
        canvas.Stroke("M12,14 L30,-30 L44,30 L52,30 M-14,18 L-20,36 L-28,36 M0,20 V38 L-8,38", Ink, 13);
        // Retraces the hind leg on top of its ink line. With widths of 13 and 5.5, a rim of 3.75
        // stays dark on either side. The other legs remain plain ink.
        canvas.Stroke("M12,14 L30,-30 L44,30", "#5FAF5A", 5.5);
        Shape body = "M-44,-2 C-42,-22 -22,-22 -14,-14 C10,-16 34,0 46,14 C20,28 -20,28 -34,16 C-42,14 -46,6 -44,-2 Z";
        canvas.Part(body, "#7FCE6A", 5, shadow: 2.5, light: 0);
        canvas.Stroke("M-14,-12 C-8,0 -10,12 -16,20", Ink, 4);
        canvas.Fill(Circle(-30, -4, 5), Ink);
        canvas.Fill(Circle(-31, -6, 1.8), White);
    }

    /// A jug with a lightning bolt.
    static void Jug(Canvas canvas)
    {
        // The handle comes first, so that the jug covers both of its ends.
        canvas.Outlined("M20,-16 C46,-22 44,18 22,18", "#C9622C", 5, 4.5);
        canvas.Part("M-14,-44 H14 V-32 C34,-22 34,36 20,42 H-20 C-34,36 -34,-22 -14,-32 Z", "#E8834A", 5, shadow: 4.5);
        canvas.Flat(Corners((4, -22), (-16, 10), (-2, 10), (-8, 32), (16, 0), (2, 0), (10, -22)).Soft(1), Gold, 3.5);
    }

    /// A needle with red thread.
    static void Needle(Canvas canvas)
    {
        // The thread finishes at (32,-30), where the needle's eye is drawn. The needle is painted
        // over the thread.
        canvas.Outlined("M-44,26 C-20,48 4,10 -12,-6 C-28,-22 -46,2 -22,12 C2,22 22,-8 32,-30", Red, 4);
        canvas.Flat("M-36,44 L26,-36 C32,-44 46,-34 40,-26 L-30,46 Z", "#B9B4F2", 5);
        canvas.Stroke("M29,-28 L34,-34", Ink, 4);
    }

    static void SewingMachine(Canvas canvas)
    {
        // Table, arm and needle
        canvas.Flat("M-46,26 H46 V40 H-46 Z", Amber, 5);
        canvas.Part("M-44,-30 H34 Q46,-30 46,-18 V26 H22 V-6 H-22 V4 H-44 Z", Red, 5, shadow: 3.5);
        canvas.Stroke("M-33,6 V22", Ink, 5);
        // Hand wheel, spool and thread
        canvas.Stroke(Circle(46, -14, 8), Ink, 5);
        canvas.Flat(Box(-6, -46, 12, -30).Soft(3), Mint, 4);
        // The thread goes from the top of the spool over the arm and ends at (-33,4), just above
        // the needle. If either moves, this path has to follow.
        canvas.Stroke("M3,-46 L-33,-30 V4", Ink, 2.5);
    }

    [Item(2007011)]
    static void HelmetPlan(Canvas canvas) =>
        Blueprint(
            canvas,
            "M-52,22 C-56,-56 56,-56 52,22 C30,8 -30,8 -52,22 Z M-40,-12 C-20,-22 20,-22 40,-12 V6 M-40,-12 V6 "
                + "M-60,22 C-30,2 30,2 60,22 L56,40 C30,22 -30,22 -56,40 Z"
        );

    [Item(2007012)]
    static void VestPlan(Canvas canvas) =>
        Blueprint(
            canvas,
            "M-26,-52 C-22,-26 22,-26 26,-52 L50,-44 C44,-20 52,-10 54,0 V50 H-54 V0 C-52,-10 -44,-20 -50,-44 Z "
                + "M-40,14 H-8 V34 H-40 Z M8,14 H40 V34 H8 Z M0,-32 V50"
        );

    [Item(2007013)]
    static void GlovePlan(Canvas canvas) =>
        Blueprint(
            canvas,
            "M-26,52 V16 C-44,4 -56,-14 -46,-22 C-36,-28 -30,-14 -22,-8 V-40 C-22,-52 -8,-52 -8,-40 V-48 C-8,-58 8,-58 8,-48 V-42 "
                + "C8,-52 22,-52 22,-42 V-32 C24,-40 36,-38 36,-28 V10 C36,20 30,26 28,30 V52 Z M-26,30 H28"
        );

    [Item(2007014)]
    static void BootPlan(Canvas canvas) =>
        Blueprint(canvas, "M-34,-54 H12 V-2 C36,4 54,14 54,32 V48 H-36 V-2 Z M-34,-36 H12 M-36,34 H54 M-8,-20 H12 M-8,-6 H14");

    /// A sheet with white lines, rolled up at both ends.
    static void Blueprint(Canvas canvas, Shape lines)
    {
        using var turned = canvas.At(0, 0, turn: 6);
        canvas.Flat(Box(-84, -84, 84, 84).Soft(3), Across("#6FA8EE", "#3F6CC4", "#2F4A9C"), 8);
        // Five grid lines each way, 27 apart. Adding the two `Line` shapes lets one stroke draw
        // both directions.
        foreach (var place in new[] { -54, -27, 0, 27, 54 })
            canvas.Stroke(Line((place, -70), (place, 70)) + Line((-80, place), (80, place)), "#A9D0FF", 2, .35);
        canvas.Stroke(lines, "#F2F8FF", 6.5);
        // The rolls cover y 74 to 110 at either end and hide the sheet's edges at 84. Plans stay
        // within about 60 of the centre and so keep clear of them.
        foreach (var y in new[] { -92, 92 })
        {
            // The gradient's ends are tied to y, so both rolls get the same shading.
            canvas.Flat(Box(-104, y - 18, 104, y + 18).Soft(17), Down(y - 18, y + 18, "#A9D0FF", "#5A8BE0", "#2F4A9C"), 8);
            canvas.Stroke(Line((-82, y - 8), (70, y - 8)), White, 6, .6);
            // Three quarters of a circle suggest the end of the rolled paper.
            canvas.Stroke(Arc(88, y + 3, 9, 0, 270), Ink, 4);
        }
    }
}
