using System.Security.Cryptography;

namespace Server;

/// <summary>What a new player owns.</summary>
sealed partial class GameApi
{
    const int FirstAvatar = 3800001, BaseCharacter = 1301001, Reload = 1100037, Dodge = 1100038;

    /// <summary>Clothes besides the first outfit: two skins and two hairstyles to choose from.</summary>
    static readonly int[] s_choices = [2801002, 2801003, 2821002, 2821004];

    const int DroneSlots = 4, SkillSlots = 3, Sets = 5;

    Player NewPlayer(long uid)
    {
        p = new Player { uid = uid, secret = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16)), createdAt = Now };
        var common = Tables.Single<TblCommon>();
        TakeEquipment();
        foreach (int part in common.initDress.Concat(s_choices)) Own(part);
        foreach (int skill in new[] { Reload, Dodge }) p.props[skill] = new() { propId = skill, propCount = 1, propLevel = 1 };
        // The player fills the first set himself. The others have no slots yet: see GameApi.Plans.cs.
        p.droneSets = [[.. new int[DroneSlots]], .. Enumerable.Range(1, Sets - 1).Select(_ => new List<int>())];
        p.skillSets = [[.. new int[SkillSlots]], .. Enumerable.Range(1, Sets - 1).Select(_ => new List<int>())];
        p.user = new()
        {
            uid = uid, nickname = "Player" + uid, avatar = FirstAvatar, playerSid = BaseCharacter, weaponId = p.weapons.GetAt(0).Key, userLevel = 1,
            clothpart = [.. common.initDress],
        };
        StartSeason(firstSeason: true);
        if (server.Options.Veterans) MakeVeteran();
        RollDay();
        CountWhatIsThere();
        RefreshPower();
        m_Change.Clear();   // the login tells the client everything
        return p;
    }

    /// <summary>Gives the player the guns and armour that he lacks. Called at each login, because a new version of the game can bring more.</summary>
    void TakeEquipment()
    {
        foreach (int gun in Tables.All<TblWeaponData>().Select(gun => Id(gun.serverId)).Where(gun => !p.weapons.ContainsKey(gun)))
        {
            int look = FirstLook(gun, 1);
            p.weapons[gun] = new() { weaponId = gun, weaponCount = 1, weaponLevel = 1, skin = look };
            Own(look);
        }
        foreach (int slot in Tables.All<TblEquipSlot>().Select(slot => Id(slot.serverId)))
            p.slots.TryAdd(slot, new() { equipSlotId = slot, equipSlotLevel = 1 });
    }

    void Own(int part) => p.clothes[part] = new()
    {
        clothType = (int)Conf<TblClothPart>(part).type, clothpartId = part, clothCount = 1, state = ServerClothInfo.State.Read,
    };

    List<int> Avatars() => Tables.All<TblAvatar>()
        .Where(a => a.index >= 0 && a.value <= (a.type == EnumDefine.HeadCondition.PVP_WIN ? p.fights.pvpWinCnt : p.user.userLevel))
        .Select(a => Id(a.serverId)).ToList();
}
