using System.Globalization;

/// <summary>
/// The list from which the player chooses the prop for one slot. It has the props that belong there and may be used in this kind of fight.
/// </summary>
public sealed class BattlePrepareChooseProp : BattlePrepareChooseList<BattlePreparePropCell>
{
    /// <summary>The slot for which a prop is chosen, from 0.</summary>
    public int PropIndex = -1;
    BattleType m_BattleType;

    public Action<bool, BattlePrepareChooseProp>? OnToggleChooseCallback { get; set; }

    /// <summary>Called at every choice, even if the player chooses the same prop again.</summary>
    public Action<BattlePrepareChooseProp>? OnChooseOnePropCallback { get; set; }

    /// <summary>Must be called before the list is first shown.</summary>
    public void SetBattleType(BattleType battleType) => m_BattleType = battleType;

    /// <summary>Shows the names of the props as long as the list isn't fully folded, and arrows after that.</summary>
    protected override void LateUpdate()
    {
        base.LateUpdate();
        foreach (var cell in m_Cells)
        {
            cell.m_Row.SetActive(m_Bg.Object.ActiveSelf);
            cell.m_Fold.SetActive(!m_Bg.Object.ActiveSelf);
        }
    }

    protected override void FillCells()
    {
        var props = App.GameConfigManager.GetConfigObjList<TblPropertyData>()
            .Where(prop => TblPropertyData.GetPropIndex(prop.index) == PropIndex && (m_BattleType == BattleType.kPvE ? prop.pveUse : prop.pvpUse));
        foreach (var prop in props.OrderBy(prop => prop.index)) NewCell().PropConf = prop;
    }

    protected override void Choose(BattlePreparePropCell cell, bool changed) => OnChooseOnePropCallback?.Invoke(this);

    protected override void ReportToggle(bool changed) => OnToggleChooseCallback?.Invoke(changed, this);

    /// <summary>Hides the props while the list of guns is open.</summary>
    public void EnterOut()
    {
        IsChoosing = false;
        m_Bg.Object.SetActive(false);
        foreach (var cell in m_Cells) cell.Look("EnterOut");
    }

    /// <summary>Shows the props again when the list of guns has closed.</summary>
    public void EnterDefault()
    {
        foreach (var cell in m_Cells) cell.Look("EnterDefault");
    }
}

public sealed class BattlePreparePropCell : BattlePrepareCell
{
    public Image m_ImgProp = null!;
    public Label m_TxtName = null!;

    /// <summary>The background of picture and name while the list is unfolded, and the mark of the chosen prop.</summary>
    public SceneObject m_Row = null!, m_SelectBg = null!;

    /// <summary>An arrow that points to where the list unfolds.</summary>
    public SceneObject m_Fold = null!;

    public TblPropertyData PropConf { get; set; } = null!;

    public override string Sid => PropConf.serverId;

    public override void Refresh()
    {
        m_TxtName.SetKey(PropConf.name);
        m_SelectBg.SetActive(IsChoosing);
        int level = App.ModelManager.GetModel<EquipModel>().GetOne(Sid)?.equipLevel ?? 1;
        if (TblPropertyLevel.FromPropConf(App.GameConfigManager, PropConf, level) is { } conf)
            m_ImgProp.SetPicture(GameEnum.GetItemIconPathS(int.Parse(conf.resId, CultureInfo.InvariantCulture)));
    }
}

/// <summary>Lowers the number in a label by one at each event of its animation.</summary>
public sealed class BattlePrepareCountdownText : Component
{
    public Label m_TxtCountdown = null!;

    public void OnUpdateLeftSec()
    {
        int left = int.TryParse(m_TxtCountdown.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int seconds) ? seconds : 0;
        m_TxtCountdown.Text = Math.Max(0, left - 1).ToString(CultureInfo.InvariantCulture);
    }
}

/// <summary>A page without behaviour of its own, for templates that need no more.</summary>
public sealed class BattlePrepareUI : BaseUI;
