using System.Globalization;

/// <summary>Who fights whom, for a second before it begins.</summary>
public class BattleVsUI : BaseUI
{
    public Label m_TxtSelfName = null!, m_TxtEnemyName = null!, m_TxtEnemyPower = null!;
    public Image m_ImgSelfAvatar = null!, m_ImgHeadAdd = null!, m_ImgEnemyAvatar = null!, m_ImgEnemyHeadAdd = null!;
    public RankIcon m_RankSelf = null!, m_RankEnemy = null!;

    /// <summary>The banners "go" and "versus".</summary>
    public SceneObject m_GoObj = null!, m_VsObj = null!;

    /// <summary>What the loading page has shown, until the halves have met: the empty street isn't seen in between.</summary>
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
            m_TxtEnemyPower.Text = App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo.enemyStrengthScore.ToString(CultureInfo.InvariantCulture);
        }
        else
        {
            m_TxtEnemyName.Text = "Unknown";
            m_TxtEnemyPower.Text = "N/A";
            m_ImgEnemyAvatar.Sprite = null;
        }
        m_GoObj.SetActive(false);
        m_VsObj.SetActive(true);
    }

    static void Show(BattlePlayer player, Label name, Image head, Image headCopy, RankIcon rank)
    {
        name.Text = player.nickName;
        string picture = GameEnum.GetAvatarIconPathXL(player.stagePlayerConfig.avatar);
        head.SetPicture(picture);
        headCopy.SetPicture(picture);
        rank.SetData(App.GameConfigExt.GetPrestigeLevelConfByStar(player.stagePlayerConfig.prestigeStar).serverId, effect: false,
            showNum: true, power: -1);
    }

    protected override Promise WillOpen(object?[] param) => AwaitPlayAnimation("VS");

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Go");
}
