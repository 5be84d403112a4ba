/// <summary>The screen in the lobby's room. It changes its picture from time to time.</summary>
public sealed class MainScreen : Component
{
    const int Pictures = 8, StepsPerPicture = 1000;
    const float Dark = 0.92f, SwitchTime = 0.25f;
    const string Picture = Assets.Root + "Textures/MainBg/bg_0";

    static readonly Vector2 s_frame = new(1200, 1655);

    /// <summary>The next picture, which slides over the current one.</summary>
    public Image son = null!;

    /// <summary>A dark layer over the picture.</summary>
    public Image m_Off = null!;

    /// <summary>Seconds until the room's screen is switched on when the lobby opens for the first time after a start.</summary>
    public float showTime = 0.5f;

    int frameCount, _changeSpriteId;
    BlockGlitch? m_Glitch;

    Image Screen => GetComponent<Image>()!;

    /// <summary>
    /// The screen in the room is dark while another page covers the lobby, because half a face of its picture would show below that page's heading.
    /// "MainUI:ToggleIn" isn't heard while the whole room is hidden, so the screen is also lit each time the room appears.
    /// </summary>
    protected override void OnEnable()
    {
        this.Hear("MainUI:ToggleOut", _ => Darken(Dark));
        this.Hear("MainUI:ToggleIn", _ => Darken(0));
        Darken(0);
        if (son.Object.ActiveSelf) ChangeBgBack();   // ends a slide that stopped midway when the room was hidden
        son.Object.SetActive(false);
    }

    void Darken(float darkness)
    {
        Tween.KillAll(m_Off);
        m_Off.FadeTo(darkness, SwitchTime);
    }

    protected override void Start()
    {
        Show(Screen, GetRandomBg(0));
        if (!App.MainUIBreakdown) return;
        Screen.Enabled = false;
        this.After(showTime, RunShow);
    }

    void RunShow()
    {
        Screen.Enabled = true;
        if (App.GameResManager.GetRes<Shader>(TextureSprite.Glitch) is { } shader) Screen.Material = new Material(shader);
        m_Glitch = Object.GetOrAddComponent<BlockGlitch>();
        MainPageUIEffect.Soften(m_Glitch, 4, 2, 0.03f);
        m_Glitch.Run(Object);
    }

    public Sprite? GetRandomBg(int id)
    {
        _changeSpriteId = id == 0 ? Chance.Range(1, Pictures + 1) : id;
        return App.GameResManager.GetInstSprite($"{Picture}{_changeSpriteId}.png");
    }

    /// <summary>Shows a picture, scaled so that it covers the frame of the room's screen.</summary>
    static void Show(Image image, Sprite? sprite)
    {
        image.Object.SetActive(true);
        image.Sprite = sprite;
        if (sprite is { Size: { X: > 0, Y: > 0 } size }) image.Rect.SizeDelta = size * MathF.Max(s_frame.X / size.X, s_frame.Y / size.Y);
    }

    protected override void FixedUpdate()
    {
        if (m_Glitch is { inEnd: true })
        {
            Screen.Material = null;   // the glitch shader is slow
            m_Glitch.Enabled = false;
            m_Glitch = null;
        }
        if (++frameCount < StepsPerPicture) return;
        frameCount = 0;
        ChangeBg();
    }

    void ChangeBg()
    {
        Show(son, GetRandomBg(0));
        this.PlayState("MainScreen");
    }

    /// <summary>Called by the animation when the new picture covers the old one.</summary>
    public void ChangeBgBack() => Show(Screen, GetRandomBg(_changeSpriteId));
}

/// <summary>
/// Counts from 9 to 1 on the screen in the lobby's room during the search for an opponent. The page on which players join a brawl shows its own time
/// instead.
/// </summary>
public sealed class MainScreenNumber : Component
{
    const string Digits = Assets.Root + "Textures/MainBg/Number/ScreenNum_";

    /// <summary>A second image of the digit, used by its animation.</summary>
    public Image m_Son = null!;

    int m_CD = 9;
    long m_StartTime;

    static long Now => App.TimeManager.HttpLocalMilliTimeStamp;

    Image Digit => GetComponent<Image>()!;

    protected override void OnEnable()
    {
        this.Hear("Main:StartMatch", OnMatchStart);
        this.Hear("Main:MatchSuccess", _ => m_StartTime = 0);
        this.Hear("Main:CancelMatch", OnMatchCancel);
        this.Hear("Brawl:RoomOpened", OnMatchCancel);
        if (m_StartTime == 0) Digit.Enabled = m_Son.Enabled = false;
    }

    protected override void OnDisable() => m_CD = 0;

    void OnMatchStart(object?[] args)
    {
        Digit.Enabled = m_Son.Enabled = true;
        m_StartTime = Now;
        Show(9);
    }

    void OnMatchCancel(object?[] args)
    {
        LogUtil.Instance?.Log("Number OnMatchCancel 2...");
        m_CD = 0;
        m_StartTime = 0;
        Digit.Enabled = m_Son.Enabled = false;
    }

    protected override void LateUpdate()
    {
        if (m_StartTime == 0 || Now - m_StartTime < 1000) return;
        m_StartTime = Now;
        if (m_CD > 1) Show(m_CD - 1);
    }

    void Show(int digit)
    {
        LogUtil.Instance?.Log("Number m_CD...", digit, Now);
        m_CD = digit;
        Digit.SetPicture($"{Digits}{digit}.png");
        m_Son.Sprite = Digit.Sprite;
        Digit.OwnMaterial.Set("_Onoff", 1);
        this.PlayState("ScreenNumber");
    }

    /// <summary>Called by the "ScreenNumber" animation.</summary>
    public void StopGlitch() => Digit.OwnMaterial.Set("_Onoff", 0);
}
