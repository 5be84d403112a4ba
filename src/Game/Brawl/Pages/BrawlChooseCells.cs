using System.Globalization;
using QoCore.Dc;

/// <summary>
/// One offer that the player can choose. A tap tells the server and shows the choice in the fight. When the time is up, the page shows the default
/// choice itself.
/// </summary>
public abstract class BrawlChooseCell : Component
{
    const string Frames = Assets.Root + "Textures/BrawlChooseWP/CJ_xuankuang_0";

    public int ServerId;
    public Image m_Bg = null!, m_BgLight = null!;
    public Animator m_Animator = null!;

    protected int m_Index;

    public Action? CellClickCb { get; set; }

    /// <summary>
    /// The cell's container on the page. The cell isn't always in it, because a guide lifts the cell that it points at out of the page.
    /// </summary>
    public Transform Place { get; set; } = null!;
    public bool ClickEnable { get; set; } = true;

    protected static BrawlModel Brawl => App.ModelManager.GetModel<BrawlModel>();

    protected override void Awake() => GetComponent<QOButton>()?.Click.Add(() =>
    {
        // Many people click on while they wait for the choice. They haven't seen yet what they would take.
        if (!ClickEnable || Input.IsStray) return;
        CellClickCb?.Invoke();
        Choose();
        DoChooseCell(auto: false);
    });

    public virtual void SetData(int index, int serverId)
    {
        (ClickEnable, m_Index, ServerId) = (true, index, serverId);
        Fill();
        Play("BrawlChooseSelectIdle");
    }

    protected abstract void Fill();

    /// <summary>Tells the server that the player has chosen this offer.</summary>
    protected abstract void Choose();

    public abstract void DoChooseCell(bool auto);

    public void Play(string state) => m_Animator.Object.PlayState(state);

    protected void SetBgSprite(BrawlBufferRarityType rarity) => m_Bg.SetPicture($"{Frames}{(int)rarity + 1}.png");

    protected static void ShowInFight(BattleViewAction action) => WorldRoot.Instance.FightWorld?.BattleView.HandleViewAction(action);

    protected static void ClosePage() => App.GameUIManager.PopPage(BrawlPages.Choice);

    protected static string Text(int id) => id.ToString(CultureInfo.InvariantCulture);

    /// <summary>Makes a gun that is only shown and has no id in the fight.</summary>
    /// <param name="least">The lowest level to show. A gun for which the player trades his own has at least the level of his own.</param>
    internal static BattleWeapon WeaponOf(int id, int least = 1)
    {
        var gun = App.GameDataManager.GetInfo<WeaponListInfo>().GetOne(id)!;
        return new()
        {
            referenceFileId = id, config = App.GameConfigManager.GetConfigValue<TblWeaponData>(id)!,
            levelConfig = TblWeaponLevel.FromWeaponSid(App.GameConfigManager, gun.weaponId, Math.Max(least, gun.weaponLevel))!,
            clothPartId = gun.skin,
        };
    }
}

/// <summary>Offers a gun. Before the first round the player chooses his gun; later he can take another one instead of a buff.</summary>
public sealed class BrawlChooseGunCell : BrawlChooseCell
{
    public enum GunCellType { kGun = 1, kBuff = 2 }

    const float ToMiddle = 0.2f;

    public Image m_GunIcon = null!;
    public Label m_LevelTxt = null!, m_NameTxt = null!, m_DescTxt = null!;

    /// <summary>One label for each attribute that is shown, in the order of the gun's <c>showAttrValues</c>.</summary>
    public List<Label> m_ValueTxts = null!;
    public Color m_UsualColor, m_BestColor, m_WorseColor;

    public GunCellType GunType { get; set; } = GunCellType.kGun;
    public string GunServerId { get; private set; } = "";

    TblBrawlChooseItem Item => App.GameConfigManager.GetConfigValue<TblBrawlChooseItem>(ServerId)!;

    int GunId => GunType == GunCellType.kGun ? ServerId : Item.content;

    BattleWeapon Weapon => WeaponOf(GunId, GunType == GunCellType.kGun ? 1 : Brawl.GetBrawlInfo.ServerInfo.gunLevel);

