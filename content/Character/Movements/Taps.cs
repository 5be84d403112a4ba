/*
 * Animates the answers to a tap on the figure, its head, its body or a leg. Faces change at time
 * 0, so that the answer shows at once, while the body follows with quick first keys and settles by
 * the end. As the tracks are independent, contacts such as a landing foot or a rubbing hand depend
 * on equal times in several of them. StampsAFoot serves both legs and also depends on the order of
 * its calls, because it switches Mirrored off halfway.
 */
using static Character.MovingFigure;

namespace Character;

/// What the figure in the lobby does if the player taps on it.
static class Taps
{
    /// Startled by a tap, the figure hops. Then it grins.
    [GunUp("final/click/side_1", 0.9)]
    static void IsStartled(MovingFigure figure)
    {
        // The figure dips before it leaves the ground at 0.08, and dips again at 0.42 to absorb
        // the landing. The landing time 0.34 also appears in the feet and in Steps.
        figure.Whole.Rises("0.08: 0; 0.2: 46 out; 0.34: 0 in");
        figure.Hips.Rises("0.07: -22 out; 0.18: 6; 0.34: 0; 0.42: -20 out; 0.6: 5; 0.75: 0");
        figure.Chest.Stretches("0.07: 1.04,0.94 out; 0.2: 0.96,1.05; 0.42: 1.05,0.94; 0.6: 1,1");
        figure.Head.Rises("0.2: 12 out; 0.42: -8; 0.6: 2; 0.75: 0");
        figure.Brows.Rises("0: 10; 0.4: 8; 0.7: 0");
        figure.Eyes("0: eyes_wide; 0.42: eyes_happy; 0.84: eyes");
        figure.Mouth("0: mouth_o; 0.42: mouth_happy; 0.84: mouth");
        figure.Gun.Moves("0.2: -10,34 out; 0.42: 0,-12; 0.62: 0,3; 0.8: 0,0");
        figure.Gun.Turns("0.2: -12 out; 0.45: 6; 0.7: 0");
        figure.MovesHand($"0.18: 176,430 out; 0.4: 166,360; 0.7: {Hip}");
        figure.OpensHand(0.08, 0.5);
        figure.Feet.Turns("0.2: -16; 0.34: 0 in");
        figure.Hair.Turns("0.2: -14; 0.42: 12; 0.62: -4; 0.8: 0");
        figure.Steps(0.34);
    }

    /// A tap on the head presses it down. It springs back, and the figure rubs it.
    [GunUp("final/click_head/side_1", 1.5)]
    static void RubsItsHead(MovingFigure figure)
    {
        // The push travels down from the head, which is lowest at 0.08, to the chest and hips,
        // which are lowest at 0.1.
        figure.Hips.Rises("0.1: -18 out; 0.26: 6; 0.42: 0");
        figure.Chest.Rises("0.1: -9 out; 0.24: 5; 0.4: 0");
        figure.Chest.Stretches("0.09: 1.06,0.93 out; 0.24: 0.97,1.04; 0.4: 1,1");
        figure.Head.Rises("0.08: -26 out; 0.2: 12 out; 0.32: -5; 0.42: 0");
        figure.Head.Turns("0.2: 3; 0.5: 9 out; 1.1: 8; 1.3: 0");
        figure.Face.Moves("0.08: 0,-8 out; 0.24: 0,5; 0.5: -5,6; 1.1: -5,6; 1.3: 0,0");
        figure.Brows.Rises("0: 8; 0.3: 0");
        figure.Brows.Turns("0.5: 18; 1.1: 18; 1.3: 0");
        figure.Eyes("0: eyes_shut; 0.2: eyes_wide; 0.46: eyes_hurt; 1.1: eyes");
        figure.Mouth("0: mouth_grit; 0.2: mouth_o; 0.46: mouth_grit; 1.1: mouth");
        figure.Gun.Rises("0.1: -14 out; 0.28: 10; 0.45: 0");
        // The hand stays on the hip until the head has sprung back. Then it rubs by swinging
        // between an x of about 60 and about 90, and touches the near end at 0.56, 0.84 and 1.12.
        // The turn of the right hand is held over just that span.
        figure.MovesHand(
            $"0.26: {Hip}; 0.42: 150,470 in; 0.56: 64,566 out; 0.7: 90,560; 0.84: 58,568; 0.98: 88,560; "
                + $"1.12: 66,566; 1.3: 150,380 in; 1.45: {Hip} out"
        );
        figure.OpensHand(0.4, 1.34);
        figure.RightHand.Turns("0.56: 60; 1.12: 60; 1.4: 0");
        figure.Hair.Turns("0.1: 12; 0.26: -10; 0.42: 4; 0.55: 0");
    }

