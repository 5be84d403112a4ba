// This part gives each record of the simulation to the handler that shows it. What decides the fight is held back for the slow motion.
public sealed partial class BattleWorldView
{
    const string PagesPath = Assets.Root + "Prefabs/Battle/UI/";

    /// <summary>
    /// Seconds of game time before the result's page opens. Until then the player sees the death that ended the fight or, if time was up, the scores.
    /// </summary>
    public const float WinPageDelay = 2, LosePageDelay = 6.3f, TimeUpPageDelay = 2.2f;
    const float PageOpens = 0.3f;

    /// <summary>How many seconds the melodies of the results last.</summary>
    const float TuneTime = 4;

    BattleViewHandlerBattleStart m_BattleStartHandler = null!;
    BattleViewHandlerSelfSpawn m_SelfSpawnHandler = null!;
    BattleViewHandlerEnemySpawn m_EnemySpawnHandler = null!;
    BattleViewHandlerDroneEvent m_DroneEventHandler = null!;
    BattleViewHandlerEnemyShoot m_EnemyShootHandler = null!;
    BattleViewHandlerSelfBeHitBullet m_SelfBeHitBulletHandler = null!;
    BattleViewHandlerEnemyBeHitBullet m_EnemyBeHitBulletHandler = null!;
    BattleViewHandlerSelfUseProp m_SelfUsePropHandler = null!;
    BattleViewHandlerEnemyUseProp m_EnemyUsePropHandler = null!;
    BattleViewHandlerSelfPropArrive m_PropArriveSelfHandler = null!;
    BattleViewHandlerEnemyPropArrive m_PropArriveEnemyHandler = null!;
    BattleViewHandlerPropHit m_PropHitHandler = null!;
    BattleViewHandlerPropWarning m_PropWarningHandler = null!;
    BattleViewHandlerPropCDStart m_PropCDStartHandler = null!;
    BattleViewHandlerPlayerDead m_PlayerDeadHandler = null!;
    BattleViewHandlerSelfBuffEvent m_SelfBuffEventHandler = null!;
    BattleViewHandlerEnemyBuffEvent m_EnemyBuffEventHandler = null!;
    BattleViewHandlerSlowMotion m_SlowMotionHandler = null!;

    void CreateHandlers()
    {
        m_BattleStartHandler = new();
        m_SelfSpawnHandler = new();
        m_EnemySpawnHandler = new();
        m_DroneEventHandler = new();
        m_EnemyShootHandler = new();
        m_SelfBeHitBulletHandler = new();
        m_EnemyBeHitBulletHandler = new();
        m_SelfUsePropHandler = new();
        m_EnemyUsePropHandler = new();
        m_PropArriveSelfHandler = new();
        m_PropArriveEnemyHandler = new();
        m_PropHitHandler = new();
        m_PropWarningHandler = new();
        m_PropCDStartHandler = new();
        m_PlayerDeadHandler = new();
        m_SelfBuffEventHandler = new();
        m_EnemyBuffEventHandler = new();
        m_SlowMotionHandler = new();
    }

    public void HandleViewActions()
    {
        if (World.GetViewActions() is not { } actions) return;
        // Records that are added while these are shown belong to a later call.
        int count = actions.Count;
        for (int i = 0; i < count; i++)
            if (!Skips(actions[i])) Show(actions[i]);
        ViewActionLogger?.AppendViewActions(actions, World.FrameId);
    }

    /// <summary>A record that can't be shown must not stop the fight.</summary>
    void Show(BattleViewAction action)
    {
        try { HandleViewAction(action); }
        catch (Exception e) { LogUtil.Error(this, "not shown:", action.type, e.ToString()); }
    }

    bool IsSelf(int elemInsId) => elemInsId == World.SelfPlayerElemInsId;

    /// <summary>
    /// Whether the player has won, so that the last blow is shown in slow motion. Never at the shooting range, where no single death decides.
    /// </summary>
    bool IsWon => World.Result.resultType == BattleResultType.Win && !IsRange;

