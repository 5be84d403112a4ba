/// <summary>The calls with which a tool shows the crosshair's movements one by one.</summary>
public partial class BattleAimCenterView
{
    public float m_PrepareDuration = 1, m_CDDuration = 1, m_EndAimDuration = 1;

    /// <summary>Set by a tool that previews crosshairs. Gets the tweens of each preview.</summary>
    public static Action<List<Tween>>? PreviewTweenEvent { get; set; }

    public void PreviewInit() => InitRadius(m_InitRadius);

    public void PreviewStartAim() => StartAim(m_PrepareDuration, 0);

    public void PreviewRecoil() => ShootRecoil(m_InitRadius + m_RecoilRadius);

    public void PreviewCD() => ShootCd(m_CDDuration, m_InitRadius);

    public void PreviewEndAim() => EndAim(m_EndAimDuration, 1);
}
