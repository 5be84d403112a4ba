/*
 * Plays the figure's reactions to hits as lists of timed keys, one call for each channel of a body
 * part. The attribute runs a marked method on a new figure that already aims, once for the long
 * and once for the short gun, and again for both if a mirrored name is given. A hit from the side
 * thus gives four movements and the death two. The four hits that the figure survives bring each
 * part back to 0, full size or its normal picture, so that aiming can go on. The death leaves it
 * on the ground, with a helper that moves gun and arms.
 */
namespace Character;

/// What bullets and explosions do to the figure. They throw it to the right. In the mirrored movements they throw it to the left.
static class Hits
{
    /// A hit in the head.
    [Aiming("final/hit_head_r", 0.6, Mirrored = "final/hit_head_l")]
    static void ThrowsTheHeadBack(MovingFigure figure)
    {
        figure.Hips.Moves("0.16: 14,-9 out; 0.44: -2,2; 0.6: 0,0");
        figure.Chest.Turns("0.16: -10 out; 0.44: 2.5; 0.6: 0");
        // The head whips first and farthest, to -30 at 0.1, while hips and chest reach their peak
        // only at 0.16. The hair swings against it.
        figure.Head.Turns("0.1: -30 out; 0.2: -24; 0.42: 7; 0.6: 0");
        figure.Head.Moves("0.1: 16,4 out; 0.42: -3,0; 0.6: 0,0");
        figure.Face.Moves("0.1: 9,3 out; 0.45: -2,0; 0.6: 0,0");
        figure.Brows.Turns("0: 10; 0.3: 10; 0.6: 0");
        // A picture stays until the next key, so the last key has to bring back the normal eyes.
        figure.Eyes("0: eyes_hurt; 0.42: eyes");
        figure.Mouth("0: mouth_open; 0.2: mouth_grit; 0.46: mouth");
        figure.Gun.Turns("0.16: 14 out; 0.42: -4; 0.6: 0");
        figure.Gun.Moves("0.14: 6,12 out; 0.42: 0,-2; 0.6: 0,0");
        // The foot steps 24 aside to catch the body. Two equal keys at 0.18 and 0.36 keep it
        // planted before it returns in a low arc.
        figure.RightFoot.Moves("0.08: 12,16 out; 0.18: 24,0 in; 0.36: 24,0; 0.44: 10,8; 0.54: 0,0 in");
        figure.Hair.Turns("0.12: 26 out; 0.3: -16; 0.48: 6; 0.6: 0");
    }

    /// A hit in the body.
    [Aiming("final/hit_body_r", 0.6, Mirrored = "final/hit_body_l")]
    static void Bends(MovingFigure figure)
    {
        figure.Hips.Moves("0.14: 20,-16 out; 0.42: -3,3; 0.6: 0,0");
        figure.Hips.Turns("0.14: 6 out; 0.44: -1; 0.6: 0");
        figure.Chest.Turns("0.12: -15 out; 0.22: -12; 0.44: 4; 0.6: 0");
        figure.Chest.Stretches("0.1: 1.05,0.92 out; 0.3: 0.98,1.03; 0.5: 1,1");
        // The head first tips against the chest, 16 against -15, and follows it to -14 only at
        // 0.24.
        figure.Head.Turns("0.09: 16 out; 0.24: -14; 0.44: 4; 0.6: 0");
        figure.Head.Moves("0.1: -8,-6 out; 0.26: 6,0; 0.6: 0,0");
        figure.Brows.Turns("0: 22; 0.3: 16; 0.6: 0");
        figure.Eyes("0: eyes_wide; 0.14: eyes_hurt; 0.42: eyes");
        figure.Mouth("0: mouth_o; 0.16: mouth_grit; 0.46: mouth");
        figure.Gun.Moves("0.12: -8,-14 out; 0.4: 2,4; 0.6: 0,0");
        figure.Gun.Turns("0.14: -12 out; 0.42: 4; 0.6: 0");
        figure.RightFoot.Moves("0.09: 14,18 out; 0.19: 30,0 in; 0.36: 30,0; 0.45: 12,9; 0.55: 0,0 in");
        figure.Hair.Turns("0.12: -18 out; 0.3: 12; 0.48: -4; 0.6: 0");
        figure.Back.Turns("0.14: 10 out; 0.4: -4; 0.6: 0");
    }

