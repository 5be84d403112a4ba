public static class LauncherServices
{
    extension(App)
    {
        public static GameUpdate GameUpdate => App.GetManager<GameUpdate>();
        public static LaunLocalizeManager LaunLocalizeManager => App.GetManager<LaunLocalizeManager>();
        public static RunletManager RunletManager => App.GetManager<RunletManager>();

        /// <summary>Starts services that must run before the lobby appears. Called at the end of the launch.</summary>
        public static void Init()
        {
            App.ModelManager.GetModel<Kx.Shop.ShopConfModel>();
            App.ModelManager.GetModel<Kx.Shop.ShopModel>();
            App.ModelManager.GetModel<BroadcastModel>();
            App.GetManager<GainFlights>();
            App.AdManager.Init();
            if (App.Channel != EnumChannel.kZazivire) App.ModelManager.GetModel<Kx.IAP.IAPModel>();
            App.GameUpdate.RegisterEvent();
            App.GuideManager.Init();
        }
    }
}
