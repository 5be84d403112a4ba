using System.Globalization;
using QoCore.Dc;

/// <summary>
/// The page before and between the rounds: the player chooses a gun, props or a buff, or sees how much health has come back and which skill is new.
/// </summary>
public sealed class BrawlChooseWPUI : BaseUI
{
    const string Cells = Assets.Root + "Prefabs/Battle/UI/Brawl/";

    /// <summary>Seconds in which the player reads how much health has come back. A new skill is shown after that.</summary>
    const float HealthRead = 1.2f;

    /// <summary>Milliseconds by which the time for the choice ends earlier here than on the server.</summary>
    const int EarlyEnd = 1000;

    public BrawlDropCountCell m_DropCountObject = null!;
    public SceneObject m_ToastNode = null!, m_SelectNodeObject = null!, m_SkipNodeObject = null!, m_AddWinHp = null!;

    /// <summary>The panel that tells how much health has come back.</summary>
    public SceneObject m_Health = null!;
    public BrawlNewSkill m_NewSkill = null!;
    public ToastView m_ToastView = null!;
    public Label m_SkipTxtFr = null!, m_SkipTxtBk = null!, m_AddWinHpTxt = null!;

    /// <summary>The containers of the offers, one for each.</summary>
    public List<Transform> m_CellContents = null!;

    readonly List<BrawlChooseCell> m_Cells = [];
    ChooseWPUIType m_ChooseWPUIType;
    bool m_Skip, m_HadChoose;

    /// <summary>
    /// The time at which a new skill has been shown completely. The page doesn't close earlier, even if the server has begun the next status.
    /// </summary>
    float m_Told;

    static BrawlModel Brawl => App.ModelManager.GetModel<BrawlModel>();
    static ServerBrawlInfo Info => App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo;

    static T Offer<T>() where T : IInfo => App.GameDataManager.GetInfo<T>();

    protected override void BeforeActive(object?[] param)
    {
        try
        {
            m_ChooseWPUIType = (ChooseWPUIType)Convert.ToInt32(param[0], CultureInfo.InvariantCulture);
            FireGuide("Gb:GuideBOpenPage");
        }
        catch (Exception e) { LogUtil.Error("BeforeActive error:", e.ToString()); }
    }

    protected override Promise WillOpen(object?[] param)
    {
        try { Build(); }
        catch (Exception e) { LogUtil.Error("WillOpen error:", e.ToString()); }
        return AwaitPlayAnimation(m_ChooseWPUIType is ChooseWPUIType.kChooseGun or ChooseWPUIType.kAddWinHp ? "OpenAfterWord" : "BrawlChooseWPUIOpen");
    }

    protected override void DidOpen(object?[] param) => FireGuide("Gb:GuideOpenPage");

    void FireGuide(string eventName)
    {
        if (m_ChooseWPUIType is ChooseWPUIType.kChooseGun or ChooseWPUIType.kChooseBuffer)
            App.EventManager.Fire(eventName, "BrawlChooseWPUI_" + PropertyUtil.GetEnumStringValue(m_ChooseWPUIType));
    }

    void Build()
    {
        m_Told = 0;
        bool isChoice = m_ChooseWPUIType != ChooseWPUIType.kAddWinHp;
        ClearCells();
        m_AddWinHp.SetActive(!isChoice);
        m_DropCountObject.Object.SetActive(isChoice);
        m_SelectNodeObject.SetActive(isChoice);
        m_SkipNodeObject.SetActive(false);
        m_ToastNode.SetActive(true);
        foreach (var text in (Label[])[m_SkipTxtFr, m_SkipTxtBk]) text.SetKey("brawl_choose_skip");
        switch (m_ChooseWPUIType)
        {
            case ChooseWPUIType.kChooseGun: ChooseGunUI(); break;
            case ChooseWPUIType.kChooseProp: ChoosePropUI(); break;
            case ChooseWPUIType.kChooseBuffer: ChooseBufferUI(); break;
            default: AddWinHpUI(); return;
        }
        for (int i = m_Cells.Count; i < m_CellContents.Count; i++) m_CellContents[i].Object.SetActive(false);
        foreach (var alike in m_Cells.SelectMany(cell => cell.GetComponentsInChildren<Label>()).GroupBy(label => label.Object.Name))
            Label.ShrinkAlike([.. alike]);
        m_Skip = m_HadChoose = false;
        m_DropCountObject.SetData(Info.statusStart, Info.statusEnd - EarlyEnd, ChooseCellPressing, AutoChoose);
    }

