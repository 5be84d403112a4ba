using System.Globalization;

public enum GetItemShowType { Shop, Battle }

public enum GetItemIconSize { Small, Large }

/// <summary>The cell of one reward: its icon and count, the coins for clothes that the player has already, and a mark if it's new for him.</summary>
public class GetItem : Component
{
    const string Frames = Assets.Root + "Textures/MainUI/Hq_";

    /// <summary>
    /// How far guns are moved on their stage, because the grip on which they stand is left of the picture's middle and reaches further down.
    /// </summary>
    static readonly Vector3 GunStands = new(14, 8, 0);

    public SceneObject? m_New, m_NewSmall, m_Books, m_ResIcon, m_CoinIcon, m_CoinParticle, m_CoinGotParticle;
    public Label? m_IncreaseLabel, m_AmountLabel, m_Label, m_ExpLabel, m_ResLabel, m_CoinLabel, m_GearLevelLabel;
    public Image? m_Icon1, m_Icon2, m_Frame, m_ExpIcon;
    public CanvasGroup? m_Content;

    /// <summary>The parent of the icon. It's moved for guns, so that they stand in the middle of the stage below them.</summary>
    public UiRect? m_Stand;

    /// <summary>The confetti for a new thing, with one state for each quality.</summary>
    public FrameEffect? m_Confetti;

    Gain? m_Data;
    GetItemShowType m_ShowType;
    bool m_GainResCloth;

    public bool IsFirstObtain { get; private set; }

    /// <summary>From 1, the usual quality, to 5.</summary>
    public int Quality { get; private set; } = 1;

    /// <summary>The coins that the player gets for clothes which he has already; else 0.</summary>
    public int GainCoin { get; private set; }

    /// <summary>Manuals or plans that came with a piece of clothing.</summary>
    public Gain? Books { get; set; }

    public string ItemId => m_Data?.id ?? "";

    public int Amount => m_Data?.count ?? 0;

    int Id => int.Parse(ItemId, CultureInfo.InvariantCulture);

    protected override void OnEnable()
    {
        HideInstruct();
        if (m_Data == null) return;
        if (m_ShowType == GetItemShowType.Battle) ShowSmallSize();
        else ShowInstruct();
    }

    public void SetData(Gain data, GetItemShowType showType)
    {
        m_Data = data;
        m_ShowType = showType;
        var drone = GameEnum.GetItemType(Id) == ItemClass.DRONE ? App.GameConfigManager.GetConfigValue<TblDroneProp>(data.id) : null;
        Show(m_GearLevelLabel, drone != null);
        if (drone != null && m_GearLevelLabel != null) m_GearLevelLabel.SetKey("reputation_lock_level_hit2", drone.level);
        RefreshIcon(data, showType == GetItemShowType.Battle ? GetItemIconSize.Small : GetItemIconSize.Large);
        var assets = App.ModelManager.GetModel<UserAssetModel>();
        IsFirstObtain = assets.IsFirstObtain(data.id);
        if (IsFirstObtain)
        {
            assets.UnRegisterFirstObtain(data.id);
            IsFirstObtain = GameEnum.GetItemType(Id) is not (ItemClass.RES or ItemClass.TREATURE);
        }
        ShowInstruct();
    }

    /// <summary>Shows the reward with its name, its amount and what comes with it: coins, manuals or plans.</summary>
    public void ShowInstruct()
    {
        if (m_Data == null) return;
        Show(m_Label, GameEnum.GetItemNameById(Id));
        m_CoinIcon?.SetActive(false);
        m_CoinParticle?.SetActive(false);
        m_ResIcon?.SetActive(false);
        m_New?.SetActive(IsFirstObtain);
        (GainCoin, Quality, m_GainResCloth) = (0, 1, false);
        switch (GameEnum.GetItemType(Id))
        {
            case ItemClass.CLOTHSET or ItemClass.CLOTHPART:
                PropUIInit();
                var cloth = Cloth(Id);
                StandAt(cloth is TblClothPart { type: ClothPartType.Weapon } ? GunStands : default);
                Quality = (cloth?.rarity ?? 0) + 1;
                ShowCloth(cloth?.GetCoin(IsFirstObtain) ?? 0);
                ShowBooks();
                break;
            case ItemClass.RES:
                Show(m_IncreaseLabel, "+" + Text(Amount));
                Show(m_AmountLabel, false);
                Show(m_ExpLabel, false);
                Show(m_ResLabel, false);
                break;
            default:
                PropUIInit();
                Show(m_ExpLabel, false);
                break;
        }
        m_Frame?.SetPicture($"{Frames}{Quality}.png");
    }

    /// <summary>Returns what the tables say about a piece or a set of clothes.</summary>
    public static ClothGain? Cloth(int id) => GameEnum.GetItemType(id) == ItemClass.CLOTHSET
        ? App.GameConfigManager.GetConfigValue<TblClothSet>(Text(id))
        : App.GameConfigManager.GetConfigValue<TblClothPart>(Text(id));

