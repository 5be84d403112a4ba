using System.Globalization;

public partial class EquipModel
{
    public enum EquipType { None = 0, Weapon = 1, Prop = 2, Equip = 3 }

    /// <summary>Flags. None of them is set if the player doesn't have the item.</summary>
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

        /// <summary>Sorts the list of the equipment page. The numbers have gaps.</summary>
        public int equipIndex;
        public EquipType type;
        public int ownCount;
        public StatusHolder state = new();
        public List<ResCheck> resNeedList = [];

        /// <summary>The last item of the price that isn't experience; -1 if there is none.</summary>
        public int resNeedSid = -1;

        /// <summary>The experience that the next level needs and that the player has.</summary>
        public ResCheck levelUpProgress;

        /// <summary>What the next level costs besides experience.</summary>
        public ResCheck Price => resNeedList.LastOrDefault(need => !GameEnum.IsEquipExpItem(need.serverId));

        /// <summary>The level that the player himself must have for the next level of the item.</summary>
        public int needUserLevel;

        /// <summary>Whether the item looks different on this level than on the one before.</summary>
        public bool isNewSkinLevel;

        /// <summary>Shown instead of the current picture while the player shouldn't see a new look yet; otherwise null.</summary>
        public string? pictureBefore;

        /// <summary>The path of the icon. For a gun it shows the look that the player has chosen.</summary>
        public string Picture => pictureBefore ?? $"{Assets.Root}Textures/Equip/icon_{equipConf switch
        {
            TblWeaponData gun => App.ModelManager.GetModel<DressModel>().GetWeaponClothPartId(int.Parse(gun.serverId, CultureInfo.InvariantCulture))
                .ToString(CultureInfo.InvariantCulture),
            _ => (equipLevelConf as TblEquipLevel)?.resId,
        }}.png";

        public int starLevel => equipLevelConf switch { TblWeaponLevel gun => gun.starLevel, TblEquipLevel slot => slot.starLevel, _ => 1 };

        /// <summary>Returns a copy with the current values and picture. Only <see cref="state"/> is shared with the original.</summary>
        public Equip Clone()
        {
            var copy = (Equip)MemberwiseClone();
            copy.resNeedList = [.. resNeedList];
            copy.isNewSkinLevel = false;
            copy.pictureBefore = Picture;
            return copy;
        }
    }

    /// <summary>Analytics data of one visit to the equipment page.</summary>
    public class DC
    {
        public string? equip_opid;
    }
}