    T MakeCell<T>(string template) where T : BrawlChooseCell
    {
        var place = m_CellContents[m_Cells.Count];
        place.Object.SetActive(true);
        var made = App.NodePool.Create($"{Cells}{template}.prefab")!;
        made.Transform.SetParent(place, keepWorld: false);
        (made.Transform.LocalPosition, made.Transform.LocalScale) = (default, Vector3.One);
        made.SetActive(true);
        var cell = made.GetComponent<T>()!;
        (cell.CellClickCb, cell.Place) = (ClickChooseCell, place);
        m_Cells.Add(cell);
        return cell;
    }

    void ChooseGunUI()
    {
        foreach (int gun in Offer<SelectGunInfo>().ServerInfo.gunList ?? [])
        {
            var cell = MakeCell<BrawlChooseGunCell>("SelectGun");
            cell.GunType = BrawlChooseGunCell.GunCellType.kGun;
            cell.SetData(m_Cells.Count - 1, gun);
        }
        BrawlChooseGunCell.MarkBest([.. m_Cells.Cast<BrawlChooseGunCell>()]);
        FlagCells("Brawl_Choose_Weapon_Index_");
        Title("ChooseWPUI_SelectGunTitle");
        Begin<BrawlSelectGunDCData>(string.Join('_', m_Cells.Cast<BrawlChooseGunCell>().Select(cell => cell.GunServerId)));
    }

    void ChoosePropUI()
    {
        var offer = Offer<SelectPropInfo>().ServerInfo;
        m_SkipNodeObject.SetActive(offer.canSkip);
        ShowInFight(new BattleViewActionBrawlShowPropBtn { round = Info.round });
        foreach (var pair in offer.propsList ?? [])
        {
            pair.Sort();
            MakeCell<BrawlChoosePropCell>("SelectProps").SetData(m_Cells.Count - 1, pair[0], pair[1]);
        }
        Title("ChooseWPUI_SelectPropTitle");
        Begin<BrawlSelectPropDCData>(string.Join(',',
            m_Cells.Cast<BrawlChoosePropCell>().Select(cell => $"{cell.PropFinServerId1}_{cell.PropFinServerId2}")));
    }

