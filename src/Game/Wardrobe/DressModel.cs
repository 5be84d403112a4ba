using System.Globalization;

/// <summary>
/// The player's outfit. Changes are kept on the device until the server has them; see DressModel.Upload.cs, and DressModel.Tree.cs for the
/// wardrobe's lists.
/// </summary>
public partial class DressModel : BaseModel
{
    UserInfo m_UserInfo = null!;
    ClothListInfo m_ClothListInfo = null!;
    WeaponListInfo m_WeaponListInfo = null!;

    /// <summary>What the avatars of lobby and wardrobe wear.</summary>
    public PlayerDressUpData OriginDressData { get; set; } = null!;

    ServerUserInfo User => m_UserInfo.ServerInfo;

    public override void InitData()
    {
        var data = App.GameDataManager;
        m_UserInfo = data.GetInfo<UserInfo>();
        m_ClothListInfo = data.GetInfo<ClothListInfo>();
        m_WeaponListInfo = data.GetInfo<WeaponListInfo>();
        OriginDressData = new();
        LoadLocalStorage();
        bool owned = OwnsServerOutfit(), changed = !owned || LocalStorage.HasUnsavedParts;
        if (!owned) WearFirstOutfit();
        if (LocalStorage.HasUnsavedParts) LoadUnsavedClothData();
        if (owned || LocalStorage.HasUnsavedParts)
        {
            OriginDressData.PutOnClothParts(User.clothpart ?? []);
            OriginDressData.PutOnClothSet(User.clothset);
        }
        if (CheckSwitchBackGunSkin() || changed)
        {
            SaveCurrentClothParts();
            LoadUnsavedClothData();
        }
        BuildTree();
    }

    public override void InfoChange(object?[] obj) { }

    /// <summary>A new player has none yet.</summary>
    bool OwnsServerOutfit()
    {
        if (User.clothpart is not { Count: > 0 } parts) return false;
        var set = App.GameConfigManager.GetConfigValue<TblClothSet>(User.clothset);
        if (set != null && m_ClothListInfo.GetClothPart(User.clothset) == null) return false;
        return parts.TrueForAll(id =>
            m_ClothListInfo.GetClothPart(id) != null || set != null && set.partList.Contains(id.ToString(CultureInfo.InvariantCulture)));
    }

    void WearFirstOutfit()
    {
        foreach (var part in App.GameConfigExt.GetInitClothParts())
            if (part != null) OriginDressData.PutOnClothPart(part);
        if (m_WeaponListInfo.GetOne(User.weaponId) is { } gun
            && TblWeaponLevel.FromWeaponSid(App.GameConfigManager, gun.weaponId, gun.weaponLevel) is { } level)
            PutOnClothPart(level.clothPartId);
    }

    /// <summary>Faces have the colour of the skin that is worn.</summary>
    public string IconOf(int id, bool isLarge = false)
    {
        int skin = OriginDressData.GetClothPart((int)ClothPartType.Skin);
        bool isFace = App.GameConfigManager.GetConfigValue<TblClothPart>(id) is { type: ClothPartType.Face };
        return isFace && skin > 0 && App.GameConfigExt.GetBasicConfByType((int)ClothPartType.Skin) is { } first && Id(first.basicId) != skin
            ? isLarge ? GameEnum.GetFaceIconPathL(id, skin) : GameEnum.GetFaceIconPathS(id, skin)
            : isLarge ? GameEnum.GetItemIconPathL(id) : GameEnum.GetItemIconPathS(id);
    }

    public void PutOnClothPart(string id) => PutOnClothPart(int.Parse(id, CultureInfo.InvariantCulture));

    public void PutOnClothPart(int id)
    {
        if (App.GameConfigManager.GetConfigValue<TblClothPart>(id) is { } part) PutOnClothPart(part);
    }

    /// <summary>A gun's skin stays with the gun.</summary>
    public void PutOnClothPart(TblClothPart conf)
    {
        OriginDressData.PutOnClothPart(conf);
        if (conf.type == ClothPartType.Weapon && GunOfSkin(conf) is { } gun) gun.skin = Id(conf.serverId);
    }

    public void TakeOffClothPart(int id) => OriginDressData.TakeOffClothPart(id);

    public void TakeOffClothPart(TblClothPart conf) => OriginDressData.TakeOffClothPart(conf);

    ServerWeaponInfo? GunOfSkin(TblClothPart skin) =>
        App.GameConfigExt.GetWeaponConfByClothSubType(skin.subTypeId) is { } gun ? m_WeaponListInfo.GetOne(gun.serverId) : null;

    /// <summary>Ends every change that a page makes.</summary>
    public void AfterDressUp()
    {
        OriginDressData.CheckPutOnInitParts();
        SaveCurrentClothParts();
    }

    /// <summary>The skin that the player has chosen for the gun, else the one that it came with.</summary>
    public int GetWeaponClothPartId(int weaponId) => m_WeaponListInfo.GetOne(weaponId) is { skin: > 0 } gun ? gun.skin
        : TblWeaponLevel.FromWeaponSid(App.GameConfigManager, weaponId, 1) is { } first ? Id(first.clothPartId) : -1;

    /// <summary>The avatar takes the gun at once, with the look that the player has chosen for it.</summary>
    public void TakeInHand(int weaponId)
    {
        if (TakeUnseen(weaponId)) ShowGunInHand();
    }

    /// <summary>The gun is in his hand and kept there, but he is drawn with the one before until <see cref="ShowGunInHand"/>.</summary>
    public bool TakeUnseen(int weaponId)
    {
        int look = GetWeaponClothPartId(weaponId);
        if (OriginDressData.GetClothPart((int)ClothPartType.Weapon) == look || App.GameConfigManager.GetConfigValue<TblClothPart>(look) is not { } part) return false;
        PutOnClothPart(part);
        AfterDressUp();
        return true;
    }

    public void ShowGunInHand() => App.EventManager.Fire("MainUI:BtnAlterCloth",
        new DressAction(DressAction.ActionType.PutOn, ClothPartType.Weapon, OriginDressData.GetClothPart((int)ClothPartType.Weapon)));

    /// <summary>Looking at guns hands them to the avatar; this gives him back his own.</summary>
    public void TakeBackOwnGun() => TakeInHand(User.weaponId);

    /// <summary>The same while there is no avatar yet.</summary>
    public bool CheckSwitchBackGunSkin()
    {
        int skin = GetWeaponClothPartId(User.weaponId);
        if (skin == -1 || OriginDressData.GetClothPart((int)ClothPartType.Weapon) == skin) return false;
        PutOnClothPart(skin);
        return true;
    }

    static int Id(string id) => int.Parse(id, CultureInfo.InvariantCulture);
}
