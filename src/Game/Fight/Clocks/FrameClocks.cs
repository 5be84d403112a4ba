/// <summary>Says up to which frame the simulation may run.</summary>
interface IFrameClock
{
    void Update();
    void Stop();
}

/// <summary>The clock of a fight that only this device simulates: one frame for every 50 milliseconds that have passed.</summary>
sealed class BattleFrameSystemLocal : IFrameClock
{
    readonly FightWorld m_FightWorld;
    readonly long m_FightStartTime;
    float m_NextUpdateLagTime;

    public BattleFrameSystemLocal(FightWorld world)
    {
        m_FightWorld = world;
        m_FightStartTime = world.FightStartTime;
        world.BattleModel.NetWorkLagLevelMax = ConfigConst.GetCommonConfig().networkLagLevels.Count - 1;
    }

    public void Update()
    {
        var model = m_FightWorld.BattleModel;
        long elapsed = App.TimeManager.HttpLocalMilliTimeStamp - m_FightStartTime - m_FightWorld.FightPauseTime;
        model.LatestFrameId = (int)(elapsed / BattleModel.m_LogicFrameTime) + 1;
        if (Time.Now <= m_NextUpdateLagTime) return;
        m_NextUpdateLagTime = Time.Now + 1;
        // There is no connection to measure, so the fight's page shows about the time that the game server's answers take.
        int average = App.GameHttpManager.NetworkLag;
        model.NetWorkLag = Math.Max(average / 2, average + Chance.Range(0, 60) - 30);
    }

    public void Stop() { }
}

/// <summary>The clock of a fight between two devices. It follows the fight server's frame and is never more than two frames behind.</summary>
sealed class BattleFrameSystemNet : IFrameClock
{
    readonly BattleModel m_BattleModel;
    readonly BattleNetSystem m_NetSystem;

    public BattleFrameSystemNet(FightWorld world, BattleNetSystem netSystem)
    {
        (m_BattleModel, m_NetSystem) = (world.BattleModel, netSystem);
        m_BattleModel.NetWorkLagLevelMax = ConfigConst.GetCommonConfig().networkLagLevels.Count;
        m_NetSystem.OnLoginSuccessCb += m_NetSystem.SendSyncFrame;
        m_NetSystem.SendSyncFrame();
    }

    public void Update()
    {
        int server = m_NetSystem.LatestFrameId;
        if (m_BattleModel.LatestFrameId < server) m_BattleModel.LatestFrameId = Math.Max(m_BattleModel.LatestFrameId + 1, server - 2);
    }

    public void Stop() => m_NetSystem.OnLoginSuccessCb -= m_NetSystem.SendSyncFrame;
}
