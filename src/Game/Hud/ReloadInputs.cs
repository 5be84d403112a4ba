using System.Globalization;

/// <summary>A reload that the player starts and ends himself. Shows the seconds that are left of its present step.</summary>
public sealed class ReloadInput : Component
{
    public Label m_TxtCountdown = null!;

    BattleWorldView m_WorldView = null!;
    BattleShotReload.EStep m_Step;
    float m_NextStepTime;
    bool m_ToReload, m_IsAutoReload;

    public bool IsReloading { get; private set; }

    public void StartReload(BattleWorldView worldView)
    {
        if (m_Step != BattleShotReload.EStep.None) return;
        m_WorldView = worldView;
        worldView.WeaponView?.PlayStartReloadAudio();
        m_IsAutoReload = IsReloading = true;
        Begin(BattleShotReload.EStep.Forward, worldView.SelfWeaponData?.levelConfig.reloadForwardDt ?? 0);
    }

    public void EndReload()
    {
        m_WorldView.WeaponView?.PlayEndReloadAudio();
        m_WorldView.OnClickQuitRefillBullet();
        if (!Begin(BattleShotReload.EStep.Backward, m_WorldView.SelfWeaponData?.levelConfig.reloadBackwardDt ?? 0)) Exit();
    }

    bool Begin(BattleShotReload.EStep step, int milliseconds)
    {
        m_Step = milliseconds > 0 ? step : BattleShotReload.EStep.None;
        m_NextStepTime = Time.Now + milliseconds / 1000f;
        return milliseconds > 0;
    }

    void Exit()
    {
        IsReloading = false;
        m_Step = BattleShotReload.EStep.None;
        m_TxtCountdown.Object.SetActive(false);
    }

    protected override void Update()
    {
        if (!IsReloading) return;
        if (m_Step == BattleShotReload.EStep.None)
        {
            m_ToReload = m_IsAutoReload;
            return;
        }
        m_ToReload = false;
        m_TxtCountdown.Object.SetActive(true);
        m_TxtCountdown.Text = (MathF.Floor((m_NextStepTime - Time.Now) * 10) / 10).ToString(CultureInfo.InvariantCulture);
        if (Time.Now < m_NextStepTime) return;
        if (m_Step == BattleShotReload.EStep.Backward) Exit();
        m_TxtCountdown.Object.SetActive(false);
        m_Step = BattleShotReload.EStep.None;
    }

    public bool FetchToReload()
    {
        bool wanted = m_ToReload;
        m_ToReload = false;
        return wanted;
    }

    public void Reset()
    {
        IsReloading = m_ToReload = false;
        m_Step = BattleShotReload.EStep.None;
        m_NextStepTime = 0;
    }
}

/// <summary>
/// Notices when the player flicks the device. Flicks in one direction open the gun for loading, flicks in the other direction close it.
/// </summary>
public sealed class ShootReloadInputGyro : Component
{
    const float Flick = 30, Within = 0.2f;

    bool m_ToStartReload, m_ToEndReload;
    float m_DeltaSumY, m_DeltaSumSec;

    public bool toStartReload() => m_ToStartReload;

    public bool toEndReload() => m_ToEndReload;

    public void ResetReload() => m_ToStartReload = m_ToEndReload = false;

    protected override void Update()
    {
        m_DeltaSumY -= Sensors.RotationRate.X;
        m_ToStartReload |= m_DeltaSumY > Flick;
        m_ToEndReload |= m_DeltaSumY < -Flick;
        if (MathF.Abs(m_DeltaSumY) > Flick) m_DeltaSumY = m_DeltaSumSec = 0;
        if ((m_DeltaSumSec += Time.Delta) > Within) m_DeltaSumY = m_DeltaSumSec = 0;
    }
}
