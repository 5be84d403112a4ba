/// <summary>Other players' duels float across the screen, on nine tracks.</summary>
public sealed class ChatScreen : Component
{
    const int Tracks = 9, NewLabelSteps = 200, AskSteps = 800;
    const float Beyond = 800, Begin = 500, Gap = 60;

    /// <summary>Units in a fixed step: slow enough to read, fast enough to see the end of the sentence.</summary>
    const int Pace = 4;

    /// <summary>From the middle of the board to its ends. It goes when no text is between them.</summary>
    const float Edge = 250, BoardFades = 0.2f;

    /// <summary>The board comes with the beginning of a text, which runs on after so many fixed steps.</summary>
    const int ReadSteps = 30;

    static readonly Color s_own = new(227 / 255f, 98 / 255f, 1, 128 / 255f), s_others = new(110 / 255f, 231 / 255f, 1, 128 / 255f);

    public SceneObject screen = null!, labelClass = null!;

    /// <summary>What the texts run on.</summary>
    public SceneObject m_Board = null!;

    /// <summary>From one track to the next; 0 puts all on one line, where each text waits for the end of the one before.</summary>
    public float trackHeight = 50;

    readonly List<VectorLabel> _labels = [];
    readonly List<SceneObject> _removed = [];

    /// <summary>Whoever comes home comes in the light of a lamp that hangs before the board.</summary>
    int m_FrameCount = -40;
    int m_Rests, m_Bubbles;
    bool m_Says;

    /// <param name="dir">Units in a fixed step; negative to the left.</param>
    readonly record struct VectorLabel(int dir, SceneObject label, bool active, int track);

    protected override void Awake() => this.HearAlsoHidden(MainResTextDialog.BubbleCame, args => m_Bubbles += (int)args[0]!);

    /// <summary>Beside a page that lies over the lobby a scrap of the board would be left, a bubble would seem to speak of it, and what is won flies across.</summary>
    protected override void FixedUpdate()
    {
        bool isFree = App.GameUIManager is { IsRootInFront: true, HasGainsToShow: false } && m_Bubbles == 0;
        if (isFree) Run();
        bool says = isFree && OnBoard != null;
        if (says == m_Says) return;
        m_Says = says;
        m_Board.GetComponent<CanvasGroup>()?.FadeTo(says ? 1 : 0, BoardFades);
        if (says && trackHeight == 0) BeginAgain();
    }

    SceneObject? OnBoard => _labels.Select(text => text.label).FirstOrDefault(label => label.Transform.LocalPosition.X is var x && x < Edge && x + label.Rect.Width > -Edge);

    void Run()
    {
        var broadcasts = App.ModelManager.GetModel<BroadcastModel>();
        if (m_FrameCount % NewLabelSteps == 0) MakeLabel(broadcasts);
        if (m_FrameCount % AskSteps == 0) broadcasts.Fill();
        m_FrameCount++;
        if (m_Rests > 0) m_Rests--;
        else MoveLabels();
    }

    void BeginAgain()
    {
        m_Rests = ReadSteps;
        var back = new Vector3(-Edge - OnBoard!.Transform.LocalPosition.X, 0, 0);
        foreach (var text in _labels) text.label.Transform.LocalPosition += back;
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

    /// <summary>Behind the text before it; on an empty board at its beginning.</summary>
    float BeginOnBoard()
    {
        float end = _labels.Select(other => other.label.Transform.LocalPosition.X + other.label.Rect.Width + Gap).DefaultIfEmpty(-Edge).Max();
        return end > -Edge ? MathF.Max(Edge, end) : -Edge;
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
