/*
 * Draws the parts of the bare figure and makes a picture of each for every skin colour.
 * FigurePictureAttribute.Pictures calls PicturesBy, which binds a marked method to one Tone after
 * another, so a method with one mark gives four pictures and one with two marks, for left and
 * right, gives eight. The tone's number goes into the names of the skin and the folder, by which
 * Dummy and Figure find the pictures. The drawing methods keep no state and take the skin's
 * colours from the tone.
 */
namespace Character;

/// The colours of somebody's skin.
record Tone(int Number, Color Skin, Color Deep);

/// Marks a method that draws a part of the bare figure. It's called with each colour of the skin.
sealed class BareAttribute(string name) : FigurePictureAttribute(name)
{
    /// <summary>
    /// Figure.FolderOf makes the same folder from an id: 2801003 gives 3 and so body/3nacked. Dummy
    /// names body/1nacked, so a new number for a tone has to be followed there.
    /// </summary>
    static readonly Tone[] s_tones =
    [
        new(1, "#FFCF9A", "#E58E6C"),
        new(2, "#DE9A5F", "#B06A4C"),
        new(3, "#965A45", "#6B3A40"),
        new(4, "#B3A6F2", "#7A6CC4"),
    ];

    /// <summary>
    /// The tone is passed on as the method's second argument, so a marked method needs that
    /// parameter even if, like Hips, it paints no skin.
    /// </summary>
    protected override IEnumerable<FigurePicture> PicturesBy(Draw draw) =>
        from tone in s_tones
        let folder = $"body/{tone.Number}nacked"
        select new FigurePicture(folder, folder, Name, canvas => draw(canvas, tone));
}

/// The bare figure. Clothes hide most of it.
static class Body
{
    [Bare("head")]
    public static void Head(Canvas canvas, Tone tone)
    {
        foreach (var ear in Both("M78,-100 C96,-108 111,-92 107,-76 C104,-60 90,-52 78,-56 Z"))
            canvas.Large(ear, tone.Skin, shadow: 1.5);
        foreach (var ear in Both("M88,-88 C98,-90 100,-78 94,-70"))
            canvas.Stroke(ear, tone.Deep, 4);
        // The path is the right half, from the crown at (0, -168) to the chin at (0, 6). Both ends
        // lie at x = 0, where the mirrored half meets it. The canvas's own shadow and light are
        // off, because the shapes inside do the shading.
        canvas.Large(
            Symmetric("M0,-168 C62,-170 90,-134 88,-84 C87,-36 52,6 0,6"),
            Across(Lit(tone.Skin, .14), tone.Skin, Mix(tone.Skin, tone.Deep, .5)),
            shadow: 0,
            light: 0,
            inside: () =>
            {
                canvas.Fill("M30,-180 C66,-130 70,-46 8,12 H100 V-180 Z", tone.Deep, .75);
                canvas.Fill("M60,-170 C86,-120 84,-40 30,12 H100 V-180 Z", Shade, .16);
                canvas.Fill("M-83,-96 C-86,-50 -66,-16 -40,-4 L-52,-26 C-68,-46 -74,-72 -74,-104 Z", Light, .5);
            }
        );
    }

    [Bare("nose")]
    public static void Nose(Canvas canvas, Tone tone)
    {
        canvas.Fill("M-9,6 C-10,-4 -4,-10 2,-10 C10,-10 14,0 12,6 C8,13 -6,13 -9,6 Z", tone.Skin);
        canvas.Fill("M3,-9 C13,-6 16,6 8,11 L-2,12 C8,8 8,-2 3,-9 Z", tone.Deep, .8);
        // Only the lower edge gets a line, so the nose runs into the face above.
        canvas.Stroke("M-9,6 C-6,13 8,13 12,6", Ink, 4);
    }

    /// The upper part of the body, with the neck.
    [Bare("chest")]
    public static void Chest(Canvas canvas, Tone tone) =>
        canvas.Large(
            Symmetric(
                "M0,-188 H27 L30,-166 C52,-160 70,-153 88,-153 C102,-153 112,-143 112,-130 C112,-116 104,-108 94,-104 "
                    + "C93,-70 84,-40 76,-12 C72,8 74,26 76,40 L0,46"
            ),
            Across(Lit(tone.Skin, .1), tone.Skin, Mix(tone.Skin, tone.Deep, .6)),
            shadow: (10.5, 0),
            inside: () =>
            {
                canvas.Fill("M-40,-190 H40 L32,-160 C20,-140 -20,-140 -32,-160 Z", tone.Deep, .8);
                canvas.Stroke("M-60,-88 C-50,-76 -22,-76 -8,-88 M8,-88 C22,-76 50,-76 60,-88 M0,-80 V-62", tone.Deep, 4);
                canvas.Stroke("M-4,-14 Q0,-9 5,-14", Dim(tone.Deep, .3), 4);
            }
        );

    /// Underwear with hearts. It lies over the upper ends of the legs.
    [Bare("hips")]
    public static void Hips(Canvas canvas, Tone tone) =>
        canvas.Large(
            Symmetric("M0,-26 L76,-28 C84,-8 88,14 88,34 C74,44 34,46 16,38 L4,22 H0"),
            Cream,
            inside: () =>
            {
                Shape heart = "M0,6.5 C-11.7,-2.6 -6.5,-11.7 0,-5.2 C6.5,-11.7 11.7,-2.6 0,6.5 Z";
                foreach (var (x, y) in new[] { (-56, -2), (-20, -4), (20, -2), (56, -4) })
                    canvas.Fill(heart.At(x, y), Red);
                foreach (var x in new[] { -68, -34, 36, 70 })
                    canvas.Fill(heart.At(x, 25), Red);
                canvas.Fill(Box(-90, -40, 90, -17), Red);
            }
        );

