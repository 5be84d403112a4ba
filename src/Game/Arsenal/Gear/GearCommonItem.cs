using System.Globalization;

/// <summary>Draws a drone's or a skill's picture and level into an image and a label of somebody else.</summary>
public sealed class GearCommonItem
{
    Image m_Icon = null!;
    Label? m_Level;

    public void RegisterIconAndLevel(Image icon, Label? level) => (m_Icon, m_Level) = (icon, level);

    public void SetData(IServerGearInfo? data)
    {
        if (Of(data) is not { } gear) return;
        m_Icon.SetPicture(gear.Icon);
        m_Icon.Object.SetActive(true);
        if (m_Level != null) m_Level.SetKey("user_level_txt", gear.Level);
    }

    /// <summary>A place that holds something looks like a cell, an empty one like a gap.</summary>
    public void ShowPlace(Component place, bool full)
    {
        place.GetComponent<Image>()?.SetPicture($"{Assets.Root}Textures/Common/cell_{(full ? "1" : "empty")}.png");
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
}
