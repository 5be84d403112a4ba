namespace Character;

/// How the figure stands before it moves.
static class Poses
{
    /// Holds a rifle in both hands, and looks grimly.
    public static void AimsALongGun(MovingFigure figure)
    {
        figure.Hips.Rises("-7");
        figure.Chest.Turns("2");
        figure.Head.Turns("-2");
        figure.Brows.Moves("3,-5");
        figure.Brows.Turns("-16");
        figure.Grips.Turns("62");
        figure.Feet.Moves("-6,0");
    }

    /// Holds a pistol or a shotgun in both hands. They are near each other.
    public static void AimsAShortGun(MovingFigure figure)
    {
        AimsALongGun(figure);
        figure.Gun.Moves("34,14");
        figure.RightGrip.Moves("-74,-16");
    }

    /// Holds the gun up in the left hand, and has the right one on its hip.
    public static void HoldsTheGunUp(MovingFigure figure)
    {
        figure.Hips.Moves("6,-3");
        figure.Hips.Turns("-3");
        figure.Chest.Turns("5");
        figure.Head.Turns("-4");
        figure.Gun.Moves("-118,92");
        figure.Gun.Turns("103");
        figure.LeftGrip.Turns("62");
        figure.LeftHand.Bends("1");
        figure.RightHand.Reaches("0");
        figure.RightHand.Turns("30");
        figure.RightArm.Turns("38.2");
        figure.RightForearm.Turns("-84");
        figure.Feet.Moves("-4,0");
    }
}
