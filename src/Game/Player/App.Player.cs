public partial class App
{
    public SettingManager SettingManager => GetManager<SettingManager>();
}
