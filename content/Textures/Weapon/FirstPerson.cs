namespace Textures.Weapon;

/// The guns in the player's hands. Each layer is a picture, because the game moves some of them.
static partial class FirstPerson
{
    /// While the gun is at rest, 750 x 900 of the picture are visible.
    const int Width = 860;
    const int Height = 1040;

    [Pictures]
    static IEnumerable<Recipe> Layers() =>
        from gun in Gun.All
        from layer in gun.Layers.Union(gun.Movements.Values.SelectMany(part => part.Frames.Concat(part.Empty)))
        select Picture($"{gun.Look}_{layer}", canvas => Draw(canvas, gun, layer));

    public static Recipe Picture(string name, Action<Canvas> draw) => new($"First/{name}", Width, Height, draw);

    static void Draw(Canvas canvas, Gun gun, string layer)
    {
        var camera = gun.Hold.Camera;
        var hands = new Hands(canvas, camera);
        if (layer == "arm")
            hands.BehindGrip(gun.Grip);
        gun.HeldModel.Draw(canvas, camera, outline: layer is "base" or "arm" ? 5.6 : 4.2, line: 2.2, layer);
        if (layer == "fore")
            hands.Support(gun.Support!);
        if (layer == "hand")
            hands.AroundGrip(gun.Grip);
    }
}
