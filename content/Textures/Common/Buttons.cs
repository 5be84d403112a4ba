namespace Textures.Common;

enum State
{
    Ready,
    Pressed,
    Disabled,
}

/// What a button is for. This decides its colours.
enum Look
{
    Primary,
    Secondary,
    Good,
    Danger,
    Quiet,
}

/// The colours of a button: its face from top to bottom, and the side that is visible below the face.
record Tones(Color Light, Color Middle, Color Deep, Color Side)
{
    public static Tones Of(Look look) =>
        look switch
        {
            Look.Primary => new("#FFDC72", "#F9AE3C", "#EC7A2C", Wine),
            Look.Secondary => new("#8FC6FF", "#5A8EEA", "#3C5BC8", "#28327F"),
            Look.Good => new("#96F5CC", "#45CDA6", "#1C9F88", "#17596A"),
            Look.Danger => new("#FFA276", Red, "#D22F4A", "#84205A"),
            Look.Quiet => new("#8E88D6", "#6A63B4", "#4F4898", "#332C6C"),
            _ => throw new ArgumentOutOfRangeException(nameof(look)),
        };

    public static Tones Of(Look look, State state) =>
        state switch
        {
            State.Pressed => Of(look).Mixed(new(Shade, Shade, Shade, Shade), .14),
            State.Disabled => Of(look).Mixed(new("#938EBB", "#7A75A2", "#6A6590", "#453F70"), .88),
            _ => Of(look),
        };

    Tones Mixed(Tones other, double part) =>
        new(
            Mix(Light, other.Light, part),
            Mix(Middle, other.Middle, part),
            Mix(Deep, other.Deep, part),
            Mix(Side, other.Side, part)
        );
}

/// Marks a method that draws a button. It makes three pictures: NAME, NAME_pressed and NAME_disabled.
sealed class ButtonAttribute(string name, int width, int height, params object[] values)
    : PictureAttribute(name, width, height, values)
{
    public override IEnumerable<Recipe> Recipes(Draw draw) =>
        from state in Enum.GetValues<State>()
        let end = state == State.Ready ? "" : "_" + state.ToString().ToLowerInvariant()
        select Recipe(Name + end, canvas => draw(canvas, [state, .. Values]));
}

/// The buttons. Their signs are in Buttons.Signs.cs, and the large button of the lobby is in FightButton.cs.
static partial class Buttons
{
    /// How far a button's face sinks when the button is pressed.
    public const int Press = 6;

    /// A button that can be stretched. At its right end the light is divided by slanted lines.
    [Button("button_primary", 176, 96, Look.Primary)]
    [Button("button_secondary", 176, 96, Look.Secondary)]
    [Button("button_good", 176, 96, Look.Good)]
    [Button("button_danger", 176, 96, Look.Danger)]
    [Button("button_quiet", 176, 96, Look.Quiet)]
    [Stretch(left: 64, right: 64)]
    static void Wide(Canvas canvas, State state, Look look)
    {
        var (body, face) = SlantedBody(canvas, 171, 87, Lean, radius: 8, lip: 9, look, state);
        double top = face.Bounds.Top,
            bottom = face.Bounds.Bottom;
        if (state != State.Disabled)
        {
            var lit = top + (bottom - top) * .42;
            foreach (var (from, to) in new[] { (0, 137), (143, 150), (156, 163) })
                canvas.Fill(Slanted(from - (lit - top) * Lean, top, to, lit), White, state == State.Ready ? .22 : .1, inside: face);
        }
        var side = 163 - (bottom - top) * Lean;
        Shape rightAndLowerEdge = Corners(
            (163, top), (180, top), (171, bottom + 9), (0, bottom + 9), (0, bottom - 5), (side, bottom - 5)
        );
        canvas.Fill(rightAndLowerEdge, Shade, .2, inside: face);
        if (state == State.Ready)
        {
            var leftAndUpperEdge = Line((11 + (87 - bottom) * Lean, bottom - 4), (10 + (87 - top) * Lean, top + 5.5), (159, top + 5.5));
            canvas.Stroke(leftAndUpperEdge, "#FFFBE6", 3.5, .85);
        }
        if (state == State.Pressed)
            canvas.Fill(Box(0, top, 176, top + 7), Shade, .3, inside: face); // the shadow of the body's edge
        canvas.Stroke(body, Ink, 6);
    }

