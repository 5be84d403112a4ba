/*
 * Animates how the figure reacts to a changed face, eye, mouth or nose, with strings of keys that
 * each pair a time with a value. The first three movements let ShowsItsFace set the body and then
 * add eyes, mouth and hand, while Sneezes sets the whole body itself. No key lies beyond 1.5,
 * which is within the 1.6 of the GunUp attributes, and by then the tracks are back at rest.
 */
using static Character.MovingFigure;

namespace Character;

/// How the figure shows something new on its face. The hand never covers it.
static class NewFaces
{
    /// Touches its cheek.
    [GunUp("final/change_face/side_1", 1.6)]
    static void TouchesItsCheek(MovingFigure figure)
    {
        ShowsItsFace(figure);
        figure.Eyes("0.36: eyes_shut; 0.62: eyes_happy; 1.5: eyes");
        figure.Mouth("0.3: mouth_happy; 1.5: mouth");
        // The hand stays near the cheek from 0.36 to 0.62, just while ShowsItsFace holds the right
        // hand turned by -40, so both need the same timing.
        figure.MovesHand($"0.22: 140,450 in; 0.36: 128,524 out; 0.62: 122,466; 0.8: 156,410 out; 1.35: {Hip}");
        figure.OpensHand(0.2, 1.1);
    }

    /// Taps beside an eye.
    [GunUp("final/change_eye/side_1", 1.6)]
    static void TapsBesideAnEye(MovingFigure figure)
    {
        ShowsItsFace(figure);
        figure.Eyes("0.3: eyes_shut; 0.42: eyes; 0.56: eyes_shut; 0.7: eyes; 0.84: eyes_happy; 1.5: eyes");
        figure.Mouth("0.3: mouth_happy; 1.5: mouth");
        // The hand is at 126,506 at 0.36 and 0.56, and both times fall while the eyes are shut.
        figure.MovesHand(
            $"0.2: 140,440 in; 0.36: 126,506 out; 0.46: 118,510; 0.56: 126,506; 0.66: 118,510; 0.8: 156,430 out; 1.35: {Hip}"
        );
    }

    /// Holds its mouth.
    [GunUp("final/change_mouth/side_1", 1.6)]
    static void HoldsItsMouth(MovingFigure figure)
    {
        ShowsItsFace(figure);
        figure.Eyes("0.3: eyes; 0.62: eyes_happy; 1.5: eyes");
        figure.Mouth("0.62: mouth_happy; 1.5: mouth");
        figure.MovesHand($"0.2: 140,430 in; 0.34: 116,462 out; 0.6: 122,450; 0.8: 156,420 out; 1.35: {Hip}");
        figure.OpensHand(0.2, 1.1);
    }

    /// Turns the head to both sides.
    static void ShowsItsFace(MovingFigure figure)
    {
        // Three movements share these tracks, so a changed time here also shifts the body against
        // their eyes and hands.
        figure.Hips.Moves("0.4: -4,-4; 0.84: 5,3 over; 1.4: 0,0");
        figure.Chest.Turns("0.36: -3; 0.84: 4 over; 1.5: 0");
        figure.Head.Turns("0.36: -5; 0.6: 3; 0.84: 8 over; 1.25: 6; 1.5: 0");
        figure.Face.Moves("0.36: 4,6; 0.62: 2,-8; 0.84: -6,5 out; 1.1: 7,3; 1.35: 0,0");
        figure.Brows.Rises("0.3: 5; 0.8: 10; 1.2: 8; 1.5: 0");
        figure.Gun.Moves("0.4: 2,-6; 0.8: -4,10 out; 1.2: 0,0");
        figure.RightHand.Turns("0.36: -40; 0.62: -40; 0.9: 0");
        figure.Hair.Turns("0.4: 5; 0.86: -10 out; 1.1: 4; 1.3: 0");
    }

    /// A new nose makes it sneeze.
    [GunUp("final/change_nose/side_1", 1.6)]
    static void Sneezes(MovingFigure figure)
    {
        // The body rises until 0.5 and is thrown down by 0.62, together with the switch to
        // eyes_hurt and mouth_grit at 0.6.
        figure.Hips.Rises("0.5: 4; 0.62: -26 in; 0.85: 4 out; 1: 0");
        figure.Chest.Turns("0.5: 5; 0.6: -9 in; 0.85: 3; 1.1: 0");
        figure.Chest.Stretches("0.5: 1.04,1.05; 0.6: 1,0.92 in; 0.85: 1,1");
        figure.Head.Turns("0.5: 7; 0.6: -10 in; 0.8: 3 out; 1.1: 0");
        figure.Head.Moves("0.5: 0,10; 0.6: 4,-22 in; 0.8: 0,4 out; 1: 0,0");
        figure.Face.Rises("0.5: 12; 0.6: -12 in; 0.85: 4; 1.1: 0");
        figure.Brows.Rises("0.3: 5; 0.8: 10; 1.2: 8; 1.5: 0");
        figure.Eyes("0.14: eyes_shut; 0.6: eyes_hurt; 0.9: eyes_wide; 1.15: eyes");
        figure.Mouth("0.14: mouth_o; 0.4: mouth_open; 0.6: mouth_grit; 0.9: mouth");
        figure.Gun.Moves("0.4: 2,-6; 0.8: -4,10 out; 1.2: 0,0");
        figure.MovesHand($"0.5: {Hip}; 0.66: 160,380 out; 0.9: 150,330; 1.35: {Hip}");
        figure.OpensHand(0.2, 1.1);
        figure.RightHand.Turns("0.36: 20; 0.62: 20; 0.9: 0");
        figure.Hair.Turns("0.5: -8; 0.62: 20 in; 0.85: -8; 1.05: 0");
    }
}
