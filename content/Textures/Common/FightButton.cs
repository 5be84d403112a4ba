namespace Textures.Common;

/// The large button of the lobby, a sign with light bulbs around it.
static class FightButton
{
    const double Top = 6,
        Bottom = 162,
        Lean = .22;

    [Button("button_fight", 420, 176)]
    static void Fight(Canvas canvas, State state)
    {
        var sunk = state == State.Pressed ? Buttons.Press : 0;
        Frame(canvas, state, sunk);
        Face(canvas, state, sunk);
        Bulbs(canvas, state, sunk, even: true);
    }

    /// Blinks over the fight button: the other half of the bulbs is lit.
    [Picture("fight_lights", 420, 176)]
    static void Lights(Canvas canvas) => Bulbs(canvas, State.Ready, 0, even: false);

    /// The part of the button between two heights, with this distance from its sides.
    static Polygon Part(double top, double bottom, double inwards = 0) =>
        Slanted(6 + inwards + (Bottom - bottom) * Lean, top, 414 - inwards - (top - Top) * Lean, bottom, Lean);

    static void Frame(Canvas canvas, State state, int sunk)
    {
        var (light, deep, side) = state switch
        {
            State.Ready => ("#E2506A", "#7C2255", "#4A1848"),
            State.Pressed => ("#B43F62", "#64204F", "#4A1848"),
            _ => ("#77729F", "#514B80", "#3A3560"),
        };
        var body = Part(Top + sunk, Bottom).Soft(14);
        canvas.Shadow(body, 8, 8 - sunk, .4);
        canvas.Fill(body, side);
        canvas.Fill(Part(Top + sunk, Bottom - 11 + sunk).Soft(14), Down(Top, Bottom, light, deep), inside: body);
        canvas.Fill(Box(0, 0, 420, Top + sunk + 8), "#FFE3C0", state == State.Ready ? .4 : .1, inside: body);
        canvas.Stroke(body, Ink, 8);
    }

    static void Face(Canvas canvas, State state, int sunk)
    {
        var tones = Tones.Of(Look.Primary, state);
        double top = Top + 25 + sunk,
            bottom = Bottom - 34 + sunk;
        var face = Part(top, bottom, 24).Soft(9);
        canvas.Fill(face, Down(top, bottom, (0, tones.Light), (.45, tones.Middle), (1, tones.Deep)));
        var rays = Rays(210, 190 + sunk, 420, width: 9, apart: 18, from: -81, to: 81);
        canvas.Fill(rays, "#FFF3B0", state == State.Ready ? .32 : .1, inside: face);
        canvas.Fill(Box(0, bottom - 9, 420, bottom), tones.Side, .5, inside: face);
        canvas.Stroke(face, Ink, 6);
        if (state == State.Ready)
            canvas.Stroke(Line((68, top + 7), (370, top + 7)), "#FFFBE6", 4, .9);
    }

    /// Two rows of light bulbs, of which every second one is lit.
    static void Bulbs(Canvas canvas, State state, int sunk, bool even)
    {
        for (var i = 0; i < 12; i++)
        {
            Bulb(Top + 14, i, lit: i % 2 == 0 == even);
            Bulb(Bottom - 22, i, lit: i % 2 == 1 == even);
        }

        void Bulb(double height, int number, bool lit)
        {
            double left = 29 + (Bottom - height) * Lean,
                right = 391 - (height - Top) * Lean;
            double x = left + (right - left) * number / 11,
                y = height + sunk;
            if (state == State.Disabled)
                lit = false;
            if (lit && state == State.Ready)
                canvas.Fill(Circle(x, y, 11.5), "#FFE08A", .45);
            canvas.Inked(Circle(x, y, 6), lit ? "#FFF9DC" : state == State.Disabled ? "#6A6590" : Amber, 3.2);
        }
    }
}
