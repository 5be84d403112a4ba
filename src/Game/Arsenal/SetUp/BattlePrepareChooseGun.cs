using System.Globalization;

/// <summary>The gun for the next fight. A new one is in the avatar's hands at once.</summary>
public sealed class BattlePrepareChooseGun : BattlePrepareChooseList<BattlePrepareWeaponCell>
{
    const float FoldTime = 0.16f;

    public Action<bool, BattlePrepareChooseGun>? OnToggleChooseCallback { get; set; }

    protected override void FillCells()
    {
        foreach (var gun in App.GameConfigManager.GetConfigObjList<TblWeaponData>().OrderBy(gun => gun.index)) NewCell().WeaponConf = gun;
    }

    public override void SetChoosing(bool isChoosing)
    {
        base.SetChoosing(isChoosing);
        int arrow = !isChoosing ? 1 : m_Head != null ? 0 : -1;   // the head has one of its own
        foreach (var cell in m_Cells) cell.m_Fold.ScaleTo(new Vector3(1, arrow, 1), FoldTime);
        if (!isChoosing) return;
        if (GetComponent<GuideFlag>() is { } flag) flag.m_HandAt = m_Cells.Find(cell => !cell.IsChoosing)?.Rect;
        App.AudioPlayer.PlaySound("duel_prepare_gun.ogg");
        this.After(AppearTime, () => GetComponent<GuideTargetShowed>()?.ShowFinish());
    }

    protected override void OnChooseOne(BattlePrepareWeaponCell cell) => App.TimeManager.OnceFrame(1, () => base.OnChooseOne(cell));

    protected override void Choose(BattlePrepareWeaponCell cell, bool changed)
    {
        cell.OnClick();
        if (changed) App.ModelManager.GetModel<DressModel>().TakeInHand(int.Parse(ChoosingSid, CultureInfo.InvariantCulture));
    }

    protected override void ReportToggle(bool changed)
    {
        OnToggleChooseCallback?.Invoke(changed, this);
        GetComponent<GuideFlag>()?.OnClickButtonAction();
    }
}

public sealed class BattlePrepareWeaponCell : BattlePrepareCell
{
    public Image m_ImgWeapon = null!;
    public Label m_TxtName = null!, m_TxtLv = null!;

    /// <summary>What sets this gun apart, in two or three words.</summary>
    public Label m_TxtTemper = null!;

    /// <summary>Around the chosen one.</summary>
    public SceneObject m_SelectBg = null!;

    /// <summary>An arrow to where the list unfolds, on the chosen one; it turns while the list is open.</summary>
    public UiRect m_Fold = null!;

    public TblWeaponData WeaponConf { get; set; } = null!;

    public override string Sid => WeaponConf.serverId;

    public override void Refresh()
    {
        int look = App.ModelManager.GetModel<DressModel>().GetWeaponClothPartId(int.Parse(Sid, CultureInfo.InvariantCulture));
        m_ImgWeapon.SetPicture($"{Assets.Root}Textures/Equip/icon_{look.ToString(CultureInfo.InvariantCulture)}.png", nativeSize: true);
        m_TxtLv.SetKey("user_level_txt", App.ModelManager.GetModel<EquipModel>().GetOne(Sid)?.equipLevel ?? 1);
        m_TxtName.SetKey(WeaponConf.name);
        m_TxtTemper.SetKey($"temper_{Sid}");
        m_SelectBg.SetActive(IsChoosing);
    }

    public void OnClick() => App.AudioPlayer.PlaySound($"duel_fire_{Sid}.ogg");
}
