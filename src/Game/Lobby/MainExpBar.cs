using System.Globalization;
using QoCore.Dc;

/// <summary>Level and experience on the home page. When there is enough for the next level, the bar takes it.</summary>
public sealed class MainExpBar : Component
{
    const float FillTime = 0.9f, CheckDelay = 1;

    /// <summary>The new level's badge comes forward, stays for a while, and goes back: as in its animation.</summary>
    const float ForwardTime = 0.3f, StayTime = 2.1f;

    /// <summary>The bar's full width, and its fill.</summary>
    public UiRect m_ExpBarSize = null!, m_ExpBar = null!;
    public Label m_ExpLabel = null!, m_Level = null!;
    public Animator m_LevelUpAnimator = null!;

    /// <summary>What the new level has opened.</summary>
    public Label m_Opened = null!;

    float m_LastExp;
    Tween? m_BarRoller;
    bool m_WaitingLevelUp, m_WaitingForHome, m_Asking;
    Sequence? m_Aside;

    /// <summary>From the moment in which a level is asked for until its badge is back.</summary>
    public bool Celebrates => m_Asking || m_Aside != null;

    static ServerUserInfo User => App.GameDataManager.GetInfo<UserInfo>().ServerInfo;
    static int Own => App.ModelManager.GetModel<UserAssetModel>().OwnUserExp;

    /// <summary>Null at the top level.</summary>
    static int? Required => TblUserLevel.FromUserLevel(App.GameConfigManager, User.userLevel + 1)?.UserExp;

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
        if (Required != null && reward >= 1 && Own >= reward)
        {
            ReadyForAnimation(reward);
            return;
        }
        Show(Own);
        this.After(0.5f, CheckLevelUp);
    }

    /// <summary>The fight's experience is still to fly in, and the next level comes with it.</summary>
    void ReadyForAnimation(int reward)
    {
        m_LastExp = Own - reward;
        Show(Own - reward);
    }

    void Show(int exp)
    {
        m_Level.Text = Text(User.userLevel);
        m_BarRoller?.Kill();
        if (Required is { } required)
        {
            m_ExpLabel.Text = $"{exp}/{required}";
            m_ExpBar.SetWidth(FillOf(exp, required));
        }
        else
        {
            m_ExpLabel.Text = App.LocalizeManager.GetText("lvup_expmax");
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

    void Roll(int required, float from)
    {
        m_BarRoller?.Kill();
        m_BarRoller = Tween.Value(() => m_ExpBar.Width, m_ExpBar.SetWidth, FillOf(Own, required), FillTime).SetEase(Ease.OutSine);
        m_BarRoller.Target = this;
        m_ExpLabel.GetComponent<NumberTextRoll>()!.RollTo(Own, "{0}/" + Text(required), (int)from);
        this.After(CheckDelay, CheckLevelUp);
    }

    /// <summary>One level at a time, and neither behind the page where a task has just paid for it nor under the word that the task is done.</summary>
    void CheckLevelUp()
    {
        m_Level.Text = Text(User.userLevel);
        var model = App.ModelManager.GetModel<UserModel>();
        if (m_WaitingLevelUp || m_WaitingForHome || !model.IsExpEnough()) return;
        if (!App.GameUIManager.IsRootInFront || Object.GetComponentInParent<TaskTipPlayer>() is { Playing: true })
        {
            m_WaitingForHome = true;
            this.After(0.3f, () =>
            {
                m_WaitingForHome = false;
                CheckLevelUp();
            });
            return;
        }
        m_WaitingLevelUp = m_Asking = true;
        model.LevelUp().Then(() =>
        {
            m_WaitingLevelUp = m_Asking = false;
            Report([.. model.CurrentLevelUnlocks]);
            if (this.Alive()) RunNextLevelProgressBar();
        }, _ => m_Asking = false);
    }

    void RunNextLevelProgressBar()
    {
        m_Opened.Text = string.Join(" ", LevelUnlockTarget.OpenedAt(User.userLevel));
        m_LevelUpAnimator.Play("LevelUp");
        ReachTheMiddle();
        App.EventManager.Fire("MainUI:PlayerWeaponLevelUp");   // he is as glad as about a better gun
        App.AudioPlayer.PlaySound("game_levelup.ogg");
        if (Own > 0) App.AudioPlayer.PlaySound("game_levelup_bar.ogg");
        m_Level.Text = Text(User.userLevel);
        if (Required is not { } required)
        {
            Show(Own);
            return;
        }
        m_ExpBar.SetWidth(0);
        Roll(required, 0);
    }

    /// <summary>On wide screens the figure stands farther away than the badge's animation goes.</summary>
    void ReachTheMiddle()
    {
        if (m_Aside != null) return;
        var canvas = App.GameobjectFind.Find("Canvas")!.GetComponent<Canvas>()!;
        var badge = m_LevelUpAnimator.Rect;
        var home = badge.AnchoredPosition;
        var middle = home + new Vector2((canvas.Rect.Width - canvas.ReferenceSize.X) / 2, 0);
        m_Aside = new Sequence { Target = this };
        m_Aside.Append(badge.AnchorTo(middle, ForwardTime).SetEase(Ease.OutQuad)).AppendInterval(StayTime)
            .Append(badge.AnchorTo(home, ForwardTime).SetEase(Ease.InOutSine)).OnComplete(() => m_Aside = null);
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
