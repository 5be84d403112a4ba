/*
 * Projects each gun's places from its model into the picture with the same Hold.Camera that draws
 * the layers, so the numbers fit the pictures as long as both use that camera.
 */
namespace Textures.Weapon;

/// Tells the game where the muzzle and the moving parts of each gun are in its pictures.
static partial class FirstPerson
{
    [Json("First/points")]
    static object Points() =>
        new
        {
            Canvas = new[] { Width, Height },
            Aim = Rounded(Hold.Aim),
            Guns = Gun.All.GroupBy(gun => gun.Id).ToDictionary(looks => $"{looks.Key}", looks => Of(looks.First(), looks)),
        };

    static object Of(Gun gun, IEnumerable<Gun> looks)
    {
        var camera = gun.Hold.Camera;
        var muzzle = camera.At(gun.Muzzle);
        return new
        {
            Looks = looks.Select(look => look.Look),
            gun.Layers,
            Muzzle = Rounded(muzzle),
            Shell = Rounded(camera.At(gun.ShellPort)),
            Text = Rounded((615, muzzle.Y + gun.Word)),
            Parts = gun.Movements.ToDictionary(part => part.Key, part => Of(part.Value, camera)),
        };
    }

    static object Of(MovingLayer part, ModelCamera camera)
    {
        // Without a Way, the end is the pivot itself, so Scale becomes 1 and Move falls back to
        // Away, which may be null. A Way wins if both are set.
        var end = part.Pivot + part.Way;
        Corner from = camera.At(part.Pivot),
            to = camera.At(end);
        return new
        {
            Pivot = Rounded(from),
            Move = Rounded(part.Way == default ? part.Away : new(to.X - from.X, to.Y - from.Y)),
            Scale = Math.Round(camera.Scale(end) / camera.Scale(part.Pivot), 2),
            part.Turn,
            Open = Rounded(part.Open),
            part.Frames,
            part.Empty,
        };
    }

    /// <summary>
    /// A missing point stays null. Halves go to the even number, so 2.5 becomes 2.
    /// </summary>
    static int[]? Rounded(Corner? point) => point is { } at ? [(int)Math.Round(at.X), (int)Math.Round(at.Y)] : null;
}
