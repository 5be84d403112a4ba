using System.Collections;

/// <summary>Opens and closes the side pages over the lobby's home view. Each page is made when it is first opened, and then kept.</summary>
public sealed partial class MainUISubView : Component
{
    public enum State { PullOut = 0, Pulling = 1, Normal = 2 }

    const string EquipPath = Assets.Root + "Prefabs/Equip/EquipUI.prefab";
    const string DressPath = Assets.Root + "DressUI/DressUI.prefab";
    const string GearPath = Assets.Root + "Prefabs/Main/Gear/GearUI.prefab";

    /// <summary>The parent of the side pages.</summary>
    public UiRect m_Container = null!;
    public UiRect m_BottomBar = null!;

    SidePageBase? m_EquipUI, m_DressUI, m_GearUI;

    public UiRect Container => m_Container;
    public State ViewState { get; private set; } = State.Normal;
    public MainUIType CurrentViewType { get; private set; }

    /// <summary>The tab whose page takes the place of the page that is closing.</summary>
    public MainUIType NextViewType { get; private set; }

    static void Fire(string name, MainUIType type) => App.EventManager.Fire(name, PropertyUtil.GetEnumStringValue(type));

    public void PageIsOut() => ViewState = State.PullOut;

    public void Reset()
    {
        ViewState = State.Normal;
        CurrentViewType = NextViewType = MainUIType.None;
    }

    public IEnumerator Pull(MainUIType viewType)
    {
        bool comesBack = viewType == CurrentViewType && NextViewType == MainUIType.Home;   // true while the page slides out
        if (viewType == CurrentViewType && !comesBack) yield break;   // a guide would wait forever if an open page were announced once more
        Fire("Gb:GuideBOpenPage", viewType);
        if (ViewState == State.Normal || comesBack)
        {
            ViewState = State.PullOut;
            (CurrentViewType, NextViewType) = (viewType, MainUIType.None);
            Fire("Gb:GuideBClosePage", MainUIType.Home);
            PullCurrent();
        }
        else
        {
            // One page closes while the other opens.
            NextViewType = viewType;
            PushCurrent();
            (CurrentViewType, NextViewType) = (NextViewType, MainUIType.None);
            PullCurrent();
        }
    }

    public IEnumerator Push(MainUIType viewType)
    {
        if (viewType == NextViewType) yield break;   // the page is leaving already, and would begin anew with each click
        NextViewType = viewType;
        PushCurrent();
    }

    void PullCurrent()
    {
        switch (CurrentViewType)
        {
            case MainUIType.Shop:
                App.EventManager.Fire("MainUI:ShopViewInfo");   // the shop opens when the server has answered
                return;
            case MainUIType.Equip:
                App.ModelManager.GetModel<EquipModel>().SendEntryClickDCData();
                Show(ref m_EquipUI, EquipPath);
                break;
            case MainUIType.Dress:
                App.ModelManager.GetModel<DressModel>().SendEntryClickDCData();
                Show(ref m_DressUI, DressPath);
                break;
            case MainUIType.Gear:
                Show(ref m_GearUI, GearPath);
                m_BottomBar.SetAsLastSibling();
                break;
            default: return;
        }
        App.EventManager.Fire("MainUI:PullSideView", CurrentViewType, NextViewType);
    }

    void Show(ref SidePageBase? page, string path)
    {
        if (page == null)
        {
            var made = App.GameResManager.GetInstGameObject(path)!;
            made.Transform.SetParent(m_Container, keepWorld: false);
            page = made.GetComponent<SidePageBase>()!;
        }
        page.Object.SetActive(true);
        page.Pull();
    }

    void PushCurrent()
    {
        Fire("Gb:GuideBClosePage", CurrentViewType);
        var page = CurrentViewType switch { MainUIType.Equip => m_EquipUI, MainUIType.Dress => m_DressUI, MainUIType.Gear => m_GearUI, _ => null };
        if (page == null && CurrentViewType != MainUIType.Shop)
        {
            ViewState = State.Normal;
            return;
        }
        page?.Push();
        App.EventManager.Fire("MainUI:PushSideView", CurrentViewType, NextViewType);
    }
}
