/// <summary>Puts a tree node on a scene object. The hierarchy of the objects becomes that of the nodes.</summary>
public abstract class BTNodeBehaviour : Component
{
    public virtual BTNode? Node => null;

    /// <summary>Adds each node on or below an object to the node of its parent object. To be called only once.</summary>
    public static void AnalyzeTree(BTNodeBehaviour root)
    {
        foreach (var part in root.GetComponentsInChildren<BTNodeBehaviour>())
            if (part.Node != null) part.Transform.Parent?.Object.GetComponent<BTNodeBehaviour>()?.Node?.AddNode(part.Node);
    }
}

public abstract class BTNodeBehaviour<T> : BTNodeBehaviour where T : BTNode, new()
{
    public T node = new();

    public override BTNode Node => node;
}

public class BTSequenceBehaviour : BTNodeBehaviour<BTSequence>;
public class BTSelectorBehaviour : BTNodeBehaviour<BTSelector>;
public class BTParallelBehaviour : BTNodeBehaviour<BTParallel>;
public class BTParallelOrBehaviour : BTNodeBehaviour<BTParallelOr>;
public class BTRandomBehaviour : BTNodeBehaviour<BTRandom>;
public class BTDecInvertBehaviour : BTNodeBehaviour<BTDecInvert>;
public class BTDecRepeatBehaviour : BTNodeBehaviour<BTDecRepeat>;
public class BTDecRepeatUntilFailBehaviour : BTNodeBehaviour<BTDecRepeatUntilFail>;
public class BTDecRepeatUntilSuccessBehaviour : BTNodeBehaviour<BTDecRepeatUntilSuccess>;
public class BTCondRandom : BTNodeBehaviour<BTCondRandomNode>;
public class BTActWaitSec : BTNodeBehaviour<BTActWaitSecNode>;
public class BTActWaitEvent : BTNodeBehaviour<BTActWaitEventNode>;
public class BTActFireEvent : BTNodeBehaviour<BTActFireEventNode>;
public class BTActCustom : BTNodeBehaviour<BTActCustomNode>;
public class BTActCustomCondition : BTNodeBehaviour<BTActCustomNode>;
public class BTActCustomWait : BTNodeBehaviour<BTActCustomNode>;
public class BTActOpenUI : BTNodeBehaviour<BTActOpenUINode>;
public class BTActOpenWidget : BTNodeBehaviour<BTActOpenWidgetNode>;
public class BTActCloseUI : BTNodeBehaviour<BTActCloseUINode>;
public class BTActCloseWidget : BTNodeBehaviour<BTActCloseWidgetNode>;
public class BTActEnableTouch : BTNodeBehaviour<BTActEnableTouchNode>;
public class BTActDisableTouch : BTNodeBehaviour<BTActDisableTouchNode>;

/// <summary>Marks an object that only groups others.</summary>
public class BTComposite : Component;

/// <summary>Runs a tree of scene objects until it succeeds or fails.</summary>
public class BTRoot : Component
{
    public BTNodeBehaviour m_LogicNode = null!;

    [NonSerialized] NodeResultType m_ResultType = NodeResultType.kRunning;

    protected override void Awake() => AnalyzeTree();

    public void AnalyzeTree() => BTNodeBehaviour.AnalyzeTree(m_LogicNode);

    protected override void Update()
    {
        if (m_ResultType == NodeResultType.kRunning) m_ResultType = m_LogicNode.Node!.Execute([]);
    }
}
