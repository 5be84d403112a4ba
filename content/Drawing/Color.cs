using SkiaSharp;

namespace Drawing;

/// A colour without transparency. Its parts go from 0 to 1.
public readonly record struct Color(double Red, double Green, double Blue)
{
    public static implicit operator Color(string text)
    {
        if (!SKColor.TryParse(text, out var color))
            throw new FormatException($"{text} isn't a colour");
        return new(color.Red / 255.0, color.Green / 255.0, color.Blue / 255.0);
    }

    internal SKColor Seen(double opacity) => new(Byte(Red), Byte(Green), Byte(Blue), Byte(opacity));

    internal static byte Byte(double part) => (byte)Math.Round(255 * part);
}
