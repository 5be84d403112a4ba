using Kx.Battle;

/// <summary>Lets each drone join the fight after its delay, and tells the view when drones appear and die.</summary>
public class BattleDroneSystem : IBattleSystem
{
    public void Awake(BattleModel world) { }
    public void Start(BattleModel world) { }

    public void Update(BattleModel world)
    {
        foreach (var player in world.m_Players)
            if (player.drones != null)
                foreach (var drone in player.drones) UpdateOneDrone(world, player, drone);
    }

    public void UpdateOneDrone(BattleModel world, BattlePlayer player, BattleDrone drone)
    {
        if (drone.LifeStep != ElemLifeStep.WaitSpawn || drone.LifeStepEndFrame > world.FrameId) return;
        drone.LifeStep = ElemLifeStep.Live;
        var elem = world.m_SpawnerSystem.CreateDroneFromConfig(world, player, drone);
        elem.actionNotice.Add(nameof(EventNoticeType.ElemDead), OnElemDead);
        drone.elemInsId = elem.insId;
        AddDroneEventViewAction(world, drone, elem, ElemLifeStep.Live);
    }

    public void AddDroneEventViewAction(BattleModel world, BattleDrone drone, BattleElement droneElem, ElemLifeStep lifeStep) =>
        world.AddViewAction(new BattleViewActionDroneLifeEvent
        {
            carryIndex = drone.carryIndex,
            elemInsId = droneElem.insId,
            elemSide = droneElem.side,
            lifeStep = lifeStep,
            droneSid = int.Parse(drone.droneConfig.serverId),
        });

    void OnElemDead(object?[] args)
    {
        var world = (BattleModel)args[0]!;
        if (world.GetElement(((BattleViewActionElemDead)args[1]!).elemInsId) is not { } dead) return;
        dead.actionNotice.Remove(nameof(EventNoticeType.ElemDead), OnElemDead);
        if (world.GetPlayer(dead.userId)?.drones?.Find(drone => drone.elemInsId == dead.insId) is { } lost)
            AddDroneEventViewAction(world, lost, dead, ElemLifeStep.Dead);
    }
}
