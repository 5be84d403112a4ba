// This part shows what happens between the fights of a brawl.
public sealed partial class BattleWorldView
{
    /// <summary>Seconds until the player has read the scores of a round.</summary>
    const float ScoresRead = 1.3f;

    void HandleBrawlAction(BattleViewAction va)
    {
        switch (va)
        {
            case BattleViewActionBrawlChooseGun choose: m_SelfSpawnHandler.HandleBrawlChooseGun(this, choose); break;
            case BattleViewActionBrawlChangeGun change:
                FadeButtons(TransparentType.kSubTransparent, true);
                FadeGunToHalf();
                m_SelfSpawnHandler.HandleBrawlChangeGun(this, change);
                break;
            case BattleViewActionBrawlChooseProp prop: MainUi?.ChangeProp(prop.props[0], prop.props[1], prop.propPoss[0], prop.propPoss[1]); break;
            case BattleViewActionBrawlShowPropBtn { round: 0 }:
                MainUi?.ShowProps();
                MainUi?.ShowReloadBtn();
                FadeGunToHalf();
                break;
            case BattleViewActionBrawlShowPropBtn: FadeButtons(TransparentType.kNonTransparent, true); break;
            case BattleViewActionBrawlChooseBuff buff:
                FadeButtons(TransparentType.kSubTransparent, true);
                WeaponView.OrNull()?.TransparentFade(buff.isForBody ? TransparentType.kSubTransparent : TransparentType.kNonTransparent, true, 1);
                MainUi?.SelectBuff(buff, () => WeaponView.OrNull()?.StartRecoil(lastShoot: false));
                break;
            case BattleViewActionBrawlBrawlAddWinHp heal:
                FadeButtons(TransparentType.kSubTransparent, true);
                Later(heal.unlockAfter, () => MainUi?.UnlockProp(heal.unlockPropCnt));
                if (heal.addHp == 0) break;
                m_SelfUsePropHandler.PlayUseMedicine(this);
                if (SelfElemData != null) MainUi?.RecoverHealth(heal.addHp);   // after a restart there are no bars yet that could grow
                break;
            case BattleViewActionBrawlShowBuffList list:
                MainUi?.ShowBuffList();
                FadeButtons(TransparentType.kTransparent, true);   // gun and buttons come back when a buff is chosen
                m_SelfSpawnHandler.HandleBrawlShowBuff(this, list);
                break;
            // Fades only the gun, because buttons would flash up before the round's page covers them.
            case BattleViewActionBrawlSubTransparentWP: FadeGunToHalf(); break;
            case BattleViewActionBrawlHideWP:
                WeaponView.OrNull()?.FadeAway();
                MainUi?.LeaveRound();
                break;
        }
    }

    /// <summary>Whether time ran out in the last round, so that nobody died.</summary>
    public bool IsRoundOverTime { get; private set; }

    float m_RoundEnd;

    public float SinceRoundEnd => Time.Now - m_RoundEnd;

    /// <summary>
    /// Shows the end of a round. If nobody died, because time was up or the opponent is gone, a beaten opponent gives up and leaves the street.
    /// </summary>
    public void EndRound(BattleResult result)
    {
        (IsRoundOverTime, m_RoundEnd) = (result.isOverTime, Time.Now);
        int enemy = World.EnemyPlayerElemInsId;
        if (result.enemyEscape) ShowEscape();
        if (!IsRoundOverTime && !HasMissedEnd && !result.enemyEscape) return;
        LayDown();
        HudCanvas.RemoveTargetHpBar(enemy);
        if (HasMissedEnd || result.enemyEscape) return;
        ShowTimeUp();
        if (result.resultType == BattleResultType.Win) Later(ScoresRead, () => GiveUp(enemy));
        else if (result.resultType == BattleResultType.Lose) Later(ScoresRead, () => TargetLayer.FindTargetView(enemy)?.Win());
    }

    /// <summary>Removes the gun, the crosshair, everything on the fight's page, and the effects of buffs.</summary>
    public void LayDown()
    {
        DropCrosshair();
        WeaponView.OrNull()?.FadeAway();
        MainUi.OrNull()?.LeaveFight();
        GameOverClear();
    }

    void ShowEscape()
    {
        MainUi.OrNull()?.toast.Hide();   // the toast says that the opponent is waited for
        App.GameUIManager.ShowToast(App.LocalizeManager.GetText("brawl_opponent_left"));
        GiveUp(World.EnemyPlayerElemInsId);
    }

    void GiveUp(int enemy) => m_PlayerDeadHandler.HandleEnemyViewAction(this, new() { elemInsId = enemy });

    public void DropCrosshair()
    {
        if (AimCenterView.OrNull() is { } aim) SceneObject.Destroy(aim.Object);
        AimCenterView = null;
    }

    void FadeGunToHalf() => WeaponView.OrNull()?.TransparentFade(TransparentType.kSubTransparent, true, 1);

    void FadeButtons(TransparentType type, bool animate)
    {
        MainUi?.InitPropBtnsBeforeRound();
        MainUi?.TransparentFade(TransparentCompType.kProp, type, animate);
        MainUi?.TransparentFade(TransparentCompType.kReload, type, animate);
    }
}
