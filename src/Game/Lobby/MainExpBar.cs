using System.Globalization;
using QoCore.Dc;

/// <summary>Level and experience on the home page. When there is enough for the next level, the bar takes it.</summary>
public sealed class MainExpBar : Component
{
    const float FillTime = 0.9f;

    /// <summary>A full bar is seen for so long before the next level comes.</summary>
    const float FullTime = 0.4f;

    /// <summary>Of the page's animator: it is the whole page that makes room for a new level.</summary>
    const int LevelLayer = 1;

    /// <summary>The bar's full width, and its fill.</summary>
    public UiRect m_ExpBarSize = null!, m_ExpBar = null!;
    public Label m_ExpLabel = null!, m_Level = null!;
    public QOAnimator m_LevelUpAnimator = null!;

    /// <summary>The new level before the player, and what it has opened.</summary>
    public Label m_NewLevel = null!, m_Opened = null!;
    public Image m_OpenedSign = null!;

    /// <summary>What it shows, or will when it has been filled.</summary>
    int m_LastExp;
    float m_StillSince;
    Tween? m_BarRoller;
    bool m_WaitingLevelUp, m_IsShown;
    Action? m_AfterLevel;

    /// <summary>From the moment in which there is enough for a new level until it has been celebrated. Everything else waits.</summary>
    public bool Celebrates => m_IsShown || !m_WaitingLevelUp && App.ModelManager.GetModel<UserModel>().IsExpEnough();

    static ServerUserInfo User => App.GameDataManager.GetInfo<UserInfo>().ServerInfo;
    static int Own => App.ModelManager.GetModel<UserAssetModel>().OwnUserExp;

    static int? Required => App.ModelManager.GetModel<UserModel>().RequiredExp;

    protected override void OnEnable()
    {
        this.Hear("Gb:GuideOpenPage", UpdateExp);
        this.Hear("Mainui:IconFlyed", OnIconFly);
        Show(Own);
    }

    void UpdateExp(object?[] args)
    {
        if (args[0] is not nameof(MainUI)) return;
        int reward = App.ModelManager.GetModel<BattleRewardModel>().GetLastRewardExp();
        if (Required != null && reward >= 1 && Own >= reward) ReadyForAnimation(reward);
        else Show(Own);
    }

    /// <summary>The fight's experience is still to fly in, and the next level comes with it.</summary>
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

    /// <summary>It ends at the goal. What is more than that shows when the new level has had its moment, which may be after a crate.</summary>
    void Roll(int required, int from)
    {
        m_BarRoller?.Kill();
        m_BarRoller = Tween.Value(() => m_ExpBar.Width, m_ExpBar.SetWidth, FillOf(Own, required), FillTime).SetEase(Ease.OutSine);
        m_BarRoller.Target = this;
        m_ExpLabel.GetComponent<NumberTextRoll>()!.RollTo(Math.Min(Own, required), "{0}/" + Text(required), Math.Min(from, required));
        m_LastExp = Own;
    }

    /// <summary>Now, or when the new level has had its moment.</summary>
    public void AfterLevel(Action next)
    {
        if (Celebrates) m_AfterLevel += next;
        else next();
    }

    protected override void Update()
    {
        if (!Celebrates)
        {
            var next = m_AfterLevel;
            (m_AfterLevel, m_StillSince) = (null, Time.Now);
            next?.Invoke();
        }
        else if (m_IsShown || !IsHomeStill) m_StillSince = Time.Now;
        else if (Time.Now - m_StillSince >= FullTime) CheckLevelUp();
    }

    /// <summary>Nothing covers the player, nothing flies to its place, nobody tells him of something else, and he presses nothing: it would be covered.</summary>
    bool IsHomeStill => App.GameUIManager is { IsRootInFront: true, HasGainsToShow: false } && !App.MainUIBreakdown && Input.Touches.Count == 0
        && m_BarRoller is not { IsActive: true } && Object.GetComponentInParent<MainUI>() is not ({ HomeIsAway: true } or { IsComing: true })
        && Object.GetComponentInParent<MainUIBackPopQueue>() is not { HoldsLevel: true } && Object.GetComponentInParent<TaskTipPlayer>() is not { Playing: true };

    /// <summary>One level at a time. One that the server refuses isn't asked for again before the next fight.</summary>
    void CheckLevelUp()
    {
        var model = App.ModelManager.GetModel<UserModel>();
        m_WaitingLevelUp = m_IsShown = true;
        model.LevelUp().Then(() =>
        {
            m_WaitingLevelUp = false;
            Report([.. model.CurrentLevelUnlocks]);
            if (this.Alive()) ShowNewLevel();
        }, _ => m_IsShown = false);
    }

    void ShowNewLevel()
    {
        m_Level.Text = m_NewLevel.Text = Text(User.userLevel);
        var (words, sign) = LevelUnlockTarget.OpenedAt(User.userLevel).FirstOrDefault();
        m_Opened.Text = words ?? "";
        m_OpenedSign.Object.SetActive(sign != null);
        if (sign != null) m_OpenedSign.SetPicture(sign);
        App.EventManager.Fire("MainUI:NewLevel");
        App.AudioPlayer.PlaySound("game_levelup.ogg");
        m_BarRoller?.Kill();
        m_ExpBar.SetWidth(0);
        m_LevelUpAnimator.PlayAndOnComplete("LevelUp", LevelLayer, 0, () =>
        {
            m_IsShown = false;
            if (this.Alive()) RunNextLevelProgressBar();
        });
    }

    void RunNextLevelProgressBar()
    {
        if (Required is not { } required)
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
