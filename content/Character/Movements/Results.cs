/*
 * Animates the figure after a new level, a victory, a defeat and a win of the opponent. Each
 * movement sets independent tracks for body, face, gun and hand, and only their matching times
 * hold it together: a foot or the whole figure comes down at the very time passed to Steps. Cheers
 * and Laughs loop, so their repeated tracks fill the length exactly and end on the value they
 * began with. Leaps and Shrugs play towards a rest position instead.
 */
using static Character.MovingFigure;

namespace Character;

/// How the figure takes victories, defeats and new levels.
static class Results
{
    /// A new level: the figure crouches, leaps after 0.4 seconds, lands after 0.8, and stands there with both fists up.
    [GunUp("final/levelup/side_1", 1.8)]
    static void Leaps(MovingFigure figure)
    {
        // The key at 0.38 keeps the figure on the ground during the crouch. Without it, the rise
        // to 50 would begin at once. The landing at 0.82 is shared with both feet and with Steps.
        figure.Whole.Rises("0.38: 0; 0.6: 50 out; 0.82: 0 in");
        // There are two crouches: -70 at 0.26 gathers for the leap, and -52 at 0.92 absorbs the
        // landing a tenth of a second after it.
        figure.Hips.Rises("0.26: -70 out; 0.34: -72; 0.46: 7 out; 0.78: 4; 0.92: -52 out; 1.14: 10 out; 1.34: 0");
        // The two numbers go opposite ways to suggest a soft body: 1.09,0.88 while the hips are
        // low, and 0.92,1.1 as they shoot up at 0.46.
        figure.Chest.Stretches(
            "0.26: 1.09,0.88 out; 0.34: 1.1,0.87; 0.46: 0.92,1.1; 0.8: 0.96,1.05; 0.92: 1.09,0.88 out; "
                + "1.14: 0.97,1.04; 1.34: 1,1"
        );
        figure.Chest.Turns("0.28: 5; 0.5: -4; 0.92: 3; 1.2: -4 over; 1.5: 0");
        figure.Head.Rises("0.28: -16 out; 0.46: 10; 0.92: -16 out; 1.14: 6; 1.34: 0");
        figure.Head.Turns("0.28: -4; 0.5: 5; 0.92: -4; 1.2: 6 over; 1.5: 0");
        figure.Face.Rises("0.28: -12 out; 0.48: 12 out; 0.8: 4; 0.92: -6; 1.14: 0");
        figure.Brows.Turns("0.26: -18; 0.44: 0");
        figure.Brows.Rises("0.5: 10; 1.5: 8; 1.8: 0");
        figure.Eyes("0.14: eyes_shut; 0.42: eyes_happy; 1.6: eyes");
        figure.Mouth("0.14: mouth_grit; 0.42: mouth_open; 0.9: mouth_happy; 1.65: mouth");
        figure.Gun.Moves(
            "0.28: -14,-16 out; 0.36: -14,-14; 0.42: -14,40 line; 0.5: 16,150 out; 0.78: 16,148; 0.94: -8,56; "
                + "1.2: 12,146 over; 1.45: 10,142; 1.7: 0,0"
        );
        figure.Gun.Turns("0.28: 14 out; 0.5: -16 out; 0.92: 10; 1.2: -14 over; 1.7: 0");
        // The fist goes up with the leap, drops to 170,430 just after the landing and goes up
        // again, in step with the gun. The movements that use RaisedFist all pass stretches: true.
        figure.MovesHand(
            $"0.26: 104,300 out; 0.5: {RaisedFist} out; 0.78: {RaisedFist}; 0.94: 170,430; 1.2: {RaisedFist} over; "
                + $"1.45: {RaisedFist}; 1.7: {Hip}",
            stretches: true
        );
        // The feet move on top of what Whole does, so at its highest the left foot is tucked up by
        // 34 more, and the right one by just 4.
        figure.LeftFoot.Moves("0.38: 0,0; 0.58: 26,34 out; 0.82: 0,0 in");
        figure.LeftFoot.Turns("0.38: 0; 0.58: -34; 0.82: 0 in");
        figure.RightFoot.Moves("0.38: 0,0; 0.58: -4,4 out; 0.82: 0,0 in");
        figure.RightFoot.Turns("0.38: 0; 0.58: 18; 0.82: 0 in");
        figure.Hair.Turns("0.3: 12; 0.5: -18; 0.8: 18 in; 0.94: -12; 1.15: 6; 1.35: 0");
        figure.Back.Turns("0.5: -8; 0.8: 8; 1: 0");
        figure.Tail.Turns("0.3: 20; 0.5: -40; 0.8: 40; 0.95: -20; 1.2: 0");
        figure.Steps(0.82);
    }

