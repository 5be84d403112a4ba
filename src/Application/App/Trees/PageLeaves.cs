/// <summary>
/// Lets the page manager open or close something, once. The tree waits until that is done or has failed; if <c>m_IsBlock</c> is false, it goes on at
/// once.
/// </summary>
public abstract class BTActPageNode : BTActionNode
{
    /// <summary>The asset path of the page's or widget's template.</summary>
    public string m_UiName = "";
    public bool m_IsBlock = true;

    NodeResultType m_Result = NodeResultType.kFail;

    protected abstract Promise Begin();

    public override NodeResultType Execute(object?[] objects)
    {
        if (m_Result != NodeResultType.kFail) return m_Result;
        m_Result = m_IsBlock ? NodeResultType.kRunning : NodeResultType.kSuccess;
        void Over() => m_Result = NodeResultType.kSuccess;
        Begin().Then(Over, _ => Over());
        return m_Result;
    }
}

[Serializable]
public class BTActOpenUINode : BTActPageNode
{
    /// <summary>The layer for the page. Null is the default layer.</summary>
    public Transform? m_Parent;

    public BTActOpenUINode() { }

    public BTActOpenUINode(string uiName, Transform? parent, bool isBlock) => (m_UiName, m_Parent, m_IsBlock) = (uiName, parent, isBlock);

    protected override Promise Begin() => App.GameUIManager.PushPage(m_UiName, m_Parent, []).Then(_ => { });
}

[Serializable]
public class BTActCloseUINode : BTActPageNode
{
    public BTActCloseUINode() { }

    public BTActCloseUINode(string uiName, bool isBlock) => (m_UiName, m_IsBlock) = (uiName, isBlock);

    protected override Promise Begin() => App.GameUIManager.PopPage(m_UiName).Then(_ => { });
}

[Serializable]
public class BTActOpenWidgetNode : BTActPageNode
{
    public BTActOpenWidgetNode() { }

    public BTActOpenWidgetNode(string uiName, bool isBlock) => (m_UiName, m_IsBlock) = (uiName, isBlock);

    protected override Promise Begin() => App.GameUIManager.ShowWidget(m_UiName);
}

/// <summary>Closes the widget in the slot for pop-ups, even if <c>m_UiName</c> names another one.</summary>
[Serializable]
public class BTActCloseWidgetNode : BTActPageNode
{
    public BTActCloseWidgetNode() { }

    public BTActCloseWidgetNode(string uiName, bool isBlock) => (m_UiName, m_IsBlock) = (uiName, isBlock);

    protected override Promise Begin() => App.GameUIManager.HideWidget();
}
