namespace Textures.Weapon;

/// What hands do with a gun between shots.
static class LoadingHands
{
    /// The left hand with the next round. Its arm is longer than that of the empty hand, so that the round reaches the gun.
    [Pictures]
    static IEnumerable<Recipe> Rounds() =>
        from gun in Gun.All
        where gun.Decor == 0
        let round = gun.Round
        where round != null
        select FirstPerson.Picture($"loading_{gun.Id}", canvas => Load(canvas, round));

    static void Load(Canvas canvas, Round round)
    {
        const double Lean = 28;
        Corner middle = (548, 396);
        Ball wrist = (535, 507, 36);
        var side = round.Width / 2;
        canvas.Sleeve(wrist, Hands.LeftElbow);
        // The thumb
        canvas.Finger(At(-4, 46, 15), At(side + 20, 30, 15), At(side + 15, -16, 13), fold: .5);
        canvas.Palm(At(-side - 4, -14, 22), At(-side + 2, 30, 26), wrist);
        canvas.Cuff(wrist, Hands.LeftElbow);
        // The fingers hold its lower half.
        var (x, y, _) = At(0, -50, 0);
        if (round.Length > 0)
            using (canvas.At(x, y, Lean))
                Draw(canvas, round);
        for (var finger = 0; finger < 4; finger++)
        {
            var down = 40 - 22 * finger;
            var tip = side + 5 - 2 * Math.Abs(finger - 1.5);
            canvas.Finger(At(-side - 15, down, 13.5), At(-side * .3, down - 6, 13.5), At(tip, down - 2, 12.5), fold: .45);
        }

        // A ball beside the round, which leans to the right.
        Ball At(double right, double down, double radius)
        {
            var (sin, cos) = Math.SinCos(Lean * Math.PI / 180);
            return (middle.X + right * cos - down * sin, middle.Y + right * sin + down * cos, radius);
        }
    }

    /// A round that stands upright, with its middle at 0, 0. The hand covers its lower end.
    static void Draw(Canvas canvas, Round round)
    {
        double side = round.Width / 2,
            top = -round.Length / 2,
            bottom = round.Length / 2;
        Shape tip = "M-1,1 C-.7,-.35 .7,-.35 1,1 Z";
        canvas.Inked(tip.Stretched(side, round.Tip).At(0, top), "#D98B4A", 7);
        canvas.Inked(Box(-side, top + round.Tip, side, bottom), round.Color, 7);
        canvas.Fill(Box(5 - side, top + round.Tip + 6, 11 - side, bottom), Light, .5);
        canvas.Fill(Box(side * .35, top + round.Tip + 4, side, bottom), Shade, .35);
    }

    /// The right hand at the rifle's bolt: a fist around the knob.
    [Pictures]
    static IEnumerable<Recipe> Bolting() => [FirstPerson.Picture("2819041_bolting", Bolt)];

    static void Bolt(Canvas canvas)
    {
        const double KnobX = 704,
            KnobY = 486;
        var wrist = At(62, 112, 46);
        canvas.Sleeve(wrist, Hands.RightElbow);
        // The thumb, from below
        canvas.Finger(At(-6, 62, 18), At(-34, 30, 18), At(-22, -4, 16), fold: .5);
        canvas.Palm(At(26, 8, 30), At(16, 52, 32), wrist);
        canvas.Cuff(wrist, Hands.RightElbow);
        for (var finger = 3; finger >= 0; finger--)
        {
            var down = 21 * finger;
            canvas.Finger(
                At(48 - 2 * finger, down - 10, 17),
                At(14, down - 34, 17),
                At(3 * finger - 14, down - finger - 8, 15.5),
                fold: .5
            );
        }

        static Ball At(double right, double down, double radius) => (KnobX + right, KnobY + down, radius);
    }
}
