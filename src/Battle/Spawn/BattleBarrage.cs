using System.Numerics;

namespace Kx.Battle;

/// <summary>One swarm that is being launched: how many flyers (barrages) it has, how they fly, and how many have started.</summary>
public class BattleBarrage
{
    public string serverId = "";
    public MoveCoordinateType coord, motionCoord;
    public int amount;
    public Vector2 original, spawnOffset;

    /// <summary>The step from one barrage to the next: x and y, or radius and angle. It's chosen at random once for the whole formation.</summary>
    public float xOffset, yOffset;
    public Vector3 speed, accele;
    public int spawnGapFrame;
    public int spawnCount;
    public List<int> spawnedFrame = [];
    public int sumInsId = -1;

    public static BattleBarrage Create(BattleModel world, TblBarrageFormation config) => new()
    {
        serverId = config.serverId,
        coord = config.coord,
        motionCoord = config.motionCoord,
        amount = config.amount,
        original = new(config.original[0], config.original[1]),
        spawnOffset = new(config.spawnOffset[0], config.spawnOffset[1]),
        xOffset = world.Random.NextFloat(config.xOffsetRange[0], config.xOffsetRange[1]),
        yOffset = world.Random.NextFloat(config.yOffsetRange[0], config.yOffsetRange[1]),
        speed = new(config.speed[0], config.speed[1], config.speed[2]),
        accele = new(config.accele[0], config.accele[1], config.accele[2]),
        spawnGapFrame = world.Ms2Frame(config.spawnGapTime),
    };
}
