using Engine;

/// <summary>"Looking for an opponent..." with growing dots, drawn several times over each other. The labels keep the width that all dots need.</summary>
sealed class MatchingText(params Label[] labels)
{
    const float DotUpdateTime = 0.3f;

    string[] m_MatchStrs = [];
    float m_DotUpdateTimer;
    int m_DotIndex;

    public bool IsMatching { get; private set; }

    public void Start()
    {
        string text = Localized("fight_again_match");
        m_MatchStrs = [text, text + ".", text + "..", text + "..."];
        m_DotUpdateTimer = DotUpdateTime;
        Show(m_MatchStrs[^1], fit: true);
        IsMatching = true;
    }

    public void Update()
    {
        if (!IsMatching || (m_DotUpdateTimer -= Time.Delta) >= 0) return;
        Show(m_MatchStrs[m_DotIndex], fit: false);
        m_DotUpdateTimer = DotUpdateTime;
        m_DotIndex = (m_DotIndex + 1) % m_MatchStrs.Length;
    }

    public void Succeed()
    {
        Show(Localized("fight_match_success"), fit: true);
        IsMatching = false;
        App.AudioPlayer.PlaySound("duel_match_success.ogg");
    }

    public void Stop() => IsMatching = false;

    void Show(string text, bool fit)
    {
        foreach (var label in labels)
        {
            label.Text = text;
            if (label.Object.GetComponent<SizeFitter>() is not { } fitter) continue;
            fitter.Enabled = fit;
            fitter.FitWidth = true;
        }
    }

    static string Localized(string key) => App.LocalizeManager.GetText(key);
}
