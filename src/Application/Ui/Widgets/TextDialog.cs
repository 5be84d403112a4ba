public enum PivotPointToType { kNone = 0, kUp = 1, kLeft = 2, kRight = 3, kDown = 4 }

/// <summary>How a guide's step asks for a tap: the first number of its <c>tipInfo</c>. The second is the delay in milliseconds.</summary>
public enum GuideClickTipType { kNone = 0, kHandAni = 1, kTextAni = 2 }

/// <summary>
/// A speech bubble. Its object stands where the arrow points. The box takes the size of its text and keeps off the screen's edge; a long text gets
/// smaller letters.
/// </summary>
public sealed class TextDialog : Component
{
    public const string Path = Assets.Root + "UserGuide/TextDialog.prefab";

    static int s_speaking;

    const int NoTimer = int.MinValue;

    /// <summary>The distance from the tip of the speech bubble's arrow to its box.</summary>
    const float ArrowLength = 26;

    const float EdgeGap = 8;

    public Image? m_Down, m_Left, m_Right, m_Top;
    public Label m_Text = null!;

    /// <summary>A picture that asks the player to tap to go on.</summary>
    public Image m_NextHit = null!;
    public UiRect m_Bubble = null!;
    public Image m_BG = null!;

    /// <summary>The smallest distance between the speech bubble's arrow and the nearer end of its box.</summary>
    public float m_MinPosOffset = 40;

    CanvasGroup m_CanvasGroup = null!;
    QOAnimator m_QOAnimator = null!;
    TblUserGuideStep? m_GuideStep;
    Action? m_HideCb;
    PivotPointToType m_PivotType, m_BubbleDir;
    int m_TimerHander = NoTimer;

    /// <summary>The size of letters that the template gives. Null before the first message.</summary>
    float? m_FullSize;

    protected override void Awake()
    {
        m_CanvasGroup = Object.GetOrAddComponent<CanvasGroup>();
        m_QOAnimator = GetComponent<QOAnimator>()!;
        m_QOAnimator.OnComplete += state =>
        {
            if (state.IsName("TextDialogClose")) m_HideCb?.Invoke();
        };
    }

    /// <summary>Whether any speech bubble is on the screen now.</summary>
    public static bool AnySpeaks => s_speaking > 0;

    protected override void OnEnable() => s_speaking++;

    protected override void OnDisable()
    {
        s_speaking--;
        StopHint();
    }

    public void SetMessage(PivotPointToType pivotType, PivotPointToType bubbleDir, TblUserGuideStep guideStepData)
    {
        m_GuideStep = guideStepData;
        SetMessage(pivotType, bubbleDir, guideStepData.textId, guideStepData.textSize);
    }

    public void SetMessage(PivotPointToType pivotType, PivotPointToType bubbleDir, TblWeakGuideStep weakGuideStep) =>
        SetMessage(pivotType, bubbleDir, weakGuideStep.textId, weakGuideStep.textSize);

    public void SetMessage(TblUserGuideStep guideStepData) => SetMessage(m_PivotType, m_BubbleDir, guideStepData);

    public void SetMessage(PivotPointToType pivotType, PivotPointToType bubbleDir, string textMsg, int width = 300, int height = 200)
    {
        (m_PivotType, m_BubbleDir) = (pivotType, bubbleDir);
        FitText(textMsg, [width, height]);
    }

    void SetMessage(PivotPointToType pivotType, PivotPointToType bubbleDir, string textId, List<int>? size)
    {
        (m_PivotType, m_BubbleDir) = (pivotType, bubbleDir);
        string message = App.LocalizeManager.GetText(textId);
        LogUtil.Instance?.Log("GuideManager textMsg:", message);
        FitText(message, size);
    }

    void FitText(string message, List<int>? size)
    {
        m_Text.Size = m_FullSize ??= m_Text.Size;   // the message before may have needed smaller letters
        if (size is [int width, int height])
        {
            var measure = App.GameResManager.GetInstGameObject(AdaptionTextPro.Path)!;
            measure.Transform.SetParent(Transform, keepWorld: false);
            measure.Transform.LocalPosition = new(10000, 10000, 0);
            measure.GetComponent<AdaptionTextPro>()!.GetSizeAsync(m_Text.Size, new(width, height), message).Then(fit =>
            {
                var layout = m_Text.Object.GetOrAddComponent<LayoutElement>();
                (layout.PreferredWidth, layout.PreferredHeight, m_Text.Size) = (fit.X, fit.Y, fit.Z);
            });
            SceneObject.Destroy(measure);
        }
        m_Text.Text = message;
        if (!Object.ActiveInHierarchy) return;
        m_BG.Rect.RebuildLayout();
        SetBorder();
    }

