using System.Globalization;

/// <summary>Draws a drone's or a skill's picture and level into an image and a label of somebody else.</summary>
public sealed class GearCommonItem
{
    Image m_Icon = null!;
    Image? m_Cell;
    Label? m_Level;

    /// <param name="cell">Takes the colour of the level.</param>
    public void RegisterIconAndLevel(Image icon, Label? level, Image? cell = null) => (m_Icon, m_Level, m_Cell) = (icon, level, cell);

    public void SetData(IServerGearInfo? data)
    {
        if (Of(data) is not { } gear) return;
        m_Icon.SetPicture(gear.Icon);
        m_Icon.Object.SetActive(true);
        m_Level?.SetKey("user_level_txt", gear.Level);
        m_Cell?.SetPicture(CellOf(gear.Level));
    }

    /// <summary>A place that holds nothing looks like a gap.</summary>
    public void ShowPlace(bool full)
    {
        if (!full) m_Cell?.SetPicture(Assets.Root + "Textures/Common/cell_empty.png");
        m_Icon.Object.SetActive(full);
        m_Level?.Transform.Parent!.Object.SetActive(full);
    }

    /// <summary>The item's id, which names its texts, and its level.</summary>
    public static (int Id, int Level, string Icon)? Of(IServerGearInfo? data) => data switch
    {
        ServerDroneInfo drone => (drone.droneId, drone.droneLevel, DroneIcon(drone.droneId)),
        ServerPropInfo skill => (skill.propId, skill.propLevel, GameEnum.GetItemIconPathS(skill.propId)),
        _ => null,
    };

    public static string DroneIcon(int droneId) =>
        $"{Assets.Root}Textures/DroneIcon/icon_{droneId.ToString(CultureInfo.InvariantCulture)}.png";

    /// <summary>The colours of rarities, of which there are as many as levels.</summary>
    public static string CellOf(int level) => $"{Assets.Root}Textures/Common/level_{level.ToString(CultureInfo.InvariantCulture)}.png";
}
