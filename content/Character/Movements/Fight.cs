namespace Character;

/// How opponents move in a fight.
static class Fight
{
    /// Breathes, shifts its weight and keeps aiming.
    [Aiming("final/shoot_idle", 2.8, Loops = true)]
    static void Aims(MovingFigure figure)
    {
        figure.Hips.Sways(8, 1.5);
        figure.Hips.Rocks(-1.6);
        figure.Chest.Sways(0, 3.5, times: 2, ahead: true);
        figure.Chest.Rocks(2.6);
        figure.Head.Rocks(-3);
        figure.Head.Sways(0, -2, times: 2);
        figure.Eyes("1.9: eyes_shut; 1.99: eyes");
        figure.Gun.Sways(-1.5, -5, times: 2);
        figure.Gun.Rocks(2.6);
        figure.Hair.Rocks(-2.5, times: 2);
        figure.Back.Rocks(1.5, times: 2);
        figure.Tail.Rocks(8, times: 2);
    }

    /// Walks sideways with the gun ready.
    [Aiming("final/walk_r", 0.72, Loops = true, Mirrored = "final/walk_l")]
    static void Walks(MovingFigure figure)
    {
        // The ground carries each foot back, until the foot swings forward again
        figure.RightFoot.Moves(
            "0: 46,0; 0.446: -46,0 line; 0.515: -31.6,22.5 line; 0.583: 0,30 line; 0.652: 31.6,22.5 line; 0.72: 46,0 line"
        );
        figure.LeftFoot.Moves(
            "0: -28.2,0; 0.086: -46,0 line; 0.155: -31.6,22.5 line; 0.223: 0,30 line; 0.292: 31.6,22.5 line; 0.36: 46,0 line; "
                + "0.72: -28.2,0 line"
        );
        figure.Steps(0, 0.36);

        // The body leans forward
        figure.Hips.Turns("-2.5");
        figure.Chest.Turns("-3");
        figure.Head.Turns("4");
        figure.Face.Moves("3,0");

        // The body sways alike in both directions
        figure.Mirrored = false;
        figure.Hips.Sways(0, -6, times: 2);
        figure.Hips.Rocks(2.5);
        figure.Chest.Sways(0, 2.5, times: 2, ahead: true);
        figure.Chest.Rocks(-2.5);
        figure.Head.Rocks(2);
        figure.Gun.Sways(1.5, 4, times: 2, ahead: true);
        figure.Gun.Rocks(-2, ahead: true);
        figure.Hair.Rocks(5, times: 2, ahead: true);
        figure.Back.Rocks(3, times: 2, ahead: true);
        figure.Tail.Rocks(12);
    }

    /// The kick of a shot.
    [Movement("final/shoot/longgun", 0.34, 1, IsAdded = true)]
    [Movement("final/shoot/shotgun", 0.34, 1.35, IsAdded = true)]
    static void Fires(MovingFigure figure, double kick)
    {
        figure.Gun.Moves($"0.04: {-5 * kick},{13 * kick} out; 0.16: {-3 * kick},{7 * kick}; 0.26: 1,-2; 0.34: 0,0");
        figure.Gun.Turns($"0.05: {9 * kick} out; 0.2: {-2 * kick}; 0.34: 0");
        figure.Gun.Stretches("0.04: 0.93,0.93 out; 0.2: 1,1");
        figure.Chest.Turns($"0.06: {2.5 * kick} out; 0.2: -0.8; 0.34: 0");
        figure.Chest.Rises($"0.06: {3 * kick} out; 0.22: 1; 0.34: 0");
        figure.Head.Moves($"0.08: {-2 * kick},{4 * kick} out; 0.24: 0,-1; 0.34: 0,0");
        figure.Head.Turns($"0.08: {2.5 * kick} out; 0.24: -1; 0.34: 0");
        figure.Hair.Turns("0.1: -7; 0.24: 3; 0.34: 0");
        figure.Shows("flash", "0: flash_on; 0.1: none");
        figure.Fades("flash", "0.05: 1; 0.1: 0 line");
    }

    /// After the opponent's death his shoes stand in the street. Then his gun falls down beside them, and at last his hat.
    [Movement("left_behind", 2.4)]
    static void LeavesThingsBehind(MovingFigure figure)
    {
        string[] things = ["shoe_l", "shoe_r", "gun", "gun_side", "hat"];
        foreach (var slot in Skeleton.Slots.Where(slot => !things.Contains(slot.Name)))
            figure.Shows(slot.Name, "none");

        figure.Gun.Moves(
            "0: 190,900; 0.7: 190,900; 1.05: 214,-232 in; 1.15: 220,-190 out; 1.25: 226,-232 in; 1.3: 228,-222 out; "
                + "1.35: 228,-232 in"
        );
        figure.Gun.Turns("0: -300; 0.7: -300; 1.05: 14 line; 1.15: -16; 1.25: 4; 1.35: 0");

        // The hat moves with the head, and squashes the shoes a little when it lands on them
        figure.Head.Moves(
            "0: -30,900; 1.3: -30,900; 1.72: 6,-452 in; 1.83: 2,-404 out; 1.94: 0,-452 in; 2: 0,-440 out; 2.06: 0,-452 in"
        );
        figure.Head.Turns("0: 12; 1.3: 12; 1.5: -10; 1.72: 6; 1.83: -7; 1.94: -3; 2.06: -4");
        figure.Pair("foot_l").Stretches("1.72: 1,1; 1.77: 1.1,0.86 out; 1.9: 0.98,1.03; 2.05: 1,1");
    }
}
