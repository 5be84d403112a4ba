using System.Globalization;

namespace QoCore.Dc;

/// <summary>
/// Reports how one answer of the server changed the player's items. Its scene and action id are those of the event that caused the change.
/// </summary>
public class ResourceChangeDCData() : EventDCData(ResChangeAcType)
{
    const string Unknown = "unknown";

    string? m_Scene = Unknown, m_SubScene = Unknown, m_Action = Unknown;

    public override bool HadScene => true;
    public override string? Scene => m_Scene;
    public override string? SubScene => m_SubScene;
    public override string? Action => m_Action;

    public void SetScene(string? scene, string? subScene, string? action, string? actionUid) =>
        (m_Scene, m_SubScene, m_Action, ActionUid) = (scene, subScene, action, actionUid);

    public override void Clear() => SetScene(Unknown, Unknown, Unknown, Unknown);

    protected override void Fill()
    {
        var costs = App.GameDataManager.GetInfo<CostInfo>();
        int box = -1;
        if (costs.HasAny())
        {
            Add("use_info", QOJson.Encode(costs.ServerInfo.resourceList.Select(c => Item(c.Key, c.Value)).ToList(), compact: true));
            box = costs.ServerInfo.resourceList.Keys.LastOrDefault(id => GameEnum.GetItemType(id) == ItemClass.TREATURE, -1);
        }
        BuildGainInfo(Add, "get_info");
        if (box != -1) Add("box_id", box);
    }

    static JsonMap Item(int id, int count) => new()
    {
        ["itemtype"] = Text(GameEnum.GetItemType(id)), ["itemid"] = Text(id), ["num"] = count,
        ["left_num"] = App.ModelManager.GetModel<UserAssetModel>().GetOwnCount(id), ["group"] = GameEnum.GetItemGroup(id),
    };

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Adds what the server's last answer gave the player, and the extra gifts that came with clothes.</summary>
    public static void BuildGainInfo(Action<string, string?> add, string key)
    {
        var gains = App.GameDataManager.GetInfo<GainInfo>();
        if (!gains.HasAny()) return;
        var assets = App.ModelManager.GetModel<UserAssetModel>();
        var items = new List<JsonMap>();
        var clothes = new List<JsonMap>();
        foreach (var (id, count) in gains.ServerInfo.resourceList)
        {
            bool first = assets.IsFirstObtain(id);
            var item = Item(id, count);
            item["is_first_obtain"] = first ? 1 : 0;
            items.Add(item);
            AppendDressAddInfo(clothes, id, count, first);
        }
        add(key, QOJson.Encode(items, compact: true));
        if (clothes.Count > 0) add("dress_add_info", QOJson.Encode(clothes, compact: true));
    }

    static void AppendDressAddInfo(List<JsonMap> clothes, int id, int count, bool first)
    {
        ClothGain? conf = GameEnum.GetItemType(id) switch
        {
            ItemClass.CLOTHSET => App.GameConfigManager.GetConfigValue<TblClothSet>(id),
            ItemClass.CLOTHPART => App.GameConfigManager.GetConfigValue<TblClothPart>(id),
            _ => null,
        };
        foreach (var (gift, amount) in (first ? conf?.contentFirst : conf?.content) ?? [])
            clothes.Add(new()
            {
                ["obtain_id"] = Text(id), ["dress_add_type"] = Text(GameEnum.GetItemType(gift)), ["dress_add_id"] = gift,
                ["dress_add_num"] = count * int.Parse(amount, CultureInfo.InvariantCulture),
            });
    }
}

public class OpenBoxDcData() : EventDCData(UserEventAcType, "unknown", "unknown", "open_box")
{
    const string Unknown = "unknown";

    string m_Scene = Unknown, m_SubScene = Unknown, m_OperationId = Unknown, m_Path = Unknown;

    public override string Scene => m_Scene;
    public override string SubScene => m_SubScene;

    public void SetScene(string scene, string subScene, string operationId, string path) =>
        (m_Scene, m_SubScene, m_OperationId, m_Path) = (scene, subScene, operationId, path);

    public override void Clear() => SetScene(Unknown, Unknown, Unknown, Unknown);

    protected override void Fill()
    {
        Add("operation_id", m_OperationId);
        Add("box_path", m_Path);
        Add("box_id", App.ModelManager.GetModel<UserAssetModel>().OpeingBoxSid);
        ResourceChangeDCData.BuildGainInfo(Add, "box_info");
    }
}
