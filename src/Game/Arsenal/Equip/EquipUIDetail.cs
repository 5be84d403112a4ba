using System.Globalization;

public delegate void OnClickUpgradeDelegate(EquipModel.Equip equip);

/// <summary>The panel with the values of the selected gun or equipment slot, what the next level adds to them, and its price.</summary>
public abstract class EquipUIDetail : Component
{
    /// <summary>Heights of the upgrade button with one and with two lines of text.</summary>
    const float OneLine = 80, TwoLines = 112;

    public UiRect m_TransFrame = null!, m_AttrWrap = null!;
    public Label m_TxtName = null!, m_TxtResNeed = null!;
    public Image m_IconResNeed = null!;

    /// <summary>
    /// The text on the upgrade button: "Upgrade", or what is missing for it, which is a level of the player or experience ("3/10").
    /// </summary>
    public Label m_TxtUpgrade = null!;
    public SceneObject m_ObjNeedUserLv = null!;

    /// <summary>The word "Upgrade" above the missing experience, because the number alone doesn't say what it's for.</summary>
    public SceneObject m_ObjWord = null!;
    public Image m_IconNeedExp = null!;

    public UI_SaturationMaterial m_UpgradeBtnColor = null!;
    public QOButton m_BtnUpgrade = null!, m_BtnMax = null!, m_BtnInfo = null!;
    public IntervalAnimationConfig m_AttrCellSeqConfig = new() { Interval = 0.05f }, m_AttrCellCloseSeqConfig = new() { Interval = 0.02f };

    List<EquipUIDetailAttr> m_AttrCells = [];
    Sprite? m_UpgradePressed;
    protected Sequence? m_AttrCellAniSeq;

    public EquipModel.Equip EquipData { get; set; } = null!;

    public event OnClickUpgradeDelegate? OnClickUpgrade;

    /// <summary>The number of this kind's first attribute. Guns and equipment slots share one numbering for texts and icons.</summary>
    protected abstract int FirstAttribute { get; }

    protected abstract string ConfName { get; }

    /// <summary>The highest value of each attribute. Attributes with 0 aren't shown.</summary>
    protected abstract IReadOnlyList<float> HighestValues { get; }

    /// <summary>The attributes at a level; null if there is no such level.</summary>
    protected abstract IReadOnlyList<float>? ValuesAt(int level);

    protected override void Awake()
    {
        m_AttrCells = m_AttrWrap.Object.GetComponentsInChildren<EquipUIDetailAttr>(includeInactive: true);
        m_UpgradePressed = m_BtnUpgrade.PressedSprite;
    }

    protected override void OnEnable()
    {
        this.Hear(m_BtnUpgrade, OnBtnUpgrade);
        this.Hear(m_BtnMax, OnBtnMax);
        this.Hear(m_BtnInfo, OnBtnInfo);
    }

    public virtual void Refresh()
    {
        bool isMax = EquipData.state.Has(EquipModel.EquipState.MaxLevel);
        m_BtnUpgrade.Object.SetActive(!isMax);
        m_BtnMax.Object.SetActive(isMax);
        if (!isMax) RefreshPrice();
        m_TxtName.SetKey(ConfName);
        RefreshAttributes(ValuesAt(EquipData.equipLevel) ?? [], isMax ? null : ValuesAt(EquipData.equipLevel + 1));
        m_TransFrame.RebuildLayout();
    }

