namespace Kx.Battle;

/// <summary>The trees of an element, a maker or the stage's settlement.</summary>
public class BattleBehaviorTree : HashObject
{
    /// <summary>None once the tree has ended.</summary>
    public BTNode? logicNode;

    /// <summary>Runs one step when its element dies.</summary>
    public BTNode? dieNode;

    /// <summary>The context of its nodes, kept since they get it in every frame; none before the tree is activated.</summary>
    object?[]? m_Args;

    public bool Activated => m_Args != null;

    /// <param name="context">What the nodes get now; a maker's get the model alone.</param>
    public void Activate(BattleModel world, BattleElement owner, object?[] context)
    {
        m_Args = [world, owner];
        logicNode?.Activate(context);
    }

    public NodeResultType Step() => logicNode!.Execute(m_Args!);

    public void ClearLogicNode()
    {
        logicNode?.ClearNode();
        logicNode = null;
    }

    public void ClearDieNode()
    {
        dieNode?.ClearNode();
        dieNode = null;
    }

    /// <summary>Whether nothing is left to run.</summary>
    public bool Destroy() => logicNode == null && dieNode == null;

    public override void Recycle()
    {
        base.Recycle();
        ClearLogicNode();
        ClearDieNode();
        m_Args = null;
    }
}
