public partial class App
{
    public static GuideManager GuideManager => GetManager<GuideManager>();
}
