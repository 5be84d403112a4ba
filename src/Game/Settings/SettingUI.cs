using QoCore.Dc;

/// <summary>The page with this device's settings. Every change takes effect at once. Also leads to the account and the privacy statement.</summary>
public sealed class SettingUI : BaseUI
{
    const string Pages = Assets.Root + "Prefabs/Main/UI/";
    public const string Path = Pages + "SettingUI.prefab";

    public Slider m_Music = null!, m_Sound = null!;

    /// <summary>How much faster than usual the aim moves, in percent.</summary>
    public Slider m_Aim = null!;
    public Label m_AimText = null!, m_Version = null!;
    public QOToggle m_Readout = null!;

    /// <summary>Names the newer version of the game, if there is one. The button that leads to this page has a badge then.</summary>
    public Label m_Newer = null!;

    /// <summary>Leads to the page on which a guest links an account. Nobody else can press it.</summary>
    public Button m_Account = null!;

    /// <summary>One toggle for each <see cref="GraphicLevel"/>, from Smooth on.</summary>
    public List<QOToggle> m_Pictures = [];

    int m_AimBefore;

    protected override void Awake()
    {
        base.Awake();
        var (audio, settings) = (App.AudioPlayer, App.SettingManager);
        m_Music.ValueChanged.Add(volume =>
        {
            audio.SetMusicVolume(volume);
            audio.SetMusicMute(volume == 0);
        });
        m_Sound.ValueChanged.Add(volume =>
        {
            audio.SetSoundVolume(volume);
            audio.SetSoundMute(volume == 0);
        });
        m_Aim.ValueChanged.Add(percent =>
        {
            settings.SensitivityValue = (int)percent;
            ShowAim();
        });
        m_Readout.ValueChanged.Add(on => settings.NetworkEnable = on);
        for (int i = 0; i < m_Pictures.Count; i++)
        {
            var level = (GraphicLevel)(i + 1);
            m_Pictures[i].ValueChanged.Add(on =>
            {
                if (on) settings.Graphic = level;
            });
        }
    }

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        var (audio, settings) = (App.AudioPlayer, App.SettingManager);
        m_Music.Value = audio.MusicMute ? 0 : audio.MusicVolume;
        m_Sound.Value = audio.SoundMute ? 0 : audio.SoundVolume;
        m_Aim.Value = m_AimBefore = settings.SensitivityValue;
        ShowAim();
        Show(m_Readout, settings.NetworkEnable);
        for (int i = 0; i < m_Pictures.Count; i++) Show(m_Pictures[i], settings.RealGraphic == (GraphicLevel)(i + 1));
        ShowAccount([]);
        this.Hear("GE:AccountBindSuccess", ShowAccount);
        m_Version.Text = App.AppBuildInfo.Version;
        var client = App.ModelManager.GetModel<ClientModel>();
        m_Newer.Object.SetActive(client.HadNewGameVersion);
        m_Newer.SetKey("ui_settings_newer", client.LatestVersion);
    }

    protected override Promise WillOpen(object?[] param) => AwaitPlayAnimation("Open");

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    protected override void DidClose(object?[] param)
    {
        base.DidClose(param);
        if (App.SettingManager.SensitivityValue == m_AimBefore) return;
        App.DCModel.CreateDcData<SensitivityDCData>().sensInfo = App.SettingManager.SensitivityValue;
        App.DCModel.Send<SensitivityDCData>();
    }

    void ShowAccount(object?[] _) => m_Account.Interactable = App.ModelManager.GetModel<ClientModel>().ChannelName == LoginChannel.kNone;

    protected override void OnClick(Button button)
    {
        switch (button.Object.Name)
        {
            case "BtnQuit" or "Mask": App.GameUIManager.PopPage(Path); break;
            case "BtnAccount":
                App.DCModel.CreateAndSend<SettingClickAccountDCData>();
                App.GameUIManager.PushPage(AccountSettingUI.Path);
                break;
            case "BtnPrivacy":
                App.DCModel.CreateAndSend<SettingClickPrivacyDCData>();
                App.GameUIManager.PushPage(Pages + "PrivacyUI.prefab");
                break;
        }
    }

    void ShowAim() => m_AimText.Text = $"{100 + (int)m_Aim.Value}%";

    /// <summary>Shows a setting without counting that as the player's choice.</summary>
    static void Show(QOToggle toggle, bool on)
    {
        toggle.SetWithoutSignal(on);
        toggle.OnValueChanged(on);
    }
}

/// <summary>The page on which the privacy statement can be read again.</summary>
public sealed class PrivacyUI : BaseUI
{
    public Label m_Title = null!, m_Content = null!;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        m_Title.Text = App.LaunLocalizeManager.GetText("PrivacyUI_Title");
        m_Content.Text = App.LaunLocalizeManager.GetText("PrivacyUI_Content");
        var place = m_Content.Transform.Parent!;   // the part that scrolls
        place.LocalPosition = place.LocalPosition with { Y = 0 };
    }

    protected override Promise WillOpen(object?[] param) => AwaitPlayAnimation("Open");

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    protected override void OnClick(Button button) => App.GameUIManager.PopPage(Assets.Root + "Prefabs/Main/UI/PrivacyUI.prefab");
}
