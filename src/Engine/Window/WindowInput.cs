using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>Copies the mouse and keyboard events since the last poll into the game's own queue.</summary>
sealed class WindowInput
{
    static readonly MouseButton[] s_buttons = [MouseButton.Left, MouseButton.Right, MouseButton.Middle];

    readonly List<KeyboardKey> _held = [];
    Vector2 _mouse = new(float.NaN);
    (int Width, int Height) _window;

    /// <summary>
    /// The fingers on the touch screen. The first one takes the place of the left mouse button, so that it can do whatever a mouse can. The others
    /// have their index as pointer id.
    /// </summary>
    readonly uint?[] _touches = new uint?[20];

    /// <summary>
    /// Has a bit for each of <see cref="_touches"/> that is set if the window was resized since this pointer last moved. Then the distance to its
    /// next position isn't the way that the hand has made.
    /// </summary>
    int _resized;

    /// <summary>Mouse positions count from the lower left corner of the game's picture.</summary>
    /// <param name="bottom">That corner's distance from the window's top.</param>
    public void Harvest(int bottom)
    {
        var window = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (window != _window) _resized = ~0;
        _window = window;
        ReadMouse(bottom);
        ReadTouches(bottom);
        ReadKeys();
    }

    static Vector2 ToPicture(float x, float y, int bottom) => new(x - Drawing.Corner.X, bottom - 1 - y);

    RawKind MoveOf(int index)
    {
        bool resized = (_resized & 1 << index) != 0;
        _resized &= ~(1 << index);
        return resized ? RawKind.Shift : RawKind.Move;
    }

    void ReadMouse(int bottom)
    {
        var mouse = Raylib.GetMousePosition();
        var position = ToPicture(mouse.X, mouse.Y, bottom);
        var move = mouse != _mouse ? MoveOf(0) : default;
        if (Raylib.IsMouseButtonPressed(MouseButton.Left)) _touches[0] = null;
        bool replaced = _touches[0] != null;
        for (int i = replaced ? 1 : 0; i < s_buttons.Length; i++)
        {
            if (mouse != _mouse && (i == 0 || Raylib.IsMouseButtonDown(s_buttons[i]))) Input.Feed(new()
            {
                Kind = move, Pointer = -1 - i, Position = position,
            });
            if (Raylib.IsMouseButtonPressed(s_buttons[i])) Input.Feed(new() { Kind = RawKind.Down, Pointer = -1 - i, Position = position });
            if (Raylib.IsMouseButtonReleased(s_buttons[i])) Input.Feed(new() { Kind = RawKind.Up, Pointer = -1 - i, Position = position });
        }
        _mouse = mouse;
        if (!replaced && Raylib.GetMouseWheelMove() is not 0 and var wheel) Input.Feed(new()
        {
            Kind = RawKind.Scroll, Pointer = -1, Position = position, Scroll = wheel,
        });
    }

    void ReadTouches(int bottom)
    {
        while (TouchScreen.News.TryDequeue(out var news))
        {
            int i = Array.IndexOf(_touches, news.Finger);
            if (i < 0 && news.Kind == RawKind.Down) i = Array.IndexOf(_touches, null, Raylib.IsMouseButtonDown(MouseButton.Left) ? 1 : 0);
            if (i < 0) continue;
            _touches[i] = news.Kind is RawKind.Down or RawKind.Move ? news.Finger : null;
            var move = MoveOf(i);
            Input.Feed(new()
            {
                Kind = news.Kind == RawKind.Move ? move : news.Kind, Pointer = i == 0 ? -1 : i, Position = ToPicture(news.X, news.Y, bottom),
            });
        }
    }

    /// <summary>Lifts all fingers without a click. What those on the touch screen do until they are really lifted has no effect.</summary>
    public void LetGo()
    {
        Array.Clear(_touches);
        Input.LetGo();
    }

    /// <summary>
    /// Reads pressed keys from raylib's queue, because it also has keys that were released before this poll. Keys that stay down are repeated.
    /// </summary>
    void ReadKeys()
    {
        for (int key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
        {
            var pressed = (KeyboardKey)key;
            if (!_held.Contains(pressed)) _held.Add(pressed);
            Input.Feed(new() { Kind = RawKind.KeyDown, Key = NameOf(pressed) });
        }
        for (int i = _held.Count - 1; i >= 0; i--)
        {
            if (Raylib.IsKeyPressedRepeat(_held[i])) Input.Feed(new() { Kind = RawKind.KeyDown, Key = NameOf(_held[i]), Repeated = true });
            if (Raylib.IsKeyDown(_held[i])) continue;
            Input.Feed(new() { Kind = RawKind.KeyUp, Key = NameOf(_held[i]) });
            _held.RemoveAt(i);
        }
        for (int c = Raylib.GetCharPressed(); c != 0; c = Raylib.GetCharPressed())
        {
            if (!Rune.TryCreate(c, out var letter)) continue;   // a remote keyboard may send an emoji as two halves
            foreach (char part in letter.ToString()) Input.Feed(new() { Kind = RawKind.Character, Character = part });   // an emoji has two
        }
    }

    /// <summary>Returns the name from the enumeration, such as "A" or "Space", but "1" instead of "One".</summary>
    static string NameOf(KeyboardKey key) => key is >= KeyboardKey.Zero and <= KeyboardKey.Nine ? ((char)key).ToString() : key.ToString();
}