    protected override void Fill()
    {
        var weapon = Weapon;
        GunServerId = weapon.levelConfig.serverId;
        string picture = GameEnum.GetItemIconPathL(weapon.clothPartId);
        LogUtil.Instance?.Log("gunServerId:", GunServerId);
        LogUtil.Instance?.Log("gunSideImg:", picture);
        m_GunIcon.SetPicture(picture);
        m_LevelTxt.SetKey("user_level_txt", weapon.levelConfig.level);
        m_NameTxt.SetKey(weapon.config.name);
        m_DescTxt.SetKey("dscpt_" + Text(GunId));
        for (int i = 0; i < m_ValueTxts.Count; i++)
        {
            m_ValueTxts[i].Text = weapon.levelConfig.showAttrValues[i].ToString(CultureInfo.InvariantCulture);
            m_ValueTxts[i].Color = m_UsualColor;
        }
        if (GunType == GunCellType.kBuff) Compare(weapon);
        SetBgSprite(BrawlBufferRarityType.kNormal);
    }

    /// <summary>Compares the offered gun with the player's current one, for which it would be traded.</summary>
    void Compare(BattleWeapon weapon)
    {
        var info = Brawl.GetBrawlInfo.ServerInfo;
        var old = WeaponOf(info.gunId, info.gunLevel);
        m_DescTxt.SetKey("brawl_choose_trade", App.LocalizeManager.GetText(old.config.name));
        for (int i = 0; i < m_ValueTxts.Count; i++)
        {
            float gain = weapon.levelConfig.showAttrValues[i] - old.levelConfig.showAttrValues[i];
            if (gain != 0) m_ValueTxts[i].Color = gain > 0 ? m_BestColor : m_WorseColor;
        }
    }

    /// <summary>Highlights the highest value of each attribute, so that the player sees at once what each gun is best at.</summary>
    public static void MarkBest(IReadOnlyCollection<BrawlChooseGunCell> guns)
    {
        var values = guns.Select(gun => (gun, gun.Weapon.levelConfig.showAttrValues)).ToList();
        for (int i = 0; i < guns.First().m_ValueTxts.Count; i++)
        {
            var (best, _) = values.MaxBy(one => one.showAttrValues[i]);
            best.m_ValueTxts[i].Color = best.m_BestColor;
        }
    }

    protected override void Choose()
    {
        if (GunType == GunCellType.kGun) Brawl.SelectGun(m_Index);
        else Brawl.SelectBuff(m_Index);
    }

    public override void DoChooseCell(bool auto)
    {
        if (GunType == GunCellType.kGun)
        {
            ShowInFight(new BattleViewActionBrawlChooseGun { weaponData = Weapon });
            var record = App.DCModel.GetDcData<BrawlSelectGunDCData>()!;
            (record.select, record.auto) = (GunServerId, auto);
            App.DCModel.Send<BrawlSelectGunDCData>();
            // The chosen gun stays in the middle until the page that announces the round covers it.
            Play("BrawlChooseSelectChosen");
            Transform.MoveTo(Place.Parent!.Position, ToMiddle).SetEase(Ease.OutCubic);
        }
        else
        {
            ShowInFight(new BattleViewActionBrawlChangeGun { weaponData = Weapon });
            App.GameUIManager.ShowToast(App.LocalizeManager.GetText(Item.chooseHit));
            var record = App.DCModel.GetDcData<BrawlSelectBuffDCData>()!;
            (record.select, record.auto, record.after_weapon) = (Text(ServerId), auto, Text(GunId));
            App.DCModel.Send<BrawlSelectBuffDCData>();
            ClosePage();
        }
    }
}

public sealed class BrawlChooseBufferCell : BrawlChooseCell
{
    enum BrawlEffectShowType { kText = 1, kPercent = 2, kValue = 3 }

    public Image m_BufferIcon = null!, m_BufferIconAdd = null!;
    public Label m_DescTxt = null!, m_EffectTxt = null!;

    TblBrawlChooseItem m_ChooseItemData = null!;

    protected override void Fill()
    {
        var item = m_ChooseItemData = App.GameConfigManager.GetConfigValue<TblBrawlChooseItem>(ServerId)!;
        string picture = $"{Assets.Root}Textures/Buffer/icon_{item.icon}.png", key = "prop_" + item.icon;
        // The text of a buff for a single gun contains the gun's name.
        string text = (BrawlBuffType)item.maintype == BrawlBuffType.kSingGunAddDamage
            ? App.LocalizeManager.GetText(key, App.LocalizeManager.GetText(App.GameConfigManager.GetConfigValue<TblWeaponData>(item.subtype)!.name))
            : App.LocalizeManager.GetText(key);
        m_BufferIcon.SetPicture(picture);
        m_BufferIconAdd.SetPicture(picture);
        m_BufferIcon.Object.SetActive(true);
        m_DescTxt.Object.SetActive(text != key);
        m_DescTxt.Text = text;
        m_EffectTxt.Text = Effect(item);
        SetBgSprite(item.rarity);
    }

