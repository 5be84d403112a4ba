/// <summary>
/// The text "Looking for an opponent..." with growing dots, in several labels that lie over each other. They keep the width of the text with all
/// dots. When the page's animation fires "MatchSuccess", they say that an opponent was found.
/// </summary>
public sealed class MatchingText : Component
{
    const float DotUpdateTime = 0.3f;

    Label[]? m_Labels;
    string[] m_MatchStrs = [];
    float m_DotUpdateTimer;
    int m_DotIndex;

    public bool IsMatching { get; private set; }

    protected override void OnEnable()
    {
        if (Object.GetComponentInParent<QoCore.QOAnimator>() is { } page) this.Hear(page, OnEvent);
    }

    protected override void OnDisable() => IsMatching = false;

    public void DoMatching()
    {
        string text = Localized("fight_again_match");
        m_MatchStrs = [text, text + ".", text + "..", text + "..."];
        m_DotUpdateTimer = DotUpdateTime;
        m_DotIndex = 0;
        Show(m_MatchStrs[^1], fit: true);
        IsMatching = true;
    }

    protected override void Update()
    {
        if (IsMatching) UpdateMatching();
    }

    void UpdateMatching()
    {
        if ((m_DotUpdateTimer -= Time.Delta) >= 0) return;
        Show(m_MatchStrs[m_DotIndex], fit: false);
        m_DotUpdateTimer = DotUpdateTime;
        m_DotIndex = (m_DotIndex + 1) % m_MatchStrs.Length;
    }

    void OnEvent(string name)
    {
        if (name != "MatchSuccess") return;
        Show(Localized("fight_match_success"), fit: true);
        IsMatching = false;
        App.AudioPlayer.PlaySound("duel_match_success.ogg");
    }

    public void Stop() => IsMatching = false;

    void Show(string text, bool fit)
    {
        foreach (var label in m_Labels ??= [.. GetComponentsInChildren<Label>(includeInactive: true)])
        {
            label.Text = text;
            if (label.Object.GetComponent<SizeFitter>() is not { } fitter) continue;
            fitter.Enabled = fit;
            fitter.FitWidth = true;
        }
    }

    static string Localized(string key) => App.LocalizeManager.GetText(key);
}
