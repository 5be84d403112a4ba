using System.Globalization;

/// <summary>The list of guns for the next fight. The avatar holds the chosen one at once.</summary>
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
        int arrow = !isChoosing ? 1 : m_Head != null ? 0 : -1;   // the list's head has an arrow of its own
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

    /// <summary>The gun's character in two or three words.</summary>
    public Label m_TxtTemper = null!;

    /// <summary>Marks the chosen gun.</summary>
    public SceneObject m_SelectBg = null!;

    /// <summary>
    /// An arrow on the chosen gun that points to where the list unfolds. While the list is open it's turned round, or hidden if the list has a head.
    /// </summary>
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