    /// After a victory: the figure steps from side to side with a raised fist.
    [GunUp("final/win/side_1", 1.6, Loops = true)]
    static void Cheers(MovingFigure figure)
    {
        // The second half repeats the first 0.8 later with x negated: 14,4 at 0.16 becomes -14,4
        // at 0.96. Both ends are 0,-26, so the loop has no jump.
        figure.Hips.Moves(
            "0: 0,-26; 0.16: 14,4 out; 0.3: 18,2; 0.4: 16,-22 in; 0.56: 4,6 out; 0.8: 0,-26; 0.96: -14,4 out; "
                + "1.1: -18,2; 1.2: -16,-22 in; 1.36: -4,6 out; 1.6: 0,-26"
        );
        figure.Chest.Turns("0.3: -8; 0.8: 0; 1.1: 8; 1.6: 0");
        // One beat lasts 0.4, and four of them fill the 1.6 of the loop. Tracks with a beat of 0.8
        // are repeated twice for the same reason.
        figure.Chest.Stretches("0: 1.04,0.95; 0.2: 0.97,1.04; 0.4: 1.04,0.95", times: 4);
        figure.Head.Turns("0.34: 9; 0.8: 0; 1.14: -9; 1.6: 0");
        figure.Brows.Rises("8");
        figure.Eyes("eyes_happy");
        figure.Mouth("0: mouth_happy; 0.8: mouth_open; 0.95: mouth_happy");
        figure.Gun.Moves("0: 0,20; 0.2: -6,44 out; 0.4: 0,20", times: 4);
        figure.Gun.Turns("0: 4; 0.4: -6; 0.8: 4", times: 2);
        figure.MovesHand($"0: 172,452; 0.2: {RaisedFist} out; 0.4: 172,452", times: 4, pieces: 1, stretches: true);
        // The left foot does what the right one does 0.8 earlier, with x and the turn negated.
        // They come down at 1.18 and 0.38, the two times given to Steps.
        figure.LeftFoot.Moves("0.88: 0,0; 1: -24,40 out; 1.18: 0,0 in");
        figure.LeftFoot.Turns("0.88: 0; 1: -24; 1.18: 0 in");
        figure.RightFoot.Moves("0.08: 0,0; 0.2: 24,40 out; 0.38: 0,0 in");
        figure.RightFoot.Turns("0.08: 0; 0.2: 24; 0.38: 0 in");
        figure.Hair.Turns("0.35: 12; 0.8: 0; 1.15: -12; 1.6: 0");
        figure.Tail.Turns("0.35: 26; 0.8: 0; 1.15: -26; 1.6: 0");
        figure.Steps(0.38, 1.18);
    }