    void RefreshPrice()
    {
        var line = EquipData.Price;
        bool needsLevel = EquipData.state.Has(EquipModel.EquipState.NeedUserLv), needsExp = !needsLevel && EquipData.state.Has(EquipModel.EquipState.NeedExp),
            blocked = needsLevel || needsExp;
        m_ObjNeedUserLv.SetActive(needsLevel);
        m_ObjWord.SetActive(needsExp);
        m_BtnUpgrade.GetComponent<LayoutElement>()!.PreferredHeight = needsExp ? TwoLines : OneLine;
        m_IconNeedExp.Object.SetActive(needsExp);
        m_TxtUpgrade.Color = needsExp ? PriceColor.Short : Color.White;
        if (needsExp)
        {
            m_IconNeedExp.SetPicture(GameEnum.GetItemIconPathS(EquipData.levelUpProgress.serverId));
            m_TxtUpgrade.Text = EquipData.levelUpProgress.ToString();
        }
        else m_TxtUpgrade.SetKey(needsLevel ? "equipui_need_level" : "equipui_btn_upgrade", EquipData.needUserLevel);
        m_TxtResNeed.Text = line.needCount.ToString(CultureInfo.InvariantCulture);
        m_TxtResNeed.Color = !blocked && EquipData.state.Has(EquipModel.EquipState.NeedRes) ? PriceColor.Short : Color.White;
        m_IconResNeed.Object.SetActive(line.serverId != 0);
        if (line.serverId != 0) m_IconResNeed.SetPicture($"{Assets.Root}Textures/Common/iconlarge_{line.serverId}{(blocked ? "_gray" : "")}.png");
        foreach (var image in m_BtnUpgrade.GetComponentsInChildren<AlterableImage>(includeInactive: true)) image.Alter(blocked ? 0 : 1);
        m_BtnUpgrade.PressedSprite = blocked ? null : m_UpgradePressed;   // so that the button stays grey while it's pressed
        m_UpgradeBtnColor.Saturation = blocked || !EquipData.state.Has(EquipModel.EquipState.NeedRes) ? 1 : 0;
    }

    void RefreshAttributes(IReadOnlyList<float> now, IReadOnlyList<float>? next)
    {
        int line = 0;
        var before = ValuesAt(EquipData.equipLevel - 1);
        for (int i = 0; i < now.Count && line < m_AttrCells.Count; i++)
        {
            if (HighestValues.ElementAtOrDefault(i) <= 0) continue;
            var cell = m_AttrCells[line++];
            cell.Object.SetActive(true);
            cell.Refresh(FirstAttribute + i, now[i], next?.ElementAtOrDefault(i) ?? now[i]);
            cell.HasGrown = now[i] > before?.ElementAtOrDefault(i);
            cell.ShowValue();
        }
        foreach (var cell in m_AttrCells.Skip(line)) cell.Object.SetActive(false);
    }

    void OnBtnUpgrade(QOButton button, QOButton.PointerState state)
    {
        if (state == QOButton.PointerState.PointerClick) OnClickUpgrade?.Invoke(EquipData);
    }

    void OnBtnMax(QOButton button, QOButton.PointerState state)
    {
        if (state == QOButton.PointerState.PointerDown) App.GameUIManager.ShowToast(App.LocalizeManager.GetText("equipui_toast_max_level"), atTop: true);
    }

    /// <summary>While the info button is held, each line explains its attribute instead of showing the value.</summary>
    void OnBtnInfo(QOButton button, QOButton.PointerState state)
    {
        if (state == QOButton.PointerState.PointerDown)
        {
            App.EventManager.Fire("EquipUI:AttributeDetailOn");
            m_AttrCells.ForEach(cell => cell.ShowDesc());
            App.AudioPlayer.PlaySound("game_click.ogg");
        }
        else if (state is QOButton.PointerState.PointerUp or QOButton.PointerState.PointerClick)
        {
            App.EventManager.Fire("EquipUI:AttributeDetailOff");
            m_AttrCells.ForEach(cell => cell.ShowValue());
        }
    }

    public void PlayFirstOpen()
    {
        GetComponent<Animator>()?.SetTrigger("FirstOpen");
        PlayAttrsOpenSeq();
    }

    public void PlaySwitchOpen()
    {
        GetComponent<Animator>()?.SetTrigger("SwitchOpen");
        m_AttrCellAniSeq?.Kill();
        m_AttrCellAniSeq = null;
        Trigger("Default");
    }

