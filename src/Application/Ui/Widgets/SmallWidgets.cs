using System.Text.RegularExpressions;

/// <summary>Refuses emoji and other characters that no font has.</summary>
public sealed class InputFieldNoEmoji : InputField
{
    /// <summary>Halves of characters beyond the first 65,536, private and unassigned ones, dingbats.</summary>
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

/// <summary>Belongs to something that isn't there yet, and says so.</summary>
public sealed class MyRecentButton : Component
{
    protected override void Start() => GetComponent<Button>()?.Click.Add(OnClick);

    public void OnClick() => App.GameUIManager.ShowToast(App.LocalizeManager.GetText("reputationui_prepareing"));
}

/// <summary>For a button that explains something while it is held: who only taps it is shown the word that says so.</summary>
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

/// <summary>Texts that always say the same, such as one over its shade.</summary>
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
        m_Image.Enabled = m_Image.Sprite != null;   // without one it would be a white square
    }
}
