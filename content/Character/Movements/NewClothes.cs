/*
 * Plays a short reaction in the lobby for each kind of new clothing. The attribute runs each
 * method once, on a figure that holds the gun up in its left hand and has the right one on its
 * hip. Most parts get offsets that go back to 0 before the end, but the right hand gets places
 * measured from the feet, which are turned into angles of shoulder and elbow. Each way of the hand
 * starts at the hip and must end there, so that the figure finishes as it began.
 */
using static Character.MovingFigure;

namespace Character;

/// How the figure in the lobby tries on what is new.
static class NewClothes
{
    /// New hair or a new hat: the figure strokes it with a hand and nods.
    [GunUp("final/cloth_hair/side_1", 1.7)]
    static void StrokesItsHair(MovingFigure figure)
    {
        figure.Hips.Moves("0.45: 5,-4; 0.9: -4,0; 1.05: 6,-8 out; 1.4: 0,0");
        figure.Chest.Turns("0.45: -4; 0.9: 2; 1.05: -4; 1.4: 0");
        figure.Head.Turns("0.4: -8 over; 0.85: 7; 1.05: -10 out; 1.4: 0");
        figure.Face.Moves("0.4: 8,4; 0.85: -6,6; 1.05: 8,2 out; 1.4: 0,0");
        figure.Brows.Rises("0.5: 7; 1.2: 7; 1.5: 0");
        figure.Eyes("0.45: eyes_shut; 1.02: eyes_happy; 1.5: eyes");
        figure.Mouth("0.85: mouth_happy; 1.55: mouth");
        figure.Gun.Moves("0.5: -4,-6; 1.05: -6,12 out; 1.4: 0,0");
        // At 108,588 the hand would be about 195 from the shoulder, but the arm is only 168 long.
        // Without `stretches` it just points there, almost straight.
        figure.MovesHand($"0.28: 158,450 in; 0.45: 130,530 out; 0.85: 108,588; 1: 118,572 out; 1.2: 164,430; 1.5: {Hip}");
        // The hand opens before its first point and closes after it has left the head, because a
        // fist so near to the hair would seem to hold it.
        figure.OpensHand(0.25, 1.3);
        figure.RightHand.Turns("0.45: 20; 0.85: 60; 1.05: 20; 1.4: 0");
        // The hair rests until the hand has arrived, gives way to the stroke, and swings back with
        // the nod at 1.05.
        figure.Hair.Turns("0.5: 0; 0.85: 8; 1.05: -16 out; 1.25: 8; 1.5: 0");
    }

    /// A new jacket: the figure looks down, pulls it straight and sticks out its chest.
    [GunUp("final/cloth_up/side_1", 1.7)]
    static void PullsTheJacketStraight(MovingFigure figure)
    {
        figure.Hips.Rises("0.5: -7; 0.8: -9; 1: 4 out; 1.6: 0");
        // The chest dips at 0.5 and 0.78, exactly when the hand below reaches its lowest points,
        // 246 and 244. These are the two pulls at the jacket, so both lists must change together.
        // At 1 the chest comes out.
        figure.Chest.Rises("0.5: -4 out; 0.64: 2; 0.78: -5 out; 1: 8 over; 1.35: 7; 1.6: 0");
        figure.Chest.Stretches("0.8: 0.99,0.99; 1: 1.07,1.04 over; 1.35: 1.06,1.03; 1.6: 1,1");
        figure.Chest.Turns("0.4: -3; 0.8: -3; 1: -6 over; 1.35: -5; 1.6: 0");
        figure.Head.Turns("0.3: 5; 0.8: -4; 1: 3; 1.5: 0");
        figure.Head.Rises("0.3: -6; 0.8: -6; 1: 6 over; 1.4: 4; 1.6: 0");
        figure.Face.Moves("0.25: 0,-13 out; 0.8: 2,-13; 1: 0,5 out; 1.35: 0,4; 1.6: 0,0");
        figure.Brows.Rises("0.3: 7; 1.4: 7; 1.6: 0");
        figure.Eyes("0.5: eyes_shut; 0.6: eyes; 0.98: eyes_happy; 1.5: eyes");
        figure.Mouth("0.98: mouth_happy; 1.55: mouth");
        figure.Gun.Moves("0.4: 2,-8; 0.8: 2,-8; 1: -6,10 over; 1.6: 0,0");
        figure.MovesHand(
            "0.2: 112,290 in; 0.36: 72,262 out; 0.5: 72,246 out; 0.64: 72,266; 0.78: 72,244 out; "
                + $"0.95: 84,286; 1.2: 130,330; 1.45: {Hip}"
        );
    }

