namespace Textures.MainBg;

/// The parts of the room that move: the cat and the weather vane.
static class MovingParts
{
    /// The cat sits where the evening light falls on the floor, and the player's gun doesn't cover it.
    [RoomPart("cat", 264, 1128, 108, 164)]
    static void CatWithoutTail(Canvas canvas)
    {
        canvas.Fill(Oval(324, 1276, 46, 12), Ink, .35);
        using var place = AtCat(canvas);
        canvas.CatBody();
        canvas.CatHead();
    }

    [RoomPart("cat_tail", 332, 1196, 88, 98)]
    static void CatTail(Canvas canvas)
    {
        using (AtCat(canvas))
            canvas.CatTail();
    }

    static IDisposable AtCat(Canvas canvas) => canvas.At(318, 1282, scale: 2.4);

    /// The weather vane over the screen is a revolver.
    [RoomPart("vane", 510, 226, 180, 84)]
    static void Vane(Canvas canvas)
    {
        using (canvas.At(600, 262, turn: -5, scale: .62))
            canvas.Revolver("#8F8BD6", "#C98B5A");
    }
}