    void SetBorder()
    {
        m_Bubble.SizeDelta = Rect.SizeDelta = new(m_BG.Rect.Width, m_BG.Rect.Height);
        SetPivot();
    }

    /// <summary>
    /// Sets the bubble's pivot to the tip of its arrow. On a wide bubble the arrow stands farther from the end, as long as the bubble stays on the
    /// screen.
    /// </summary>
    void SetPivot()
    {
        foreach (var arrow in new[] { m_Down, m_Left, m_Right, m_Top }) arrow?.Object.SetActive(false);
        if (m_PivotType == PivotPointToType.kNone)
        {
            Rect.Pivot = new(0.5f, 0.5f);
            return;
        }
        var canvas = App.GameobjectFind.Find("Canvas")?.Rect;
        float width = Rect.Width, height = Rect.Height, half = (canvas?.Width ?? 750) / 2;
        // Measured from the canvas and not from the parent, because the parent may be a button.
        float x = canvas == null ? Transform.LocalPosition.X : (Transform.Position.X - canvas.Position.X) * 100;
        var (pivot, arrowX, side) = (0.5f, 0f, 1);
        if (m_BubbleDir is PivotPointToType.kLeft or PivotPointToType.kRight)
        {
            bool right = m_BubbleDir == PivotPointToType.kRight;
            float end = MathF.Max(m_MinPosOffset, MathF.Min(width / 5, (right ? half - x : half + x) - EdgeGap));
            (pivot, arrowX, side) = right ? (1 - end / width, width / 2 - end, -1) : (end / width, end - width / 2, 1);
        }
        switch (m_PivotType)
        {
            case PivotPointToType.kUp:
                Rect.Pivot = new(pivot, 1 + ArrowLength / height);
                Point(m_Top, arrowX, new(1, -side, 1));
                break;
            case PivotPointToType.kDown:
                Rect.Pivot = new(pivot, -ArrowLength / height);
                Point(m_Down, arrowX, new(side, 1, 1));
                break;
            default:
                // An arrow at the side of a tall bubble stands near its lower end, so that the bubble doesn't cover what is below its target.
                bool isRight = m_PivotType == PivotPointToType.kRight;
                float arrowY = MathF.Min(height / 2, m_MinPosOffset);
                Rect.Pivot = new(isRight ? 1 : 0, arrowY / height);
                if ((isRight ? m_Right : m_Left) is not { } beside) break;
                beside.Object.SetActive(true);
                beside.Transform.LocalPosition = beside.Transform.LocalPosition with { Y = arrowY - height / 2 };
                break;
        }
    }

    static void Point(Image? arrow, float x, Vector3 scale)
    {
        if (arrow == null) return;
        arrow.Object.SetActive(true);
        arrow.Transform.LocalPosition = arrow.Transform.LocalPosition with { X = x };
        arrow.Transform.LocalScale = scale;
    }

    public void Show()
    {
        StopHint();
        m_NextHit.Object.SetActive(false);   // may still be there from the sentence before
        m_QOAnimator.Play("TextDialogOpen");
        if (m_GuideStep?.tipInfo is not { } tip) return;
        if (tip.Count != 2) LogUtil.Error($"guide step tip info error! serverId:{m_GuideStep.serverId}");
        else if (tip[0] == (int)GuideClickTipType.kTextAni) m_TimerHander = App.TimeManager.OnceTimer(tip[1] / 1000f, ShowNextHint);
    }

    void ShowNextHint()
    {
        if (m_TimerHander == NoTimer) return;
        m_TimerHander = NoTimer;
        m_NextHit.Object.SetActive(true);
        m_NextHit.PlayState("NextHit");
    }

    void StopHint()
    {
        if (m_TimerHander != NoTimer) App.TimeManager.Remove(m_TimerHander);
        m_TimerHander = NoTimer;
    }

    /// <param name="callback">Called when the bubble has closed.</param>
    public void Hide(Action? callback)
    {
        m_HideCb = callback;
        m_QOAnimator.Play("TextDialogClose");
    }

    public void SetAlpha(float alpha)
    {
        m_CanvasGroup.Alpha = alpha;
        m_NextHit.Object.SetActive(false);
    }
}
