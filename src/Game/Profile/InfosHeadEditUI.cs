using System.Globalization;
using QoCore.Dc;

/// <summary>The panel on which the player chooses his portrait. Some portraits must be earned first.</summary>
public sealed class InfosHeadEditUI : Component
{
    const int Columns = 4;
    const float Top = 15, RowHeight = 139;

    public HeadButtonItem m_HeadItemClass = null!;
    public UiRect m_HeadContainer = null!;

    RowPool<HeadButtonItem>? m_Items;
    int m_selectedId;

    static int Current => App.GameDataManager.GetInfo<UserInfo>().ServerInfo.avatar;

    protected override void OnEnable()
    {
        m_selectedId = Current;
        App.DCModel.CreateDcData<UserInfosAvatarModifyDCData>().oldAvatar = m_selectedId;
        App.DCModel.Send<UserInfosAvatarModifyDCData>();
        InitList();
        this.Hear("InfosUI:HeadSelected", OnSelected);
    }

    void InitList()
    {
        var heads = App.GameConfigManager.GetConfigObjList<TblAvatar>().Where(head => head.index >= 1).OrderBy(head => head.index).ToList();
        m_HeadContainer.SetHeight(Top + (heads.Count + Columns - 1) / Columns * RowHeight);
        m_Items ??= new(m_HeadItemClass);
        m_Items.Clear();
        foreach (var head in heads) m_Items.Next().SetData(head);
    }

    void OnSelected(object?[] args)
    {
        foreach (var item in m_Items!.Shown) item.Cancel();
        var chosen = (HeadButtonItem)args[0]!;
        chosen.Select();
        m_selectedId = int.Parse(chosen.Data.serverId, CultureInfo.InvariantCulture);
    }

    public void SaveAndClose()
    {
        if (m_selectedId != Current) App.ModelManager.GetModel<UserModel>().SelectHead(m_selectedId);
    }
}

/// <summary>A portrait to choose; grey as long as it's locked.</summary>
public sealed class HeadButtonItem : Component
{
    const float GreySaturation = 0.1f;

    public SceneObject m_SelectFrame = null!, m_Lock = null!;
    public Image m_HeadImage = null!;

    bool m_Locked;

    public TblAvatar Data { get; private set; } = null!;

    protected override void Awake() => GetComponent<Button>()!.Click.Add(OnClick);

    public void SetData(TblAvatar data)
    {
        Data = data;
        m_HeadImage.SetHead(int.Parse(data.serverId, CultureInfo.InvariantCulture));
        bool inUse = data.serverId == App.GameDataManager.GetInfo<UserInfo>().ServerInfo.avatar.ToString(CultureInfo.InvariantCulture);
        m_SelectFrame.SetActive(inUse);
        ConditionJudge(inUse);
    }

    /// <summary>The server's list says which portraits are unlocked. If there is no list, the portrait's own condition decides.</summary>
    void ConditionJudge(bool isUsing)
    {
        m_Locked = !isUsing && (App.GameDataManager.GetInfo<AvatarInfo>().ServerInfo?.avatarList is { } open
            ? !open.Contains(int.Parse(Data.serverId, CultureInfo.InvariantCulture))
            : Reached < Data.value);
        m_HeadImage.Object.GetOrAddComponent<UI_SaturationMaterial>().Saturation = m_Locked ? GreySaturation : 1;
        m_Lock.SetActive(m_Locked);
    }

    int Reached => Data.type switch
    {
        EnumDefine.HeadCondition.USER_LEVELUP => App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel,
        EnumDefine.HeadCondition.PVP_WIN => App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.pvpWinCnt,
        _ => int.MaxValue,
    };

    void OnClick()
    {
        if (!m_Locked) App.EventManager.Fire("InfosUI:HeadSelected", this);
        else if (Data.type == EnumDefine.HeadCondition.USER_LEVELUP) Toast("head_level_need");
        else if (Data.type == EnumDefine.HeadCondition.PVP_WIN) Toast("head_win_need");
    }

    void Toast(string key)
    {
        App.AudioPlayer.PlaySound("game_denied.ogg");
        App.GameUIManager.ShowToast(App.LocalizeManager.GetText(key, Data.value), atTop: true);
    }

    public void Cancel()
    {
        ConditionJudge(false);
        m_SelectFrame.SetActive(false);
    }

    public void Select() => m_SelectFrame.SetActive(true);
}
