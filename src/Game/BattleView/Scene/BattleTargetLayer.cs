/// <summary>Has one view for each element that is seen in the street.</summary>
public sealed class BattleTargetLayer : Component
{
    /// <summary>The number of the template for players' figures. Every other number has a template of its own.</summary>
    public const int PlayerPrefabId = 1301001;

    readonly Dictionary<int, BattleTargetView> m_TargetDic = [];
    readonly List<BattleTargetView> m_Left = [];

    static string TemplateOf(BattleElement elem)
    {
        if (elem.prefabId == PlayerPrefabId) return Assets.Root + "Prefabs/Battle/Target/PlayerSpine2.prefab";
        bool own = elem.elemType == BattleElemType.Barrage && elem.side == WorldRoot.Instance.FightWorld!.BattleModel.SelfSide;
        return $"{Assets.Root}Prefabs/Stage/{(own ? "barrage" : "enemy")}_{elem.prefabId}.prefab";
    }

    public BattleTargetView? CreateTargetView(BattleElement elem)
    {
        if (App.NodePool.Create(TemplateOf(elem)) is not { } instance) return null;
        var place = elem.transform3D;
        float z = place.pos3dView.Z / BattleWorldConfig.PixelsPerUnit;
        instance.Transform.Position = new(place.posView, z);
        instance.Transform.SetParent(Transform, false);
        instance.SetActive(true);
        var view = instance.GetComponent<BattleTargetView>()!;
        view.SetOrderLayer(z);
        view.SetPlayerData(elem);
        view.SetScale(place.scale);
        view.Spawn();
        return m_TargetDic[elem.insId] = view;
    }

    public BattleTargetView? FindTargetView(int insId) => m_TargetDic.GetValueOrDefault(insId);

    public IEnumerable<BattleTargetView> Drones => m_TargetDic.Values.Where(static view => view.PlayerData.elemType == BattleElemType.Drone);

    /// <summary>The callback may remove views.</summary>
    public void ForeachTargetView(Action<BattleTargetView> fn)
    {
        foreach (int insId in m_TargetDic.Keys.ToArray())
            if (m_TargetDic.TryGetValue(insId, out var view)) fn(view);
    }

    public void RemoveTargetView(int insId)
    {
        if (m_TargetDic.Remove(insId, out var view)) GiveBack(view);
    }

    /// <summary>The element is no target any more, but what is seen of it stays in the street until the stage is cleared.</summary>
    public void LeaveTargetView(int insId)
    {
        if (!m_TargetDic.Remove(insId, out var view)) return;
        view.Clear();
        m_Left.Add(view);
    }

    public void Clear()
    {
        foreach (var view in m_TargetDic.Values.Concat(m_Left)) GiveBack(view);
        m_TargetDic.Clear();
        m_Left.Clear();
    }

    static void GiveBack(BattleTargetView view)
    {
        Tween.KillAll(view.Transform);
        view.Clear();
        App.NodePool.Destroy(view.Object);
    }
}

/// <summary>Has the shadows under the elements.</summary>
public sealed class BattleShadowLayer : Component
{
    readonly Dictionary<int, PlayerShadowView> m_ShadowDict = [];

    public PlayerShadowView? AddShadow(int insId)
    {
        if (App.NodePool.Create(Assets.Root + "Prefabs/Battle/Base/PlayerShadowNoAddAlpha.prefab") is not { } shadow) return null;
        Object.SetActive(true);
        shadow.Transform.SetParent(Transform);
        shadow.SetActive(true);
        return m_ShadowDict[insId] = shadow.GetComponent<PlayerShadowView>()!;
    }

    public void RemoveShadow(int insId)
    {
        if (m_ShadowDict.Remove(insId, out var shadow)) App.NodePool.Destroy(shadow.Object);
    }

    public void Clear()
    {
        foreach (var shadow in m_ShadowDict.Values) App.NodePool.Destroy(shadow.Object);
        m_ShadowDict.Clear();
    }
}
