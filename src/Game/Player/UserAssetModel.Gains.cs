using Kx;
using QoCore.Dc;

/// <summary>This part deals with what the server's last answer gave: it marks new things, opens reward pages, and reports to analytics.</summary>
public partial class UserAssetModel
{
    readonly GetItemsData m_CurrentGetData = new();
    IDCData? m_LastUserEventDc;

    /// <summary>The frame of the last answer with gains or costs, and that of the last one that was reported to analytics.</summary>
    int m_LastGainCostInfoChangeFrameId = -1, m_LastSendResChangeDcFrameId = -1;

    /// <summary>Gains and costs of the last answer that was read completely. While the next one is still being read, nothing is reported.</summary>
    (ServerGainInfo?, ServerCostInfo?) m_LastChange;

    (ServerGainInfo?, ServerCostInfo?) Change => (CurrentGainInfo.ServerInfo, CurrentCostInfo.ServerInfo);

    public GetItemsData CurrentGetItemsData => m_CurrentGetData;

    /// <summary>The box that is being opened, or -1. No other reward is shown until the box's page has closed.</summary>
    public int OpeingBoxSid { get; set; } = -1;

    /// <summary>How many of the item are in the box that is being opened: the player owns them, but hasn't taken them out yet.</summary>
    public int CountInOpenBox(int item) => OpeingBoxSid == -1 || !CurrentBoxGainInfo.HasAny() ? 0
        : CurrentBoxGainInfo.ServerInfo.boxGainList.Sum(gain => gain.resourceList.GetValueOrDefault(item));

    void OnAllData(object?[] args)
    {
        if (args[0] is not JsonMap info) return;
        bool gains = info.ContainsKey("gainInfo") || info.ContainsKey("boxGainInfo"), costs = info.ContainsKey("costInfo");
        if (gains) MarkFirstObtains();
        NoteOwnItems();   // the gains name neither the pieces of an outfit nor the drones that the season unlocks
        if (!gains && !costs) return;
        if (!gains) CurrentGainInfo.Clear();
        if (!costs) CurrentCostInfo.Clear();
        if (m_LastGainCostInfoChangeFrameId != m_LastSendResChangeDcFrameId) LogUtil.Instance?.Warn("Missed ResourceChangeDc");
        (m_LastGainCostInfoChangeFrameId, m_LastChange) = (Time.Frame, Change);
    }

    void MarkFirstObtains()
    {
        m_FirstObtainItems.Clear();
        foreach (int id in CurrentGainInfo.ServerInfo?.resourceList.Keys.ToArray() ?? [])
        {
            if (!m_OwnItems.Add(GameEnum.GetIconId(id))) continue;
            m_FirstObtainItems.Add(id);
            if (GameEnum.GetItemType(id) is ItemClass.CLOTHPART or ItemClass.CLOTHSET) App.ModelManager.GetModel<DressModel>().ObtainNewCloth(id);
        }
    }

    void OnAfterDcSend(object?[] args)
    {
        if (args[0] is not IDCData data || data.AcType == IDCData.ResChangeAcType) return;
        m_LastUserEventDc = data;
        if (CurrentGainInfo.HasAny() || CurrentCostInfo.HasAny()) SendCurrentResourceChangeDc(null);
    }

    /// <summary>
    /// Reports the gains and costs of a server answer to analytics, only once, together with the player's action that has caused them.
    /// </summary>
    public void SendCurrentResourceChangeDc(IDCData? eventDcData)
    {
        if (m_LastGainCostInfoChangeFrameId == m_LastSendResChangeDcFrameId || m_LastChange != Change) return;
        if ((eventDcData ?? m_LastUserEventDc) is not { } cause) return;
        m_LastSendResChangeDcFrameId = m_LastGainCostInfoChangeFrameId;
        var change = App.ObjectPool.Create<ResourceChangeDCData>();
        change.SetScene(cause.Scene, cause.SubScene, cause.Action, cause.ActionUid);
        change.Send();
        App.ObjectPool.Destroy(change);
    }

