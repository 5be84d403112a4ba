namespace Textures.Weapon;

/// How the player sees a gun in his hands: the point 0, 0, 0 of its model is at this place of the picture, and that far away.
/// The gun points to what he looks at, `Reach` centimetres away.
sealed record Hold(Corner Place, double Distance, double Reach)
{
    /// The middle of the screen.
    public static readonly Corner Aim = (375, 233);

    public ModelCamera Camera
    {
        get
        {
            const double Lens = 764;
            Point origin = ((Place.X - Aim.X) * Distance / Lens, (Aim.Y - Place.Y) * Distance / Lens, Distance);
            var ahead = (Point.Ahead * Reach - origin).Unit;
            var right = Point.Cross(Point.Up, ahead).Unit;
            return new(right, Point.Cross(ahead, right), ahead, origin, Lens, Aim);
        }
    }
}
