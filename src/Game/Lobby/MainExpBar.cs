using System.Collections;
using System.Globalization;
using QoCore.Dc;

/// <summary>The player's level and experience on the home page. Starts the level-up when there is enough experience.</summary>
public sealed class MainExpBar : Component
{
    const float FillTime = 0.9f;

    /// <summary>Seconds for which the full bar is shown before the level-up.</summary>
    const float FullTime = 0.4f;

    /// <summary>The animator's layer for "LevelUp". This animation hides the home page while the new level is shown.</summary>
    const int LevelLayer = 1;

    /// <summary>The whole bar, and the part that is filled.</summary>
    public UiRect m_ExpBarSize = null!, m_ExpBar = null!;
    public Label m_ExpLabel = null!, m_Level = null!;
    public QOAnimator m_LevelUpAnimator = null!;

    /// <summary>Shown during the level-up: the new level, and what it unlocks.</summary>
    public Label m_NewLevel = null!, m_Opened = null!;
    public Image m_OpenedSign = null!;
    public MainUIBackPopQueue m_Stage = null!;

    /// <summary>The experience that the bar shows, or will show at the end of its animation.</summary>
    int m_LastExp;
    Tween? m_BarRoller;

    static ServerUserInfo User => App.GameDataManager.GetInfo<UserInfo>().ServerInfo;
    static int Own => App.ModelManager.GetModel<UserAssetModel>().OwnUserExp;

    static int? Required => App.ModelManager.GetModel<UserModel>().RequiredExp;

    protected override void OnEnable()
    {
        this.Hear("Gb:GuideOpenPage", UpdateExp);
        this.Hear("Mainui:IconFlyed", OnIconFly);
        this.Hear("User:InfoChanged", _ => m_Stage.Ask(NextLevel));
        m_Stage.Ask(NextLevel);
        Show(Own);
    }

    void UpdateExp(object?[] args)
    {
        if (args[0] is not nameof(MainUI)) return;
        int reward = App.ModelManager.GetModel<BattleRewardModel>().GetLastRewardExp();
        if (Required != null && reward >= 1 && Own >= reward) ReadyForAnimation(reward);
        else Show(Own);
    }

    /// <summary>Leaves out the experience of the last fight. It flies in later, and the level-up waits for it.</summary>
    void ReadyForAnimation(int reward) => Show(Own - reward);

    void Show(int exp)
    {
        m_Level.Text = Text(User.userLevel);
        m_BarRoller?.Kill();
        m_LastExp = exp;
        if (Required is { } required)
        {
            m_ExpLabel.Text = $"{Math.Min(exp, required)}/{required}";
            m_ExpBar.SetWidth(FillOf(exp, required));
        }
        else
        {
            m_ExpLabel.SetKey("lvup_expmax");
            m_ExpBar.SetWidth(m_ExpBarSize.Width);
        }
    }

    float FillOf(int exp, int required) => Math.Min((float)exp / required, 1) * m_ExpBarSize.Width;

    void OnIconFly(object?[] args)
    {
        if (args[0] is not ItemIds.USEREXP) return;
        if (Required is { } required) Roll(required, m_LastExp);
        else Show(Own);
    }

    /// <summary>
    /// Fills the bar up to the level's goal at most. The rest shows after the level-up, which may have to wait until a box has been opened.
    /// </summary>
    void Roll(int required, int from)
    {
        m_BarRoller?.Kill();
        m_BarRoller = Tween.Value(() => m_ExpBar.Width, m_ExpBar.SetWidth, FillOf(Own, required), FillTime).SetEase(Ease.OutSine);
        m_BarRoller.Target = this;
        m_ExpLabel.GetComponent<NumberTextRoll>()!.RollTo(Math.Min(Own, required), "{0}/" + Text(required), Math.Min(from, required));
        m_LastExp = Own;
    }

    /// <summary>
    /// Starts the level-up when there is enough experience. If the server refuses, the next attempt comes with the next change of the player's data.
    /// </summary>
    public Promise? NextLevel()
    {
        if (!App.ModelManager.GetModel<UserModel>().IsExpEnough()) return null;
        var told = new Promise();
        m_Stage.Lock(FillTime + FullTime + 1);   // a second for the server's answer
        m_Stage.StartRoutine(LevelUp(told));
        return told;
    }

    IEnumerator LevelUp(Promise told)
    {
        for (float since = Time.Now; Time.Now - since < FullTime;)
        {
            yield return null;
            if (m_BarRoller is { IsActive: true } || App.MainUIBreakdown || !m_Stage.IsFree) since = Time.Now;
        }
        var model = App.ModelManager.GetModel<UserModel>();
        model.LevelUp().Then(() =>
        {
            Report([.. model.CurrentLevelUnlocks]);
            if (this.Alive()) ShowNewLevel(told);
        }, _ => told.Resolve());
    }

    void ShowNewLevel(Promise told)
    {
        Show(0);
        m_NewLevel.Text = Text(User.userLevel);
        var (words, sign) = LevelUnlockTarget.OpenedAt(User.userLevel).FirstOrDefault();
        m_Opened.Text = words ?? "";
        m_OpenedSign.Object.SetActive(sign != null);
        if (sign != null) m_OpenedSign.SetPicture(sign);
        App.EventManager.Fire("MainUI:NewLevel");
        App.AudioPlayer.PlaySound("game_levelup.ogg");
        m_LevelUpAnimator.PlayAndOnComplete("LevelUp", LevelLayer, 0, () =>
        {
            told.Resolve();
            if (this.Alive()) RunNextLevelProgressBar();
        });
    }

    /// <summary>Fills the bar for the next level, but without animation and sound if the page of a new badge already covers it.</summary>
    void RunNextLevelProgressBar()
    {
        if (Required is not { } required || !m_Stage.IsHomeStill)
        {
            Show(Own);
            return;
        }
        if (Own > 0) App.AudioPlayer.PlaySound("game_levelup_bar.ogg");
        Roll(required, 0);
    }

    static void Report(List<string> unlocks)
    {
        var dc = App.DCModel.CreateDcData<UserLevelUpDCData>();
        (dc.lastLevel, dc.restExp, dc.isMaxLevel) = (User.userLevel - 1, Own, Required == null);
        dc.unlocks = unlocks.ConvertAll(id => int.Parse(id, CultureInfo.InvariantCulture));
        App.DCModel.Send<UserLevelUpDCData>();
        UserModel.SubmitRoleData(App.ModelManager.GetModel<PlatUserModel>().Uid.ToString(CultureInfo.InvariantCulture),
            App.ModelManager.GetModel<ClientModel>().ChannelUserName, Text(User.userLevel), "levelUp");
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