    /// A hit kicks one leg away, and the figure hops on the other one.
    [Aiming("final/hit_foot_r", 0.66, Mirrored = "final/hit_foot_l")]
    static void HopsOnOneLeg(MovingFigure figure)
    {
        figure.Hips.Moves("0.1: -6,-18 out; 0.26: -14,14 out; 0.4: -10,-14 in; 0.52: -3,2; 0.66: 0,0");
        figure.Hips.Turns("0.14: 9 out; 0.4: 6; 0.6: 0");
        figure.Chest.Turns("0.12: -13 out; 0.34: 6; 0.52: -2; 0.66: 0");
        figure.Head.Turns("0.12: 8 out; 0.34: -6; 0.66: 0");
        figure.Face.Moves("0.12: 3,-7 out; 0.4: 2,-5; 0.6: 0,0");
        figure.Brows.Turns("0: 24; 0.4: 16; 0.66: 0");
        figure.Eyes("0: eyes_wide; 0.16: eyes_hurt; 0.5: eyes");
        figure.Mouth("0: mouth_o; 0.2: mouth_grit; 0.52: mouth");
        figure.Gun.Rises("0.14: 16 out; 0.38: -6; 0.6: 0");
        figure.Gun.Turns("0.14: 10 out; 0.4: -5; 0.66: 0");
        // The hop fits into the time when the right foot is in the air: this foot leaves the
        // ground at 0.14 and lands at 0.38, the right one only at 0.52. The hips rise and sink
        // with it.
        figure.LeftFoot.Rises("0.14: 0; 0.26: 18 out; 0.38: 0 in");
        figure.RightFoot.Moves("0.1: 26,52 out; 0.26: 20,62; 0.44: 2,26; 0.52: 0,0 in");
        figure.RightFoot.Turns("0.12: 26 out; 0.3: 16; 0.52: 0 in");
        figure.Hair.Turns("0.14: -10 out; 0.36: 12; 0.66: 0");
    }

    /// An explosion throws the figure into the air. It lands in a deep squat after half a second.
    [Aiming("final/hit_boom_r", 1.1, Mirrored = "final/hit_boom_l")]
    static void FliesUp(MovingFigure figure)
    {
        // The flight ends at 0.52. The squat, the feet, the face and the step sound are timed to
        // that landing, so they have to shift together with it.
        figure.Whole.Moves("0.06: 0,0; 0.3: 26,92 out; 0.52: 8,0 in; 0.7: 0,0");
        figure.Whole.Turns("0.08: 0; 0.3: -13 out; 0.54: 3 in; 0.72: 0");
        // The hips dip to -26 before the take-off, and to -58 just after the landing, which makes
        // the deep squat.
        figure.Hips.Rises("0.06: -26 out; 0.2: 8; 0.5: 4; 0.6: -58 out; 0.82: 9; 0.98: -3; 1.1: 0");
        figure.Hips.Turns("0.28: -6; 0.6: 3; 0.8: 0");
        figure.Chest.Turns("0.08: 4; 0.28: -12 out; 0.6: 10 out; 0.84: -3; 1.1: 0");
        figure.Chest.Stretches("0.06: 1.06,0.9 out; 0.2: 0.95,1.07; 0.5: 1,1; 0.6: 1.08,0.9 out; 0.8: 0.98,1.03; 1: 1,1");
        figure.Head.Turns("0.24: 14 out; 0.6: -10; 0.84: 4; 1.1: 0");
        figure.Head.Rises("0.1: -8; 0.26: 8; 0.6: -12 out; 0.8: 4; 1: 0");
        figure.Face.Rises("0.26: 8; 0.6: -8; 0.9: 0");
        figure.Brows.Turns("0: 30; 0.5: 26; 0.8: 6; 1.1: 0");
        figure.Brows.Rises("0: 10; 0.5: 8; 1: 0");
        figure.Eyes("0: eyes_wide; 0.52: eyes_hurt; 0.84: eyes");
        figure.Mouth("0: mouth_open; 0.52: mouth_grit; 0.86: mouth");
        figure.Gun.Moves("0.08: 0,-8; 0.28: 10,58 out; 0.6: 0,-14 out; 0.84: 0,5; 1.1: 0,0");
        figure.Gun.Turns("0.28: 30 out; 0.6: -10; 0.84: 4; 1.1: 0");
        figure.Hair.Turns("0.26: -30 out; 0.56: 24; 0.8: -10; 1.1: 0");
        figure.Back.Turns("0.26: -12; 0.58: 12; 0.86: -4; 1.1: 0");
        figure.Steps(0.52);

        // Feet and tail do the same on both sides
        figure.Mirrored = false;
        // Calls below the cleared flag ignore the mirror, so a key that belongs to one side must
        // stand above it. The feet land 22 to either side, and then the right one returns from
        // 0.74 and the left one from 0.86.
        figure.LeftFoot.Moves("0.1: 0,0; 0.26: -34,26 out; 0.5: -22,0 in; 0.86: -22,0; 0.94: -10,8; 1.02: 0,0 in");
        figure.LeftFoot.Turns("0.1: 0; 0.28: -24 out; 0.5: 0 in");
        figure.RightFoot.Moves("0.1: 0,0; 0.3: 34,34 out; 0.52: 22,0 in; 0.74: 22,0; 0.82: 10,8; 0.9: 0,0 in");
        figure.RightFoot.Turns("0.1: 0; 0.3: 28 out; 0.52: 0 in");
        figure.Tail.Turns("0.28: -40; 0.6: 26; 0.86: -10; 1.1: 0");
    }

