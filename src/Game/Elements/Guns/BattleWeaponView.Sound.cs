public sealed partial class BattleWeaponView
{
    const int NoTimer = -1;

    public AudioComponent m_FireAudio = null!, m_StartReloadAudio = null!, m_ReloadAudio = null!, m_LastRoundAudio = null!, m_EndReloadAudio = null!, m_NoBulletAudio = null!;
    public AudioComponent? m_StopFireAudio;

    int m_NoBulletTimerId = NoTimer;

    public void PlayFireAudio() => m_FireAudio.SetPlay();
    public void PlayStartReloadAudio() => m_StartReloadAudio.SetPlay();

    /// <summary>Plays the sound of a round that goes in. The round that fills the magazine has a sound of its own.</summary>
    public void PlayReloadAudio(bool isFull) => (isFull ? m_LastRoundAudio : m_ReloadAudio).SetPlay();

    public void PlayEndReloadAudio()
    {
        if (m_At == GunPosture.Shut) m_At = GunPosture.Lowered;
        m_EndReloadAudio.SetPlay();
    }

    public void PlayStopFireAudio() => m_StopFireAudio?.SetPlay();

    /// <summary>Lets the trigger of an empty gun click once a second, until <see cref="EndNoBullet"/>.</summary>
    public void StartNoBullet()
    {
        if (m_NoBulletTimerId == NoTimer) m_NoBulletTimerId = App.TimeManager.AddTimer(0.01f, m_NoBulletAudio.SetPlay, 0, 1);
    }

    public void EndNoBullet()
    {
        if (m_NoBulletTimerId == NoTimer) return;
        App.TimeManager.Remove(m_NoBulletTimerId);
        m_NoBulletTimerId = NoTimer;
    }

    protected override void OnDisable() => EndNoBullet();
}
