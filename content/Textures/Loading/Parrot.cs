/*
 * Draws a parrot as two pictures, body and head, so that the head can move on its own. Both have
 * the scale .8 and are placed separately: the neck lies (371 - 365) / .8 = 7.5 to the right of the
 * feet and 70 / .8 = 87.5 above them, in the body's units. If one picture is moved or scaled, the
 * other has to follow.
 */
namespace Textures.Loading;

/// The parrot that sits on the lady's head.
static class Parrot
{
    /// Its feet are at 0, 0.
    [Part("loading_01_parrot", 365, 658, .8)]
    static void Body(Canvas canvas)
    {
        const string Tail = "M-22,-34 Q-58,-8 -84,34 Q-66,46 -50,38 Q-34,16 -2,-10 Z";
        // The tail comes before the body, which covers its root.
        canvas.Inked(Tail, Fade(-70, 30, -10, -30, Blue, "#5FC0C0"), 5, shade: "M-80,44 L-10,-14 L0,0 L-50,50 Z");
        canvas.Stroke("M-66,36 Q-44,8 -20,-10", Ink, 3.5);
        canvas.Inked(
            "M-34,-36 C-38,-70 -26,-92 8,-94 C40,-92 50,-70 46,-52 C46,-34 42,-22 32,-14 Q16,2 -8,-2 Q-30,-10 -34,-36 Z",
            Across(1, 1, "#6FD0A0", "#2F8A86"),
            6,
            shade: "M30,-130 H70 V10 H-10 Q34,-40 30,-130 Z",
            light: "M-26,-50 Q-24,-72 -8,-84 L-2,-78 Q-14,-66 -17,-50 Z"
        );
        const string Wing = "M-32,-50 Q-8,-62 2,-36 Q4,-14 -22,-4 Q-40,-24 -32,-50 Z";
        canvas.Inked(Wing, Across(1, 1, "#5FB0D8", "#35559C"), 5, shade: "M-10,-60 H10 V0 H-30 Q-8,-20 -10,-60 Z");
        const string Claws = "M-6,0 v9 M4,0 v9 M16,-4 v11 M26,-6 v11";
        // The claws come last and reach below 0, 0, so they seem to grip what the bird sits on.
        canvas.Stroke(Claws, Ink, 8);
    }

    /// Its neck is at 0, 0.
    [Part("loading_01_parrot_head", 371, 588, .8)]
    static void Head(Canvas canvas)
    {
        canvas.Inked(
            "M-24,-16 Q-38,-44 -10,-56 C26,-64 50,-34 38,-6 Q8,14 -24,-4 Z",
            Across(1, 1, "#8FE8B0", "#46B08C"),
            6,
            shade: "M20,-60 H60 V20 H-10 Q30,-14 20,-60 Z"
        );
        const string Crest = "M8,-54 Q-8,-76 -34,-74 Q-24,-66 -22,-58 Q-36,-62 -50,-52 Q-32,-48 -20,-32 Z";
        canvas.Inked(Crest, "#F0567A", 5);
        const string Beak = "M30,-36 Q66,-40 68,-6 Q68,8 58,14 Q54,0 34,-2 Q26,-18 30,-36 Z";
        canvas.Inked(Beak, Across(1, 1, "#FFD98A", "#E0803E"), 5, shade: "M52,-42 H76 V18 H52 Q60,-12 52,-42 Z");
        canvas.Inked(Circle(12, -24, 14), "#FFFAF0");
        // The pupil is 4 to the right of the eye's middle and 3 below it, so the bird looks down
        // along its beak.
        canvas.Fill(Circle(16, -21, 5.5), Ink);
        const string Eyelid = "M-10,-40 L34,-20 L32,-38 L2,-50 Z";
        // The lid's lower edge is at about y = -30 above the eye's middle, so it hides the top 8
        // units of the eye. The pupil starts at -26.5 and stays free.
        canvas.Inked(Eyelid, "#2F8A86");
    }
}
