/// <summary>Pages, widgets and toasts. So far it has only what the network asks for: nothing is shown yet.</summary>
public partial class GameUIManager : HashObject
{
    int m_MaskCount;

    public void ShowNetWorkMask() => m_MaskCount++;

    public void HideNetWorkBusy() => m_MaskCount = Math.Max(0, m_MaskCount - 1);

    public void ResetNetworkMask() => m_MaskCount = 0;

    public Promise ShowWidget(string uiName, params object?[] param) => PromiseUtil.Rejected("there are no widgets yet");
}

public partial class App
{
    public static GameUIManager GameUIManager => GetManager<GameUIManager>();
}
