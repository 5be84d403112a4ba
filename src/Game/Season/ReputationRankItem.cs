/// <summary>One row of a leaderboard: the player's place, how it has changed, his portrait, name and score.</summary>
public sealed class ReputationRankItem : Component
{
    public SceneObject? m_RankOrderObj, m_NewObj;
    public SceneObject m_Advance = null!, m_Retreat = null!;
    public Label m_RiseCountTxt = null!;
    public Image m_HeadIcon = null!;
    public SceneObject m_FirstRankObj = null!, m_SecondRankObj = null!, m_ThirdRankObj = null!, m_OtherRankObj = null!;
    public Label m_RankIndexTxt = null!, m_NameTxt = null!, m_ScoreTxt = null!;
    public Image m_BG = null!;

    /// <summary>A light behind the row. It is shown if the row is the player's own, in the leaderboard or below it.</summary>
    public SceneObject m_Mine = null!;

    /// <summary>The background of ordinary rows, and that of the first three.</summary>
    public List<Sprite> m_BGSprite = [];

    /// <summary>The light of the player's own row below the leaderboard, shown while he has a place. Null in all other rows.</summary>
    public SceneObject? m_SelfNode;

    /// <param name="index">The player's place, from 1; -1 if he isn't on the leaderboard.</param>
    public void SetData(PrestigeRank? data, int index)
    {
        if (data != null)
        {
            SetHead(data.avatar);
            m_ScoreTxt.Text = data.power == -1 ? "" : SeasonPage.Text(data.power);
            m_NameTxt.Text = data.name ?? "";
            m_Mine.SetActive(data.uid == App.ModelManager.GetModel<PlatUserModel>().Uid);
            SetRankOrder(index, index == -1 ? 0 : data.rankChange);
        }
        if (m_SelfNode != null) SetIndexSelf(index);
        else SetIndex(index);
    }

    public void SetHead(int avatar) => m_HeadIcon.SetHead(avatar);

    /// <param name="change">By how many places the player has moved; negative when he has risen. For a newcomer it equals his place.</param>
    public void SetRankOrder(int index, int change)
    {
        m_NewObj?.SetActive(change == index);
        m_RankOrderObj?.SetActive(change != index && change != 0);
        if (change == index || change == 0) return;
        m_RiseCountTxt.Text = SeasonPage.Text(-change);
        m_Advance.SetActive(change < 0);
        m_Retreat.SetActive(change > 0);
    }

    public void SetIndex(int index)
    {
        bool isMedal = index is >= 1 and <= 3;
        m_FirstRankObj.SetActive(index == 1);
        m_SecondRankObj.SetActive(index == 2);
        m_ThirdRankObj.SetActive(index == 3);
        m_OtherRankObj.SetActive(!isMedal);
        m_BG.Sprite = m_BGSprite[isMedal ? 1 : 0];
        if (!isMedal) m_RankIndexTxt.Text = SeasonPage.Text(index);
    }

    public void SetIndexSelf(int index)
    {
        m_SelfNode!.SetActive(index != -1);
        m_RankIndexTxt.Text = index == -1 ? "-" : SeasonPage.Text(index);
        if (index == -1) m_ScoreTxt.Text = "/";
    }
}
