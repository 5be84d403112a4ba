/// <summary>The tree of badges. A leaf and the branches above it are made when the leaf's model sets its count for the first time.</summary>
public class RedPointManager : HashObject
{
    readonly Dictionary<string, RedPointData> m_RedPointDict = [];
    readonly OrderedDictionary<RedPointConst, RedPointModel> m_Models = [];

    /// <summary>Raised when a badge has been added, because views may be waiting for it.</summary>
    public event Action? Registered;

    public RedPointManager()
    {
        Add<RedPointEquipModel>(RedPointConst.kEquipLevelUp);
        Add<RedPointDressModel>(RedPointConst.kDressClothNew);
        Add<RedPointSettingModel>(RedPointConst.kSetting);
        Add<RedPointReputationTaskModel>(RedPointConst.kHomeReputationRecordTask);
        Add<RedPointSkillModel>(RedPointConst.kGearSkillCell);
        Add<RedPointDroneModel>(RedPointConst.kGearDroneCell);
        Add<RedPointTaskDailyModel>(RedPointConst.kHomeTaskDaily);
        Add<RedPointTaskNormalModel>(RedPointConst.kHomeTaskNormal);
        Add<RedPointSetupModel>(RedPointConst.kHomeSetup);
        InitRedPointData();
    }

    /// <summary>Lets the models listen to events from now on.</summary>
    void InitRedPointData()
    {
        foreach (var (type, model) in m_Models) model.InitData(type);
    }

    void Add<T>(RedPointConst type) where T : RedPointModel, new() => m_Models.Add(type, App.ObjectPool.Create<T>());

    /// <summary>Adds a badge. Its key must be new.</summary>
    public void RegisterPointData(RedPointData node)
    {
        m_RedPointDict.Add(node.Key, node);
        SetParentRedPoint(node);
        Registered?.Invoke();
    }

    public void UnRegisterPointData(RedPointData node) => m_RedPointDict.Remove(node.Key);

    public RedPointData? GetRedPointData(RedPointConst type, string serverId = "")
    {
        string key = PropertyUtil.GetEnumStringValue(type) + serverId;
        LogUtil.Instance?.Log(this, "red point:", key);
        return m_RedPointDict.GetValueOrDefault(key);
    }

    /// <summary>Returns "Home.Task" for "Home.Task.Daily", and an empty text for a root.</summary>
    public static string GetParentName(string name) => name.LastIndexOf('.') is >= 0 and var dot ? name[..dot] : "";

    void SetParentRedPoint(RedPointData node)
    {
        for (string name = GetParentName(node.nodeName); name.Length > 0; name = GetParentName(name))
        {
            bool known = m_RedPointDict.TryGetValue(name, out var parent);
            if (!known)
            {
                parent = App.ObjectPool.Create<RedPointData>();
                parent.nodeName = name;
                m_RedPointDict.Add(name, parent);
            }
            parent!.AddChild(node);
            if (known) return;
            node = parent;
        }
    }

    public override void Recycle()
    {
        base.Recycle();
        foreach (var model in m_Models.Values) App.ObjectPool.Destroy(model);
        m_Models.Clear();
        foreach (var node in m_RedPointDict.Values) App.ObjectPool.Destroy(node);
        m_RedPointDict.Clear();
    }
}