    /// <summary>Shows the count as "x5"; for a single thing it stays empty.</summary>
    public void PropUIInit()
    {
        Show(m_IncreaseLabel, false);
        Show(m_AmountLabel, Amount > 1 ? "x" + Text(Amount) : "");
    }

    public void ShowCloth(int coin)
    {
        GainCoin = coin;
        m_GainResCloth = coin >= 1;
        m_ResIcon?.SetActive(m_GainResCloth);
        Show(m_ResLabel, m_GainResCloth);
        if (!m_GainResCloth)
        {
            m_CoinIcon?.SetActive(false);
            return;
        }
        Show(m_ResLabel, App.LocalizeManager.GetText("ui_reward_owned", coin));
        if (m_CoinLabel != null) m_CoinLabel.Text = "+" + Text(coin);
    }

    void ShowBooks()
    {
        m_Books?.SetActive(Books != null);
        if (Books == null) return;
        int id = int.Parse(Books.id, CultureInfo.InvariantCulture);
        Show(m_ExpLabel, App.LocalizeManager.GetText("cloth_ui_exp1", GameEnum.GetItemNameById(id), Books.count));
        m_ExpIcon?.SetPicture(GameEnum.GetItemIconPathS(id));
    }

    public void HideInstruct()
    {
        foreach (var label in (Label?[])[m_IncreaseLabel, m_AmountLabel, m_Label, m_ExpLabel]) Show(label, false);
        foreach (var part in (SceneObject?[])[m_New, m_NewSmall, m_Books, m_CoinIcon, m_CoinGotParticle]) part?.SetActive(false);
        m_ResIcon?.SetActive(GainCoin > 0);
    }

    /// <summary>Shows the reward without words, where several rewards are shown together.</summary>
    public void ShowSmallSize()
    {
        if (m_Data == null) return;
        foreach (var label in (Label?[])[m_Label, m_ExpLabel, m_GearLevelLabel]) Show(label, false);
        m_New?.SetActive(false);
        m_ResIcon?.SetActive(false);
        m_NewSmall?.SetActive(IsFirstObtain);
        StandAt(default);
        m_CoinIcon?.SetActive(GainCoin >= 1);
        if (GainCoin >= 1)
        {
            Show(m_IncreaseLabel, false);
            Show(m_AmountLabel, false);
        }
        RefreshIcon(m_Data, GetItemIconSize.Small);
    }

    public void RefreshIcon(Gain data, GetItemIconSize size)
    {
        string path = IconPath(data, size);
        if (m_Icon1 != null) m_Icon1.Enabled = true;   // the last reward that flew away has hidden it
        m_Icon1?.SetPicture(path, nativeSize: true);
        m_Icon2?.SetPicture(path, nativeSize: true);
    }

    static string IconPath(Gain data, GetItemIconSize size)
    {
        int id = GameEnum.GetIconId(int.Parse(data.id, CultureInfo.InvariantCulture));
        return size == GetItemIconSize.Large ? GameEnum.GetItemIconPathXL(id) : GameEnum.GetItemIconPathS(id);
    }

    /// <summary>Loads the large picture of a reward that will soon be shown, because that takes some frames.</summary>
    public static void Expect(Gain data) => App.GameResManager.GetInstSprite(IconPath(data, GetItemIconSize.Large));

    public void AddCount(int add)
    {
        if (m_Data == null) return;
        m_Data.count += add;
        Show(m_IncreaseLabel, "+" + Text(Amount));
    }

    /// <summary>Lets the thing fly to its place in the lobby. For money, experience and stars, small icons fly there instead.</summary>
    public void FlyOut(int item, int amount, Action landed)
    {
        PlayFlyOut();
        App.GameUIManager.FlyItem(item, Rect, amount, _ => landed(), GameUIFlyParams.Pay, m_Icon1);
        if (m_Icon1 != null) m_Icon1.Enabled = FlyTargets.Rains(item);
    }

    public void PlayFlyOut()
    {
        m_CoinIcon?.SetActive(false);
        GetComponent<Animator>()?.SetTrigger("Fly" + Text(Quality));
        GetComponent<QOAnimator>()?.Play("FlyReady");
        if (m_GainResCloth) m_CoinGotParticle?.SetActive(true);
    }

    public void PlayParticle()
    {
        if (m_GainResCloth) m_CoinParticle?.SetActive(true);
        if (IsFirstObtain) m_Confetti?.Play("New" + Text(Quality));
    }

    /// <summary>Hides the cell, but leaves it in its place.</summary>
    public void PreHide() => SetVisible(false);

    public void EnableAni() => SetVisible(true);

    void SetVisible(bool visible)
    {
        if (GetComponent<Animator>() is { } animator) animator.Enabled = visible;
        if (m_Content != null) m_Content.Alpha = visible ? 1 : 0;
    }

    void StandAt(Vector3 place)
    {
        if (m_Stand != null) m_Stand.LocalPosition = place;
    }

    static void Show(Label? label, bool visible) => label?.Object.SetActive(visible);

    static void Show(Label? label, string text)
    {
        if (label == null) return;
        label.Text = text;
        label.Object.SetActive(true);
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
