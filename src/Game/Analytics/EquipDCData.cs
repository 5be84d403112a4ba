/*
 * Reports what the player does with equipment: entering the page, looking at a piece's attributes
 * and upgrading it. The base seals Fill, which adds equip_opid first and then calls FillEquip for
 * the event's own values, so no event can drop or move that id. The values come from EquipModel at
 * that moment, so the selected or upgraded piece must be set there beforehand.
 */
using System.Globalization;

namespace QoCore.Dc;

/// <summary>Base of events of the equipment page. They read their values from the page's model.</summary>
public abstract class EquipDCData(string scene, string subScene, string action) : EventDCData(UserEventAcType, scene, subScene, action)
{
    protected static EquipModel Model => App.ModelManager.GetModel<EquipModel>();

    protected sealed override void Fill()
    {
        Add("equip_opid", Model.DcData.equip_opid);
        FillEquip();
    }

    protected abstract void FillEquip();
}

public class EquipEntryClickDCData() : EquipDCData("main_main", "mainui_bottom_btn1", "click_mainui_bottom_btn1")
{
    /// <summary>
    /// Lists the pieces that can be upgraded at this moment; if there are none, the text is empty.
    /// </summary>
    protected override void FillEquip() =>
        Add("equip_ids", string.Join('_',
            Model.Equips.Values.Where(e => e.state.Has(EquipModel.EquipState.CanLevelUp)).Select(e => e.equipLvSid)));
}

public class EquipAttributeDetailDCData() : EquipDCData("equip", "equip_attributes", "click_info")
{
    protected override void FillEquip() => Add("equip_id", Model.SelectEquip!.equipLvSid);
}

public class EquipLevelUpDCData() : EquipDCData("equip", "equip_attributes", "click_upgrade")
{
    protected override void FillEquip()
    {
        // The same piece twice: `before` supplies the ids and the cost, `now` the level and stars.
        var (before, now) = (Model.LevelUpingEquip!, Model.GetOne(Model.LevelUpingEquip!.equipSid)!);
        Add("equip_id", before.equipLvSid);
        Add("equip_type_id", before.equipSid);
        Add("equip_level", now.equipLevel);
        Add("equip_exp", before.levelUpProgress.serverId < 1 ? 0 : now.levelUpProgress.ownCount);
        Add("equip_star", now.starLevel);
        var assets = App.ModelManager.GetModel<UserAssetModel>();
        // consume_num is what the upgrade needs, consume_cnt what the player owns when the event
        // is filled.
        Add("use_info", QOJson.Encode(before.resNeedList.ConvertAll(need => new JsonMap
        {
            ["consume_type"] = need.serverId.ToString(CultureInfo.InvariantCulture),
            ["consume_id"] = need.serverId.ToString(CultureInfo.InvariantCulture),
            ["consume_num"] = need.needCount, ["consume_cnt"] = assets.GetOwnCount(need.serverId),
        }), compact: true));
        ResourceChangeDCData.BuildGainInfo(Add, "get_info");
    }
}