    /// <summary>
    /// The last number of a limb is the first of the next one, 40 for Arm and Forearm and 54 for
    /// Thigh and Shin, so that they fit at the joint. Change them in pairs.
    /// </summary>
    [Bare("arm_l"), Bare("arm_r")]
    public static void Arm(Canvas canvas, Tone tone) => canvas.Limb(tone.Skin, 46, 40);

    [Bare("forearm_l"), Bare("forearm_r")]
    public static void Forearm(Canvas canvas, Tone tone) => canvas.Limb(tone.Skin, 40, 36);

    [Bare("thigh_l"), Bare("thigh_r")]
    public static void Thigh(Canvas canvas, Tone tone) => canvas.Limb(tone.Skin, 66, 54);

    [Bare("shin_l"), Bare("shin_r")]
    public static void Shin(Canvas canvas, Tone tone) => canvas.Limb(tone.Skin, 54, 44);

    /// A foot whose toes point outwards.
    [Bare("foot_l", Mirrored = true), Bare("foot_r")]
    public static void Foot(Canvas canvas, Tone tone)
    {
        // The line is open at the ankle. The foot closes it with a dome that reaches up to about
        // -19.5, so the skin goes on above the joint without a line across it.
        const string Outline = "M22,0 L23,14 C40,22 62,30 64,46 C65,60 52,64 36,64 H-18 C-30,64 -32,50 -28,36 C-25,24 -22,14 -22,0";
        Shape foot = $"{Outline} H-20 C-20,-26 20,-26 20,0 Z";
        canvas.Fill(foot, Soft(tone.Skin));
        canvas.Edge(foot, -7, -7, Shade, .36);
        canvas.Stroke(Outline, Ink, 7);
        canvas.Stroke("M30,52 Q29,58 27,63 M42,52 Q41,58 39,63 M53,52 Q52,58 50,63", Dim(tone.Deep, .25), 3.5);
    }

    /// A fist, whose fingers can lie around a gun's grip.
    [Bare("hand_l"), Bare("hand_r", Mirrored = true)]
    public static void Hand(Canvas canvas, Tone tone)
    {
        const string Outline =
            "M-15,-15 C-26,-8 -31,4 -31,18 C-32,34 -28,43 -20,42 C-16,47 -6,47 -2,43 "
            + "C2,47 12,47 15,43 C24,45 30,36 30,22 C31,8 26,-6 15,-15";
        Shape fist = $"{Outline} C5,-18 -5,-18 -15,-15 Z";
        canvas.Fill(fist, Across(Lit(tone.Skin, .1), tone.Skin, Mix(tone.Skin, tone.Deep, .55)));
        canvas.Edge(fist, -12, 0, tone.Deep, .6);
        canvas.Edge(fist, 7, 0, Light, .5);
        // Cuts the thumb and the lines between the fingers off at the fist's edge. The block has
        // to end before the outline is drawn, or the outline would lose its outer half.
        using (canvas.Inside(fist))
        {
            canvas.Stroke("M-17,18 Q-19,32 -18,44 M-1,19 Q-2,32 -1,46 M14,18 Q15,32 15,45", Dim(tone.Deep, .45), 4);
            Shape thumb = "M31,0 C20,-7 4,-6 -7,2 C-14,8 -11,18 -2,17 C8,15 20,13 31,15";
            canvas.Fill(thumb, Lit(tone.Skin, .08));
            canvas.Stroke(thumb, Ink, 5);
        }
        canvas.Stroke(Outline, Ink, 7);
    }

    /// An open hand with its palm to the front.
    [Bare("hand_l_open"), Bare("hand_r_open", Mirrored = true)]
    public static void OpenHand(Canvas canvas, Tone tone)
    {
        Shape finger = "M-8,-20 H8 V12 C8,22 -8,22 -8,12 Z";
        // Each finger is turned around its own origin and then moved. The other way round, it
        // would swing around the hand's joint.
        foreach (var (x, y, turn) in new[] { (-20, 32, 20), (-7, 40, 7), (8, 40, -6), (22, 32, -19) })
            canvas.Part(finger.Turned(turn).At(x, y), tone.Skin, 6.5);
        Shape thumb = "M-9,-12 L8,-16 L9,16 C9,27 -8,27 -9,16 Z";
        canvas.Part(thumb.Turned(-58).At(34, 6), tone.Skin, 6.5);
        // The palm covers the roots of the fingers and the thumb with their outlines. The next
        // line draws only its sides, so that they seem to grow out of it.
        canvas.Fill("M-15,-15 C-29,-4 -31,16 -26,28 C-12,38 18,36 28,26 C32,10 28,-4 15,-15 C8,-21 -8,-21 -15,-15 Z", tone.Skin);
        canvas.Stroke("M-27,26 C-31,12 -28,-4 -15,-15 M15,-15 C20,-11 23,-8 25,-4", Ink, 7);
        canvas.Stroke("M-12,12 Q4,2 18,8 M-6,20 Q6,14 16,18", Dim(tone.Deep, .1), 3.5);
    }
}
