// This part deals with what happened while the player was away. It is computed while the screen is dark, and isn't shown as if it happened now.
public sealed partial class BattleWorldView
{
    /// <summary>If more logic frames than this are due at once, the screen gets dark. A few are due after every slow frame.</summary>
    const int Noticed = 60;

    /// <summary>Short events that are older than this many logic frames aren't shown, because they would all be seen and heard at once.</summary>
    const int Old = 10;

    /// <summary>Seconds until all figures have found their places, and then until the screen is bright.</summary>
    const float Settling = 0.7f, Dawn = 0.5f;

    /// <summary>Seconds after which the screen gets bright even if the fight server is still silent.</summary>
    const float LongestNight = 8;

    bool m_HasSkipped;
    SceneObject? m_Night;
    Action? m_WhenSeen;
    bool m_IsDawning;

    public bool IsDark => m_Night.Alive();

    /// <summary>Whether an online fight still waits for its first logic frame from the fight server.</summary>
    public bool HasYetToHear => FightWorld.NetSystem != null && World.FrameId == 0;

    public bool IsCatchingUp { get; private set; }

    /// <summary>
    /// Whether the fight was decided without the player. The screen stays dark until he is told how it ended: in the lobby or, in a brawl, by the
    /// round's page.
    /// </summary>
    public bool HasMissedEnd { get; private set; }

    /// <summary>Makes the screen dark until the fight has caught up.</summary>
    public void Darken()
    {
        if (IsDark) return;
        m_Night = BattleEffect.Show(FightPages.Dusk, App.GameUIManager.FrontFxLayer);
        m_IsDawning = false;
        Later(LongestNight, Brighten);
    }

    /// <summary>Calls the action at once or, if the screen is dark, when it is bright again.</summary>
    public void WhenSeen(Action tell)
    {
        if (IsDark) m_WhenSeen = tell;
        else tell();
    }

    /// <summary>Whether the player has missed so much of the fight up to this logic frame that he notices it.</summary>
    public bool HasMissed(int frame) => frame - World.FrameId > Noticed;

    /// <summary>
    /// Called before the logic frames that are due are computed. If there are many, the screen gets dark and the sounds are off meanwhile.
    /// </summary>
    public void BeginFrames()
    {
        if (!HasMissed(World.LatestFrameId)) return;
        Darken();
        App.AudioPlayer.IsQuiet = IsCatchingUp = true;
    }

    /// <summary>
    /// Called after the logic frames that were due have been computed. Makes a dark screen bright again, unless the fight has ended meanwhile. A
    /// fight that only this device simulates pauses until then.
    /// </summary>
    public void EndFrames()
    {
        HasMissedEnd = IsCatchingUp && !IsRange && World.Result.resultType != BattleResultType.None;
        if (IsCatchingUp || m_HasSkipped) ShowAsItIs();
        if (HasMissedEnd || !IsDark || m_IsDawning || HasYetToHear) return;
        FightWorld.FightPauseTime += (long)((Settling + Dawn) * 1000);
        Later(Settling, Brighten);
        m_IsDawning = true;
    }

    void ShowAsItIs()
    {
        MainUi?.PhaseCharge.Refresh(this);   // while the sounds are off, because a new phase plays one
        App.AudioPlayer.IsQuiet = IsCatchingUp = m_HasSkipped = false;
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

    /// <summary>Makes a dark screen bright at once, because the player has left the fight.</summary>
    void EndNight()
    {
        m_Night.Recycle();
        (m_Night, m_WhenSeen) = (null, null);
        App.AudioPlayer.IsQuiet = IsCatchingUp = HasMissedEnd = false;
    }

    /// <summary>
    /// Whether the record isn't shown, because the player was away when it happened. After a short absence he is still warned of bombs, and sees the
    /// blow that has decided the fight.
    /// </summary>
    bool Skips(BattleViewAction action)
    {
        bool isOld = World.LatestFrameId - World.FrameId > Old && World.Result.resultType == BattleResultType.None && action is not BattleViewActionPropSufferWarning;
        if (!IsMomentary(action) || !IsCatchingUp && !isOld) return false;
        return m_HasSkipped = true;
    }

    /// <summary>
    /// Whether the record tells of a short event, such as a hit or a thrown bomb. Of one that was missed, only the health that it leaves is seen.
    /// </summary>
    static bool IsMomentary(BattleViewAction action) => action is BattleViewActionElemOnHitBullet or BattleViewActionElemOnBombHit or BattleViewActionElemOnHeal
        or BattleViewActionElemUseProp or BattleViewActionPropArrive or BattleViewActionPropSufferWarning;
}
