using System.Globalization;

/// <summary>Flips through all portraits while an opponent is looked for, and then shows the one of the opponent who was found.</summary>
public class HeadMatching : Component
{
    const float UpdateTime = 0.2f;

    readonly List<Sprite> m_HeadImgs = [];
    Image m_HeadImg = null!;
    bool m_Matching;
    float m_UpdateTimer = UpdateTime;
    int m_ImgIndex;

    protected override void OnEnable()
    {
        m_HeadImg = GetComponent<Image>()!;
        SetImgs();
        m_Matching = true;
        this.Hear("Main:MatchSuccess", MatchSuccess);
        this.Hear("Battle:MatchSuccess", MatchSuccess);
    }

    protected override void OnDisable()
    {
        m_Matching = false;
        m_HeadImgs.Clear();
    }

    void SetImgs()
    {
        m_HeadImgs.Clear();
        foreach (var avatar in App.GameConfigManager.GetConfigObjList<TblAvatar>())
            if (avatar.index >= 1
                && App.GameResManager.GetInstSprite(GameEnum.GetAvatarIconPath(int.Parse(avatar.serverId,
                CultureInfo.InvariantCulture))) is { } head)
                m_HeadImgs.Add(head);
        m_ImgIndex = Chance.Range(0, m_HeadImgs.Count);
    }

    protected override void Update()
    {
        if (m_Matching && m_HeadImgs.Count > 0) ChangeImage();
    }

    void ChangeImage()
    {
        if ((m_UpdateTimer -= Time.Delta) > 0) return;
        m_HeadImg.Sprite = m_HeadImgs[m_ImgIndex];
        m_UpdateTimer = UpdateTime;
        m_ImgIndex = (m_ImgIndex + 1) % m_HeadImgs.Count;
    }

    void MatchSuccess(object?[] args)
    {
        m_Matching = false;
        m_HeadImg.SetHead(App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo.enemyAvatar);
    }
}
