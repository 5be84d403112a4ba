namespace Textures.Weapon;

/// The player's hands at a gun. Places are those of the gun's model, so the hands fit each gun whose `Grip` and `Support` are
/// right.
sealed class Hands(Canvas canvas, ModelCamera camera)
{
    /// Where the elbows are, below the picture.
    public static readonly Ball RightElbow = (780, 1120, 125);
    public static readonly Ball LeftElbow = (240, 1000, 120);

    /// What the grip hides of the right hand: the palm, and the finger at the trigger.
    public void BehindGrip(Grip grip)
    {
        var side = grip.Width / 2;
        var (front, back, low) = (grip.FrontTop, grip.BackTop, grip.BackBottom);
        canvas.Sleeve(RightWrist(grip), RightElbow);
        canvas.Palm(
            At(side + .9, back.Y - 2.4, back.X + 1.6, 1.9),
            At(side + 1.2, low.Y + 2.4, low.X + 1.6, 2.1),
            At(side + 1.5, low.Y + 2.2, low.X - .6, 2.1)
        );
        canvas.Finger(
            At(side + 1.1, front.Y - .4, front.X + .4, 1.05),
            At(side + .7, front.Y - .9, front.X + 4, 1),
            At(-.6, front.Y - 1, front.X + 3.6, .95)
        );
    }

    /// The right hand around the grip: three fingers, the back of the hand, and the thumb.
    public void AroundGrip(Grip grip)
    {
        var side = grip.Width / 2;
        var (back, low) = (grip.BackTop, grip.BackBottom);
        for (var finger = 2; finger >= 0; finger--)
        {
            var down = .1 + .27 * finger;
            Corner front = Between(grip.FrontTop, grip.FrontBottom, down),
                behind = Between(back, low, down);
            var radius = 1.25 - .06 * finger;
            canvas.Finger(
                At(-.4, front.Y - .6, front.X + 1.5, radius),
                At(-side - 1.7, front.Y - .7, front.X + 1.3, radius),
                At(-side - 1, front.Y - 1, Between(front, behind, .55).X, radius)
            );
        }
        canvas.Palm(
            At(-.2, back.Y - .9, back.X - .9, 1.5),
            At(0, back.Y - 4.2, back.X - 2, 1.6),
            At(side + .7, back.Y - 2.4, back.X - 1, 1.9),
            At(side + 1.9, low.Y + 1.2, low.X - 1.9, 2.4)
        );
        canvas.Seam(
            camera.At((side - .4, back.Y - 2.4, back.X - 3)),
            camera.At((side + .4, back.Y - 4.4, back.X - 4)),
            camera.At((side + 1.6, low.Y + 1.6, low.X - 4.4))
        );
        canvas.Cuff(RightWrist(grip), RightElbow);
        canvas.Finger(
            At(-.2, back.Y - .9, back.X - .8, 1.4),
            At(-side - 1.5, back.Y - .4, back.X + 1.2, 1.4),
            At(-side - 1, back.Y + .6, Between(back, grip.FrontTop, .8).X, 1.25)
        );
    }

    /// The left hand below the barrel, with its fingers around the gun's left side.
    public void Support(Support at)
    {
        var side = at.Width / 2;
        var wrist = At(-side - 4.4, at.Bottom - 4.6, at.Along - 2.6, 2.5);
        canvas.Sleeve(wrist, LeftElbow);
        canvas.Palm(
            At(-side - 1.2, at.Bottom - .6, at.Along + 3 * at.Apart, 1.5),
            At(-side - 1.6, at.Bottom - .8, at.Along - .4, 1.9),
            At(-side - 3.9, at.Bottom - 3.7, at.Along - 2.2, 2.4)
        );
        canvas.Cuff(wrist, LeftElbow);
        for (var finger = 3; finger >= 0; finger--)
        {
            var along = at.Along + finger * at.Apart;
            canvas.Finger(
                At(-side - 2, at.Bottom - .3, along, 1.22),
                At(-side - 1.9, (at.Bottom + at.Top) / 2, along + .5, 1.22),
                At(-side - .2, at.Top + .6, along + .9, 1.15)
            );
        }
    }

    Ball RightWrist(Grip grip) => At(grip.Width / 2 + 2.9, grip.BackBottom.Y + .2, grip.BackBottom.X - 1.9, 2.5);

    /// What a ball at this place of the model covers in the picture.
    Ball At(double right, double up, double ahead, double radius)
    {
        var (x, y) = camera.At((right, up, ahead));
        return (x, y, radius * camera.Scale((right, up, ahead)));
    }

    static Corner Between(Corner from, Corner to, double way) =>
        (from.X + (to.X - from.X) * way, from.Y + (to.Y - from.Y) * way);
}
