using static Character.MovingFigure;

namespace Character;

/// What the figure does while it waits in the lobby and in the wardrobe.
static class Idling
{
    /// Breathes, shifts its weight, looks around and taps its foot.
    [GunUp("final/idle/side_1", 4, Loops = true)]
    static void LooksAround(MovingFigure figure)
    {
        figure.Hips.Sways(4, 1.5, ahead: true);
        figure.Chest.Sways(0, 2.5, times: 2);
        figure.Chest.Turns("2: -2; 4: 0");
        figure.Head.Rocks(2);
        figure.Face.Moves("1.2: 0,0; 1.4: -10,1 out; 2.1: -10,1; 2.35: 8,0 out; 3: 8,0; 3.25: 0,0 out");
        figure.RightBrow.Rises("1.4: 7; 2.1: 7; 2.3: 0");
        figure.Eyes("1.22: eyes_shut; 1.32: eyes; 2.12: eyes_shut; 2.24: eyes; 3.6: eyes_shut; 3.7: eyes");
        figure.Gun.Sways(0, 4, times: 2, ahead: true);
        figure.Gun.Rocks(-1.5, times: 2);
        figure.RightFoot.Turns("2.4: 0; 2.5: 12 out; 2.62: 0 in; 2.72: 12 out; 2.84: 0 in");
        figure.Hair.Rocks(2.5, times: 2, ahead: true);
        figure.Back.Rocks(1.2, times: 2);
        figure.Tail.Rocks(9, times: 2);
    }

    /// Moves to the music, also with the free fist.
    [GunUp("final/idle/side_2", 4.4, Loops = true)]
    static void MovesToTheMusic(MovingFigure figure)
    {
        figure.Hips.Rises(Beat("-13", "1"));
        figure.Chest.Turns("0.6: -3; 1.4: 3; 2.2: -3; 3: 3; 3.8: 0");
        figure.Head.Rises(Beat("-7", "3"));
        figure.Head.Turns("0.6: 7; 1.4: -6; 2.2: 7; 3: -6; 3.8: 0");
        figure.Brows.Rises("0.6: 6; 3.4: 6; 3.8: 0");
        figure.Eyes("0.5: eyes_happy; 3.6: eyes");
        figure.Mouth("0.5: mouth_happy; 3.7: mouth");
        figure.Gun.Rises(Beat("-10", "4"));
        figure.Gun.Turns(Beat("2", "-1"));
        figure.MovesHand($"0.3: {Hip}; {Beat("142,446", "146,396", from: .6, end: Hip)}", pieces: 3);
        figure.RightFoot.Turns(
            "0.6: 0; 0.8: 14 out; 1: 0 in; 1.4: 0; 1.6: 14 out; 1.8: 0 in; "
                + "2.2: 0; 2.4: 14 out; 2.6: 0 in; 3: 0; 3.2: 14 out; 3.4: 0 in"
        );
        figure.Hair.Turns(Beat("4", "-3"));
        figure.Tail.Turns(Beat("9", "-9"));

        // Down on each beat, and up between the beats
        static string Beat(string down, string up, double from = .4, string end = "0")
        {
            var beats = Enumerable.Range(0, 8).Select(beat => from + beat * .4);
            return string.Join("; ", beats.Select(time => $"{time}: {down}; {time + .2}: {up}")) + $"; 4: {end}";
        }
    }

    /// Stands almost still, so that the player can look at the clothes.
    [GunUp("final/show_gun/side_1", 4, Loops = true)]
    static void StandsStill(MovingFigure figure)
    {
        figure.Chest.Sways(0, 2.5, times: 2);
        figure.Head.Rocks(2);
        figure.Eyes("2.1: eyes_shut; 2.22: eyes");
        figure.Hair.Rocks(2.5, times: 2, ahead: true);
        figure.Back.Rocks(1.2, times: 2);
        figure.Tail.Rocks(5, times: 2);
    }

    /// For a close-up of the head: both hands are out of the picture.
    [GunUp("final/show_head/side_1", 4, Loops = true)]
    static void ShowsItsHead(MovingFigure figure)
    {
        StandsStill(figure);
        figure.Gun.Moves("-110,-90");
    }

    /// For a close-up of the back: things on it are moved out to one side of the figure, and a braid to the other side.
    [GunUp("final/show_back/side_1", 4, Loops = true)]
    static void ShowsItsBack(MovingFigure figure)
    {
        StandsStill(figure);
        figure.Face.Moves("-9,0");
        figure.Back.Moves("54,4");
        figure.Back.Stretches("1.1,1.1");
        figure.Braid.Moves("-190,0");
    }

    /// For a close-up of the waist: both hands are up, so that they don't cover belt and tail.
    [GunUp("final/show_waist/side_1", 4, Loops = true)]
    static void ShowsItsWaist(MovingFigure figure)
    {
        StandsStill(figure);
        figure.Gun.Moves("-60,130");
        figure.MovesHand("158,500");
        figure.Shows("hand_r", "hand_r_open");
        figure.Tail.Moves("26,4");
    }
}
