using System.Globalization;

/// <summary>The gauge of the phase charge. The more the player hits, the higher his damage becomes.</summary>
public sealed class BattleMainUiPhaseCharge : Component
{
    const float GrowthByPhase = 0.08f;

    /// <summary>One colour for each phase. Phases beyond the last colour take the last one.</summary>
    public Color[] m_RateColors = [];
    public Image m_Progress = null!;
    public Label m_TxtRate = null!;
    public Graphic[] m_ChangeColorGraphics = [];

    /// <summary>The gauge's plate. It grows with each phase.</summary>
    public UiRect m_Plate = null!;
    int m_LastPhaseIndex = -1;

    public void Init(BattleWorldView worldView)
    {
        bool charged = worldView.World.HasStageRuleTag(BattleRuleTag.PhaseCharge);
        Object.SetActive(charged);
        if (!charged) return;
        m_LastPhaseIndex = -1;
        Refresh(worldView);
    }

    public void Refresh(BattleWorldView worldView)
    {
        if (!Object.ActiveSelf) return;
        var world = worldView.World;
        var player = world.GetPlayer(world.SelfUserId)!;
        int phase = player.phaseChargeIndex, last = player.phaseChargeMax.Count - 1;
        m_Progress.FillAmount = phase < last ? (float)player.phaseChargeCur / player.phaseChargeMax[phase + 1] : 1;
        if (phase == m_LastPhaseIndex) return;
        if (phase > 0) App.AudioPlayer.PlaySound("duel_charge_up.ogg");
        m_LastPhaseIndex = phase;
        ShowPhase(phase);
        m_TxtRate.Text = "x" + player.phaseChargeRateCur.ToString("#0.0", CultureInfo.InvariantCulture);
        GetComponent<QOAnimator>()?.Play(phase == 0 ? "Default" : phase == last ? "Max" : "Up");
    }

    public void Reset()
    {
        m_LastPhaseIndex = -1;
        m_TxtRate.Text = "x1.0";
        m_Progress.FillAmount = 0;
        ShowPhase(0);
        GetComponent<QOAnimator>()?.Play("Default");
    }

    void ShowPhase(int phase)
    {
        m_Plate.LocalScale = new(1 + phase * GrowthByPhase);
        foreach (var graphic in m_ChangeColorGraphics) graphic.Color = m_RateColors[Math.Min(phase, m_RateColors.Length - 1)];
    }
}