    public void HandleViewAction(BattleViewAction va)
    {
        switch (va)
        {
            case BattleViewActionBattleStart start:
                m_BattleStartHandler.HandleViewAction(this, start);
                ViewActionLogger?.HandleViewAction_BattleStart(this, start);
                break;
            case BattleViewActionPlayerPreSpawn spawn when spawn.element.userId == World.SelfUserId: m_SelfSpawnHandler.HandlePreSpawnAction(this, spawn); break;
            case BattleViewActionPlayerPreSpawn spawn: m_EnemySpawnHandler.HandlePreSpawnAction(this, spawn); break;
            case BattleViewActionPlayerSpawn spawn when spawn.element.userId == World.SelfUserId:
                m_SelfSpawnHandler.HandleViewAction(this, spawn);
                break;
            case BattleViewActionPlayerSpawn spawn: m_EnemySpawnHandler.HandleViewAction(this, spawn); break;
            case BattleViewActionElemStay stay: TargetLayer.FindTargetView(stay.elemInsId)?.StopMove(); break;
            case BattleViewActionElemReload reload: ShowReload(reload); break;
            case BattleViewActionElemOnHitBullet hit: ShowBulletHit(hit); break;
            case BattleViewActionElemOnBombHit hit: ShowPropHit(hit); break;
            case BattleViewActionElemOnHeal heal: ShowHeal(heal); break;
            case BattleViewActionElemDead dead: ShowDeath(dead); break;
            case BattleViewActionPlayerImmediateDie: LogUtil.Instance?.Log("立即死亡"); break;   // "dies at once"
            case BattleViewActionCollect: LogUtil.Instance?.Log("收集物"); break;   // "something to collect"
            case BattleViewActionPlayerImmediateDisapper gone:
                LogUtil.Instance?.Log("todo立即消失动画");   // "to do: an animation for what vanishes at once"
                if (TargetLayer.FindTargetView(gone.elemInsId) is { } vanishing) RemoveElementView(vanishing);
                break;
            case BattleViewActionLevelInit: MainUi?.LevelInit(World.m_BattleLevelInfo); break;
            case BattleViewActionResult result: ShowResult(result); break;
            case BattleViewActionElemUseProp use: ShowPropUse(use); break;
            case BattleViewActionPropArrive arrive: ShowPropArrival(arrive); break;
            case BattleViewActionPropCDStart cd: m_PropCDStartHandler.HandleViewAction(this, cd); break;
            case BattleViewActionPropSufferWarning warning: m_PropWarningHandler.HandleViewAction(this, warning); break;
            case BattleViewActionElemBuffEvent buff: ShowBuff(buff); break;
            case BattleViewActionDroneLifeEvent drone:
                ViewActionLogger?.HandleViewAction_DroneEvent(this, drone);
                if (drone.elemSide == World.SelfSide) m_DroneEventHandler.HandleSelfDroneEvent(this, drone);
                break;
            case BattleViewActionOpenTower open: (TargetLayer.FindTargetView(open.elemInsId) as IBattleTower)?.Open(); break;
            case BattleViewActionCloseTower close: (TargetLayer.FindTargetView(close.elemInsId) as IBattleTower)?.Close(); break;
            default: HandleBrawlAction(va); break;
        }
    }

    void ShowReload(BattleViewActionElemReload reload)
    {
        if (IsSelf(reload.elemInsId)) m_FirstPersonInputSystem.HandleReloadAction(this, reload);
        else if (!IsCatchingUp && reload.step is BattleShotReload.EStep.Forward or BattleShotReload.EStep.ManualReloadStart)
            MainUi?.EnemyStatusFloatTip(BattleBuffId.Reload);
    }

    void ShowBulletHit(BattleViewActionElemOnHitBullet hit)
    {
        ViewActionLogger?.HandleViewAction_OnHitBullet(this, hit);
        if (IsSelf(hit.srcElemInsId))
        {
            m_EnemyBeHitBulletHandler.HandleSelfPlayerShoot(this, hit);
            if (hit.lastShoot) HoldKillingHit(hit, SelfWeaponData!.config.weaponType switch
            {
                WeaponType.shotgun => SlowMotionType.kMultiBullets,
                WeaponType.rifle => SlowMotionType.kRifle,
                _ => SlowMotionType.kSingleBullet,
            });
        }
        else if (hit.srcElemSide != World.SelfSide)
        {
            var cracks = m_EnemyShootHandler.HandleViewActionHit(this, hit);
            m_SelfBeHitBulletHandler.HandleViewAction(this, hit, cracks);
            m_SelfBuffEventHandler.CatchBullets(this, hit);
        }
        else
        {
            m_EnemyBeHitBulletHandler.HandleSelfSideElemShoot(this, hit);
            if (hit.lastShoot) HoldKillingHit(hit, SlowMotionType.kWingman);
        }
    }

