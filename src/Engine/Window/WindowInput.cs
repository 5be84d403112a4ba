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
    /// Whether the window was resized since the mouse last moved. Then the distance to its next position isn't the way that the hand has made.
    /// </summary>
    bool _resized;

    /// <summary>Mouse positions count from the lower left corner of the game's picture.</summary>
    /// <param name="bottom">That corner's distance from the window's top.</param>
    public void Harvest(int bottom)
    {
        var mouse = Raylib.GetMousePosition();
        var position = new Vector2(mouse.X - Drawing.Corner.X, bottom - 1 - mouse.Y);
        var window = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        _resized |= window != _window;
        _window = window;
        for (int i = 0; i < s_buttons.Length; i++)
        {
            if (mouse != _mouse && (i == 0 || Raylib.IsMouseButtonDown(s_buttons[i]))) Input.Feed(new()
            {
                Kind = _resized ? RawKind.Shift : RawKind.Move, Pointer = -1 - i, Position = position,
            });
            if (Raylib.IsMouseButtonPressed(s_buttons[i])) Input.Feed(new() { Kind = RawKind.Down, Pointer = -1 - i, Position = position });
            if (Raylib.IsMouseButtonReleased(s_buttons[i])) Input.Feed(new() { Kind = RawKind.Up, Pointer = -1 - i, Position = position });
        }
        if (mouse != _mouse) _resized = false;
        _mouse = mouse;
        if (Raylib.GetMouseWheelMove() is not 0 and var wheel) Input.Feed(new()
        {
            Kind = RawKind.Scroll, Pointer = -1, Position = position, Scroll = wheel,
        });
        ReadKeys();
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
