using System.Text.RegularExpressions;

/// <summary>A text field that refuses emoji and other characters that no font of the game has.</summary>
public sealed class InputFieldNoEmoji : InputField
{
    /// <summary>What is refused: halves of surrogate pairs, characters for private use, unassigned ones, and dingbats.</summary>
    readonly List<string> patterns = [@"\p{Cs}", @"\p{Co}", @"\p{Cn}", "[\u2702-\u27B0]"];

    protected override void Awake()
    {
        base.Awake();
        CheckCharacter = MyOnValidateInput;
    }

    public void AddPatterns(string s) => patterns.Add(s);

    public void ClearPatterns(string s) => patterns.Clear();

    public bool BEmoji(string s) => patterns.Exists(pattern => Regex.IsMatch(s, pattern));

    public char MyOnValidateInput(string text, int charIndex, char addedChar) => BEmoji(addedChar.ToString()) ? '\0' : addedChar;
}

/// <summary>For a button of something that isn't ready yet. A click shows a toast that says so.</summary>
public sealed class MyRecentButton : Component
{
    protected override void Start() => GetComponent<Button>()?.Click.Add(OnClick);

    public void OnClick() => App.GameUIManager.ShowToast(App.LocalizeManager.GetText("reputationui_prepareing"));
}

/// <summary>For a button that explains something only while it is held. A short tap makes the word "hold" on it move.</summary>
public sealed class HoldHint : Component
{
    const float Tap = 0.6f;

    public Animator m_Word = null!;
    float m_DownAt;

    protected override void OnEnable() => this.Hear(GetComponent<QOButton>()!, OnPointer);

    void OnPointer(QOButton button, QOButton.PointerState state)
    {
        if (state == QOButton.PointerState.PointerDown) m_DownAt = Time.Now;
        else if (state == QOButton.PointerState.PointerClick && Time.Now - m_DownAt < Tap)
            m_Word.Play("Said");
    }
}

/// <summary>Several labels that always show the same text, for example a word and its shadow.</summary>
public sealed class MultipleGlyphon : Component
{
    public Label[]? m_Txts;

    public void SetText(string text)
    {
        foreach (var label in m_Txts ?? []) label.Text = text;
    }
}

/// <summary>Shows one of a few pictures, or none.</summary>
public sealed class FiniteImageHolder : Component
{
    public Image m_Image = null!;
    public Sprite[] m_Images = [];

    public void Refresh(int index)
    {
        m_Image.Sprite = m_Images.ElementAtOrDefault(index);
        m_Image.Enabled = m_Image.Sprite != null;   // an image without a sprite would be a white square
    }
}
