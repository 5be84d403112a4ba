namespace FX;

/// A shape between an oval and a box. The screen's edge and speech bubbles have it.
static class Rounded
{
    /// The point in this direction, seen from the middle. `width` and `height` are half of the whole, and `sharp` tells how close
    /// the corners come to those of a box: 2 is an oval.
    public static Corner Point(double turn, double width, double height, double sharp)
    {
        var (right, up) = Math.SinCos(turn * Math.PI / 180);
        var size = Math.Pow(Math.Pow(Math.Abs(right), sharp) + Math.Pow(Math.Abs(up), sharp), -1 / sharp);
        return new(right * size * width, -up * size * height);
    }
}
