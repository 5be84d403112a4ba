/*
 * Paints the ship from back to front: the two decks of the bridge, the funnel and mast, and then
 * the hull with its eye, anchor and rail. Draw makes the surfaces from the camera and hands them
 * on. Shapes on the side have z first and then the height, both in metres, and a smaller z is
 * nearer to the bow. Lid is separate from Draw and goes over a ship that is already painted.
 */
namespace Prefabs.Battle.Bg;

/// The ship at the quay, with an eye on its bow. Its side is a wall that runs away from the camera, so most shapes have z and the
/// height as coordinates.
static class Ship
{
    public const double X = 5.7;

    /// <summary>
    /// The outline starts at the foot of the bow, climbs to its tip at 11.9 and 7.3, and goes back
    /// along the upper edge. Hull repeats several of these corners by hand, so change them in both
    /// places.
    /// </summary>
    static readonly Polygon s_hull = Corners(
        (15.4, -1.6),
        (14.6, .2),
        (13.6, 2.4),
        (12.5, 5),
        (11.9, 7.3),
        (17, 6.3),
        (24, 5.8),
        (50, 5.6),
        (50, -1.6)
    );

    public static void Draw(Canvas canvas, Camera camera)
    {
        // The decks start at 5.4, while the hull's edge is at about 5.75 there. The hull is
        // painted later and so hides their lower end. The second deck stands on the first at 8.6,
        // and the funnel on the second at 11.
        Deck(canvas, camera, near: 30, far: 42, bottom: 5.4, top: 8.6);
        Deck(canvas, camera, near: 31, far: 39, bottom: 8.6, top: 11);
        Funnel(canvas, camera.Front(36));
        var mast = camera.Front(24);
        canvas.Stroke(mast.On("M7.7,5 V16 M6.6,13 H8.8"), mast.Hazy("#5A4A8E", .5), 5);
        var side = camera.Wall(X);
        Hull(canvas, side);
        Eye(canvas, side);
        Anchor(canvas, side);
        Rail(canvas, side);
    }

    /// A floor of the bridge with its windows.
    static void Deck(Canvas canvas, Camera camera, double near, double far, double bottom, double top)
    {
        var front = camera.Front(near);
        canvas.Fill(front.Box(X + .8, bottom, X + 7, top), front.Hazy("#9A86C0", .5));
        var side = camera.Wall(X + .8);
        canvas.Fill(side.Box(near, bottom, far, top), side.Hazy("#F3D9CF", .5));
        // The cast rounds down, so no window passes the far end: 12 metres give 8 windows, and 8
        // metres give 5, not 5.33. The last pane then ends at 41.8 of 42, or 38.3 of 39.
        var windows = Enumerable.Range(0, (int)((far - near) / 1.5)).Select(i => near + i * 1.5);
        canvas.Fill(side.On(windows.Select(z => Box(z + .4, top - 1.5, z + 1.3, top - .6))), "#FFDC82");
        var frontWindows = Enumerable.Range(0, 5).Select(i => X + 1.3 + i * 1.1);
        canvas.Fill(front.On(frontWindows.Select(x => Box(x, top - 1.5, x + .7, top - .6))), "#FFDC82");
        // The roof sticks out .2 over the walls, to the side and to the front, so this wall lies
        // at X + .6 and not at X + .8.
        canvas.Fill(camera.Wall(X + .6).Box(near - .2, top, far + .2, top + .2), side.Hazy("#FFF1DD", .5));
        canvas.Fill(front.Box(X + .6, top, X + 7.2, top + .2), front.Hazy("#FFF1DD", .5));
    }

    static void Funnel(Canvas canvas, Surface front)
    {
        canvas.Fill(front.Box(X + 2.4, 11, X + 4.8, 14.4), front.Hazy("#E4574F", .5));
        canvas.Fill(front.Box(X + 2.4, 13.7, X + 4.8, 14.4) + front.Box(X + 2.4, 12.2, X + 4.8, 12.8), front.Hazy("#3A3474", .5));
    }

