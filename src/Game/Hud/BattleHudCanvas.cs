/// <summary>
/// Holds the health bars that float over the targets, and the boxes that say that the opponent is ready. Both are found by the element's instance id.
/// </summary>
public sealed class BattleHudCanvas : Component
{
    const string Base = Assets.Root + "Prefabs/Battle/Base/";

    /// <summary>
    /// The parent of the smoke in which a beaten opponent disappears, and of the slices of his picture. It lies in the street, so the glass of a
    /// telescopic sight is drawn over it.
    /// </summary>
    public Transform m_Fallen = null!;
    public SightRim m_Sight = null!;

    readonly Dictionary<int, BattleTargetHpBar> m_TargetHpBarDic = [];
    readonly Dictionary<int, PrepareFloatBox> m_PrepareFloatBox = [];

    public BattleTargetHpBar? CreateTargetHpBar(BattleViewActionPlayerSpawn data, BattleTargetView targetView)
    {
        var element = data.element;
        if (element.health.max < 1) return null;
        string template = Base + (element.elemType == BattleElemType.Drone ? "HpSmallBar.prefab" : "HpBar.prefab");
        if (App.GameResManager.GetInstGameObject(template)?.GetComponent<BattleTargetHpBar>() is not { } bar) return null;
        bar.Transform.SetParent(Transform, keepWorld: false);
        bar.Refresh(element);
        bar.RefreshHp(element.health.cur, element.health.max);
        m_TargetHpBarDic[element.insId] = bar;
        HpBarFollowTarget(bar, targetView);
        return bar;
    }

    public void HpBarFollowTarget(BattleTargetHpBar hpBar, BattleTargetView targetView)
    {
        var point = targetView.HpBarPoint;
        float scale = targetView.Transform.LocalScale.X;
        hpBar.Transform.Position = new(point.Position.X, targetView.Transform.Position.Y + point.LocalPosition.Y * scale, 0);
        hpBar.Transform.LocalScale = targetView.Transform.LocalScale;
    }

    public BattleTargetHpBar? FindTargetHpBar(int insId) => m_TargetHpBarDic.GetValueOrDefault(insId);

    public void RemoveTargetHpBar(int insId)
    {
        if (m_TargetHpBarDic.Remove(insId, out var bar)) SceneObject.Destroy(bar.Object);
    }

    public void ForeachTargetHpBar(Action<int, BattleTargetHpBar> callback)
    {
        foreach (var (insId, bar) in m_TargetHpBarDic) callback(insId, bar);
    }

    public PrepareFloatBox? CreateTargetPrepareFloatBox(BattleTargetView targetView)
    {
        if (App.NodePool.Create(Base + "PrepareFloatBox.prefab")?.GetComponent<PrepareFloatBox>() is not { } box) return null;
        box.Transform.SetParent(Transform, keepWorld: false);
        var offset = targetView.HpBarPoint.LocalPosition * targetView.Transform.LocalScale.X;   // a nearer opponent is drawn taller
        box.Show(targetView.Transform.Position + offset);
        m_PrepareFloatBox[targetView.elemInsId] = box;
        var follower = box.Object.GetOrAddComponent<QOTargetPosition>();
        follower.Offset = offset;
        follower.SetTarget(targetView.Transform);
        return box;
    }

    public PrepareFloatBox? FindTargetPrepareFloatBox(int insId) => m_PrepareFloatBox.GetValueOrDefault(insId);

    public void HideTargetPrepareFloatBox(int insId)
    {
        if (m_PrepareFloatBox.Remove(insId, out var box)) box.Hide(() => StopFollowing(box));
    }

    public void HideAllPrepareFloatBox()
    {
        foreach (var box in m_PrepareFloatBox.Values.ToArray()) box.Hide(() => StopFollowing(box));
        m_PrepareFloatBox.Clear();
    }

    public void Clear()
    {
        foreach (var bar in m_TargetHpBarDic.Values) SceneObject.Destroy(bar.Object);
        m_TargetHpBarDic.Clear();
        foreach (var box in m_PrepareFloatBox.Values)
        {
            StopFollowing(box);
            box.Drop();
        }
        m_PrepareFloatBox.Clear();
    }

    /// <summary>Called when the box is hidden, because a box from the pool must not follow its old target.</summary>
    static void StopFollowing(PrepareFloatBox box) => box.GetComponent<QOTargetPosition>()?.RemoveTarget();
}
