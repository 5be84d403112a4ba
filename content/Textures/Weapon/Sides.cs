using Drawing;
using Drawing.Models;

namespace Textures.Weapon;

/// The pictures that show guns from the side.
static class Sides
{
    const double Tilt = 6;

    [Pictures]
    static IEnumerable<Recipe> Pictures() => Gun.All.SelectMany(Of);

    static IEnumerable<Recipe> Of(Gun gun)
    {
        yield return new($"Side/icon_{gun.Look}", 512, 256, canvas =>
            Fill(canvas, gun, 512, 256, Camera.Side(gun.Turn, Tilt), 10)
        );

        // Among goods, and large as a prize
        var slanted = Camera.Side(gun.Turn, Tilt, gun.Slant);
        yield return new($"/Textures/ItemIcon/L/icon_{gun.Look}", 256, 256, canvas => Fill(canvas, gun, 256, 256, slanted, 8));
        yield return new($"/Textures/ItemIcon/XL/icon_{gun.Look}", 256, 256, canvas => Fill(canvas, gun, 256, 256, slanted, 6));

        yield return new($"/Textures/BattleResultUI/CJ_wuqi_{gun.Look}", 300, 150, canvas => Small(canvas, gun));
        if (gun.Decor == 0)
            yield return new($"/Textures/BattleResultUI/CJ_wuqi_{gun.Id}", 300, 150, canvas => Small(canvas, gun));
    }

    static void Fill(Canvas canvas, Gun gun, double width, double height, Camera camera, double outline)
    {
        var model = gun.Model;
        model.Draw(canvas, camera.Fitting(model, width, height, margin: outline + 3), outline, outline * .37);
    }

    /// For lists, where the gun is as small as a word. It has a bright edge.
    static void Small(Canvas canvas, Gun gun)
    {
        var model = gun.Model;
        var camera = Camera.Side(gun.Pose.Turn, Tilt, gun.Pose.Lift, distance: 75).Fitting(model, 300, 150, margin: 9);
        model.DrawBehind(canvas, camera, "#FFF1DD", 7.4);
        model.Draw(canvas, camera, 4.6, 1.6);
    }
}
