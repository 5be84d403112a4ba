/// <summary>Access to the three tables that have a single record.</summary>
public static class ConfigConst
{
    public static TblCommon GetCommonConfig() => App.GameConfigManager.Single<TblCommon>();

    public static TblBrawl GetBrawlConfig() => App.GameConfigManager.Single<TblBrawl>();

    public static TblPvpAiCreate GetPvpAiCreateConfig() => App.GameConfigManager.Single<TblPvpAiCreate>();
}
