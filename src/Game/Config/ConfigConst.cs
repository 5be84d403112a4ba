/// <summary>The three tables that have one record. Tables that are loaded anew are looked up anew.</summary>
public static class ConfigConst
{
    static GameConfigManager? s_source;
    static TblCommon? m_CommonConf;
    static TblBrawl? m_BrawlConf;
    static TblPvpAiCreate? m_PvpAiCreateConf;

    public static TblCommon? GetCommonConfig() => Get(ref m_CommonConf);

    public static TblBrawl? GetBrawlConfig() => Get(ref m_BrawlConf);

    public static TblPvpAiCreate? GetPvpAiCreateConfig() => Get(ref m_PvpAiCreateConf);

    static T? Get<T>(ref T? record) where T : class
    {
        if (s_source != App.GameConfigManager)
        {
            s_source = App.GameConfigManager;
            m_CommonConf = null;
            m_BrawlConf = null;
            m_PvpAiCreateConf = null;
        }
        return record ??= App.GameConfigManager.GetConfigValue<T>(typeof(T).Name);
    }
}
