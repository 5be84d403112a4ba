/// <summary>Shows reports of other players' duels. They float across the screen on nine tracks, or appear one after the other on a board.</summary>
public sealed class ChatScreen : Component
{
    const int Tracks = 9;

    /// <summary>Fixed steps between two reports, and between two requests for new ones. The server's NewsAge must be longer than the latter.</summary>
    const int NewLabelSteps = 200, AskSteps = 800;

    const float Beyond = 800, Begin = 500, TrackHeight = 50;

    /// <summary>How many units a text moves in a fixed step: slow enough to read, fast enough to see the end of the sentence.</summary>
    const int Pace = 4;

    /// <summary>Fixed steps for which the board shows a text.</summary>
    const int ReadSteps = 140;

    /// <summary>The event by which a bubble takes the place of the duel reports (1) or gives it back (-1).</summary>
    public const string PlaceTaken = "MainUI:NewsPlaceTaken";

    public SceneObject screen = null!, labelClass = null!;

    /// <summary>Whether the duel reports stand on a board, which comes and goes with them.</summary>
    public bool m_IsBoard;

    readonly List<VectorLabel> _labels = [];
    readonly List<SceneObject> _removed = [];

    /// <summary>
    /// Counts the fixed steps in which there is room for a report. It begins below 0, so that no report comes in the first two seconds.
    /// </summary>
    int m_FrameCount = -40;
    int m_StepsToRead, m_Others;
    bool m_Says;

    /// <param name="dir">How many units the text moves in a fixed step; negative to the left.</param>
    readonly record struct VectorLabel(int dir, SceneObject label, bool active, int track);

    protected override void Awake() => this.HearAlsoHidden(PlaceTaken, args => m_Others += (int)args[0]!);

    /// <summary>
    /// Whether there is room for a duel's report. It would cover toasts and speech bubbles, and beside a page over the lobby only a part of it would
    /// be visible. The player's own news comes first.
    /// </summary>
    bool HasRoom => !App.GameUIManager.ShowsToast && m_Others == 0 && Object.GetComponentInParent<MainUIBackPopQueue>() is not ({ IsHomeStill: false } or { IsBusy: true });

    /// <summary>Hides a duel's report on the board when there is no room for it any more. It isn't shown again.</summary>
    protected override void FixedUpdate()
    {
        if (HasRoom) Run();
        else m_StepsToRead = 0;
        bool says = m_StepsToRead > 0;
        if (says == m_Says) return;
        m_Says = says;
        this.PlayState(says ? "Come" : "Go");
    }

    void Run()
    {
        var broadcasts = App.ModelManager.GetModel<BroadcastModel>();
        if (m_FrameCount % NewLabelSteps == 0) MakeLabel(broadcasts);
        if (m_FrameCount % AskSteps == 0) broadcasts.Fill();
        m_FrameCount++;
        m_StepsToRead--;
        if (!m_IsBoard) MoveLabels();
    }

    void MakeLabel(BroadcastModel broadcasts)
    {
        if (broadcasts.PopABroadCast() is not { } broadcast) return;
        if (m_IsBoard)
        {
            m_StepsToRead = ReadSteps;
            if (_labels.Count > 0) Remove(0);
        }
        int[] free = [.. Enumerable.Range(0, m_IsBoard ? 1 : Tracks).Where(track => !_labels.Exists(label => label.track == track))];
        if (free.Length == 0) return;
        int at = free[Chance.Range(0, free.Length)];
        var label = _removed.Count > 0 ? _removed[0] : SceneObject.Instantiate(labelClass);
        if (!_removed.Remove(label)) label.Transform.SetParent(screen.Transform, keepWorld: false);
        label.SetActive(true);
        string text = broadcast.ToString();
        if (text.Length > 0) label.GetComponent<ChatScreenCell>()!.Show(text, broadcast.self);
        if (!m_IsBoard) label.Transform.LocalPosition = new(Begin, TrackHeight * at, 0);
        _labels.Add(new(-Pace, label, true, at));
    }

    void MoveLabels()
    {
        for (int i = 0; i < _labels.Count; i++)
        {
            var (dir, label, _, _) = _labels[i];
            float x = label.Transform.LocalPosition.X;
            bool left = dir < 1 ? x < -(label.Rect.Width + Beyond) : x > Beyond;
            label.Transform.LocalPosition += new Vector3(dir, 0, 0);
            if (left) Remove(i--);
        }
    }

    void Remove(int at)
    {
        _labels[at].label.SetActive(false);
        _removed.Add(_labels[at].label);
        _labels.RemoveAt(at);
    }
}

public sealed class ChatScreenCell : Component
{
    static readonly Color s_own = new(227 / 255f, 98 / 255f, 1, 128 / 255f), s_others = new(110 / 255f, 231 / 255f, 1, 128 / 255f);

    /// <summary>The outlines of text and background have a colour of their own if the player took part in the duel.</summary>
    public Label m_TextOutline = null!;
    public Image m_ImageOutline = null!;

    public void Show(string text, bool isOwn)
    {
        m_TextOutline.Text = text;
        m_TextOutline.OutlineColor = m_ImageOutline.Color = isOwn ? s_own : s_others;
    }
}
