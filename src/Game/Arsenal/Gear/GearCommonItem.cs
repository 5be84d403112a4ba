using System.Globalization;

/// <summary>Draws a drone's or a skill's picture and level wherever they are shown.</summary>
public static class GearCommonItem
{
    public static void SetData(IServerGearInfo? data, Image icon, Label? level)
    {
        if (Of(data) is not { } gear) return;
        icon.SetPicture(gear.Icon);
        icon.Object.SetActive(true);
        if (level != null) level.Text = App.LocalizeManager.GetText("user_level_txt", gear.Level);
    }

    /// <summary>The item's id, which names its texts, and its level.</summary>
    public static (int Id, int Level, string Icon)? Of(IServerGearInfo? data) => data switch
    {
        ServerDroneInfo drone => (drone.droneId, drone.droneLevel, DroneIcon(drone.droneId)),
        ServerPropInfo skill => (skill.propId, skill.propLevel, GameEnum.GetItemIconPathS(skill.propId)),
        _ => null,
    };

    public static string DroneIcon(int droneId) =>
        $"Assets/Resources/SeparateAssetBundle/Textures/DroneIcon/icon_{droneId.ToString(CultureInfo.InvariantCulture)}.png";
}
