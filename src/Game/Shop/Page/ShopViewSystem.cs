using static MainUISubView;

namespace Kx.Shop;

/// <summary>Starts what the shop needs besides its model: the system that shows its page.</summary>
public sealed class ShopSystem
{
    readonly ShopViewSystem m_ShopViewSystem = new();

    public void Start() => m_ShopViewSystem.Start();

    public void Close() { }
}

/// <summary>Shows the shop's page in the lobby and hides it again.</summary>
public sealed class ShopViewSystem
{
    const string PagePath = Assets.Root + "Prefabs/Shop/ShopUI.prefab";

    SceneObject? m_ShopView;

    public void Start()
    {
        App.EventManager.Add("MainUI:PullSideView", onPullSide);
        App.EventManager.Add("MainUI:PushSideView", onPushSide);
        App.EventManager.Add("MainUI:SideViewPushed", onSidePushed);
    }

    void onPullSide(object?[] args)
    {
        if (args[0] is MainUIType.Shop) ShowShopView();
    }

    void ShowShopView()
    {
        if (!m_ShopView.Alive())
        {
            var lobby = App.GameUIManager.BackActiveLayer.Object.GetComponentInChildren<MainUISubView>()!;
            m_ShopView = App.GameResManager.GetInstGameObject(PagePath)!;
            m_ShopView.Transform.SetParent(lobby.Container, keepWorld: false);
            m_ShopView.GetComponent<ShopUI>()!.WhenDestroyed(() => m_ShopView = null);
        }
        m_ShopView.SetActive(true);
        m_ShopView.GetComponent<ShopUI>()!.Pull();
    }

    void onPushSide(object?[] args)
    {
        if (args[0] is MainUIType.Shop) HideShopView();
    }

    void HideShopView()
    {
        if (m_ShopView.Alive()) m_ShopView.GetComponent<ShopUI>()!.Push();
    }

    void onSidePushed(object?[] args)
    {
        if (args[0] is MainUIType.Shop && m_ShopView.Alive()) m_ShopView.SetActive(false);
    }
}