    /// New trousers or shoes: a few dance steps.
    [GunUp("final/cloth_down/side_1", 1.8)]
    static void Dances(MovingFigure figure)
    {
        // The hips shift to the side of the standing leg: to the left at -12 while the right foot
        // is up, and to the right at 14 while the left one is.
        figure.Hips.Moves(
            "0.15: -12,-14; 0.3: -12,0 out; 0.45: 14,-14; 0.6: 14,0 out; 0.75: -14,-14; 0.9: -12,0 out; "
                + "1.05: 12,-14; 1.2: 8,0; 1.4: 0,-10; 1.6: 0,0"
        );
        figure.Hips.Turns("0.2: 7; 0.5: -7; 0.8: 7; 1.1: -7; 1.4: 0");
        figure.Chest.Turns("0.2: -7; 0.5: 6; 0.8: -7; 1.1: 6; 1.4: 0");
        figure.Head.Turns("0.25: 7; 0.55: -6; 0.85: 7; 1.15: -5; 1.45: 0");
        figure.Face.Rises("0.15: -11 out; 1.1: -10; 1.35: 2; 1.6: 0");
        figure.Brows.Rises("0: 6; 1.6: 0");
        figure.Eyes("1: eyes_happy; 1.6: eyes");
        figure.Mouth("0.12: mouth_happy; 1.65: mouth");
        figure.Gun.Moves("0.25: -10,16; 0.55: 4,-6; 0.85: -10,16; 1.15: 4,-6; 1.5: 0,0");
        figure.Gun.Turns("0.25: -8; 0.55: 6; 0.85: -8; 1.15: 6; 1.5: 0");
        figure.MovesHand($"0.25: 170,420; 0.55: 150,330; 0.85: 170,420; 1.15: 150,330; 1.5: {Hip}");
        // The feet take turns. Each is up for 0.26 seconds, and the next one leaves the ground
        // 0.04 seconds after the other has landed, so one foot always carries the figure.
        figure.LeftFoot.Moves("0.42: 0,0; 0.54: -18,46 out; 0.68: 0,0 in; 1.02: 0,0; 1.14: -18,46 out; 1.28: 0,0 in");
        figure.LeftFoot.Turns("0.42: 0; 0.54: -26; 0.68: 0 in; 1.02: 0; 1.14: -26; 1.28: 0 in");
        figure.RightFoot.Moves("0.12: 0,0; 0.24: 18,46 out; 0.38: 0,0 in; 0.72: 0,0; 0.84: 18,46 out; 0.98: 0,0 in");
        figure.RightFoot.Turns("0.12: 0; 0.24: 26; 0.38: 0 in; 0.72: 0; 0.84: 26; 0.98: 0 in");
        figure.Hair.Turns("0.25: 8; 0.55: -8; 0.85: 8; 1.15: -8; 1.5: 0");
        figure.Tail.Turns("0.25: -20; 0.55: 20; 0.85: -20; 1.15: 20; 1.5: 0");
        // These are the times at which the four foot arcs above come back to 0,0.
        figure.Steps(0.38, 0.68, 0.98, 1.28);
    }

    /// A new skin: the figure hops, lands after 0.6 seconds, and strikes a pose.
    [GunUp("final/change/side_1", 1.7)]
    static void StrikesAPose(MovingFigure figure)
    {
        // The hop lasts from 0.14 to 0.6. The hips crouch to -40 just before it and again at 0.7
        // to soften the landing.
        figure.Whole.Rises("0.14: 0; 0.36: 52 out; 0.6: 0 in");
        figure.Hips.Rises("0.12: -40 out; 0.28: 8; 0.58: 4; 0.7: -40 out; 0.92: 10 out; 1.1: 0");
        figure.Chest.Stretches(
            "0.12: 1.07,0.9 out; 0.3: 0.95,1.06; 0.58: 0.97,1.04; 0.7: 1.08,0.9 out; 0.92: 0.97,1.04; 1.1: 1,1"
        );
        figure.Chest.Turns("0.7: 4; 0.94: -6 over; 1.25: -5; 1.5: 0");
        figure.Head.Rises("0.12: -12; 0.36: 8; 0.7: -14; 0.92: 8; 1.1: 0");
        figure.Head.Turns("0.7: -4; 0.94: 8 over; 1.25: 7; 1.5: 0");
        figure.Eyes("0.12: eyes_shut; 0.3: eyes_happy; 1.5: eyes");
        figure.Mouth("0.3: mouth_happy; 1.55: mouth");
        figure.Gun.Moves("0.12: 6,-24 out; 0.36: -6,6 out; 0.7: 4,-26 out; 0.94: -8,18 over; 1.25: -6,16; 1.5: 0,0");
        figure.Gun.Turns("0.12: 8; 0.36: -14; 0.7: 10; 0.94: -16 over; 1.25: -14; 1.5: 0");
        // The two close keys at 0.94 and 1.25 hold the pose with only a slight sinking. Chest,
        // head and gun hold theirs at the same times.
        figure.MovesHand(
            $"0.12: 130,300 out; 0.34: 176,470 out; 0.6: 176,440; 0.72: 140,330; 0.94: 166,520 over; 1.25: 164,514; 1.5: {Hip}"
        );
        figure.OpensHand(0.3, 1.35);
        figure.RightHand.Turns("0.94: 10; 1.25: 10; 1.5: 0");
        // The feet tip only in the air and are flat again at 0.58, just before they touch the
        // ground.
        figure.Feet.Turns("0.16: 0; 0.36: -20; 0.58: 0 in");
        figure.Hair.Turns("0.3: -16; 0.58: 16; 0.72: -12; 0.95: 8; 1.15: 0");
        figure.Back.Turns("0.3: -8; 0.6: 8; 0.8: -5; 1.1: 0");
        figure.Tail.Turns("0.3: -30; 0.6: 30; 0.8: -20; 1.1: 0");
        figure.Steps(0.6);
    }
}
