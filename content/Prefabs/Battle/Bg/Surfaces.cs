using SkiaSharp;

namespace Prefabs.Battle.Bg;

/// Marks the method that draws what is solid in a place. Bullets that miss the opponent raise dust there.
[AttributeUsage(AttributeTargets.Method)]
sealed class SolidAttribute(string place) : Attribute
{
    public string Place => place;
}

static class Surfaces
{
    /// The size of a pixel, in units of the picture.
    const int Cell = 20;

    /// Draws what is solid with very few pixels, and writes a text for each row of them, in which # is solid. The game reads
    /// this file (`SurfaceCollider`).
    [Json("surfaces")]
    static object All(Marked<SolidAttribute>[] places) =>
        places.ToDictionary(place => place.Mark.Place, place => Rows(place.Draw));

    static string[] Rows(Draw draw)
    {
        using var pixels = new SKBitmap(1200 / Cell, 1920 / Cell);
        using var place = new SKCanvas(pixels);
        place.Scale(1f / Cell);
        draw(new(place));
        return
        [
            .. from y in Enumerable.Range(0, pixels.Height)
            select string.Concat(Enumerable.Range(0, pixels.Width).Select(x => pixels.GetPixel(x, y).Alpha > 127 ? '#' : '.')),
        ];
    }
}
