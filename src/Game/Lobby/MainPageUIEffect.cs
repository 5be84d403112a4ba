/// <summary>
/// Lets a part of the home page appear through a glitch when the lobby opens for the first time after a start: a picture of the part flickers, then
/// the part itself shows.
/// </summary>
public sealed class MainPageUIEffect : Component
{
    /// <summary>Seconds before the glitch begins.</summary>
    public float delay;

    bool isTimerCount;
    SceneObject? _effectNode;
    BlockGlitch m_Glitch = null!;

    TextureSprite Picture => Object.GetOrAddComponent<TextureSprite>();

    protected override void Start()
    {
        if (!App.MainUIBreakdown) return;
        m_Glitch = Object.GetOrAddComponent<BlockGlitch>();
        Soften(m_Glitch, 5, 3, 0);
        KeepWhole(m_Glitch);
        Picture.HideOrigin();
        SetButton(false);
        Object.GetComponentInParent<TextureCatcher>()!.Add(Picture);
    }

    /// <summary>Prepares a glitch for something that appears: at the end the picture is whole instead of in pieces.</summary>
    /// <param name="shift">How far the blocks are moved, as a share of the picture's width.</param>
    public static void Soften(BlockGlitch glitch, int chaos, int damage, float shift)
    {
        (glitch.chaosFrames, glitch.damageFrames, glitch.fadeFrames) = (chaos, damage, 1);
        glitch.chaosIntensity = glitch.damageIntensity = shift;
        glitch.fadeIntensity = Curve.Lines((0, shift), (1, shift));
    }

    /// <summary>Uses the whole picture as one block, because a button in pieces looks broken.</summary>
    static void KeepWhole(BlockGlitch glitch)
    {
        glitch.chaosNoiseTextureWidth = glitch.chaosNoiseTextureHeight = glitch.damageNoiseTextureWidth = glitch.damageNoiseTextureHeight = 1;
        glitch.fadeNoiseWdith = glitch.fadeNoiseHeight = Curve.Lines((0, 1), (1, 1));
    }

    void SetButton(bool on)
    {
        if (GetComponent<QOButton>() is { } button) button.Interactable = on;
    }

    /// <param name="node">A picture of this component's object.</param>
    public void Run(SceneObject node)
    {
        _effectNode = node;
        node.SetActive(false);
        isTimerCount = true;
    }

    protected override void FixedUpdate()
    {
        if (_effectNode == null) return;
        if (isTimerCount)
        {
            delay -= Time.Delta;
            if (delay > 0) return;
            isTimerCount = false;
            _effectNode.SetActive(true);
            m_Glitch.Run(_effectNode);
        }
        else if (m_Glitch.inEnd)
        {
            _effectNode = null;
            m_Glitch.Enabled = false;
            Picture.ShowOrigin();
            SetButton(true);
        }
    }
}
