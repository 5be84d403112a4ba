namespace Prefabs.Battle.Bg;

/// The container in which somebody lives. It has a large window and a yellow door.
static class ContainerHome
{
    const double Near = 11.4;
    const double Far = 17.6;

    static readonly Window s_window = new(Near + .7, Far - 2.2, .62, 2.08);

    public static void Draw(Canvas canvas, Camera camera)
    {
        new Container(Near, Far, 0, "#3F9A9A").Draw(canvas, camera);
        var wall = camera.Wall(-Street.Wall);
        canvas.Fill(wall.On(s_window.Larger(.12).Outline), wall.Hazy("#3A2F6E"));
        canvas.Fill(wall.On(s_window.Outline), Across(1, 0, "#FFE08A", "#FFB87A"));
        Room(canvas, wall);
        canvas.Fill(wall.Box(Far - 1.7, .15, Far - .7, 2.15), wall.Hazy(Amber));
        canvas.Fill(wall.Box(Far - 1.5, 1.3, Far - .9, 1.9), "#FFE9A8");
        s_window.Flowers(canvas, wall, new(4), "#FF8A9A");
    }

    /// Somebody sits below a red lamp, with his back to the window. There is a shelf with books, and the window has curtains.
    static void Room(Canvas canvas, Surface wall)
    {
        var (near, far, bottom, top, _) = s_window;
        var middle = (near + far) / 2;
        var lamp = middle + .52;
        canvas.Fill(
            wall.On([Corners((lamp - .35, 1.5), (lamp, 1.78), (lamp + .35, 1.5)), Box(lamp - .02, 1.7, lamp + .02, top)]),
            Red
        );
        var back = Corners((near + .3, bottom), (near + .35, 1.3), (near + .7, 1.4), (near + 1.05, 1.3), (near + 1.1, bottom));
        canvas.Fill(wall.On(back), "#8A3F5E");
        canvas.Fill(wall.On(Circle(near + .7, 1.42, .2)), "#8A3F5E");
        var books = Enumerable.Range(0, 4).Select(i => Box(far - .85 + i * .16, 1.2, far - .75 + i * .16, 1.42 + i % 2 * .1));
        canvas.Fill(wall.On([Box(far - .9, 1.15, far - .1, 1.2), .. books]), "#A2506A");
        canvas.Fill(wall.Box(middle - .04, bottom, middle + .04, top), "#3A2F6E");
        Shape curtains = Corners((near, top), (near + .6, top), (near, .9)) + Corners((far, top), (far - .5, top), (far, .9));
        canvas.Fill(wall.On(curtains), "#FF9A7A", .9);
    }
}
