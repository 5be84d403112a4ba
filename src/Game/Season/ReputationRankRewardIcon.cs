using QoCore.Dc;

/// <summary>The icon of something that a level gives or unlocks. A tap on gear shows its details.</summary>
public sealed class ReputationRankRewardIcon : Component
{
    const string DetailPage = Assets.Root + "Prefabs/Main/UI/PropDetailPopUpUI.prefab",
        Boxes = Assets.Root + "Textures/ReputationUI/SW_ranklist_box_";

    public Image m_Icon = null!;
    public Label? m_Num, m_Name;
    public Image? m_Bg;

    int m_ItemId;

    protected override void OnEnable()
    {
        if (GetComponent<QOButton>() is { } button) this.Hear(button.Click, OnClick);
    }

    public void SetData(string id, int count)
    {
        m_ItemId = SeasonPage.Number(id);
        m_Icon.SetPicture(GameEnum.GetItemIconPathS(m_ItemId));
        if (m_Num != null) m_Num.Text = "x" + SeasonPage.Text(count);
        m_Name?.SetKey($"name_{id}");
        SetDroneBg();
    }

    public void SetDroneBg()
    {
        if (m_Bg == null || App.GameConfigManager.GetConfigValue<TblPropertyData>(m_ItemId) is not { } gear) return;
        m_Bg.SetPicture($"{Boxes}{(GameEnum.GetItemType(gear.lvStartId) == ItemClass.DRONE ? "02" : "01")}.png");
    }

    void OnClick()
    {
        if (GameEnum.GetItemType(m_ItemId) == ItemClass.RES) return;
        SeasonPage.Tell(ReputationUIDCType.kRankTips);
        App.GameUIManager.PushPage(DetailPage, m_ItemId);
    }
}
