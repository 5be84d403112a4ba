namespace Kx.Battle;

/// <summary>The trees of an element, a maker or the stage's settlement.</summary>
public class BattleBehaviorTree : HashObject
{
    /// <summary>Null once the tree has ended.</summary>
    public BTNode? logicNode;

    /// <summary>Executed only once, in the logic frame in which its element dies.</summary>
    public BTNode? dieNode;

    /// <summary>The context that the nodes get in every logic frame. Null before the tree is activated.</summary>
    object?[]? m_Args;

    public bool Activated => m_Args != null;

    /// <param name="context">What the nodes get for their activation. A maker's nodes get only the world.</param>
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

    /// <summary>Returns whether both trees are gone. Destroys nothing.</summary>
    public bool Destroy() => logicNode == null && dieNode == null;

    public override void Recycle()
    {
        base.Recycle();
        ClearLogicNode();
        ClearDieNode();
        m_Args = null;
    }
}
