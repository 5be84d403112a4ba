public partial class App
{
    public static SettingManager SettingManager => GetManager<SettingManager>();
}