    static void Hull(Canvas canvas, Surface side)
    {
        canvas.Fill(side.On(s_hull), Across(1, 0, "#9979B7", "#646AAD", "#35589C"));
        // The red paint and the light line above it end on the slope of the bow. Between (14.6,
        // .2) and (13.6, 2.4) a height of 1.1 gives z 14.2, and 1.4 gives 14.05.
        var red = Corners((15.4, -1.6), (14.6, .2), (14.2, 1.1), (50, .9), (50, -1.6));
        canvas.Fill(side.On(red), side.Hazy("#B9434E"));
        canvas.Fill(side.On(Corners((14.2, 1.1), (14.05, 1.4), (50, 1.1), (50, .9))), side.Hazy("#FFE3C8"));
        var edge = Corners(
            (12.5, 5),
            (11.9, 7.3),
            (17, 6.3),
            (24, 5.8),
            (50, 5.6),
            (50, 5.2),
            (24, 5.3),
            (17, 5.75),
            (12.4, 6.5)
        );
        canvas.Fill(side.On(edge), side.Hazy("#7F9AD8"));
        canvas.Stroke(side.On(Line((14.6, .2), (13.6, 2.4), (12.5, 5), (11.9, 7.3))), "#FFD9B0", 4, .8);
        canvas.Fill(side.On(new[] { 20, 22.5, 25, 28, 31, 34.5, 38 }.Select(z => Circle(z, 3.7, .3))), "#FFE08A");
        canvas.Stroke(side.On("M19,1.1 L19.2,-.6 M26,1.1 L26.2,-.6 M33,1.1 L33.2,-.6"), "#8A3F5E", 4, .35);
    }

    static void Eye(Canvas canvas, Surface side)
    {
        // White, iris and pupil have slightly falling z, 14.1, 14.05 and 14, so the eye looks
        // ahead, past the bow.
        canvas.Inked(side.On(Oval(14.1, 4.25, 1.15, .62)), "#FFF6E2", 4);
        canvas.Inked(side.On(Circle(14.05, 4.25, .5)), Amber, 3);
        canvas.Fill(side.On(Oval(14, 4.25, .24, .26)), Ink);
        canvas.Stroke(side.On("M15.4,5.1 A1.4,.78 0 0 1 13,5.1"), Ink, 7);
    }

    /// The eyelid, when it's closed.
    public static void Lid(Canvas canvas, Camera camera)
    {
        var side = camera.Wall(X);
        // A little larger than the white of the eye, 1.18 by .64 against 1.15 by .62, so that no
        // rim of it shows.
        canvas.Inked(side.On(Oval(14.1, 4.25, 1.18, .64)), "#4A66AC", 4);
        canvas.Stroke(side.On("M15.2,4.12 A1.1,.2 0 0 0 13,4.12"), Ink, 5);
    }

    static void Anchor(Canvas canvas, Surface side)
    {
        // The anchor is drawn around 0, 0 with its ring at negative y, while the other shapes of
        // the side have the height growing upwards. That's why it goes through Painted, with its
        // place, and not through On.
        Shape anchor =
            "M-.07,-.8 H.07 V.66 H-.07 Z M-.36,-.56 H.36 V-.42 H-.36 Z M-.82,.42 L-.4,.4 L-.58,.02 Z M.82,.42 L.58,.02 L.4,.4 Z "
            + "M.62,.25 A.62,.5 0 0 1 -.62,.25 L-.48,.2 A.48,.4 0 0 0 .48,.2 Z";
        canvas.Fill(side.Painted(anchor, 17.2, 2.7), "#23204F");
        canvas.Stroke(side.Painted(Circle(0, -.95, .15), 17.2, 2.7), "#23204F", 4);
    }

    static void Rail(Canvas canvas, Surface side)
    {
        // The rail climbs towards the bow as the deck does: from z 25 on a foot is at 5.7, and
        // before that .09 higher for each metre, which makes 6.78 at z 13.
        var posts = new[] { 13, 14.5, 16, 18, 20, 22, 24, 27, 30 }
            .Select(z => (Z: z, Foot: 5.7 + Math.Max(0, 25 - z) * .09))
            .ToList();
        // Takes the same Foot + .9 as the posts below, so that the line meets their upper ends.
        var top = Line([.. posts.Select(post => new Corner(post.Z, post.Foot + .9))]);
        canvas.Stroke(
            side.On([top, .. posts.Select(post => Line((post.Z, post.Foot), (post.Z, post.Foot + .9)))]),
            "#D9C8E8",
            2.5,
            .7
        );
    }
}
