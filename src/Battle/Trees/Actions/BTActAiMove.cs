using Kx.Battle;

/// <summary>Lets the tree's element wander: runs of random length and direction with rests between them, as players do.</summary>
public class BTActAiMove : BTActionNode
{
    /// <summary>Centimetres a second.</summary>
    public int moveSpeed = 100;

    /// <summary>The shortest and the longest run, and the shortest and the longest stop, in milliseconds.</summary>
    public List<int> moveDtRange = [], stayDtRange = [];

    /// <summary>The leftmost and the rightmost x that the tree's element may reach, in centimetres.</summary>
    public List<int> moveRange = [];

    public override void Activate(object?[] objects) { }

    public override NodeResultType Execute(object?[] objects)
    {
        var carrier = objects.Carrier();
        if (carrier.IsOff(this, "节点未激活，不能移动")) return NodeResultType.kRunning;
        if (carrier.movement == null && moveDtRange.Count == 2 && stayDtRange.Count == 2 && moveRange.Count == 2)
            carrier.movement = BattleSpawnerSystem.NewWandering(objects.World(), carrier, moveSpeed, moveDtRange, stayDtRange, moveRange);
        return carrier.movement == null ? NodeResultType.kSuccess : NodeResultType.kRunning;
    }
}
