namespace QoCore.Dc;

/// <summary>Base of events about a film that the player can watch to get goods.</summary>
public abstract class AdsDCData(string action) : EventDCData("ad", "store_detail", "store_detail_pay", action)
{
    /// <summary>Returns what the player gets for watching. With `owned` it also says how much of it the player has already.</summary>
    protected static List<JsonMap> Rewards(ShopGoodsInfo goods, bool owned)
    {
        var rewards = new List<JsonMap>();
        foreach (var (item, count) in goods.goodData!.content)
        {
            var reward = new JsonMap { ["reward_type"] = item, ["reward_num"] = count };
            if (owned) reward["reward_cnt"] = App.ModelManager.GetModel<UserAssetModel>().GetOwnCount(item);
            rewards.Add(reward);
        }
        return DCAdsModel.rewardInfo = rewards;
    }
}

/// <summary>Sent when the player looks at the description of goods that can be had for watching a film.</summary>
public class AdsSlotDCData() : AdsDCData("ad_button_expose")
{
    JsonMap referInfo = [];
    List<JsonMap> rewardInfo = [];

    public void SetData(ShopGoodsInfo goods, string referScene, string referSubScene)
    {
        referInfo = new()
        {
            ["goods_id"] = goods.goodData!.serverId, ["refer_scence"] = referScene, ["refer_sub_scence"] = referSubScene,
            ["shopping_id"] = DCShopModel.GetShoppingUniqueId(),
        };
        rewardInfo = Rewards(goods, owned: false);
    }

    protected override void Fill()
    {
        Add("error_code", "0");
        Add("is_preload", App.AdManager.IsVideoReady());
        Add("reward_info", QOJson.Encode(rewardInfo));
        Add("refer_info", QOJson.Encode(referInfo));
        Add("ad_session_id", DCAdsModel.CreateAdsUniqueId());
    }
}

public class AdsPlayDCData() : AdsDCData("ad_button_click")
{
    string m_Error = "0";
    List<JsonMap> rewardInfo = [];

    public void SetData(ShopGoodsInfo goods, string error) => (m_Error, rewardInfo) = (error, Rewards(goods, owned: true));

    protected override void Fill()
    {
        Add("error_code", m_Error);
        Add("reward_info", QOJson.Encode(rewardInfo));
        Add("ad_session_id", DCAdsModel.GetAdsUniqueId());
    }
}

/// <summary>Sent when the server has given the reward for a film or refused it.</summary>
public class AdsRewardDCData() : AdsDCData("get_reward")
{
    string m_AdsType = "", m_GotReward = "", m_Error = "0";

    public void SetData(string adsType, string gotReward, string error) => (m_AdsType, m_GotReward, m_Error) = (adsType, gotReward, error);

    protected override void Fill()
    {
        Add("error_code", m_Error);
        Add("reward_info", QOJson.Encode(DCAdsModel.rewardInfo));
        Add("ad_session_id", DCAdsModel.GetAdsUniqueId());
        Add("ad_type", m_AdsType);
        Add("ad_source", "adwell");
        Add("ad_result", "1");
        Add("get_reward", m_GotReward);
    }
}

/// <summary>Sent when a film has ended, whether it was watched, left or couldn't be shown.</summary>
public class AdsEndDCData() : AdsDCData("ad_play")
{
    string m_AdsType = "", m_Result = "", m_Error = "";

    public void SetData(string adsType, string result, string error) => (m_AdsType, m_Result, m_Error) = (adsType, result, error);

    protected override void Fill()
    {
        Add("reward_info", QOJson.Encode(DCAdsModel.rewardInfo));
        Add("ad_session_id", DCAdsModel.GetAdsUniqueId());
        Add("ad_type", m_AdsType);
        Add("ad_source", "adwell");
        Add("ad_result", m_Result);
        Add("error_code", m_Error);
    }
}

/// <summary>Reports what the ad network's SDK tells about an ad.</summary>
public class AdwellSdkDCData() : EventDCData("skd_ad")
{
    public string action = "", ad_session_id = "", ad_type = "";
    readonly JsonMap extractmap = [];

    public override void Clear()
    {
        action = ad_session_id = ad_type = "";
        extractmap.Clear();
    }

    public void AddExtractMap(string key, string value) => extractmap["adwell_" + key] = value;

    protected override void Fill()
    {
        Add("action", action);
        Add("ad_session_id", ad_session_id);
        Add("ad_type", ad_type);
        Add("ad_source", "adwell");
        if (extractmap.Count > 0) Add("extractmap", QOJson.Encode(extractmap));
    }
}
