// What goes when a fight ends, when the next one begins, and when the player leaves.
public sealed partial class BattleWorldView
{
    /// <summary>Before the player fights again.</summary>
    public void FightAgainRelease()
    {
        ClearStage();
        m_SelfSpawnHandler.Release(this);
        GunFirePointFollwer.Target = GunShellPointFollwer.Target = null;
        m_SelfBuffEventHandler.Clear(this);
        ReturnLogger();
    }

    /// <summary>Before the next fight of a brawl, which keeps the gun.</summary>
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

    /// <summary>Also of a fight that is still being searched for, whose street isn't there yet.</summary>
    public void GameOverClear() => m_SelfBuffEventHandler?.Clear(this);

    /// <summary>Something great is to be seen in the street: nothing lies over it, not even the teeth of a bomb that has just landed.</summary>
    public void ClearSight()
    {
        GameOverClear();
        foreach (var effect in App.GameUIManager.BgFXLayer.Children.ToArray()) effect.Object.Recycle();
    }

    /// <summary>Everything but the enemy himself.</summary>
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
        if (FirstPersonCamera.Alive() && UICamera.Alive()) LookStraightOn();   // the lobby is seen through the same eyes
        EndNight();
        m_EnemyBeHitBulletHandler?.Clear();   // a fight that was called off has none
        ReturnLogger();
    }
}
