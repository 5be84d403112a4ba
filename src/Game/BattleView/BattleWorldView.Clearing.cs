// This part removes views and effects when a fight ends, when the next one begins, and when the player leaves.
public sealed partial class BattleWorldView
{
    public void FightAgainRelease()
    {
        ClearStage();
        m_SelfSpawnHandler.Release(this);
        GunFirePointFollwer.Target = GunShellPointFollwer.Target = null;
        m_SelfBuffEventHandler.Clear(this);
        ReturnLogger();
    }

    /// <summary>Called before the next fight of a brawl. The player keeps his gun.</summary>
    public void BrawlFightAgainRelease()
    {
        ClearStage();
        ReturnLogger();
    }

    void ClearStage()
    {
        TargetLayer.Clear();
        ShadowLayer.Clear();
        HudCanvas.Clear();
        m_EnemyBeHitBulletHandler.Clear();
    }

    /// <summary>Removes the effects of the player's buffs. There are none while an opponent is still being searched for.</summary>
    public void GameOverClear() => m_SelfBuffEventHandler?.Clear(this);

    /// <summary>
    /// Removes everything that lies over the street, even the effect of a bomb that has just landed, because something important is to be seen there.
    /// </summary>
    public void ClearSight()
    {
        GameOverClear();
        foreach (var effect in App.GameUIManager.BgFXLayer.Children.ToArray()) effect.Object.Recycle();
    }

    /// <summary>Removes the views of everything but the opponent.</summary>
    public void ClearDrone() => ClearOthers(World.EnemyPlayerElemInsId);

    public void ClearOthers(int staying) => TargetLayer.ForeachTargetView(view =>
    {
        if (view.elemInsId != staying) RemoveElementView(view);
    });

    public void RemoveElementView(BattleTargetView view)
    {
        int insId = view.elemInsId;
        if (view.ShadowPoint != null) ShadowLayer.RemoveShadow(insId);
        HudCanvas.RemoveTargetHpBar(insId);
        TargetLayer.RemoveTargetView(insId);
    }

    void ReturnLogger()
    {
        if (ViewActionLogger != null) App.ObjectPool.Destroy(ViewActionLogger);
        ViewActionLogger = null;
    }

    public override void Recycle()
    {
        if (FightWorld.FightStatus != FightStatus.kMatching) App.AudioPlayer.StopMusic();
        m_HasMusic = false;
        if (FirstPersonCamera.Alive() && UICamera.Alive())   // the lobby and the next fight use the same cameras
        {
            LookStraightOn();
            EnableBlur(false);
        }
        EndNight();
        m_EnemyBeHitBulletHandler?.Clear();   // null if the fight was called off before it began
        ReturnLogger();
    }
}