    void HoldKillingHit(BattleViewActionElemOnHitBullet hit, SlowMotionType type)
    {
        m_SlowMotionHandler.enemyBeHittedAction = new(hit, () => m_EnemyBeHitBulletHandler.EnemyBeHitted(this, hit));
        m_SlowMotionHandler.PlayShowMotion(this, type);
    }

    void ShowPropHit(BattleViewActionElemOnBombHit hit)
    {
        ViewActionLogger?.HandleViewAction_OnHit(this, hit);
        if (IsWon && hit.elemSide == World.SelfSide) return;   // this hit came after the blow that has decided the fight
        // In the frame of the last blow a skill may also have hit a drone, or the opponent before a shot killed him.
        if (!IsWon || hit.elemInsId != World.EnemyPlayerElemInsId || hit.hpCur > 0)
        {
            m_PropHitHandler.HandleViewAction(this, hit);
            return;
        }
        m_SlowMotionHandler.enemyBeHittedAction = new(hit, () => m_PropHitHandler.HandleViewAction(this, hit));
        m_SlowMotionHandler.PlayShowMotion(this, SlowMotionType.kProp);
    }

    void ShowHeal(BattleViewActionElemOnHeal heal)
    {
        if (IsSelf(heal.elemInsId)) MainUi?.RefreshSelfHp(heal.hpCur, heal.hpMax);
        else if (HudCanvas.FindTargetHpBar(heal.elemInsId) is { } bar)
        {
            // First without the healing, because bullets that still fly have taken their health already, and the bar must tell the whole healing.
            bar.RefreshHp(heal.hpCur - heal.realAmount, heal.hpMax);
            bar.RefreshHp(heal.hpCur, heal.hpMax);
        }
    }

    void ShowDeath(BattleViewActionElemDead dead)
    {
        if (World.GetElement(dead.elemInsId) is { } elem && elem.side == World.SelfSide)
        {
            if (IsSelf(dead.elemInsId)) m_PlayerDeadHandler.HandleSelfViewAction(this, dead);
            else m_PlayerDeadHandler.HandleSelfSideViewAction(this, dead, elem);
        }
        else if (dead.lastEnemy)
        {
            m_SlowMotionHandler.AddDieAction(new(dead, () => m_PlayerDeadHandler.HandleEnemyViewAction(this, dead)));
            m_SlowMotionHandler.PlayShowMotion(this, SlowMotionType.kNone);
        }
        else m_PlayerDeadHandler.HandleEnemyViewAction(this, dead);
    }

    void ShowPropUse(BattleViewActionElemUseProp use)
    {
        ViewActionLogger?.HandleViewAction_UsePropStart(this, use);
        if (!IsSelf(use.elemInsId)) m_EnemyUsePropHandler.HandleViewAction(this, use);
        else if (IsWon) m_SlowMotionHandler.selfUsePropAction = new(use, () => m_SelfUsePropHandler.HandleViewAction(this, use));
        else m_SelfUsePropHandler.HandleViewAction(this, use);
    }

    void ShowPropArrival(BattleViewActionPropArrive arrive)
    {
        ViewActionLogger?.HandleViewAction_UsePropArrive(this, arrive);
        if (!IsSelf(arrive.elemInsId)) m_PropArriveEnemyHandler.HandleViewAction(this, arrive);
        else if (IsWon) m_SlowMotionHandler.selfPropArriveAction = new(arrive, () => m_PropArriveSelfHandler.HandleViewAction(this, arrive));
        else m_PropArriveSelfHandler.HandleViewAction(this, arrive);
    }

    void ShowBuff(BattleViewActionElemBuffEvent buff)
    {
        ViewActionLogger?.HandleViewAction_BuffEvent(this, buff);
        if (!IsSelf(buff.elemInsId)) m_EnemyBuffEventHandler.HandleViewAction(this, buff);
        // A buff that begins after the deciding blow, in the same logic frame, never ends. Its effect would stay even over the result's page.
        else if (World.Result.resultType == BattleResultType.None || buff.buffEvent != BuffEventType.Added) m_SelfBuffEventHandler.HandleViewAction(this, buff);
    }

