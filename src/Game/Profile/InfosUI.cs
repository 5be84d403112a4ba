using System.Globalization;
using QoCore.Dc;

/// <summary>The page with the player's profile. It has one panel for what he has reached, one for his name and one for his portrait.</summary>
public sealed class InfosUI : BaseUI
{
    const string Path = Assets.Root + "Prefabs/Main/UI/InfosUI.prefab";
    const float EXP_MAX_WIDTH = 339;
    const int MaxShownName = 16;

    public Label m_NickLabel = null!, m_IDText = null!, m_winCount = null!, m_EquipValue = null!, m_LevelLabel = null!, m_ExpLabel = null!;
    public UiRect m_ExpBar = null!;
    public Image m_ImgAvatar = null!;
    public SceneObject m_Panel = null!, m_HeadEditPanel = null!, m_NameEditPanel = null!;
    public QOButton m_HeadButton = null!;

    /// <summary>The panel that is open now. Another one may still be closing.</summary>
    SceneObject m_Shown = null!;

    static UserModel User => App.ModelManager.GetModel<UserModel>();

    static ServerUserInfo Info => App.GameDataManager.GetInfo<UserInfo>().ServerInfo;

    static string Uid => App.ModelManager.GetModel<PlatUserModel>().Uid.ToString(CultureInfo.InvariantCulture);

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        m_Shown = m_Panel;
        foreach (var panel in new[] { m_Panel, m_HeadEditPanel, m_NameEditPanel }) panel.SetActive(panel == m_Shown);
        m_HeadButton.Interactable = true;
    }

    protected override void OnEnable()
    {
        this.Hear("User:InfoChanged", UpdateNickName);
        UpdateNickName([]);
        UpdateInfos();
        App.DCModel.CreateDcData<UserInfosShowDCData>()
            .SetData(User.NickName, Info.avatar.ToString(CultureInfo.InvariantCulture),
            App.ModelManager.GetModel<UserAssetModel>().OwnUserExp,
            App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.pvpWinCnt, App.ModelManager.GetModel<EquipModel>().EquipLevelTotal());
        App.DCModel.Send<UserInfosShowDCData>();
    }

    protected override Promise WillOpen(object?[] param) => AwaitPlayAnimation("Open");

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    void UpdateNickName(object?[] args)
    {
        string name = User.NickName;
        m_NickLabel.Text = name.Length > MaxShownName ? name[..MaxShownName] : name;
        m_IDText.Text = Uid;
        m_ImgAvatar.SetHead(Info.avatar);
    }

    void UpdateInfos()
    {
        m_LevelLabel.Text = Info.userLevel.ToString(CultureInfo.InvariantCulture);
        int owned = App.ModelManager.GetModel<UserAssetModel>().OwnUserExp;
        var next = TblUserLevel.FromUserLevel(App.GameConfigManager, Info.userLevel + 1);
        m_ExpLabel.Text = next == null ? App.LocalizeManager.GetText("lvup_expmax") : $"{owned}/{next.UserExp}";
        m_ExpBar.SetWidth(next == null ? EXP_MAX_WIDTH : MathF.Min((float)owned / next.UserExp, 1) * EXP_MAX_WIDTH);
        m_winCount.Text = App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.pvpWinCnt.ToString(CultureInfo.InvariantCulture);
        m_EquipValue.Text = App.ModelManager.GetModel<EquipModel>().EquipLevelTotal().ToString(CultureInfo.InvariantCulture);
    }

    protected override void OnClick(Button button)
    {
        switch (button.Object.Name)
        {
            case "BtnQuit": App.GameUIManager.PopPage(Path); break;
            case "BtnCopy": App.GameUIManager.Copy(Uid); break;
            case "BtnHead": OpenSelectHead(); break;
            case "BtnName": OpenSelectName(); break;
            case "BtnHeadSave":
                m_HeadEditPanel.GetComponent<InfosHeadEditUI>()!.SaveAndClose();
                BackFromHeadEdit();
                break;
            case "BtnHeadBack": BackFromHeadEdit(); break;
            case "BtnNameSave": m_NameEditPanel.GetComponent<InfosNameEditUI>()!.ConfirmEdit(); break;
            case "BtnNameBack": BackFromNameEditCancel(); break;
        }
    }

    public void OpenSelectHead()
    {
        m_HeadButton.Interactable = false;
        User.GetHeads().Then(_ => Switch(m_Panel, m_HeadEditPanel), _ => m_HeadButton.Interactable = true);
    }

    public void OpenSelectName()
    {
        if (User.IsEditNameInCD())
        {
            long left = (Info.changeNameCd - App.TimeManager.HttpLocalMilliTimeStamp) / 1000;
            App.GameUIManager.ShowToast(ServerError.Text(Codes.NameTooSoon) + " " + App.LocalizeManager.GetText("name_edit_again", TextUtil.Duration(left)));
        }
        else Switch(m_Panel, m_NameEditPanel);
    }

    public void BackFromHeadEdit()
    {
        m_HeadButton.Interactable = true;
        Switch(m_HeadEditPanel, m_Panel);
    }

    public void BackFromNameEdit() => Switch(m_NameEditPanel, m_Panel);

    public void BackFromNameEditCancel()
    {
        var report = App.DCModel.CreateDcData<UserInfosNameModifyResultDCData>();   // a pooled record, so its old values must be replaced
        (report.newName, report.result) = ("", NameModifyResult.Cancel);
        App.DCModel.Send<UserInfosNameModifyResultDCData>();
        BackFromNameEdit();
    }

    /// <summary>
    /// Changes the panel, unless <paramref name="from"/> isn't the open one any more: its buttons can still be pressed while it closes, and the list
    /// of portraits may come late.
    /// </summary>
    void Switch(SceneObject from, SceneObject to)
    {
        if (!IsShow || from != m_Shown) return;
        m_Shown = to;
        from.GetComponent<QOAnimator>()!.PlayAndOnComplete("Close", () => from.SetActive(from == m_Shown));
        to.SetActive(true);
        to.GetComponent<QOAnimator>()!.Play("Open");
    }
}
