using System.Globalization;

/// <summary>
/// The player's outfit. DressModel.Upload.cs keeps changes on the device until the server has them, and DressModel.Tree.cs makes the wardrobe's
/// lists.
/// </summary>
public partial class DressModel : BaseModel
{
    UserInfo m_UserInfo = null!;
    ClothListInfo m_ClothListInfo = null!;
    WeaponListInfo m_WeaponListInfo = null!;

    /// <summary>What the avatar wears in the lobby and in the wardrobe.</summary>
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

    /// <summary>Whether the server has an outfit for the player, and he owns all of it.</summary>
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

    /// <summary>Returns the path of an item's icon. Icons of faces have the colour of the avatar's skin.</summary>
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

    /// <summary>Puts on a part. The skin of a gun is also stored with that gun.</summary>
    public void PutOnClothPart(TblClothPart conf)
    {
        OriginDressData.PutOnClothPart(conf);
        if (conf.type == ClothPartType.Weapon && GunOfSkin(conf) is { } gun) gun.skin = Id(conf.serverId);
    }

    public void TakeOffClothPart(string id) => TakeOffClothPart(Id(id));

    public void TakeOffClothPart(int id) => OriginDressData.TakeOffClothPart(id);

    public void TakeOffClothPart(TblClothPart conf) => OriginDressData.TakeOffClothPart(conf);

    ServerWeaponInfo? GunOfSkin(TblClothPart skin) =>
        App.GameConfigExt.GetWeaponConfByClothSubType(skin.subTypeId) is { } gun ? m_WeaponListInfo.GetOne(gun.serverId) : null;

    /// <summary>Must be called after every change that a page makes: it completes the outfit and saves it.</summary>
    public void AfterDressUp()
    {
        OriginDressData.CheckPutOnInitParts();
        SaveCurrentClothParts();
    }

    /// <summary>Returns the skin that the player has chosen for the gun, or the one that the gun came with.</summary>
    public int GetWeaponClothPartId(int weaponId) => m_WeaponListInfo.GetOne(weaponId) is { skin: > 0 } gun ? gun.skin
        : TblWeaponLevel.FromWeaponSid(App.GameConfigManager, weaponId, 1) is { } first ? Id(first.clothPartId) : -1;

    /// <summary>Gives the gun to the avatar at once, with the skin that the player has chosen for it.</summary>
    public void TakeInHand(int weaponId)
    {
        if (TakeUnseen(weaponId)) ShowGunInHand();
    }

    /// <summary>
    /// Gives the gun to the avatar, but he is drawn with the old one until <see cref="ShowGunInHand"/> is called. Returns false if he has it already.
    /// </summary>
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

    /// <summary>Gives the avatar the player's own gun again, after pages have given him others to look at.</summary>
    public void TakeBackOwnGun() => TakeInHand(User.weaponId);

    /// <summary>Puts the player's own gun into the outfit before there is an avatar. Returns whether the outfit had another one.</summary>
    public bool CheckSwitchBackGunSkin()
    {
        int skin = GetWeaponClothPartId(User.weaponId);
        if (skin == -1 || OriginDressData.GetClothPart((int)ClothPartType.Weapon) == skin) return false;
        PutOnClothPart(skin);
        return true;
    }

    static int Id(string id) => int.Parse(id, CultureInfo.InvariantCulture);
}