    public void PlayClose()
    {
        GetComponent<Animator>()?.SetTrigger("Close");
        InTurn(m_AttrCellCloseSeqConfig, cell => () => cell.GetComponent<Animator>()?.SetTrigger("Close"));
    }

    /// <summary>Lights up the values that the new level has raised.</summary>
    public virtual void PlayLevelUp()
    {
        Trigger("LevelUp");
        foreach (var cell in Shown.Where(cell => cell.HasGrown)) cell.GetComponent<Animator>()?.SetTrigger("Better");
    }

    public void PlayAttrsOpenSeq() => InTurn(m_AttrCellSeqConfig, cell =>
    {
        cell.Object.SetActive(false);
        return () =>
        {
            cell.Object.SetActive(true);
            cell.GetComponent<Animator>()?.SetTrigger("Open");
        };
    });

    IEnumerable<EquipUIDetailAttr> Shown => m_AttrCells.TakeWhile(cell => cell.Object.ActiveSelf);

    void Trigger(string name)
    {
        foreach (var cell in Shown) cell.GetComponent<Animator>()?.SetTrigger(name);
    }

    void InTurn(IntervalAnimationConfig config, Func<EquipUIDetailAttr, Action> begin)
    {
        // Completes the old sequence instead of stopping it, because it may have hidden lines that only its later steps show.
        m_AttrCellAniSeq?.Kill(complete: true);
        m_AttrCellAniSeq = new Sequence();
        foreach (var cell in Shown.ToArray()) m_AttrCellAniSeq.AppendInterval(config.Interval).AppendCallback(begin(cell));
        config.ApplyToTween(m_AttrCellAniSeq);
        m_AttrCellAniSeq.Target = this;
    }
}

public sealed class EquipUIDetailWeapon : EquipUIDetail
{
    protected override void Awake()
    {
        base.Awake();
        GetComponent<QOAnimator>()!.OnComplete += OnAnimatorComplete;
    }

    /// <summary>Tells the guide that the panel is open. One of its steps may wait for that.</summary>
    void OnAnimatorComplete(StateInfo state)
    {
        if (state.IsName("FirstOpen") || state.IsName("SwitchOpen")) GetComponent<GuideTargetShowed>()?.ShowFinish();
    }

    TblWeaponData Conf => (TblWeaponData)EquipData.equipConf;

    protected override int FirstAttribute => 1;
    protected override string ConfName => Conf.name;
    protected override IReadOnlyList<float> HighestValues => Conf.showAttrValuesMax;

    protected override IReadOnlyList<float>? ValuesAt(int level) => TblWeaponLevel.FromWeaponConf(App.GameConfigManager, Conf, level)?.showAttrValues;
}

public sealed class EquipUIDetailEquip : EquipUIDetail
{
    /// <summary>The picture of the equipment. It's needed because the avatar doesn't wear it.</summary>
    public Image m_Piece = null!;

    TblEquipSlot Conf => (TblEquipSlot)EquipData.equipConf;

    protected override int FirstAttribute => 7;
    protected override string ConfName => Conf.name;
    protected override IReadOnlyList<float> HighestValues => Conf.showAttrValuesMax.ConvertAll(value => (float)value);

    public override void Refresh()
    {
        if (EquipData.equipLevelConf is TblEquipLevel { resId: var piece }) m_Piece.SetPicture(GameEnum.GetItemIconPathL(int.Parse(piece, CultureInfo.InvariantCulture)));
        base.Refresh();
    }

    public override void PlayLevelUp()
    {
        m_Piece.Object.GetComponentInParent<Animator>()!.Play("Better");
        base.PlayLevelUp();
    }

    protected override IReadOnlyList<float>? ValuesAt(int level) => TblEquipLevel.FromEquipConf(App.GameConfigManager, Conf, level)?.showAttrValues;
}
