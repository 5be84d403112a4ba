using System.Globalization;

/// <summary>Shows a drone's or a skill's picture and level in an image and a label that belong to another component.</summary>
public sealed class GearCommonItem
{
    Image m_Icon = null!;
    Image? m_Cell;
    Label? m_Level;

    /// <param name="cell">The background, which gets the colour of the level.</param>
    public void RegisterIconAndLevel(Image icon, Label? level, Image? cell = null) => (m_Icon, m_Level, m_Cell) = (icon, level, cell);

    public void SetData(IServerGearInfo? data)
    {
        if (Of(data) is not { } gear) return;
        m_Icon.SetPicture(gear.Icon);
        m_Icon.Object.SetActive(true);
        m_Level?.SetKey("user_level_txt", gear.Level);
        m_Cell?.SetPicture(CellOf(gear.Level));
    }

    /// <summary>Shows the picture and the level, or the background of an empty slot.</summary>
    public void ShowPlace(bool full)
    {
        if (!full) m_Cell?.SetPicture(Assets.Root + "Textures/Common/cell_empty.png");
        m_Icon.Object.SetActive(full);
        m_Level?.Transform.Parent!.Object.SetActive(full);
    }

    /// <summary>Returns the id, the level and the path of the icon; null without an item.</summary>
    public static (int Id, int Level, string Icon)? Of(IServerGearInfo? data) => data switch
    {
        ServerDroneInfo drone => (drone.droneId, drone.droneLevel, DroneIcon(drone.droneId)),
        ServerPropInfo skill => (skill.propId, skill.propLevel, GameEnum.GetItemIconPathS(skill.propId)),
        _ => null,
    };

    public static string DroneIcon(int droneId) =>
        $"{Assets.Root}Textures/DroneIcon/icon_{droneId.ToString(CultureInfo.InvariantCulture)}.png";

    /// <summary>The path of the background for a level. Levels have the colours of the rarities, of which there are equally many.</summary>
    public static string CellOf(int level) => $"{Assets.Root}Textures/Common/level_{level.ToString(CultureInfo.InvariantCulture)}.png";
}