    void ChooseBufferUI()
    {
        ShowInFight(new BattleViewActionBrawlShowBuffList { weaponData = BrawlChooseCell.WeaponOf(Info.gunId, Info.gunLevel) });
        var offer = Offer<SelectBuffInfo>().ServerInfo.buffList ?? [];
        foreach (int id in offer)
        {
            bool isGun = App.GameConfigManager.GetConfigValue<TblBrawlChooseItem>(id)!.maintype == (int)BrawlBuffType.kChangeGun;
            BrawlChooseCell cell = isGun ? MakeCell<BrawlChooseGunCell>("SelectGun") : MakeCell<BrawlChooseBufferCell>("SelectBuffer");
            if (cell is BrawlChooseGunCell gun) gun.GunType = BrawlChooseGunCell.GunCellType.kBuff;
            cell.SetData(m_Cells.Count - 1, id);
            cell.Play("BrawlChooseSelectRandom");
        }
        FlagCells("Brawl_Choose_Buff_Index_");
        Title("ChooseWPUI_SelectBuffTitle");
        var record = Begin<BrawlSelectBuffDCData>(string.Join('_', offer));
        record.before_weapon = record.after_weapon = Info.gunId.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Shows how much health has come back, if any was lost, and then the skill that the round has unlocked.</summary>
    void AddWinHpUI()
    {
        float share = ConfigConst.GetBrawlConfig().brawlHPRecoverPCT;
        Title("brawl_round_HPadd");
        var fight = WorldRoot.Instance.FightWorld?.BattleView;
        int heals = (int)MathF.Round(share * Info.hpMax, MidpointRounding.AwayFromZero);
        if (fight?.SelfElemData is { health: var own }) heals = Math.Min(heals, own.max - own.cur);
        bool isHurt = heals > 0;
        m_Health.SetActive(isHurt);
        m_NewSkill.Object.SetActive(false);
        float opens = 0;
        if (fight?.MainUi?.NewlyUnlocked(Info.unlockPropCnt) is { Prop: not null } button)
        {
            opens = m_NewSkill.Show(button, isHurt ? HealthRead : 0);
            m_Told = Time.Now + opens + BrawlNewSkill.OpensFor;
        }
        ShowInFight(new BattleViewActionBrawlBrawlAddWinHp
        {
            effect = share, addHp = heals, unlockPropCnt = Info.unlockPropCnt, unlockAfter = opens,
        });
        m_AddWinHpTxt.Text = string.Create(CultureInfo.InvariantCulture, $"+{MathF.Max(1, MathF.Round(100f * heals / Info.hpMax))}%");
    }

    static void ShowInFight(BattleViewAction action) => WorldRoot.Instance.FightWorld?.BattleView.HandleViewAction(action);

    void Title(string key) => m_ToastView.ShowAndIdle(App.LocalizeManager.GetText(key));

    /// <summary>
    /// Gives the offers the keys by which guides find them. Called when all offers exist, because a new one can be a copy of the one before and would
    /// take its key.
    /// </summary>
    void FlagCells(string key)
    {
        for (int i = 0; i < m_Cells.Count; i++)
            m_Cells[i].Object.GetOrAddComponent<GuideFlag>().SetKey(key + (i + 1).ToString(CultureInfo.InvariantCulture));
    }

    static T Begin<T>(string shown) where T : BrawlSelectDCData, new()
    {
        var record = App.DCModel.CreateDcData<T>();
        (record.show, record.startTime) = (shown, App.TimeManager.HttpLocalMilliTimeStamp);
        return record;
    }

    int DefaultIndex => m_ChooseWPUIType switch
    {
        ChooseWPUIType.kChooseGun => Offer<SelectGunInfo>().ServerInfo.defaultIndex,
        ChooseWPUIType.kChooseProp => Offer<SelectPropInfo>().ServerInfo.defaultIndex,
        ChooseWPUIType.kChooseBuffer => Offer<SelectBuffInfo>().ServerInfo.defaultIndex,
        _ => 0,
    };

    /// <summary>Called in the last seconds: the offer that the server takes by default pulses.</summary>
    void ChooseCellPressing() => m_Cells[DefaultIndex].Play("BrawlChooseSelectPressing");

    /// <summary>Shows the default choice when the time is up. The server takes it by itself.</summary>
    void AutoChoose()
    {
        if (m_Skip || m_HadChoose) return;
        if (m_ChooseWPUIType == ChooseWPUIType.kChooseProp && Offer<SelectPropInfo>().ServerInfo.canSkip)
        {
            App.GameUIManager.PopPage(BrawlPages.Choice);
            return;
        }
        ClickChooseCell();
        m_Cells[DefaultIndex].DoChooseCell(auto: true);
    }

    void ClickChooseCell()
    {
        m_HadChoose = true;
        foreach (var cell in m_Cells) cell.ClickEnable = false;
        if (m_ChooseWPUIType == ChooseWPUIType.kChooseGun) LeaveChosen();
    }

    /// <summary>Lets all offers disappear. The chosen one shows again when its own animation starts right after this.</summary>
    void LeaveChosen()
    {
        foreach (var cell in m_Cells) cell.Play("BrawlChooseSelectPassed");
        m_DropCountObject.Object.SetActive(false);
        m_ToastView.Hide();
    }

    protected override void OnClick(Button button)
    {
        if (button.Object.Name != "BtnSkip") return;
        switch (m_ChooseWPUIType)
        {
            case ChooseWPUIType.kChooseBuffer: Brawl.SelectBuff(-1); break;
            case ChooseWPUIType.kChooseGun: Brawl.SelectGun(-1); break;
            case ChooseWPUIType.kChooseProp:
                var record = App.DCModel.GetDcData<BrawlSelectPropDCData>()!;
                (record.auto, record.isSkip, record.before_prop) = (false, true, PropsBefore());
                App.DCModel.Send<BrawlSelectPropDCData>();
                Brawl.SelectProp(-1);
                break;
        }
        ClickChooseCell();
        m_SkipNodeObject.SetActive(false);
        m_Skip = true;
        App.GameUIManager.PopPage(BrawlPages.Choice);
    }

    internal static string PropsBefore() =>
        string.Join('_', (Offer<SelectPropInfo>().ServerInfo.lastPropList ?? []).Select(BrawlChoosePropCell.LevelOf));

    protected override Promise WillClose(object?[] param)
    {
        m_DropCountObject.WillClose();
        EndGuide();
        float left = m_Told - Time.Now;
        return left > 0 ? new Promise((resolve, _) => Tween.Call(left, resolve)).Then(Vanish) : Vanish();
    }

    Promise Vanish() => AwaitPlayAnimation("BrawlChooseWPUIClose");

    /// <summary>Ends a running guide, because it explains the choice, which is over.</summary>
    static void EndGuide()
    {
        if (!App.GuideManager.HadGuideRunning) return;
        App.GuideManager.SkipGuide();
        App.GuideManager.CloseGuideUI();
    }

    protected override void DidClose(object?[] param)
    {
        base.DidClose(param);
        App.EventManager.Fire("Brawl:HideChooseWpUIDone");
        ClearCells();
    }

    void ClearCells()
    {
        foreach (var cell in m_Cells) App.NodePool.Destroy(cell.Object);
        m_Cells.Clear();
    }
}