    /// <summary>Whether the result's page still has to empty the street, because the fight has ended without a death.</summary>
    bool m_ClearUnderPage;

    void ShowResult(BattleViewActionResult result)
    {
        App.GameUIManager.HideWidget();
        WantFaces();
        bool range = IsRange, won = result.resultType == BattleResultType.Win;
        bool stands = World.GetPlayer(World.SelfUserId)?.elem is { health.cur: > 0 }, timeUp = World.Result.isOverTime || range && stands;
        float pageDelay = timeUp && !(won && range) ? TimeUpPageDelay : WinPageDelay;
        // A player who was away for too long has lost without dying.
        if (timeUp || result.resultType == BattleResultType.Draw || result.resultType == BattleResultType.Lose && stands)
        {
            GameOverClear();
            m_ClearUnderPage = true;
            // At the shooting range everything stays until the result's page covers it.
            if (!range)
            {
                ClearDrone();
                HudCanvas.RemoveTargetHpBar(World.EnemyPlayerElemInsId);
            }
        }
        if (World.Result.isOverTime || timeUp && result.resultType == BattleResultType.Lose) ShowTimeUp();
        if (range && won) Later(LastHatSeen, CheerForHats);
        if (World.Result.enemyEscape) ShowEscape();
        switch (result.resultType)
        {
            case BattleResultType.Draw: Later(TimeUpPageDelay, () => ShowResultPage("DrawUI", "duel_timeout.ogg")); break;
            case BattleResultType.Win: Later(pageDelay, () => ShowResultPage("WinUI", "duel_win.ogg")); break;
            case BattleResultType.Lose: Later(timeUp ? TimeUpPageDelay : LosePageDelay, () => ShowResultPage("LoseUI", "duel_lose.ogg")); break;
        }
        if (result.resultType == BattleResultType.Lose && !timeUp)
            Later(LosePageDelay - BattleSelfDeadUI.ClosingTime, () => App.GameUIManager.PushPage(BattleSelfDeadUI.Path, m_PlayerDeadHandler));
        WeaponView.OrNull()?.Rest();
        App.GameUIManager.RemoveRoot(MainUiPath);
        ViewActionLogger?.WriteToFile();
    }

    void ShowTimeUp()
    {
        BattleTimeUpView.Show(World);
        StopOpponent();
    }

    /// <summary>If the fight ends while the opponent walks, he would go on walking on the spot.</summary>
    public void StopOpponent() => TargetLayer.FindTargetView(World.EnemyPlayerElemInsId)?.StopMove();

    /// <summary>Loads the portraits of both players, because the next page shows them.</summary>
    void WantFaces() => ImageExtensions.WantHeads(
        ((long[])[World.SelfUserId, World.EnemyUserId]).Select(World.GetPlayer).OfType<BattlePlayer>().Select(static player => player.stagePlayerConfig.avatar));

    void ShowResultPage(string page, string sound)
    {
        LogUtil.Instance?.Log("BattleViewActionType.Result:" + page switch { "WinUI" => "Your side win", "LoseUI" => "Your side lose", _ => "Draw" });
        if (page == "WinUI" && World.GetEnemyElement(World.SelfSide) == null) LogUtil.Instance?.Log("SelfElemData.side:", World.SelfSide);
        App.GameUIManager.PushPage($"{PagesPath}{page}.prefab", this).Then(_ => Later(PageOpens, ClearUnderPage), _ => FightWorld.FightBackToMainScene());
        App.AudioPlayer.StopMusic();
        m_HasMusic = false;
        App.AudioPlayer.PlaySound(sound);
        Later(TuneTime, PlayBgm); // music for a player who still reads the result's page when its melody has ended
    }

    /// <summary>Removes what is under the result's page: the gun, which the page shows itself, and figures, which would shine through.</summary>
    void ClearUnderPage()
    {
        FirstPersonLayer.SetActive(false);
        if (m_ClearUnderPage) TargetLayer.ForeachTargetView(RemoveElementView);
        m_ClearUnderPage = false;
    }
}