    /// <summary>Shows what the last answer gave: opens a box, or the page for clothes. Everything else needs no page.</summary>
    public void HandleGainInfo()
    {
        if (m_LastUserEventDc is { } cause) Show(cause.Scene ?? "", cause.SubScene ?? "", cause.Action ?? "", cause.ActionUid ?? "");
        else Show("", "", "", "");
    }

    void OnBuySuccess(object?[] args) => Show("store", "store_goods", "", DCShopModel.GetShoppingUniqueId());

    void Show(string scene, string subScene, string action, string operationId)
    {
        if (OpeingBoxSid != -1 || !CurrentGainInfo.HasAny() && !CurrentCostInfo.HasAny()) return;
        m_CurrentGetData.Recycle();
        (m_CurrentGetData.scene, m_CurrentGetData.subScene, m_CurrentGetData.action, m_CurrentGetData.operationId) =
            (scene, subScene, action, operationId);
        var gained = CurrentGainInfo.ServerInfo?.resourceList ?? [];
        m_CurrentGetData.gains = Gains(gained);
        int box = gained.Keys.LastOrDefault(id => GameEnum.GetItemType(id) == ItemClass.TREATURE, -1);
        if (box != -1) SendOpenBox(box, scene, subScene);
        else if (gained.Keys.Any(id => GameEnum.GetItemType(id) is ItemClass.CLOTHPART or ItemClass.CLOTHSET))
        {
            // A brawl may have begun before the server's answer came. Then the clothes fly when the player is back in the lobby.
            if (WorldRoot.Instance is { FightWorld: not null }) App.ModelManager.GetModel<BattleRewardModel>().ShowLater(m_CurrentGetData.gains);
            else App.GameUIManager.PushPage(UiNameDefine.Main.GetUI, m_CurrentGetData);
        }
    }

    /// <summary>Items that only stand for a pool of rewards are left out.</summary>
    static List<Gain> Gains(IEnumerable<KeyValuePair<int, int>> items) => items.Where(i => GameEnum.GetItemType(i.Key) != ItemClass.REWARDPOOL)
        .Select(i => new Gain(i.Key.ToString(System.Globalization.CultureInfo.InvariantCulture), i.Value)).ToList();

    List<Gain> GainsOfBox() => Gains(CurrentBoxGainInfo.ServerInfo.boxGainList.SelectMany(g => g.resourceList));

    public Promise SendOpenBox(int boxSid, string scene, string subScene)
    {
        OpeingBoxSid = boxSid;
        CurrentBoxGainInfo.Clear();
        KeepUnanswered(boxSid);
        return App.GameHttpManager.ItemUse(boxSid, 1).Finally(() => UserStorage.DeleteKey(UnansweredBoxKey)).Failed(e =>
        {
            OpeingBoxSid = -1;
            if (ServerError.Code(e) == Codes.TooPoor) return;   // there is no such box any more
            ServerError.Toast(e);
            BringAgain(boxSid);
        }).Then(_ =>
        {
            m_CurrentGetData.boxSid = boxSid;
            (m_CurrentGetData.scene, m_CurrentGetData.subScene) = (scene, subScene);
            m_CurrentGetData.gains = GainsOfBox();
            App.DCModel.CreateDcData<OpenBoxDcData>().SetScene(scene, subScene, m_CurrentGetData.operationId, scene);
            App.DCModel.Send<OpenBoxDcData>();
            if (WorldRoot.Instance.FightWorld == null)
            {
                KeepUntaken(boxSid);
                App.GameUIManager.PushPage(UiNameDefine.Main.GetTreatureUI, m_CurrentGetData);
                return;
            }
            OpeingBoxSid = -1;
            App.ModelManager.GetModel<BattleRewardModel>().ShowLater(m_CurrentGetData.gains);
            GameUIHarvest.OpenNext();
        });
    }

    /// <summary>
    /// Called for a box that can't be opened now. The player still has it, and the lobby brings it again when he comes home the next time.
    /// </summary>
    public void BringAgain(int boxSid)
    {
        if (m_BoxListInfo.GetOne(boxSid) == null) m_BoxListInfo.SetOwnCount(boxSid, 1);
    }
}
