// What happened while the player was away: it's worked out in the dark, and nothing of it is shown as if it happened now.
public sealed partial class BattleWorldView
{
    /// <summary>Frames. Fewer are missing after a slow picture, too.</summary>
    const int Noticed = 60;

    /// <summary>Seconds: until all has found its place, and until it's light again.</summary>
    const float Settling = 0.7f, Dawn = 0.5f;

    /// <summary>Seconds, however long the fight server is silent.</summary>
    const float LongestNight = 8;

    SceneObject? m_Night;
    Action? m_WhenSeen;
    bool m_IsDawning;

    public bool IsDark => m_Night.Alive();

    /// <summary>The fight server hasn't said yet where the fight stands.</summary>
    public bool HasYetToHear => FightWorld.NetSystem != null && World.FrameId == 0;

    public bool IsCatchingUp { get; private set; }

    /// <summary>It was decided without the player, and stays dark until he is told how: at home, or by the brawl.</summary>
    public bool HasMissedEnd { get; private set; }

    /// <summary>Over everything, until the fight stands as it is now.</summary>
    public void Darken()
    {
        if (IsDark) return;
        m_Night = BattleEffect.Show(FightPages.Dusk, App.GameUIManager.FrontFxLayer);
        m_IsDawning = false;
        Later(LongestNight, Brighten);
    }

    /// <summary>At once, unless it's dark.</summary>
    public void WhenSeen(Action tell)
    {
        if (IsDark) m_WhenSeen = tell;
        else tell();
    }

    /// <summary>Before the frames that are due.</summary>
    public void BeginFrames()
    {
        if (World.LatestFrameId - World.FrameId <= Noticed) return;
        Darken();
        App.AudioPlayer.IsQuiet = IsCatchingUp = true;
    }

    /// <summary>After them. A fight on this device waits until the player sees it.</summary>
    public void EndFrames()
    {
        HasMissedEnd = IsCatchingUp && !IsRange && World.Result.resultType != BattleResultType.None;
        if (IsCatchingUp) ShowAsItIs();
        if (HasMissedEnd || !IsDark || m_IsDawning || HasYetToHear) return;
        FightWorld.FightPauseTime += (long)((Settling + Dawn) * 1000);
        Later(Settling, Brighten);
        m_IsDawning = true;
    }

    void ShowAsItIs()
    {
        MainUi?.PhaseCharge.Refresh(this);   // before the sounds come back, because a new phase has one
        App.AudioPlayer.IsQuiet = IsCatchingUp = false;
        if (SelfElemData is { health: var own }) MainUi?.RefreshSelfHp(own.cur, own.max);
        if (SelfWeaponData is { } gun) MainUi?.RefreshBullets(gun.Rounds, gun.shot.bulletMax, true, true);
        MainUi?.RefreshDrones();
        HudCanvas.ForeachTargetHpBar((insId, bar) =>
        {
            if (World.GetElement(insId) is { health: var health }) bar.RefreshHp(health.cur, health.max);
        });
    }

    public void Brighten()
    {
        if (!IsDark) return;
        var tell = m_WhenSeen;
        m_Night.PlayOnce("Dawn", () =>
        {
            if (FightWorld.IsLeft) return;
            tell?.Invoke();
            MainUi.OrNull()?.TellReadyProps();
        });
        (m_Night, m_WhenSeen) = (null, null);
    }

    /// <summary>The player has left.</summary>
    void EndNight()
    {
        m_Night.Recycle();
        (m_Night, m_WhenSeen) = (null, null);
        App.AudioPlayer.IsQuiet = IsCatchingUp = HasMissedEnd = false;
    }

    /// <summary>Whatever leaves nothing behind but the health that is shown afterwards.</summary>
    static bool IsMomentary(BattleViewAction action) => action is BattleViewActionElemOnHitBullet or BattleViewActionElemOnBombHit or BattleViewActionElemOnHeal
        or BattleViewActionElemUseProp or BattleViewActionPropArrive or BattleViewActionPropSufferWarning;
}
