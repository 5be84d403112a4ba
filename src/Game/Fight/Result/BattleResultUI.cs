/// <summary>
/// The base of the three result pages: won, lost and draw. It shows both players and the rewards, and has the buttons that lead to the graphs and
/// home.
/// </summary>
public abstract class BattleResultUI : BaseUI
{
    protected const string Pages = Assets.Root + "Prefabs/Battle/UI/";
    const string Graphs = Assets.Root + "Prefabs/Battle/UI/ResultGraphs.prefab";

    public BattleResultUICell m_SelfCell = null!, m_EnemyCell = null!;
    public SceneObject m_BtnOpenGraph = null!;
    public Transform m_GraphParent = null!;
    public BattleResultRewardBar m_RewardBar = null!;

    /// <summary>Holds a kind word for a player who hasn't won, or what the ducks of the shooting range say.</summary>
    public SceneObject? m_Says;
    public Label? m_SaysText;

    protected abstract string PagePath { get; }

    protected BattleWorldView? m_WorldView { get; private set; }

    /// <summary>Whether the fight was at the shooting range. It has no opponent to compare with, and no rewards but the hats.</summary>
    protected static bool IsRange => WorldRoot.Instance.FightWorld?.BattleType == BattleType.kPvE;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive([]);
        m_WorldView = param is [BattleWorldView view, ..] ? view : null;
        if (m_WorldView == null) return;
        if (!IsRange) App.ModelManager.GetModel<BattleRewardModel>().SeeEnd();
        var world = m_WorldView.World;
        if (world.GetPlayer(world.SelfUserId) is { } self) m_SelfCell.RefreshWithData(self);
        if (IsRange) m_EnemyCell.ShowRange();
        else if (world.GetPlayer(world.EnemyUserId) is { } enemy) m_EnemyCell.RefreshWithData(enemy);
        ShowGun(world);
        string words = IsRange ? RangeWords(world) : App.ModelManager.GetModel<BattleRewardModel>().GetNoRewardTip();
        m_Says?.SetActive(words.Length > 0);
        if (m_SaysText != null) m_SaysText.Text = words;
        m_RewardBar.Object.SetActive(false);
        m_BtnOpenGraph.SetActive(!IsRange && App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel >= BattleWorldConfig.EnableGraphUserLevel);
    }

    /// <summary>What the ducks of the shooting range say.</summary>
    protected virtual string RangeWords(BattleModel world) => App.LocalizeManager.GetText("ui_range_lost");

    /// <summary>How many hats of the shooting range the player got back.</summary>
    protected static (int Back, int All) Hats(BattleModel world)
    {
        var level = world.m_BattleLevelInfo;
        int all = level.oCollGoals?.Values.Sum() ?? 0;
        return (all - (level.collGoals?.Values.Sum() ?? 0), all);
    }

    /// <summary>Shows the winner's gun. Does nothing on a draw.</summary>
    protected virtual void ShowGun(BattleModel world) { }

    public void PlayRewardBarOpen()
    {
        if (IsRange) return;
        m_RewardBar.Object.SetActive(true);
        m_RewardBar.PlayeOpen();
    }

    protected override void OnClick(Button button)
    {
        if (button.Object.Name == "BtnClose") Leave();
        else if (button.Object.Name == "BtnOpenGraph" && m_WorldView != null)
            OpenGraphs(ResultGraph.GraphData.CreateFromBattleModel(m_WorldView.World));
    }

    void Leave()
    {
        if (WorldRoot.Instance.FightWorld is { } fight) fight.FightBackToMainScene();
        else App.GameUIManager.PopPage(PagePath);
    }

    void OpenGraphs(ResultGraph.GraphData data)
    {
        if (m_GraphParent.ChildCount == 0) App.GameResManager.GetInstGameObject(Graphs)?.Transform.SetParent(m_GraphParent, keepWorld: false);
        if (m_GraphParent.ChildCount > 0) m_GraphParent.GetChild(0).Object.GetComponent<BattleResultGraphs>()!.OpenWithData(data);
    }
}

[Serializable]
public class BattleResultUICell
{
    const int NameLength = 16;

    /// <summary>The name of each gun's object on the result pages, by the gun's id.</summary>
    public static Dictionary<string, string> WEAPON_TYPES =>
        App.GameConfigManager.GetConfigObjList<TblWeaponData>().ToDictionary(gun => gun.serverId, gun => gun.resFolder.ToLowerInvariant());

    public Label m_TxtName = null!;
    public Image m_Head = null!;
    public RankIcon m_RankIcon = null!;

    /// <summary>Shows the ducks of the shooting range in the opponent's place.</summary>
    public void ShowRange()
    {
        m_TxtName.SetKey("ui_lobby_range");
        m_Head.SetPicture(Assets.Root + "PvE/Figures/duck/portrait.png");
        m_RankIcon.Object.SetActive(false);
    }

    public void RefreshWithData(BattlePlayer playerData)
    {
        m_RankIcon.Object.SetActive(true);
        m_TxtName.Text = StringUtil.TruncateString(playerData.nickName, NameLength);
        m_Head.SetHead(playerData.stagePlayerConfig.avatar);
        m_RankIcon.SetData(App.GameConfigExt.GetPrestigeLevelConfByStar(playerData.stagePlayerConfig.prestigeStar).serverId, effect: false,
            showNum: true, power: -1);
    }
}
