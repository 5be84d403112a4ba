namespace FX.Click;

/// What a finger leaves where it touches the screen: a ring and short lines around it.
static class Touch
{
    [Sprite("tick", 44, 18)]
    static void Tick(Canvas canvas) => canvas.Outlined("M-13,0 H13", Cream, 6);

    [Sprite("ring", 90, 90)]
    static void Ring(Canvas canvas) => canvas.Outlined(Circle(0, 0, 36), Cream, 5);
}
