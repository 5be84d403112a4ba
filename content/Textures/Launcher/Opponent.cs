/*
 * Paints a standing man as flat layers, each over the ones before it, so the order of the calls in
 * Draw decides what lies in front. Boots, hands and head are drawn around origins of their own,
 * and canvas.At moves such an origin into the figure for as long as its using block lasts. The
 * other pieces use the figure's coordinates directly, where up is negative.
 */
namespace Textures.Launcher;

/// The opponent on the title, who is ready to draw. His head is also on the game's icon and in the guides.
static partial class Opponent
{
    const string Trousers = "#5058AE";
    const string Glove = "#3A3357";

    /// He is 640 high, with the point between his feet at 0, 0.
    public static void Draw(Canvas canvas)
    {
        Legs(canvas);
        // This arm comes before the vest, which hides its shoulder. The other arm comes after the
        // vest and the head and lies over them.
        canvas.Limb(Bent((92, -396), (156, -352), (158, -262)), Red, 56);
        Vest(canvas);
        Belt(canvas);
        using (canvas.At(0, -526))
            Head(canvas);
        canvas.Limb(Bent((-92, -396), (-164, -356), (-168, -262)), Red, 56);
        using (canvas.At(-168, -250))
            Hand(canvas);
        // The fingers spread further to one side, 35 against 27. Mirroring turns that side towards
        // the body on this hand too.
        using (canvas.At(160, -250, mirrored: true))
            Hand(canvas);
    }

    static void Legs(Canvas canvas)
    {
        // The trousers end at y = -64 and -60, and the boots reach up past -70, so the boots have
        // to come later to cover the ends.
        canvas.Limb(Bent((50, -236), (92, -150), (94, -64)), Trousers, 82);
        canvas.Limb(Bent((-50, -236), (-100, -150), (-98, -60)), Trousers, 82);
        using (canvas.At(98, 0))
            Boot(canvas);
        using (canvas.At(-106, 0, mirrored: true))
            Boot(canvas);
        foreach (var knee in Both(Line((73, -151), (110, -149))))
            canvas.Limb(knee, Amber, 38, 4);
    }

    static void Boot(Canvas canvas) =>
        canvas.Inked(
            "M-44,-70 C-20,-82 20,-82 42,-68 V-30 C62,-20 66,2 50,4 H-46 C-62,4 -48,-12 -44,-34 Z",
            "#6A4F78",
            6,
            shade: Box(-70, -22, 70, 18),
            light: Box(-20, -66, 20, -56)
        );

    static void Vest(Canvas canvas)
    {
        canvas.Inked(
            "M-100,-420 C-70,-446 70,-446 100,-420 C116,-380 92,-300 82,-232 C50,-214 -50,-214 -82,-232 C-92,-300 "
                + "-116,-380 -100,-420 Z",
            Across(1, 1, "#FF7A50", "#D8403C"),
            6,
            shade: "M40,-450 H130 V-200 H-20 C40,-260 50,-360 40,-450 Z",
            light: "M-104,-420 C-80,-446 -40,-446 -20,-440 L-40,-424 C-70,-424 -92,-400 -94,-360 Z"
        );
        // The neck of this layer dips to about y = -402 between x = -40 and 40, which leaves the
        // red layer visible there.
        canvas.Inked(
            "M-70,-432 H-40 C-30,-392 30,-392 40,-432 H70 C76,-370 74,-300 70,-246 C40,-234 -40,-234 -70,-246 "
                + "C-74,-300 -76,-370 -70,-432 Z",
            Across(1, 1, Violet, "#29275C"),
            5,
            shade: "M30,-440 H90 V-230 H0 C34,-290 40,-370 30,-440 Z"
        );
        // Each pocket is 34 wide and they start 44 apart, so 10 is left between them: -56 to -22,
        // -12 to 22, 32 to 66.
        foreach (var x in new[] { -56, -12, 32 })
            canvas.Inked($"M{x},-306 h34 v44 q-17,8 -34,0 Z", "#57579F");
    }

    static void Belt(Canvas canvas)
    {
        canvas.Inked("M-86,-252 C-40,-232 40,-232 86,-252 L84,-218 C40,-198 -40,-198 -84,-218 Z", Leather, 5);
        canvas.Inked(Box(-18, -242, 18, -212), "#FFD66B");
        // The grip's base follows the slope of the holster's mouth: at x = 118 the mouth is at
        // about -228 and the grip at -230.
        Shape holster = "M84,-236 L128,-226 L118,-146 Q100,-130 86,-148 Z",
            grip = "M96,-234 L108,-262 Q126,-268 128,-254 L118,-230 Z";
        canvas.Inked(holster, "#8A4A5E", 5, shade: Box(108, -236, 134, -130));
        canvas.Inked(grip, "#C98B5A", 4.5);
    }

    /// A hand with spread fingers, below the wrist at 0, 0.
    static void Hand(Canvas canvas)
    {
        foreach (var (knuckle, tip, length) in new[] { (-15, -27, 50), (-5, -6, 55), (5, 15, 55), (15, 35, 50) })
            canvas.Limb(Line((knuckle, 14), (tip, length)), Glove, 17, 4);
        canvas.Limb(Line((0, 0), (0, 18)), Glove, 46);
    }
}
