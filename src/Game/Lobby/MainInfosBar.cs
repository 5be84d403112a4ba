/// <summary>The player's name and portrait. A click opens the profile.</summary>
public sealed class MainInfosBar : Component
{
    const string ProfilePage = Assets.Root + "Prefabs/Main/UI/InfosUI.prefab";

    public Label m_NickLabel = null!;
    public Image m_ImgAvatar = null!;

    protected override void Awake() => GetComponent<Button>()?.Click.Add(OpenInfoPanel);

    protected override void OnEnable()
    {
        SetPersonInfo([]);
        this.Hear("User:InfoChanged", SetPersonInfo);
    }

    public void OpenInfoPanel() => App.GameUIManager.PushPage(ProfilePage);

    void SetPersonInfo(object?[] args)
    {
        m_NickLabel.Text = App.ModelManager.GetModel<UserModel>().NickName;
        m_ImgAvatar.SetHead(App.GameDataManager.GetInfo<UserInfo>().ServerInfo.avatar);
    }
}

/// <summary>Shows the number of the loadout set in use, and the player's gun.</summary>
public sealed class MainGearSetBtn : Component
{
    public Label m_Label = null!;
    public Image m_Gun = null!;

    protected override void OnEnable()
    {
        Refresh([]);
        this.Hear("User:InfoChanged", Refresh);
        this.Hear("MainUI:BtnAlterCloth", Refresh);   // the gun may have a new look
    }

    void Refresh(object?[] args)
    {
        var user = App.GameDataManager.GetInfo<UserInfo>().ServerInfo;
        m_Label.SetKey("gear_setup_btn", user.equipSetId + 1);
        m_Gun.SetPicture(GameEnum.GetGunPath(App.ModelManager.GetModel<DressModel>().GetWeaponClothPartId(user.weaponId)));
    }
}
