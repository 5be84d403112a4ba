using Stateless;

/// <summary>Shows one item of data, for example as a cell of a list.</summary>
public abstract class ADataViewer<T> : Component
{
    public abstract void RefreshView(T data);
}

/// <summary>A layout that may lie in another one, and tells that one when it changes.</summary>
public interface ILayout
{
    void SetLayoutDirty(bool dirty);
    void SetLayoutParent(ILayout parent);
}

public enum QOTreeViewState { None, Collapsed, Collapsing, Expanded, Expanding }

public enum QOTreeViewTrigger { None, ExpandBegin, ExpandEnded, CollapseBegin, CollapseEnded }

/// <summary>
/// A node of an expandable list: one cell for each child, stacked from top to bottom. While it opens or closes it lays itself out in every frame, and
/// tells the node above to do the same.
/// </summary>
public abstract class TreeView<TNode, TChild> : ADataViewer<TNode>, ILayout
{
    /// <summary>The animation with which a node of the list opens or closes.</summary>
    public interface IPlayer
    {
        void Play(TreeView<TNode, TChild> view, Action<bool> onComplete);
        void Stop(TreeView<TNode, TChild> view);
    }

    /// <summary>Space around the cells: left, bottom, right, top. Only the bottom and the top one are used.</summary>
    public System.Numerics.Vector4 m_Padding;
    public UiRect m_CellContainer = null!, m_CellTemplate = null!;

    readonly List<UiRect> m_CellList = [];
    protected IPlayer? m_ExpandPlayer, m_CollapsePlayer;
    protected List<TChild> m_CellDatas = [];
    QOTreeViewState m_State;
    StateMachine<QOTreeViewState, QOTreeViewTrigger> m_Fsm = null!;
    QOTreeViewTrigger m_LateFireTrigger;
    ILayout? m_ParentLayout;
    Action? m_OnComplete;
    bool m_LayoutDirty;

    public List<UiRect> CellList => m_CellList;

    public QOTreeViewState State => m_State;

    public override void RefreshView(TNode data)
    {
        if (data is List<TChild> list) RefreshChildren(list);
    }

    public virtual void RefreshChildren(List<TChild> list)
    {
        InitWith(list);
        AppendChildren();
        SetLayoutDirty(true);
    }

    public virtual void InitWith(List<TChild> list)
    {
        m_CellDatas = list;
        if (m_State != QOTreeViewState.None) return;
        m_State = QOTreeViewState.Collapsed;
        m_CellTemplate.SetParent(null, keepWorld: false);
        m_CellTemplate.Object.SetActive(false);
        m_Fsm = new(() => m_State, state => m_State = state);
        m_Fsm.Configure(QOTreeViewState.Collapsed).OnEntry(Ended).Permit(QOTreeViewTrigger.ExpandBegin, QOTreeViewState.Expanding);
        m_Fsm.Configure(QOTreeViewState.Expanding).OnEntry(() => Begin(true))
            .Permit(QOTreeViewTrigger.CollapseBegin, QOTreeViewState.Collapsing)
            .Permit(QOTreeViewTrigger.ExpandEnded, QOTreeViewState.Expanded);
        m_Fsm.Configure(QOTreeViewState.Expanded).OnEntry(Ended).Permit(QOTreeViewTrigger.CollapseBegin, QOTreeViewState.Collapsing);
        m_Fsm.Configure(QOTreeViewState.Collapsing).OnEntry(() => Begin(false))
            .Permit(QOTreeViewTrigger.ExpandBegin, QOTreeViewState.Expanding)
            .Permit(QOTreeViewTrigger.CollapseEnded, QOTreeViewState.Collapsed);
    }