    /// The last hit throws the figure back. It falls on its seat and slumps.
    [Aiming("final/hit_die", 1.6)]
    static void Dies(MovingFigure figure)
    {
        // The helper keys only gun, arms and hands, and the lines below only other parts, so
        // neither touches the other's keys.
        DropsTheGun(figure);
        figure.Whole.Turns("0.3: -5 out; 0.66: 0 in");
        // The seat hits the ground at 0.66, bounces up by 12 and comes to rest at -152. No later
        // key lifts it again.
        figure.Hips.Moves("0.1: 0,-12 out; 0.34: 0,26 out; 0.66: -2,-150 in; 0.76: -2,-138 out; 0.86: -2,-152 in");
        figure.Hips.Turns("0.3: -7; 0.66: 4; 0.9: 2");
        figure.Chest.Turns("0.1: 8 out; 0.34: -9 out; 0.66: 6; 0.84: -3; 1.2: 9; 1.6: 10");
        figure.Chest.Rises("0.1: -6; 0.34: 8; 0.66: -10 in; 0.8: 2; 1.1: -10");
        figure.Chest.Stretches("0.1: 1.06,0.92; 0.34: 0.95,1.06; 0.66: 1.07,0.9 in; 0.82: 0.98,1.02; 1: 1,1");
        figure.Head.Turns("0.1: -12 out; 0.34: 14; 0.66: -10; 0.86: 8; 1.25: -24; 1.4: -20; 1.6: -22");
        figure.Head.Moves("0.34: 0,8; 0.68: 0,-14; 0.84: 0,4; 1.25: 6,-12");
        figure.Face.Moves("0.1: 0,-6; 0.34: 0,13; 0.66: 0,-8; 0.86: 0,4; 1.25: 5,-10");
        figure.Brows.Turns("0: 32; 0.6: 30; 0.9: 18; 1.25: 26");
        // A value without a time holds for the whole movement.
        figure.Brows.Rises("8");
        figure.Eyes("0: eyes_wide; 0.64: eyes_hurt; 0.9: eyes_shut");
        figure.Mouth("0: mouth_open; 0.66: mouth_grit; 0.88: mouth_o");
        // The feet slide out to -62 and 66 and come down at 0.62 and 0.68, around the moment when
        // the seat lands. The legs follow, and stay spread.
        figure.LeftFoot.Moves("0.14: 0,0; 0.36: -34,34 out; 0.62: -62,-8 in");
        figure.LeftFoot.Turns("0.14: 0; 0.36: -30 out; 0.64: -14 in; 0.72: -22");
        figure.RightFoot.Moves("0.2: 0,0; 0.42: 34,48 out; 0.68: 66,-8 in");
        figure.RightFoot.Turns("0.2: 0; 0.42: 34 out; 0.68: 14 in; 0.78: 24");
        figure.Hair.Turns("0.3: -26; 0.66: 26 in; 0.86: -10; 1.1: 0");
        figure.Back.Turns("0.3: -8; 0.7: 8; 1: 0");
        figure.Tail.Turns("0.34: -36; 0.7: 30; 1: 0");
    }

    /// The gun flies off, and the arms are thrown up before they hang down.
    static void DropsTheGun(MovingFigure figure)
    {
        // The gun rises to 196, falls to -92 at 0.84 and bounces once. Meanwhile it turns evenly
        // to -330, and it ends 4 degrees short of a full turn.
        figure.Gun.Moves("0.1: 10,12; 0.24: 120,120 out; 0.42: 168,196 out; 0.84: 196,-92 in; 0.92: 200,-74 out; 1: 202,-93 in");
        figure.Gun.Turns("0.1: 10; 0.84: -330 line; 0.92: -352; 1: -356");
        // The hand lets go between 0.12 and 0.22, the right one a little earlier. If it still
        // followed the gun, the arm would be dragged along instead of playing its own turns.
        figure.LeftHand.Reaches("0.12: 1; 0.22: 0 out");
        // At 0 an arm hangs straight down, so -152 here and 140 on the right are arms thrown up
        // high.
        figure.LeftArm.Turns("0: -60; 0.2: -70; 0.4: -152 out; 0.68: -96 in; 0.82: -36 in; 0.92: -44; 1.1: -34");
        figure.LeftForearm.Turns("0: 60; 0.2: 40; 0.4: -26; 0.68: -40; 0.84: 14 in; 1.05: 6");
        figure.RightArm.Turns("0: 60; 0.16: 70; 0.38: 140 out; 0.68: 104 in; 0.84: 40 in; 0.94: 48; 1.1: 38");
        figure.RightForearm.Turns("0: -60; 0.2: -30; 0.38: 34; 0.68: 44; 0.86: -16 in; 1.05: -8");
        figure.RightHand.Reaches("0.08: 1; 0.18: 0 out");
    }
}
