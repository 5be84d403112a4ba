/// <summary>Shows the badge of any level. Each level has a template of its own.</summary>
public class RankIconParent : Component
{
    public Vector3 m_IconScale = Vector3.One, m_IconNumScale = Vector3.One;

    /// <summary>Shows the badge's name. Null where no name is shown.</summary>
    public Label? m_NameLabel;

    SceneObject? m_RankIconObj;
    int m_Level = -1;

    public void SetData(string serverId, bool effect, bool showNum, int power)
    {
        var step = App.GameConfigManager.GetConfigValue<TblPrestigeLevel>(serverId)!;
        int level = step.level;
        if (m_Level != level)
        {
            SceneObject.Destroy(m_RankIconObj);
            m_RankIconObj = null;
        }
        m_Level = level;
        if (m_NameLabel != null) m_NameLabel.Text = SeasonPage.NameOf(step);
        m_RankIconObj ??= NewBadge(level);
        if (m_RankIconObj?.GetComponent<RankIcon>() is not { } icon) return;
        icon.SetScale(m_IconScale, m_IconNumScale);
        icon.SetData(serverId, effect, showNum, power);
    }

    SceneObject? NewBadge(int level)
    {
        var badge = App.GameResManager.GetInstGameObject($"{Assets.Root}Reputation/RankIcon_{level}.prefab");
        if (badge == null) return null;
        badge.Transform.SetParent(Transform, keepWorld: false);
        badge.Transform.LocalPosition = Vector3.Zero;
        return badge;
    }
}
