using System.Globalization;
using System.Net;

namespace QoCore.Dc;

public enum NameModifyResult { Cancel = 0, FAIL = 1, Success = 2 }

public enum NameModifyFail { CONTENT = 1, RES = 2, LENGTH = 3, OTHER = 4 }

/// <summary>Base of events during one visit to the profile page.</summary>
public abstract class ProfileDCData(string action) : EventDCData(UserEventAcType, "setting", "setting_main", action)
{
    protected override void Fill() => Add("set_id", DCUserInfoModel.UniqueId());
}

public class UserInfosShowDCData() : EventDCData(UserEventAcType, "setting", "setting_main", "view_user_msg")
{
    public string infos = "";

    public void SetData(string name, string head, int exp, int win, int power) =>
        infos = QOJson.Encode(new JsonMap
        {
            ["name"] = WebUtility.UrlEncode(name), ["head"] = head, ["exp"] = exp, ["win_num"] = win, ["equip_level"] = power,
        });

    protected override void Fill()
    {
        Add("set_id", DCUserInfoModel.CreateUniqueId());
        Add("user_msg", infos);
    }
}

public class UserInfosNameModifyDCData() : ProfileDCData("click_modify_name")
{
    public string oldName = "";

    protected override void Fill()
    {
        base.Fill();
        Add("old_name", oldName);
    }
}

public class UserInfosNameModifyResultDCData() : ProfileDCData("click_save_name")
{
    public string newName = "";
    public NameModifyResult result;

    protected override void Fill()
    {
        base.Fill();
        Add("new_name", newName);
        Add("save_result", (int)result);
    }
}

public class UserInfosNameModifyFailedDCData() : ProfileDCData("modify_name_fail")
{
    public string oldName = "", newName = "";
    public NameModifyFail result;

    protected override void Fill()
    {
        base.Fill();
        Add("old_name", oldName);
        Add("new_name", newName);
        Add("fail_reason", (int)result);
    }
}

public class UserInfosAvatarModifyDCData() : ProfileDCData("modify_head")
{
    public int oldAvatar;

    protected override void Fill()
    {
        base.Fill();
        Add("old_head_id", oldAvatar);
    }
}

public class UserInfosAvatarModifySaveDCData() : ProfileDCData("select_new_head")
{
    public int newAvatar;

    protected override void Fill()
    {
        base.Fill();
        Add("new_head_id", newAvatar);
    }
}

public class UserLevelUpDCData() : EventDCData("lvl_up_user", "lvl_up", "user_lvl_up", "user_lvl_up")
{
    public int lastLevel = 1, restExp;
    public List<int> unlocks = [];
    public bool isMaxLevel;

    protected override void Fill()
    {
        DCShopModel.SetRefer(Scene!, SubScene!);
        Add("lvl_up_id", App.GameFuncUtils.GetSessionId());
        Add("user_level_before", lastLevel);
        Add("rest_exp", restExp);
        Add("lvl_result", QOJson.Encode(unlocks));
        Add("is_full_lvl", isMaxLevel);
    }
}

/// <summary>Reports what the player owns at the first login of a day.</summary>
public class UserNewDayStatusDCData() : EventDCData(UserStatusType)
{
    protected override void Fill()
    {
        var equips = App.ModelManager.GetModel<EquipModel>().Equips.Values;
        Add("equip_gun_info", Equips(equips, EquipModel.EquipType.Weapon));
        Add("equip_eq_info", Equips(equips, EquipModel.EquipType.Equip));
        Add("equip_prop_info", Equips(equips, EquipModel.EquipType.Prop));
        Add("dress_gun_info", Clothes(3));
        Add("dress_body_info", Clothes(1));
        Add("dress_cloth_info", Clothes(2));
        var assets = App.ModelManager.GetModel<UserAssetModel>();
        Add("coin_num", assets.OwnCoin);
        Add("diamond_num", assets.OwnDiamond);
        Add("screw_num_list", FormattableString.Invariant($"{assets.OwnMinScrew}, {assets.OwnMidScrew}, {assets.OwnBigScrew}"));
        var season = App.GameDataManager.GetInfo<PrestigeInfo>();
        var level = App.GameConfigManager.GetConfigValue<TblPrestigeLevel>(season.GetDanGrading());
        Add("after_settle_large", level?.level.ToString(CultureInfo.InvariantCulture) ?? "");
        Add("after_settle_middle", level?.medal.ToString(CultureInfo.InvariantCulture) ?? "");
        Add("after_settle_star", level == null ? -1 : season.ServerInfo.stars);
        var fights = App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo;
        Add("play_times", fights.pvpCnt);
        Add("brawl_fight_times", fights.brawlCnt);
        Add("strength_score", fights.power);
    }

    static string Equips(IEnumerable<EquipModel.Equip> equips, EquipModel.EquipType type) =>
        Encode(equips.Where(e => e.type == type).Select(e => new JsonMap
        {
            ["id"] = e.equipLvSid, ["num"] = e.ownCount, ["exp"] = e.levelUpProgress.ownCount,
        }));

    static string Clothes(int group) => Encode((App.GameDataManager.GetInfo<ClothListInfo>().ServerInfo?.clothList ?? []).Values
        .Where(c => App.GameConfigExt.GetClothPartGroup(c.clothType) == group)
        .Select(c => new JsonMap { ["id"] = c.clothpartId.ToString(CultureInfo.InvariantCulture), ["num"] = c.clothCount }));

    static string Encode(IEnumerable<JsonMap> records) => QOJson.Encode(records.ToList(), compact: true);
}
