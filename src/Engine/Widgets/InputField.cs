using System.Numerics;

namespace Engine;

/// <summary>
/// A field for one or more lines of text. A click gives it the keyboard. Escape, a press elsewhere or, in a single line, Enter takes it away again.
/// </summary>
public partial class InputField : Selectable, IPointerClick
{
    [Saved] string _text = "";
    int _caret;
    Image? _caretMark;
    float _focusedAt;

    /// <summary>When the field got the keyboard. The press that brought it there may still be new, or the first half of a double click.</summary>
    float _openedAt;

    public Label TextLabel = null!;
    public Label? Placeholder;
    public int MaxLength;
    public bool Password, MultiLine;

    /// <summary>Gets the text so far, the position and the new character. Returns the character to write, or '\0' for none.</summary>
    public Func<string, int, char, char>? CheckCharacter;
    public Signal<string> ValueChanged { get; } = new();
    public Signal<string> EndEdit { get; } = new();

    /// <summary>Raised by Enter in a single line, after <see cref="EndEdit"/>.</summary>
    public Signal<string> Submit { get; } = new();

    internal static InputField? Focused { get; private set; }

    public string Text
    {
        get => _text;
        set
        {
            value ??= "";
            if (MaxLength > 0 && value.Length > MaxLength) value = value[..MaxLength];
            bool changed = value != _text;
            _text = value;
            _caret = Math.Min(_caret, value.Length);
            ShowText();
            if (changed) ValueChanged.Raise(value);
        }
    }

    public bool IsFocused => Focused == this;

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (!CanBeUsed) return;
        Focus();
        if (Picking.OnRect(TextLabel.Rect, e.Position) is not { } at) return;
        _caret = Enumerable.Range(0, _text.Length + 1).MinBy(letter => Vector2.DistanceSquared(TextLabel.PlaceBefore(letter), at));
        _focusedAt = Time.RealNow;
    }

    public void Focus()
    {
        if (IsFocused) return;
        Focused?.Leave();
        Focused = this;
        _caret = _text.Length;
        _focusedAt = _openedAt = Time.RealNow;
        ShowText();
    }

    public void Leave()
    {
        if (!IsFocused) return;
        Focused = null;
        ShowText();
        EndEdit.Raise(_text);
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        ShowText();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        if (IsFocused) Focused = null;
    }

    protected internal override void Update()
    {
        if (!IsFocused) return;
        foreach (char c in Input.Characters) Write(c);
        foreach (var (key, withControl) in Input.KeysTyped) Press(key, withControl);
        if (Time.RealNow - _openedAt > Fingers.DoubleClick && Input.WentDown() && Input.Pick(Input.PointerPosition)?.Transform.IsChildOf(Transform) != true)
            Leave();
        if (IsFocused) ShowCaret();
    }

    void Write(char c)
    {
        if (MaxLength > 0 && _text.Length >= MaxLength) return;
        if (CheckCharacter != null) c = CheckCharacter(_text, _caret, c);
        if (c == '\0' || char.IsControl(c) && !(MultiLine && c == '\n')) return;
        var (before, at) = (_text, _caret++);
        Text = before.Insert(at, c.ToString());
        if (_text == before) _caret = at;   // a listener has refused the letter
    }

    void Press(string key, bool withControl)
    {
        switch (key)
        {
            case "Backspace" when _caret > 0:
                int at = --_caret;
                Text = _text.Remove(at, 1);
                break;
            case "Delete" when _caret < _text.Length: Text = _text.Remove(_caret, 1); break;
            case "Left": _caret = Math.Max(0, _caret - 1); break;
            case "Right": _caret = Math.Min(_text.Length, _caret + 1); break;
            case "Home": _caret = 0; break;
            case "End": _caret = _text.Length; break;
            case "V" when withControl:
                foreach (char c in Clipboard.Text) Write(c);
                break;
            case "Enter" or "KpEnter":
                if (MultiLine)
                {
                    Write('\n');
                    break;
                }
                Leave();
                Submit.Raise(_text);
                break;
            case "Escape": Leave(); break;
        }
        _focusedAt = Time.RealNow;
    }

    void ShowText()
    {
        if (!TextLabel.Alive()) return;
        TextLabel.Text = Password ? new string('•', _text.Length) : _text;
        if (Placeholder.Alive()) Placeholder.Enabled = _text.Length == 0;
        if (_caretMark.Alive()) _caretMark.Enabled = IsFocused;
    }

    void ShowCaret()
    {
        if (!TextLabel.Alive()) return;
        if (!_caretMark.Alive())
        {
            _caretMark = new SceneObject("Caret", TextLabel.Transform, ui: true).AddComponent<Image>();
            _caretMark.PointerTarget = false;
        }
        _caretMark.Rect.SizeDelta = new(MathF.Max(2, TextLabel.Size / 14), TextLabel.Size);
        _caretMark.Rect.LocalPosition = new(TextLabel.PlaceBefore(_caret) + new Vector2(1, TextLabel.Size * 0.35f), 0);
        _caretMark.Color = TextLabel.Color with { A = (Time.RealNow - _focusedAt) % 1 < 0.6f ? 1 : 0 };
    }
}
