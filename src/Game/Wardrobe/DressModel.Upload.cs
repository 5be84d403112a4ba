public partial class DressModel
{
    const string StorageKey = "LocalStorage";
    const float UploadDelay = 5;
    const int NoSet = -1, NoTimer = -1;

    /// <summary>What the device remembers of the wardrobe. The names of the fields are keys in the stored text.</summary>
    public class LocalStorageData
    {
        /// <summary>One entry for each group: 1 if it's unfolded.</summary>
        public List<int>? ClothGroupTabStates;
        public int SelectClothGroupType, SelectClothTabType = -1;

        /// <summary>Items that the player has seen, but the server doesn't know that yet.</summary>
        public List<int> ReadNewClothPartSids = [];
        public bool HasUnsavedParts;
        public List<int>? UnsavedClothPartList;
        public int UnsavedClothSetId = NoSet;

        /// <summary>The newly chosen skins, by the ids of their guns.</summary>
        public OrderedDictionary<string, int>? UnsavedWeaponSkins;

        public int GetGroupTabState(int group) =>
            ClothGroupTabStates != null && group <= ClothGroupTabStates.Count ? ClothGroupTabStates[group - 1] : 1;

        public void SetGroupTabState(int group, int state)
        {
            ClothGroupTabStates ??= [];
            while (ClothGroupTabStates.Count < group) ClothGroupTabStates.Add(1);
            ClothGroupTabStates[group - 1] = state;
        }

        public void ResetUnsavedCloth()
        {
            HasUnsavedParts = false;
            UnsavedClothPartList = null;
            UnsavedClothSetId = NoSet;
            UnsavedWeaponSkins = null;
        }
    }

    int m_SendClothChooseTimer = NoTimer;

    public LocalStorageData LocalStorage { get; private set; } = new();

    void LoadLocalStorage()
    {
        string text = UserStorage.GetString(StorageKey) ?? "";
        try { LocalStorage = text.Length > 0 ? JsonMapper.ToObject<LocalStorageData>(text) ?? new() : new(); }
        catch (System.Text.Json.JsonException e) { LogUtil.Error(this, "the stored wardrobe can't be read:", e.Message); }
        LocalStorage.ReadNewClothPartSids ??= [];
        foreach (int id in LocalStorage.ReadNewClothPartSids)
            if (m_ClothListInfo.GetClothPart(id) is { } cloth) cloth.state = ServerClothInfo.State.Read;
        SendReadNewClothPart();
    }

    public void SaveLocalStorage() => UserStorage.SetString(StorageKey, QOJson.Encode(JsonMapper.ToTree(LocalStorage)));

    /// <summary>Copies the changes that haven't reached the server yet into the records of the user and his guns.</summary>
    public void LoadUnsavedClothData()
    {
        if (LocalStorage.UnsavedClothPartList is { } parts)
        {
            (User.clothpart ??= []).Clear();
            User.clothpart.AddRange(parts);
        }
        User.clothset = LocalStorage.UnsavedClothSetId;
        foreach (var (gun, skin) in LocalStorage.UnsavedWeaponSkins ?? [])
            if (m_WeaponListInfo.GetOne(gun) is { } owned) owned.skin = skin;
    }

    public void SaveCurrentClothParts()
    {
        KeepCurrentClothParts();
        ScheduleSendClothChoose();
    }

    void KeepCurrentClothParts()
    {
        LocalStorage.UnsavedClothPartList = [.. OriginDressData.PartSids];
        LocalStorage.UnsavedClothSetId = OriginDressData.SetId;
        int skin = OriginDressData.GetClothPart((int)ClothPartType.Weapon);
        if (App.GameConfigManager.GetConfigValue<TblClothPart>(skin) is { } conf
            && App.GameConfigExt.GetWeaponConfByClothSubType(conf.subTypeId) is { } gun)
            (LocalStorage.UnsavedWeaponSkins ??= [])[gun.serverId] = skin;
        LocalStorage.HasUnsavedParts = true;
        SaveLocalStorage();
    }

    /// <summary>Sends the outfit some seconds after the last change.</summary>
    public void ScheduleSendClothChoose()
    {
        App.TimeManager.Remove(m_SendClothChooseTimer);
        m_SendClothChooseTimer = App.TimeManager.OnceTimer(UploadDelay, () =>
        {
            m_SendClothChooseTimer = NoTimer;
            SendClothChoose();
        });
    }

    public void SendClothChoose()
    {
        if (!LocalStorage.HasUnsavedParts) return;
        App.TimeManager.Remove(m_SendClothChooseTimer);
        m_SendClothChooseTimer = NoTimer;
        LoadUnsavedClothData();
        var skins = LocalStorage.UnsavedWeaponSkins;
        // Resets only the copy in memory. If the game ends before the server has the outfit, the stored copy is sent next time.
        LocalStorage.ResetUnsavedCloth();
        App.GameHttpManager.ClothChoose(User.clothset, [.. User.clothpart ?? []],
            [.. m_WeaponListInfo.ServerInfo.weapons?.Values.Select(gun => gun.skin) ?? []]).Then(_ =>
            {
                if (!LocalStorage.HasUnsavedParts) SaveLocalStorage();   // an outfit that was changed meanwhile will be sent again anyway
            }, _ =>
            {
                // The outfit has only the gun that the avatar holds, but the player may have changed others, too.
                foreach (var (gun, skin) in skins ?? []) (LocalStorage.UnsavedWeaponSkins ??= []).TryAdd(gun, skin);
                KeepCurrentClothParts();
            });
    }
}
