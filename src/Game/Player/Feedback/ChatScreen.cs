/// <summary>Other players' duels float across the screen, on nine tracks.</summary>
public sealed class ChatScreen : Component
{
    const int Tracks = 9, NewLabelSteps = 200, AskSteps = 800;
    const float Beyond = 800, Begin = 500, Gap = 60;

    /// <summary>Units in a fixed step: slow enough to read, fast enough to see the end of the sentence.</summary>
    const int Pace = 4;

    /// <summary>From the middle of the board to its ends. It goes when no text is between them.</summary>
    const float Edge = 250, BoardFades = 0.2f;

    /// <summary>A text that brings the board along is on it at once, and begins to run after so many fixed steps.</summary>
    const int ReadSteps = 30;

    static readonly Color s_own = new(227 / 255f, 98 / 255f, 1, 128 / 255f), s_others = new(110 / 255f, 231 / 255f, 1, 128 / 255f);

    public SceneObject screen = null!, labelClass = null!;

    /// <summary>What the texts run on.</summary>
    public SceneObject m_Board = null!;

    /// <summary>From one track to the next; 0 puts all on one line, where each text waits for the end of the one before.</summary>
    public float trackHeight = 50;

    readonly List<VectorLabel> _labels = [];
    readonly List<SceneObject> _removed = [];
    int m_FrameCount, m_Rests;
    bool m_Says;

    /// <param name="dir">Units in a fixed step; negative to the left.</param>
    readonly record struct VectorLabel(int dir, SceneObject label, bool active, int track);

    protected override void FixedUpdate()
    {
        var broadcasts = App.ModelManager.GetModel<BroadcastModel>();
        if (m_FrameCount % NewLabelSteps == 0) MakeLabel(broadcasts);
        if (m_FrameCount % AskSteps == 0) broadcasts.Fill();
        m_FrameCount++;
        if (m_Rests > 0) m_Rests--;
        else MoveLabels();
        // Beside a page that lies over the lobby a scrap of it would be left.
        bool says = App.GameUIManager.IsRootInFront && _labels.Exists(text => text.label.Transform.LocalPosition.X is var x && x < Edge && x + text.label.Rect.Width > -Edge);
        if (says != m_Says) m_Board.GetComponent<CanvasGroup>()?.FadeTo((m_Says = says) ? 1 : 0, BoardFades);
    }

    void MakeLabel(BroadcastModel broadcasts)
    {
        if (broadcasts.PopABroadCast() is not { } broadcast) return;
        int[] free = [.. Enumerable.Range(0, Tracks).Where(track => !_labels.Exists(label => label.track == track))];
        if (free.Length == 0) return;
        int at = free[Chance.Range(0, free.Length)];
        var label = _removed.Count > 0 ? _removed[0] : SceneObject.Instantiate(labelClass);
        if (!_removed.Remove(label)) label.Transform.SetParent(screen.Transform);
        label.SetActive(true);
        string text = broadcast.ToString();
        if (text.Length > 0)
        {
            var cell = label.GetComponent<ChatScreenCell>()!;
            cell.SetEffectColor(broadcast.self ? s_own : s_others);
            cell.SetText(text);
        }
        label.Transform.LocalScale = Vector3.One;
        label.Transform.LocalPosition = new(trackHeight > 0 ? Begin : BeginOnBoard(), trackHeight * at, 0);
        _labels.Add(new(-Pace, label, true, at));
    }

    float BeginOnBoard()
    {
        float end = _labels.Select(other => other.label.Transform.LocalPosition.X + other.label.Rect.Width + Gap).DefaultIfEmpty(-Edge).Max();
        if (end > -Edge) return MathF.Max(Edge, end);
        m_Rests = ReadSteps;
        return -Edge;
    }

    void MoveLabels()
    {
        for (int i = 0; i < _labels.Count; i++)
        {
            var (dir, label, _, _) = _labels[i];
            float x = label.Transform.LocalPosition.X;
            bool left = dir < 1 ? x < -(label.Rect.Width + Beyond) : x > Beyond;
            label.Transform.LocalPosition += new Vector3(dir, 0, 0);
            if (!left) continue;
            label.SetActive(false);
            _removed.Add(label);
            _labels.RemoveAt(i--);
        }
    }
}

public sealed class ChatScreenCell : Component
{
    /// <summary>Text and background, whose outlines tell whose duel it was.</summary>
    public Label m_TextOutline = null!;
    public Image m_ImageOutline = null!;

    public void SetEffectColor(Color color) => m_TextOutline.OutlineColor = m_ImageOutline.Color = color;

    public void SetText(string text) => m_TextOutline.Text = text;
}
