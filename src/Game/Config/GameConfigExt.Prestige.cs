/// <summary>The season's ladder: stars lead to levels.</summary>
public sealed partial class GameConfigExt
{
    public int GetPrestigeLevelByStar(int star) => All<TblPrestigeLevel>().FirstOrDefault(l => Covers(l, star))?.level ?? 1;

    /// <summary>The last level for more stars than any has.</summary>
    public TblPrestigeLevel GetPrestigeLevelConfByStar(int star)
    {
        var levels = m_SortedPrestigeLevelByStar;
        int middle = levels.Count / 2;
        for (int i = star >= levels[middle].starsMin ? middle : 0; i < levels.Count; i++)
            if (Covers(levels[i], star)) return levels[i];
        return levels[^1];
    }

    public bool IsMaxPrestigeLevelByStar(int star) => Covers(m_SortedPrestigeLevelByStar[^1], star);

    public bool IsMaxPrestigeLevel(string serverId) => IsMaxPrestigeLevel(App.GameConfigManager.GetConfigValue<TblPrestigeLevel>(serverId));

    public bool IsMaxPrestigeLevel(TblPrestigeLevel? level) => level == m_SortedPrestigeLevelByStar[^1];

    public TblPrestigeLevel? GetPrestigeLevelCfgByLevelId(int level) => All<TblPrestigeLevel>().FirstOrDefault(l => l.level == level);

    /// <summary>One record for each level, the first of those that follow each other.</summary>
    public List<TblPrestigeLevel> GetPrestigeRankConfigs()
    {
        if (m_PrestigeRankConfigs != null) return m_PrestigeRankConfigs;
        m_PrestigeRankConfigs = [];
        foreach (var level in All<TblPrestigeLevel>())
            if (m_PrestigeRankConfigs.Count == 0 || m_PrestigeRankConfigs[^1].level != level.level) m_PrestigeRankConfigs.Add(level);
        return m_PrestigeRankConfigs;
    }

    static bool Covers(TblPrestigeLevel level, int star) => level.starsMin <= star && star <= level.starsMax;
}
