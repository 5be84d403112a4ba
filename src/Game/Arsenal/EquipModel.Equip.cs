using System.Globalization;

public partial class EquipModel
{
    public enum EquipType { None = 0, Weapon = 1, Prop = 2, Equip = 3 }

    /// <summary>Flags. Empty means that the server has no such item.</summary>
    public enum EquipState { None = 0, Locked = 1, NeedExp = 2, NeedRes = 4, NeedUserLv = 8, CanLevelUp = 16, MaxLevel = 32 }

    /// <summary>A gun or an equipment slot, its level and what the next one costs.</summary>
    public class Equip
    {
        public string equipSid = "";

        /// <summary>A <see cref="TblWeaponData"/> or a <see cref="TblEquipSlot"/>.</summary>
        public object equipConf = null!;
        public string equipLvSid = "";

        /// <summary>A <see cref="TblWeaponLevel"/> or a <see cref="TblEquipLevel"/>.</summary>
        public object? equipLevelConf;
        public int equipLevel;

        /// <summary>Sorts the equipment page.</summary>
        public int equipIndex;
        public EquipType type;
        public int ownCount;
        public StatusHolder state = new();
        public List<ResCheck> resNeedList = [];

        /// <summary>The last item of the price that is no experience; -1 none.</summary>
        public int resNeedSid = -1;

        /// <summary>The experience that the next level needs.</summary>
        public ResCheck levelUpProgress;

        /// <summary>What the next level takes beside experience.</summary>
        public ResCheck Price => resNeedList.LastOrDefault(need => !GameEnum.IsEquipExpItem(need.serverId));

        /// <summary>The level that the player himself needs for the next one.</summary>
        public int needUserLevel;

        /// <summary>This level looks different from the one before.</summary>
        public bool isNewSkinLevel;

        /// <summary>Set while the player isn't to see yet that the look has changed.</summary>
        public string? pictureBefore;

        /// <summary>A gun is shown in the look that it wears.</summary>
        public string Picture => pictureBefore ?? $"{Assets.Root}Textures/Equip/icon_{equipConf switch
        {
            TblWeaponData gun => App.ModelManager.GetModel<DressModel>().GetWeaponClothPartId(int.Parse(gun.serverId, CultureInfo.InvariantCulture))
                .ToString(CultureInfo.InvariantCulture),
            _ => (equipLevelConf as TblEquipLevel)?.resId,
        }}.png";

        public int starLevel => equipLevelConf switch { TblWeaponLevel gun => gun.starLevel, TblEquipLevel slot => slot.starLevel, _ => 1 };

        /// <summary>As it is now; only the state goes on with the original.</summary>
        public Equip Clone()
        {
            var copy = (Equip)MemberwiseClone();
            copy.resNeedList = [.. resNeedList];
            copy.isNewSkinLevel = false;
            copy.pictureBefore = Picture;
            return copy;
        }
    }

    /// <summary>Of one visit to the equipment page.</summary>
    public class DC
    {
        public string? equip_opid;
    }
}