    [Button("round_primary", 100, 106, Look.Primary)]
    [Button("round_secondary", 100, 106, Look.Secondary)]
    [Button("round_good", 100, 106, Look.Good)]
    [Button("round_danger", 100, 106, Look.Danger)]
    [Button("round_quiet", 100, 106, Look.Quiet)]
    static void Round(Canvas canvas, State state, Look look) => RoundBody(canvas, 45, 6, look, state);

    // Buttons with a sign

    [Button("button_close", 72, 78)]
    static void Close(Canvas canvas, State state)
    {
        using (RoundBody(canvas, 31, 6, Look.Danger, state))
            Cross(canvas, state);
    }

    [Button("button_info", 64, 70, Look.Secondary)]
    [Button("button_hold", 64, 70, Look.Quiet)]
    static void Info(Canvas canvas, State state, Look look)
    {
        using (RoundBody(canvas, 27, 5, look, state))
            Letter(canvas, state);
    }

    [Button("button_plus", 56, 62)]
    static void Plus(Canvas canvas, State state)
    {
        using (RoundBody(canvas, 23, 5, Look.Good, state))
        using (canvas.At(0, 0, scale: .85))
            Sign(canvas, "M0,-11 V11 M-11,0 H11", 7, state);
    }

    [Button("button_back", 84, 80)]
    static void Back(Canvas canvas, State state)
    {
        using (SmallBody(canvas, Look.Quiet, state))
            Arrow(canvas, state);
    }

    [Button("button_right", 84, 80, 0)]
    [Button("button_down", 84, 80, 90)]
    [Button("button_left", 84, 80, 180)]
    static void Way(Canvas canvas, State state, int turn)
    {
        using (SmallBody(canvas, Look.Secondary, state))
        using (canvas.At(0, 0, turn))
            Chevron(canvas, state);
    }

    // The bodies. Those for buttons with a sign move the canvas, so that 0, 0 is the middle of the button's face.

    /// Draws a slanted body with a face on it, but not its outline. The upper left corner is at 5, 5. When the button is
    /// pressed, the face sinks into the body. `lip` is the height of the side below the face.
    static (Shape Body, Shape Face) SlantedBody(
        Canvas canvas,
        double right,
        double bottom,
        double lean,
        double radius,
        double lip,
        Look look,
        State state
    )
    {
        var tones = Tones.Of(look, state);
        var sunk = state == State.Pressed ? Press : 0;
        double top = 5 + sunk,
            end = bottom - lip + sunk;
        var body = Slanted(5, top, right - sunk * lean, bottom, lean).Soft(radius);
        var face = Slanted(5 + (bottom - end) * lean, top, right - sunk * lean, end, lean).Soft(radius);
        canvas.Shadow(body, 6, state == State.Pressed ? 2 : 4, .4);
        canvas.Fill(body, tones.Side);
        canvas.Fill(face, Down(top, end, tones.Light, tones.Middle, tones.Deep), inside: body);
        return (body, face);
    }

    static IDisposable SmallBody(Canvas canvas, Look look, State state)
    {
        var (body, face) = SlantedBody(canvas, 79, 71, lean: .2, radius: 9, lip: 8, look, state);
        double top = face.Bounds.Top,
            bottom = face.Bounds.Bottom;
        if (state != State.Disabled)
            canvas.Fill(Box(0, top, 84, top + 24), White, state == State.Ready ? .2 : .08, inside: face);
        if (state == State.Ready)
            canvas.Stroke(Line((14, bottom - 8), (23.5, top + 5.5), (69, top + 5.5)), "#FFFBE6", 3, .8);
        canvas.Stroke(body, Ink, 6);
        return canvas.At(42, (top + bottom) / 2 + .5);
    }

    static IDisposable RoundBody(Canvas canvas, double radius, double line, Look look, State state)
    {
        var tones = Tones.Of(look, state);
        var middle = radius + 5;
        var y = middle - 2.5 + (state == State.Pressed ? 4 : 0);
        var body = Circle(middle, middle, radius);
        canvas.Shadow(body, line, 5, .4);
        canvas.Fill(body, tones.Side);
        canvas.Fill(
            Circle(middle, y, radius - 1),
            Down(y - radius, y + radius, tones.Light, tones.Middle, tones.Deep),
            inside: body
        );
        if (state != State.Disabled)
        {
            var rim = Circle(middle, y, radius - line / 2 - 4);
            canvas.Stroke(rim, White, radius < 30 ? 2.5 : 3.5, state == State.Ready ? .7 : .35);
            canvas.Stroke(Arc(middle, y, radius * .66, -52, 38), White, radius * .1, state == State.Ready ? .5 : .2);
        }
        canvas.Stroke(body, Ink, line);
        return canvas.At(middle, y);
    }
}
