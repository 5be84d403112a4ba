/// <summary>
/// Leaves of a behaviour tree that do their work within a single tick, by firing an event or
/// calling a delegate. None returns kRunning, so a tree never waits here. Only the condition leaf
/// can fail, when its delegate returns false; the others succeed whatever their event or action
/// brings about, unless an exception passes up to the caller.
/// </summary>
[Serializable]
public class BTActFireEventNode : BTActionNode
{
    public string m_Event = "";

    object? m_EventArg = "";

    public BTActFireEventNode() { }

    public BTActFireEventNode(string eventName, object? arg) => (m_Event, m_EventArg) = (eventName, arg);

    public override NodeResultType Execute(object?[] objects)
    {
        // The array holds exactly one argument, even if that is null.
        App.EventManager.Fire(m_Event, [m_EventArg]);
        return NodeResultType.kSuccess;
    }
}

/// <summary>Calls the action each time the node is run, and always succeeds.</summary>
public class BTActCustomNode(Action? action = null) : BTActionNode
{
    public BTActCustomNode() : this(null) { }

    public override NodeResultType Execute(object?[] objects)
    {
        action?.Invoke();
        return NodeResultType.kSuccess;
    }
}

public class BTActCustomConditionNode(Func<bool> action) : BTActionNode
{
    public override NodeResultType Execute(object?[] objects) => action() ? NodeResultType.kSuccess : NodeResultType.kFail;
}

/// <summary>Ends the effect of one <see cref="BTActDisableTouchNode"/>. The screen can be touched again when nothing else blocks it.</summary>
[Serializable]
public class BTActEnableTouchNode : BTActionNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        LogUtil.Instance?.Log("BTActEnableTouchNode");
        App.EventManager.Fire("Gb:UIClickEnable");
        return NodeResultType.kSuccess;
    }
}

/// <summary>
/// Each run needs its own run of BTActEnableTouchNode to undo it, so every way through a tree must
/// reach both.
/// </summary>
[Serializable]
public class BTActDisableTouchNode : BTActionNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        LogUtil.Instance?.Log("BTActDisableTouchNode");
        App.EventManager.Fire("Gb:UIClickDisable");
        return NodeResultType.kSuccess;
    }
}
