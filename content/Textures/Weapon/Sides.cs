namespace Textures.Weapon;

/// The pictures that show guns from the side.
static class Sides
{
    [Pictures]
    static IEnumerable<Recipe> Pictures() => Gun.All.SelectMany(Of);

    static IEnumerable<Recipe> Of(Gun gun)
    {
        yield return new($"Side/icon_{gun.Look}", 512, 256, canvas => Fill(canvas, gun, 512, 256, outline: 10));

        // Among goods, and large as a prize
        yield return new($"/Textures/ItemIcon/L/icon_{gun.Look}", 256, 256, canvas =>
            Fill(canvas, gun, 256, 256, 8, gun.Slant)
        );
        yield return new($"/Textures/ItemIcon/XL/icon_{gun.Look}", 256, 256, canvas =>
            Fill(canvas, gun, 256, 256, 6, gun.Slant)
        );

        // In lists
        yield return new($"/Textures/BattleResultUI/CJ_wuqi_{gun.Look}", 300, 150, canvas => Small(canvas, gun));
        if (gun.Decor == 0)
            yield return new($"/Textures/BattleResultUI/CJ_wuqi_{gun.Id}", 300, 150, canvas => Small(canvas, gun));
    }

    /// The gun as large as the picture allows.
    static void Fill(Canvas canvas, Gun gun, double width, double height, double outline, double slant = 0)
    {
        var camera = ModelCamera.Side(gun.Turn, tilt: 6, slant).Fitting(gun.Model, width, height, margin: outline + 3);
        gun.Model.Draw(canvas, camera, outline, outline * .37);
    }

    /// The gun is shown as small as a word. A bright edge makes it easier to recognise.
    static void Small(Canvas canvas, Gun gun)
    {
        var camera = ModelCamera.Side(turn: 25, tilt: 6, roll: 10, distance: 75).Fitting(gun.Model, 300, 150, margin: 9);
        gun.Model.DrawBehind(canvas, camera, "#FFF1DD", 7.4);
        gun.Model.Draw(canvas, camera, 4.6, 1.6);
    }
}
