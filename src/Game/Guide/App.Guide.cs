public static class GuideServices
{
    extension(App)
    {
        public static GuideManager GuideManager => App.GetManager<GuideManager>();
    }
}
