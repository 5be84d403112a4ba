using System.Numerics;

namespace Engine;

enum RawKind { Move, Shift, Down, Up, LetGo, Scroll, KeyDown, KeyUp, Character }

/// <summary>One event of a pointer or the keyboard, real or scripted.</summary>
readonly record struct RawInput
{
    public RawKind Kind { get; init; }
    public int Pointer { get; init; }
    public Vector2 Position { get; init; }
    public float Scroll { get; init; }
    public string Key { get; init; }
    public char Character { get; init; }
    public bool Repeated { get; init; }
}

/// <summary>The pointers and keys of this frame, for code that asks for them instead of handling events.</summary>
public static partial class Input
{
    static readonly Queue<RawInput> s_queue = new();
    static readonly List<string> s_keysHeld = [], s_keysDown = [];
    static readonly List<(string Key, bool WithControl)> s_keysTyped = [];
    static readonly List<char> s_characters = [];

    public static Vector2 PointerPosition { get; private set; }

    /// <summary>Whether the pointer is down now. <see cref="WentDown"/> and <see cref="WentUp"/> also notice presses shorter than a frame.</summary>
    public static bool IsHeld(int pointerId = -1) => Fingers.Find(pointerId) is { IsDown: true };
    public static bool WentDown(int pointerId = -1) => Fingers.Find(pointerId) is { WentDown: true };
    public static bool WentUp(int pointerId = -1) => Fingers.Find(pointerId) is { WentUp: true };

    /// <summary>The game time at which a finger last clicked something.</summary>
    public static float LastClick { get; internal set; } = float.NegativeInfinity;

    /// <summary>
    /// Whether the player presses the same place again and again, and what he hits now came there meanwhile. He may not have seen it yet. For what
    /// can't be undone; the second half of a double click presses nothing new anyway.
    /// </summary>
    public static bool IsStray { get; internal set; }

    /// <summary>
    /// All fingers that are down or were lifted in this frame. The left mouse button and keys that press buttons count as fingers, too.
    /// </summary>
    public static IReadOnlyList<Touch> Touches => Fingers.Touches;

    public static bool KeyDown(string key) => s_keysDown.Contains(key);
    public static bool KeyHeld(string key) => s_keysHeld.Contains(key);

    /// <summary>
    /// The keys of this frame in their order, with the repeats of keys that stay down, and whether Ctrl was down with them. It may be up again by now,
    /// because the clipboard history of Windows presses and releases Ctrl+V at once. <see cref="Characters"/> has the letters that the keys wrote.
    /// </summary>
    internal static List<(string Key, bool WithControl)> KeysTyped => s_keysTyped;
    internal static List<char> Characters => s_characters;

    /// <summary>Returns the topmost object that a press at this place would hit. For a <see cref="LabelFor"/> this is its control.</summary>
    public static SceneObject? Pick(Vector2 position)
    {
        var hit = Picking.At(position)?.Object;
        return hit?.GetComponent<LabelFor>()?.Control.Object ?? hit;
    }

    /// <summary>
    /// Lifts all fingers without a click. Called when the window loses the focus, because then mouse buttons and keys seem to be released although the
    /// player still holds them.
    /// </summary>
    public static void LetGo() => Fingers.LetGo();

    /// <summary>Adds an event for the next frame.</summary>
    internal static void Feed(in RawInput input) => s_queue.Enqueue(input);

    internal static void BeginFrame()
    {
        s_keysDown.Clear();
        s_keysTyped.Clear();
        s_characters.Clear();
        Fingers.BeginFrame();
        // After a click, the next press waits for the next frame, because the click may open a page that covers what is pressed.
        while (s_queue.TryPeek(out var input) && !(input.Kind == RawKind.Down && Fingers.AnyWentUp)) Handle(s_queue.Dequeue());
        Fingers.EndInput();
    }

    static void Handle(in RawInput input)
    {
        if (input.Pointer == -1 && input.Kind is RawKind.Move or RawKind.Shift or RawKind.Down) PointerPosition = input.Position;
        switch (input.Kind)
        {
            case RawKind.Move: Fingers.Move(input.Pointer, input.Position); break;
            case RawKind.Shift: Fingers.Shift(input.Pointer, input.Position); break;
            case RawKind.Down: Fingers.Down(input.Pointer, input.Position); break;
            case RawKind.Up: Fingers.Up(input.Pointer, input.Position); break;
            case RawKind.LetGo: Fingers.LetGo(input.Pointer); break;
            case RawKind.Scroll: Fingers.Scroll(input.Pointer, input.Position, input.Scroll); break;
            case RawKind.Character: s_characters.Add(input.Character); break;
            case RawKind.KeyDown:
                s_keysTyped.Add((input.Key, KeyHeld("LeftControl") || KeyHeld("RightControl")));
                if (input.Repeated) break;
                s_keysDown.Add(input.Key);
                if (!s_keysHeld.Contains(input.Key)) s_keysHeld.Add(input.Key);
                PressBound(input.Key);
                break;
            case RawKind.KeyUp:
                s_keysHeld.Remove(input.Key);
                ReleaseBound(input.Key);
                break;
        }
    }

    internal static void Clear()
    {
        s_queue.Clear();
        s_keysHeld.Clear();
        s_bound.Clear();
        PointerPosition = default;
        LastClick = float.NegativeInfinity;
        IsStray = false;
        Fingers.Clear();
    }
}
