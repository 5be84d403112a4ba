using System.Globalization;

/// <summary>A strip in the lobby that shows how new experience fills the bar of a gun or an equipment slot.</summary>
public sealed class EquipExpGotUI : Component
{
    public enum AniState { IDLE = 0, RUNNING = 1 }

    const float RollTime = 1, ColorTime = 0.2f, Pause = 0.5f;

    public SceneObject m_Container = null!;
    public Image m_Icon = null!, m_IconBg = null!, m_ImgFill = null!, m_ProgressHead = null!;
    public Label m_TxtLevel = null!, m_TxtExp = null!;
    public Slider m_ImgProgress = null!;
    public Color m_ExpColorNormal, m_ExpColorMax, m_ExpColorFull;

    EquipModel.Equip m_EquipData = null!;
    Gain? m_Gain;
    int m_CurrentExpCount, m_newProgress;
    Sequence? m_Roll;
    Promise? m_Told;

    public AniState State => m_Gain == null ? AniState.IDLE : AniState.RUNNING;

    int Need => m_EquipData.levelUpProgress.needCount;

    bool IsMaxLevel => m_EquipData.state.Has(EquipModel.EquipState.MaxLevel);

    bool IsFull => IsMaxLevel || m_CurrentExpCount >= Need;

    /// <summary>Whether the equipment page is unlocked, where a full bar can buy a level. Until then a full bar isn't highlighted.</summary>
    static bool IsArsenalOpen => App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel >= ConfigConst.GetCommonConfig().EquipUnlockLevel;

    /// <summary>Returns the gun or equipment slot that gets this experience; null if the player doesn't have it.</summary>
    public static EquipModel.Equip? ReceiverOf(int item) =>
        App.GameConfigManager.GetConfigValue<TblEquipExp>(item) is { } conf
            && App.ModelManager.GetModel<EquipModel>().GetOne(conf.equipId) is { equipLevelConf: not null } equip ? equip : null;

    protected override void OnDisable() => End();

    public Promise Play(Gain gain, EquipExpGotListener controller)
    {
        int item = int.Parse(gain.id, CultureInfo.InvariantCulture);
        (m_Gain, m_EquipData, m_Told) = (gain, ReceiverOf(item)!, new());
        m_CurrentExpCount = controller.BeforeChangeExps.GetValueOrDefault(item, m_EquipData.levelUpProgress.ownCount);
        m_newProgress = Math.Min(m_CurrentExpCount + gain.count, Need);
        m_Container.SetActive(true);
        UpdateUI();
        After(IsFull && !IsMaxLevel && IsArsenalOpen ? "ShowArrow" : "Show", PlayerAnimation);
        return m_Told;
    }

    void UpdateUI()
    {
        m_Icon.SetPicture(m_EquipData.Picture);
        m_IconBg.Sprite = m_Icon.Sprite;
        m_TxtLevel.Text = m_EquipData.equipLevel.ToString(CultureInfo.InvariantCulture);
        m_ProgressHead.Object.SetActive(!IsFull);
        m_ImgFill.Color = IsMaxLevel ? m_ExpColorFull : IsFull && IsArsenalOpen ? m_ExpColorMax : m_ExpColorNormal;
        m_ImgProgress.Value = IsFull ? 1 : (float)m_CurrentExpCount / Need;
        if (IsMaxLevel) m_TxtExp.SetKey("equipui_cell_max_level");
        else ShowExperience(m_CurrentExpCount);
    }

    /// <summary>Says "Full" instead of promising a new level, because that may cost something else, too.</summary>
    void ShowExperience(int count) => m_TxtExp.Text = count >= Need && IsArsenalOpen ? App.LocalizeManager.GetText("equipui_cell_exp_full") : $"{count}/{Need}";

    void PlayerAnimation()
    {
        if (IsFull) After(IsMaxLevel ? "MaxLevel" : "MaxExp", Hide);
        else Roll();
    }

    void Roll()
    {
        float count = m_CurrentExpCount;
        m_Roll = new Sequence { Target = this };
        m_Roll.Append(Tween.Value(() => m_ImgProgress.Value, value => m_ImgProgress.Value = value, (float)m_newProgress / Need, RollTime)
            .SetEase(Ease.InOutQuad));
        m_Roll.Join(Tween.Value(() => count, value => ShowExperience((int)(count = value)), m_newProgress, RollTime).SetEase(Ease.InOutQuad));
        if (m_newProgress < Need || !IsArsenalOpen) m_Roll.AppendInterval(Pause).AppendCallback(Hide);
        else m_Roll.AppendCallback(() => m_ProgressHead.Object.SetActive(false)).Append(m_ImgFill.ColorTo(m_ExpColorMax, ColorTime))
            .AppendCallback(() => After("LevelUp", Hide));
    }

    void Hide() => After("Hide", End);

    void End()
    {
        m_Roll?.Kill();
        m_Gain = null;
        m_Container.SetActive(false);
        m_Told?.Resolve();
    }

    /// <summary>Plays a state, then calls <paramref name="next"/>, unless another gain has come or the strip was hidden meanwhile.</summary>
    void After(string state, Action next)
    {
        var gain = m_Gain;
        GetComponent<QOAnimator>()!.PlayAndOnComplete(state, () =>
        {
            if (gain == m_Gain && GetComponent<QOAnimator>()!.StateName == state) next();
        });
    }
}