    string Effect(TblBrawlChooseItem item)
    {
        if (item.effectShowType == (int)BrawlEffectShowType.kText) return App.LocalizeManager.GetText(item.effectDis);
        float value = App.GameConfigManager.GetConfigValue<TblFightBuff>(item.content)!.effectList[^1];
        return (BrawlEffectShowType)item.effectShowType switch
        {
            BrawlEffectShowType.kPercent => (value > 0 ? "+" : "-") + Text((int)MathF.Floor(MathF.Abs(value) * 100)) + "%",
            BrawlEffectShowType.kValue => value.ToString(CultureInfo.InvariantCulture),
            _ => m_EffectTxt.Text,
        };
    }

    protected override void Choose() => Brawl.SelectBuff(m_Index);

    int MoreHealth => (BrawlBuffType)m_ChooseItemData.maintype == BrawlBuffType.kAddHp
        ? (int)(Brawl.GetBrawlInfo.ServerInfo.hpMax * App.GameConfigManager.GetConfigValue<TblFightBuff>(m_ChooseItemData.content)!.effectList[^1]) : 0;

    public override void DoChooseCell(bool auto)
    {
        var action = new BattleViewActionBrawlChooseBuff
        {
            iconSid = m_ChooseItemData.icon, effect = m_EffectTxt.Text, pos = m_BufferIcon.Transform.Position, addHp = MoreHealth,
            isForBody = (BrawlBuffType)m_ChooseItemData.maintype
                is BrawlBuffType.kSubAllGunDamage or BrawlBuffType.kSubPartDamage or BrawlBuffType.kMoveSpeed or BrawlBuffType.kAddHp,
        };
        m_BufferIcon.Object.SetActive(false);
        ShowInFight(action);
        App.GameUIManager.ShowToast(App.LocalizeManager.GetText(m_ChooseItemData.chooseHit));
        ClosePage();
        var record = App.DCModel.GetDcData<BrawlSelectBuffDCData>()!;
        (record.select, record.auto) = (Text(ServerId), auto);
        App.DCModel.Send<BrawlSelectBuffDCData>();
    }
}

/// <summary>Offers a pair of props.</summary>
public sealed class BrawlChoosePropCell : BrawlChooseCell
{
    public Image m_PropIcon1 = null!, m_PropIcon2 = null!;

    int m_PropServerId2;

    public string PropFinServerId1 { get; private set; } = "";
    public string PropFinServerId2 { get; private set; } = "";

    public void SetData(int index, int serverId1, int serverId2)
    {
        m_PropServerId2 = serverId2;
        SetData(index, serverId1);
    }

    protected override void Fill()
    {
        PropFinServerId1 = LevelOf(ServerId);
        PropFinServerId2 = LevelOf(m_PropServerId2);
        m_PropIcon1.SetPicture($"{Assets.Root}Textures/ItemIcon/S/icon_{PropFinServerId1}.png");
        m_PropIcon2.SetPicture($"{Assets.Root}Textures/ItemIcon/S/icon_{PropFinServerId2}.png");
        m_PropIcon1.Object.SetActive(true);
        m_PropIcon2.Object.SetActive(true);
        SetBgSprite(BrawlBufferRarityType.kNormal);
    }

    internal static string LevelOf(int prop) =>
        TblPropertyLevel.FromPropSid(App.GameConfigManager, prop,
            App.GameDataManager.GetInfo<PropListInfo>().GetOne(prop)?.propLevel ?? 1)?.serverId ?? "";

    protected override void Choose() => Brawl.SelectProp(m_Index);

    public override void DoChooseCell(bool auto)
    {
        var action = new BattleViewActionBrawlChooseProp
        {
            props = [PropFinServerId1, PropFinServerId2], propPoss = [m_PropIcon1.Transform.Position, m_PropIcon2.Transform.Position],
        };
        m_PropIcon1.Object.SetActive(false);
        m_PropIcon2.Object.SetActive(false);
        ShowInFight(action);
        ClosePage();
        var record = App.DCModel.GetDcData<BrawlSelectPropDCData>()!;
        (record.auto, record.isSkip, record.before_prop) = (auto, false, BrawlChooseWPUI.PropsBefore());
        record.select = string.Join('_', new[] { PropFinServerId1, PropFinServerId2 }.Order(StringComparer.Ordinal));
        App.DCModel.Send<BrawlSelectPropDCData>();
    }
}
