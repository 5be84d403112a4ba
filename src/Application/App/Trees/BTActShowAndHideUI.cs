/// <summary>Opens a page and waits until it has closed. Pooled.</summary>
public class BTActShowAndHideUI : BTActionNode
{
    readonly Hearing m_Hearing = new();
    NodeResultType m_NodeResultType = NodeResultType.kFail;
    object?[]? m_Params;
    string m_UIPath = "", m_UIName = "";

    /// <param name="uiName">The name of the page's class, because the event of its closing carries this name.</param>
    public void InitData(string uiName, string uiPath, object?[] param)
    {
        (m_UIName, m_UIPath, m_Params) = (uiName, uiPath, param);
        LogUtil.Instance?.Log("ReputationLvUpUI DoAction 000:", uiPath, uiName);
    }

    public override NodeResultType Execute(object?[] objects)
    {
        if (m_NodeResultType != NodeResultType.kFail) return m_NodeResultType;
        m_NodeResultType = NodeResultType.kRunning;
        DoAction();
        return m_NodeResultType;
    }

    void DoAction()
    {
        m_Hearing.Hear("Gb:GuideClosePage", CloseUI);
        LogUtil.Instance?.Log("ReputationLvUpUI DoAction 000:", m_UIPath);
        // A page that can't be opened never closes, so the tree must not wait for it.
        App.GameUIManager.PushPage(m_UIPath, m_Params ?? []).Catch(_ => Finish());
    }

    void CloseUI(object?[] args)
    {
        if (args.Length == 0) return;
        LogUtil.Instance?.Log("ReputationLvUpUI CloseUI:", args[0] as string);
        if (args[0] as string == m_UIName) Finish();
    }

    void Finish()
    {
        m_NodeResultType = NodeResultType.kSuccess;
        m_Hearing.End();
    }

    public override void Recycle()
    {
        base.Recycle();
        m_NodeResultType = NodeResultType.kFail;
        m_Params = null;
        m_UIPath = m_UIName = "";
    }
}
