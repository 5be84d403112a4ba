namespace Textures.DroneIcon;

/// Where a point in space lies in the picture.
public delegate Corner Seen(double x, double y, double z);

public static class MirrorBalls
{
    const int Radius = 92;

    /// A ball of small mirrors. Two angry eyes look through a window in it.
    public static void MirrorBall(this Canvas canvas)
    {
        canvas.BlindMirrorBall(Space.Seen, firstMirror: -60);
        foreach (var side in (int[])[-1, 1])
        {
            var eye = Corners(OnBall(side * 7, -1), OnBall(side * 8, 13), OnBall(side * 43, 27), OnBall(side * 39, 2));
            canvas.Fill(eye.Soft(5), "#FF8FB0");
            var pupil = OnBall(side * 21 - 3, 9);
            canvas.Fill(Oval(pupil.X, pupil.Y, 5, 6), "#FFF6FA");
        }

        static Corner OnBall(double turn, double lift) => MirrorBalls.OnBall(Space.Seen, turn, lift);
    }

    /// The same ball without eyes. Its mirrors begin at the angle `firstMirror`.
    public static void BlindMirrorBall(this Canvas canvas, Seen seen, double firstMirror)
    {
        canvas.Flat(Circle(0, 0, Radius), Plum, inside: () => Mirrors(canvas, seen, firstMirror));
        int[] turns = [-51, -34, -17, 0, 17, 34, 51];
        var window = Corners([.. turns.Select(turn => OnBall(seen, turn, 30)), .. turns.Select(turn => OnBall(seen, -turn, -8))]);
        canvas.Flat(window.Soft(6), Space.Glass);
    }

    /// The mirrors are lighter at the upper left, but each reflects another light.
    static void Mirrors(Canvas canvas, Seen seen, double first)
    {
        const int Wide = 24,
            High = 20;
        var chance = new Chance(2);
        for (var lift = -80; lift < 80; lift += High)
        for (var turn = first; turn < first + 8 * Wide; turn += Wide)
        {
            var middle = OnBall(seen, turn + Wide / 2, lift + High / 2);
            var light = .4 - (middle.X * .5 + middle.Y * .6) / Radius + chance.Between(-.2, .2);
            var mirror = Corners(
                OnBall(seen, turn + 1, lift + 1),
                OnBall(seen, turn + Wide - 1, lift + 1),
                OnBall(seen, turn + Wide - 1, lift + High - 1),
                OnBall(seen, turn + 1, lift + High - 1)
            );
            canvas.Fill(mirror, Mix("#6A5FC0", chance.Of("#FFFFFF", "#FFD0EA", "#B5E6FF"), Math.Clamp(light, .06, 1)));
        }
    }

    /// The point that lies `turn` degrees to the drone's left and `lift` degrees up from where it looks.
    public static Corner OnBall(Seen seen, double turn, double lift)
    {
        var (aside, ahead) = Math.SinCos(turn * Math.PI / 180);
        var (up, level) = Math.SinCos(lift * Math.PI / 180);
        return seen(Radius * level * aside, Radius * up, Radius * level * ahead);
    }
}
