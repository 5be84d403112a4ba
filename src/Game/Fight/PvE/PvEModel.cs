using System.Globalization;

/// <summary>Knows which stage the server has stored for the player, and which skills the player has chosen for the shooting range.</summary>
public sealed class PvEModel : BaseModel
{
    const string EditorLevelKey = "EditorLevelServerId";

    int m_LevelId = 1600101;

    public int LevelId
    {
        get => m_LevelId;
        set
        {
            UserStorage.DeleteKey(EditorLevelKey, device: true);
            m_LevelId = value;
        }
    }

    public override void InitData() => Follow<PveInfo>();

    public override void InfoChange(object?[] obj)
    {
        if (obj is [JsonMap map, ..] && map.TryGetValue("levelId", out var id))
            m_LevelId = Convert.ToInt32(id, CultureInfo.InvariantCulture);
    }

    /// <summary>Keeps the skill for the next visits to the shooting range. The player's own set doesn't change.</summary>
    public void ChooseProp(int place, string prop) => UserStorage.SetString(PropKey(place), prop);

    static string PropKey(int place) => FormattableString.Invariant($"RangeSkill{place}");

    /// <summary>
    /// The id of the skill chosen for this place. Before the first choice it's the fitting skill that the player carries anyway, or else the first
    /// one that fits.
    /// </summary>
    public string PropAt(int place)
    {
        string? chosen = UserStorage.GetString(PropKey(place));
        var fitting = App.GameConfigManager.GetConfigObjList<TblPropertyData>()
            .Where(prop => prop.pveUse && TblPropertyData.GetPropIndex(prop.index) == place).OrderBy(prop => prop.index).ToList();
        var carried = App.GameDataManager.GetInfo<UserInfo>().ServerInfo.propSidList ?? [];
        return (fitting.Find(prop => prop.serverId == chosen)
            ?? fitting.Find(prop => carried.Exists(own => own?.propId.ToString(CultureInfo.InvariantCulture) == prop.serverId)) ?? fitting[0]).serverId;
    }

    /// <summary>
    /// Gives the player the skills that were chosen for the shooting range. Skills that the player doesn't own yet are lent at their first level.
    /// </summary>
    public BattleStageConfig_Player Equipped(BattleStageConfig_Player player)
    {
        if (player.unlockPropSlotCnt == 0) return player;
        var owned = App.GameDataManager.GetInfo<PropListInfo>();
        player.carryProps = [.. Enumerable.Range(0, player.unlockPropSlotCnt).Select(place => int.Parse(PropAt(place), CultureInfo.InvariantCulture))
            .Select(prop => TblPropertyLevel.FromPropSid(App.GameConfigManager, prop, owned.GetOne(prop)?.propLevel ?? 1))];
        player.unlockPropCnt = player.unlockPropSlotCnt;
        return player;
    }
}