    /// <summary>
    /// Fills one cell for each child. The cells become visible when the node opens. Surplus cells are hidden and kept until they are needed again.
    /// </summary>
    public virtual void AppendChildren()
    {
        for (int i = 0; i < m_CellDatas.Count; i++)
        {
            if (i == m_CellList.Count) m_CellList.Add(NewCell());
            m_CellList[i].SetParent(m_CellContainer, keepWorld: false);
            m_CellList[i].Object.GetComponent<ADataViewer<TChild>>()?.RefreshView(m_CellDatas[i]);
        }
        foreach (var surplus in m_CellContainer.Children.Skip(m_CellDatas.Count).ToArray())
        {
            surplus.SetParent(null, keepWorld: false);
            surplus.Object.SetActive(false);
        }
    }

    UiRect NewCell()
    {
        var cell = SceneObject.Instantiate(m_CellTemplate.Object);
        cell.GetComponent<ILayout>()?.SetLayoutParent(this);
        return cell.Rect;
    }

    /// <param name="onComplete">Isn't called when the node is open already, or just opening.</param>
    public void Expand(Action? onComplete = null) => Turn(QOTreeViewTrigger.ExpandBegin, onComplete);

    public void Collapse(Action? onComplete = null) => Turn(QOTreeViewTrigger.CollapseBegin, onComplete);

    void Turn(QOTreeViewTrigger trigger, Action? onComplete)
    {
        if (!m_Fsm.CanFire(trigger)) return;
        m_OnComplete = onComplete;
        m_Fsm.Fire(trigger);
    }

    public bool TryFire(QOTreeViewTrigger t)
    {
        if (!m_Fsm.CanFire(t)) return false;
        m_Fsm.Fire(t);
        return true;
    }

    void Begin(bool expand)
    {
        m_CollapsePlayer?.Stop(this);
        m_ExpandPlayer?.Stop(this);
        SetLayoutDirty(true);
        var ended = expand ? QOTreeViewTrigger.ExpandEnded : QOTreeViewTrigger.CollapseEnded;
        if ((expand ? m_ExpandPlayer : m_CollapsePlayer) is { } player)
        {
            player.Play(this, _ => TryFire(ended));
            return;
        }
        foreach (var cell in m_CellContainer.Children) cell.Object.SetActive(expand);
        m_LateFireTrigger = ended;
        RefreshLayout();
    }

    void Ended()
    {
        m_LayoutDirty = false;
        var done = m_OnComplete;
        m_OnComplete = null;
        done?.Invoke();
    }

    public virtual void SetLayoutDirty(bool dirty)
    {
        m_LayoutDirty = dirty;
        if (dirty) RefreshLayout();
    }

    public virtual void SetLayoutParent(ILayout parent) => m_ParentLayout = parent;

    protected override void LateUpdate()
    {
        if (m_LayoutDirty) RefreshLayout();
    }

    /// <summary>Destroys the template and the unused cells, because they have no parent and would outlive the view.</summary>
    protected override void OnDestroy()
    {
        foreach (var cell in m_CellList.Append(m_CellTemplate))
            if (cell is { Parent: null, Object.IsDestroyed: false }) SceneObject.Destroy(cell.Object);
    }

    public void RefreshLayout()
    {
        float y = -m_Padding.W, lowest = 0;
        foreach (var cell in m_CellList.Where(cell => cell.Object.ActiveInHierarchy))
        {
            float height = cell.Height;
            cell.AnchoredPosition = cell.AnchoredPosition with { Y = y - height * (1 - cell.Pivot.Y) };
            y = lowest = MathF.Min(lowest, cell.AnchoredPosition.Y - height * cell.Pivot.Y);
        }
        m_CellContainer.SetHeight(MathF.Abs(lowest));
        Rect.SetHeight(Rect.Children.OfType<UiRect>().Sum(child => child.Height) + m_Padding.Y);
        m_ParentLayout?.SetLayoutDirty(true);
        if (m_LateFireTrigger == QOTreeViewTrigger.None) return;
        var late = m_LateFireTrigger;
        m_LateFireTrigger = QOTreeViewTrigger.None;
        TryFire(late);
    }
}

/// <summary>The root of an expandable list. Its data is the list of its children.</summary>
public abstract class TreeViewRoot<T> : TreeView<List<T>, T>;
