using System.Numerics;
using Kx.Battle;
using Kx.StageEditor;

/// <summary>
/// Makes new elements around the tree's element. They come into play in the next logic frame, on the side that their description names.
/// </summary>
public class BTActGenerate : BTActionNode
{
    public BTElement? element;
    public int generateCount = 1;
    public GeneratePosType generatePosType = GeneratePosType.kEnsure;

    /// <summary>One place for each new element, as an offset from the tree's element.</summary>
    public List<Vector3> elementPos = [];

    /// <summary>The least and the greatest offset from the tree's element on each axis, for random places.</summary>
    public List<int> rangeXs = [], rangeYs = [], rangeZs = [];

    public override NodeResultType Execute(object?[] objects)
    {
        if (element == null) LogUtil.Error(this, "要生成什么新元素，请配置一下");   // "say what is to be made"
        else
            for (int i = 0; i < generateCount; i++)
                Generate(objects.World(), element, objects.Carrier().transform3D.pos3d, GetPos(objects.World(), i));
        return NodeResultType.kSuccess;
    }

    static void Generate(BattleModel world, BTElement element, Vector3 from, Vector3 offset)
    {
        var config = element.GetPlayerConfig(world);
        config.lifeStep = ElemLifeStep.WaitSpawn;
        config.player.posX = (int)(from.X + offset.X);
        config.player.posY = (int)(from.Y + offset.Y);
        config.player.posZ = (int)(from.Z + offset.Z);
        world.AddMakePlayer(config);
    }

    Vector3 GetPos(BattleModel world, int index)
    {
        if (generatePosType == GeneratePosType.kRandom)
            return new(Random(world, rangeXs, "x"), Random(world, rangeYs, "y"), Random(world, rangeZs, "z"));
        if (generateCount != elementPos.Count) LogUtil.Error(this, "生成器位置和要生成数量不匹配");   // "the number of places isn't the number of elements"
        return index < elementPos.Count ? elementPos[index] : Vector3.Zero;
    }

    /// <summary>Uses the fight's random numbers, so that a replay puts the elements in the same places.</summary>
    int Random(BattleModel world, List<int> range, string axis)
    {
        if (range.Count != 2)
        {
            LogUtil.Error(this, axis + "范围不对");   // "the axis's range is wrong"
            return 0;
        }
        if (range[1] < range[0]) LogUtil.Error(this, "范围值不对");   // "the range ends before it begins"
        return world.Random.NextInt(range[0], range[1]);
    }
}
