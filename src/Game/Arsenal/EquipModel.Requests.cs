using System.Globalization;
using QoCore.Dc;

public partial class EquipModel
{
    /// <summary>When the promise resolves, <see cref="Equips"/> has the new level already.</summary>
    public Promise<JsonMap> SendLevelUpWeapon(string weaponSid) => LevelUp(weaponSid, App.GameHttpManager.WeaponLevelUp);

    public Promise<JsonMap> SendLevelUpEquip(string equipSid) => LevelUp(equipSid, App.GameHttpManager.EquipSlotLevelUp);

    Promise<JsonMap> LevelUp(string equipSid, Func<int, Promise<JsonMap>> request)
    {
        LevelUpingEquip = m_Equips[equipSid].Clone();
        return request(int.Parse(equipSid, CultureInfo.InvariantCulture)).Then(answer =>
        {
            SendLevelUpDCData();
            return PromiseUtil.Resolved(answer);
        });
    }

    /// <summary>The sum of the levels of all the player's guns, equipment slots and skills.</summary>
    public int EquipLevelTotal() => (m_WeaponInfo.ServerInfo?.weapons?.Values.Sum(w => w.weaponLevel) ?? 0)
        + (m_EquipSlotInfo.ServerInfo?.slots?.Values.Sum(s => s.equipSlotLevel) ?? 0)
            + (m_PropInfo.ServerInfo?.props.Values.Sum(p => p.propLevel) ?? 0);

    /// <summary>The health that the player gets from all his equipment slots.</summary>
    public int EquipHealthTotal() => m_EquipSlotInfo.ServerInfo?.slots?.Values.Sum(s =>
        TblEquipLevel.FromEquipSid(App.GameConfigManager, s.equipSlotId.ToString(CultureInfo.InvariantCulture), s.equipSlotLevel)?.health ?? 0) ?? 0;

    public void SendEntryClickDCData()
    {
        DcData.equip_opid = App.GameFuncUtils.GetSessionId();
        App.DCModel.CreateAndSend<EquipEntryClickDCData>();
    }

    public void SendAttributeDetailDCData() => App.DCModel.CreateAndSend<EquipAttributeDetailDCData>();

    public void SendLevelUpDCData() => App.DCModel.CreateAndSend<EquipLevelUpDCData>();
}