    /// After a defeat: the figure hangs its head, shrugs, and is ready again.
    [GunUp("final/rue/side_1", 2.7)]
    static void Shrugs(MovingFigure figure)
    {
        // The values at 0 aren't zero, since they form the hanging pose in which the figure waits.
        // The shrug reaches its height around 0.35 and is held until 1.3.
        figure.Hips.Rises("0: -8; 0.3: 3 out; 1.3: 2; 1.6: -8; 1.9: 2; 2.2: 0");
        figure.Chest.Turns("0: 3; 0.35: -3 out; 1.3: -3; 1.75: 0");
        figure.Chest.Rises("0: -8; 0.3: 7 out; 1.3: 6; 1.7: 0");
        figure.Head.Turns("0: 7; 0.35: -9 out; 1.3: -8; 1.7: 3 over; 2.2: 0");
        figure.Head.Rises("0: -12; 0.3: -9 out; 1.3: -8; 1.7: 4; 2.1: 0");
        figure.Face.Moves("0: -5,-11; 0.35: 4,2 out; 1.3: 4,0; 1.75: 0,4; 2.2: 0,0");
        figure.Brows.Turns("0: 18; 1.3: 18; 1.7: 0");
        figure.Brows.Rises("0: 4; 0.1: 4; 0.4: 9; 1.3: 9; 1.7: 0");
        figure.Mouth("0: mouth_grit; 1.6: mouth");
        figure.Gun.Moves("0: 4,-26; 0.35: -12,8 out; 1.3: -12,6; 1.75: 0,0");
        figure.Gun.Turns("0: 10; 0.35: -8 out; 1.3: -7; 1.75: 0");
        figure.MovesHand($"0: 118,236; 0.35: 172,372 out; 1.3: 170,366; 1.7: {Hip}");
        figure.OpensHand(0.1, 1.5);
        figure.RightHand.Turns("0: 0; 0.35: 40 out; 1.3: 40; 1.7: 0");
        figure.Hair.Turns("0: 0; 0.25: 8; 0.6: -4; 1: 0");

        // It hangs its head for a while
        figure.Waits(1.5, at: 0);
        // These keys are given after the wait, and run to 3.2, while the body's end at 2.2. Two
        // blinks are short, but from 1.95 to 2.6 the eyes stay shut.
        figure.Eyes("1.2: eyes_shut; 1.32: eyes; 1.95: eyes_shut; 2.6: eyes; 3.1: eyes_shut; 3.2: eyes");
    }

    /// The opponent has won: he laughs, hops and raises the gun again and again.
    [GunUp("final/enemy_win/side_1", 1.2, Loops = true)]
    static void Laughs(MovingFigure figure)
    {
        // One hop lasts 0.6 and is played twice to fill the loop of 1.2. The final key at 0.6 adds
        // a pause on the ground after the landing at 0.44.
        figure.Whole.Rises("0.12: 0; 0.28: 58 out; 0.44: 0 in; 0.6: 0", times: 2);
        figure.Hips.Rises("0: -30; 0.16: 6 out; 0.44: 3; 0.6: -30 out", times: 2);
        figure.Chest.Stretches("0: 1.05,0.95; 0.24: 0.97,1.04; 0.6: 1.05,0.95", times: 2);
        figure.Chest.Rocks(5);
        figure.Head.Rocks(-7);
        figure.Brows.Rises("8");
        figure.Eyes("eyes_happy");
        figure.Mouth("mouth_happy");
        figure.Gun.Moves("0: 2,96; 0.24: 28,158 out; 0.6: 2,96", times: 2);
        figure.Gun.Turns("0: 10; 0.26: -16 out; 0.6: 10", times: 2);
        figure.MovesHand($"0: 172,452; 0.24: {RaisedFist} out; 0.6: 172,452", times: 2, pieces: 1, stretches: true);
        figure.Feet.Turns("0.12: 0; 0.28: -18; 0.44: 0; 0.6: 0", times: 2);
        figure.LeftFoot.Moves("0.12: 0,0; 0.28: 8,6; 0.44: 0,0; 0.6: 0,0", times: 2);
        figure.Hair.Turns("0: -8; 0.3: 14; 0.6: -8", times: 2);
        figure.Tail.Turns("0: -16; 0.3: 20; 0.6: -16", times: 2);
        // Steps has no repetition here, so both landings are written out: 0.44, and 0.44 + 0.6 =
        // 1.04.
        figure.Steps(0.44, 1.04);
    }
}
