public partial class MainUISubView
{
    /// <summary>The lobby's tabs. The strings are the names that the tutorial uses for their pages.</summary>
    public enum MainUIType
    {
        None = 0,
        [EnumStringValue("MainUI_Shop")] Shop = 1,
        [EnumStringValue("MainUI_Equip")] Equip = 2,
        [EnumStringValue("MainUI_Dress")] Dress = 3,
        [EnumStringValue("MainUI_Gear")] Gear = 4,
        [EnumStringValue("MainUI_Home")] Home = 5,
    }
}
