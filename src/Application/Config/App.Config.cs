/// <summary>Access to the tables, texts and settings.</summary>
public partial class App
{
    GlobalConfig? m_GlobalData;

    /// <summary>
    /// Made on first access and then kept in Root, so that later calls get the same object. Root
    /// must be set before the first access.
    /// </summary>
    public static GlobalConfig GlobalData => Root.m_GlobalData ??= new GlobalConfig();

    public static GameConfigExt GameConfigExt => GetManager<GameConfigExt>();
    public static GameConfigManager GameConfigManager => GetManager<GameConfigManager>();
    public static LocalizeManager LocalizeManager => GetManager<LocalizeManager>();
    public static SettingManager SettingManager => GetManager<SettingManager>();
}