    /// A tap on the body tickles the figure.
    [GunUp("final/click_body/side_1", 1.1)]
    static void IsTickled(MovingFigure figure)
    {
        // Hips and head start to one side, and chest, gun and hair to the other, so neighbouring
        // parts twist against each other.
        figure.Hips.Turns(Wriggle(5));
        figure.Hips.Moves("0.1: -10,-12 out; 0.34: 8,-6; 0.6: -5,-8; 0.95: 0,0");
        figure.Chest.Turns(Wriggle(-9));
        figure.Chest.Stretches("0.08: 0.95,1.03; 0.5: 1.03,0.97; 0.9: 1,1");
        figure.Head.Turns(Wriggle(11));
        figure.Brows.Rises("0: 9; 0.9: 8; 1.1: 0");
        figure.Eyes("0: eyes_wide; 0.1: eyes_happy; 1: eyes");
        figure.Mouth("0: mouth_o; 0.1: mouth_happy; 1: mouth");
        figure.Gun.Moves("0.12: 10,14; 0.3: 0,-4; 0.5: 8,10; 0.95: 0,0");
        figure.Gun.Turns(Wriggle(-5));
        figure.MovesHand($"0.14: 58,330 out; 0.35: 66,318; 0.55: 56,330; 0.75: 66,318; 1: {Hip}");
        // The foot steps aside to -4 and stays there until 0.85, so the way back needs a small
        // lift of its own at 0.93.
        figure.RightFoot.Moves("0.2: 0,0; 0.3: -10,20 out; 0.4: -4,0 in; 0.85: -4,0; 0.93: 0,8; 1: 0,0");
        figure.Hair.Turns(Wriggle(-12));

        // Swings to alternating sides every 0.12 seconds, a tenth of the first swing weaker each
        // time until 0.7, and rests at 0.95. For 5 degrees that gives 5, -4.5, 4, -3.5, 3, -2.5
        // and 0. A negative argument starts to the other side.
        static string Wriggle(double degrees) =>
            $"0.1: {degrees}; 0.22: {-.9 * degrees}; 0.34: {.8 * degrees}; 0.46: {-.7 * degrees}; "
            + $"0.58: {.6 * degrees}; 0.7: {-.5 * degrees}; 0.95: 0";
    }

    /// A tap on a leg: the figure pulls the foot up, looks at it and stamps it down.
    [GunUp("final/click_leg_r/side_1", 1.2, Mirrored = "final/click_leg_l/side_1")]
    static void StampsAFoot(MovingFigure figure)
    {
        figure.Hips.Moves("0.14: -16,-8 out; 0.6: -15,-4; 0.8: -2,-16 in; 0.96: 0,4; 1.1: 0,0");
        figure.Hips.Turns("0.14: 7 out; 0.6: 6; 0.8: 0");
        figure.Chest.Turns("0.14: -9 out; 0.6: -7; 0.8: 3; 1: 0");
        figure.Head.Turns("0.2: -12 out; 0.6: -10; 0.82: 4; 1: 0");
        figure.Face.Moves("0.2: 8,-12 out; 0.6: 8,-12; 0.8: 0,0");
        figure.Brows.Rises("0: 8; 0.7: 6; 1: 0");
        figure.Eyes("0: eyes_wide; 0.3: eyes; 0.5: eyes_shut; 0.58: eyes; 0.78: eyes_hurt; 0.95: eyes");
        figure.Mouth("0: mouth_o; 0.6: mouth_grit; 0.95: mouth");
        // The foot lifts once more to 78 at 0.66 to gather force, and hits the ground at 0.78,
        // when Steps is due and the eyes turn to eyes_hurt.
        figure.RightFoot.Moves("0.12: 14,70 out; 0.5: 10,64; 0.66: 8,78 out; 0.78: 0,0 in");
        figure.RightFoot.Turns("0.14: 24 out; 0.24: 10; 0.34: 26; 0.44: 10; 0.54: 24; 0.78: 0 in");
        figure.Hair.Turns("0.2: -10; 0.5: -6; 0.84: 10; 1.05: 0");
        figure.Steps(0.78);

        // The gun stays in the left hand
        figure.Mirrored = false;
        // The calls above follow the tapped leg, but gun and hand must not swap sides with it. So
        // these tracks have to stay below the line that sets Mirrored to false, and tracks that
        // belong to the leg above it.
        figure.Gun.Moves("0.14: -8,18 out; 0.6: -6,14; 0.82: 0,-12; 1: 0,0");
        figure.Gun.Turns("0.14: -8; 0.6: -6; 0.85: 3; 1: 0");
        figure.MovesHand($"0.16: 176,400 out; 0.6: 172,388; 0.82: 150,300; 1.05: {Hip}");
        figure.OpensHand(0.1, 0.8);
    }
}
