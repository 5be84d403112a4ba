using System.Globalization;

/// <summary>The versus page. It shows for a second who fights whom, before the fight begins.</summary>
public class BattleVsUI : BaseUI
{
    /// <summary>The largest difference in strength that counts as equal. The next stronger machine opponent differs by just as much.</summary>
    const int Equal = 45;

    public Label m_TxtSelfName = null!, m_TxtEnemyName = null!, m_TxtEnemyPower = null!;

    /// <summary>Says whether the opponent is stronger than the player, whose own strength isn't shown.</summary>
    public Label m_TxtEnemyPowerSays = null!;
    public Image m_ImgSelfAvatar = null!, m_ImgHeadAdd = null!, m_ImgEnemyAvatar = null!, m_ImgEnemyHeadAdd = null!;
    public RankIcon m_RankSelf = null!, m_RankEnemy = null!;

    /// <summary>The banners "go" and "versus".</summary>
    public SceneObject m_GoObj = null!, m_VsObj = null!;

    /// <summary>
    /// The picture of the loading page. It stays until the two halves of the versus page have met, so that the empty street isn't seen.
    /// </summary>
    public SceneObject m_Tram = null!;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        var fight = WorldRoot.Instance.FightWorld!;
        var world = fight.BattleModel;
        m_Tram.SetActive(fight.BattleType != BattleType.kBrawl && fight.EntranceType != BattleEnteranceType.FightAgain);
        if (world.GetPlayer(world.SelfUserId) is { } self) Show(self, m_TxtSelfName, m_ImgSelfAvatar, m_ImgHeadAdd, m_RankSelf);
        if (world.GetPlayer(world.EnemyUserId) is { } enemy)
        {
            Show(enemy, m_TxtEnemyName, m_ImgEnemyAvatar, m_ImgEnemyHeadAdd, m_RankEnemy);
            int power = App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo.enemyStrengthScore;
            m_TxtEnemyPower.Text = power.ToString(CultureInfo.InvariantCulture);
            m_TxtEnemyPowerSays.SetKey(Compare(power, App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.power));
        }
        else
        {
            m_TxtEnemyName.Text = "Unknown";
            m_TxtEnemyPower.Text = "N/A";
            m_TxtEnemyPowerSays.Text = "";
            m_ImgEnemyAvatar.Sprite = null;
        }
        m_GoObj.SetActive(false);
        m_VsObj.SetActive(true);
    }

    static string Compare(int enemy, int self) =>
        Math.Abs(enemy - self) <= Equal ? "ui_versus_equal" : enemy > self ? "ui_versus_stronger" : "ui_versus_weaker";

    static void Show(BattlePlayer player, Label name, Image head, Image headCopy, RankIcon rank)
    {
        name.Text = player.nickName;
        string picture = GameEnum.GetAvatarIconPathXL(player.stagePlayerConfig.avatar);
        head.SetPicture(picture);
        headCopy.SetPicture(picture);
        rank.SetData(App.GameConfigExt.GetPrestigeLevelConfByStar(player.stagePlayerConfig.prestigeStar).serverId, effect: false,
            showNum: true, power: -1);
    }

    protected override Promise WillOpen(object?[] param)
    {
        // The tram goes on from where it was on the loading page.
        if (m_Tram.ActiveSelf && App.GameUIManager.GetCachedUI(FightPages.Loading) is BattleEnteringUI ride)
            m_Tram.GetComponentInChildren<Animator>()?.Advance(ride.Lasted);
        return AwaitPlayAnimation("VS");
    }

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Go");

    // Called by the animation "Go" when the halves of the page begin to part, because the light in which the opponent appears is seen between them.
    void CallOpponent() => WorldRoot.Instance.FightWorld?.BattleView.Opponent?.PlaySpawn();
}
