using Kx.Battle;
using Kx.StageEditor;

/// <summary>Helps the nodes of fights to read the context that each of them gets, to compare values, and to answer.</summary>
static class NodeExtensions
{
    public static BattleModel World(this object?[] args) => (BattleModel)args[0]!;

    /// <summary>The element that owns the tree. There is none in a stage's settlement.</summary>
    public static BattleElement Carrier(this object?[] args) => (BattleElement)args[1]!;

    /// <summary>Returns true, and logs the message, if the carrier isn't in play. The calling node then waits.</summary>
    /// <param name="message">In Chinese: "the node isn't active", and what it can't do.</param>
    public static bool IsOff(this BattleElement carrier, BTNode node, string message)
    {
        if (carrier.gameObject.Active) return false;
        LogUtil.Instance?.Log(node, message);
        return true;
    }

    public static NodeResultType Answer(this BTConditionNode node, bool met) =>
        met ? NodeResultType.kSuccess : node.IsBlock ? NodeResultType.kRunning : NodeResultType.kFail;

    /// <param name="equal">What "equal" means for values that may skip the exact number: "at least" for times, "at most" for health.</param>
    public static bool Holds(this OperatorType operation, float value, float threshold, OperatorType equal = OperatorType.Equal) =>
        (operation == OperatorType.Equal ? equal : operation) switch
        {
            OperatorType.Equal => value == threshold,
            OperatorType.Greater => value > threshold,
            OperatorType.GE => value >= threshold,
            OperatorType.Less => value < threshold,
            OperatorType.LE => value <= threshold,
            _ => false,
        };

    public static BattleElement? SelfPlayerElement(this BattleModel world) => world.GetPlayer(world.SelfUserId)?.elem;
}
