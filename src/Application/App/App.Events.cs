/// <summary>Passes on what the device tells the application, as events on the event bus.</summary>
public partial class App
{
    protected override void OnApplicationFocus(bool focus)
    {
        LogUtil?.Log("application OnApplicationFocus focus:", focus);
        EventManager.Fire(focus ? "Gb:ApplicationFocus" : "Gb:ApplicationDefocus");
    }

    /// <summary>
    /// Game time stands still during a pause. So at its end the server is asked for the time, and then the clock of fights is corrected.
    /// </summary>
    protected override void OnApplicationPause(bool paused)
    {
        LogUtil?.Log("application OnApplicationPause pause:", paused);
        EventManager.Fire(paused ? "Gb:ApplicationPause" : "Gb:ApplicationRunning");
        if (paused || !HasManager<GameHttpManager>()) return;
        if (ModelManager.GetModel<PlatUserModel>().HadLocalUser) GameHttpManager.UserHeart().Then(_ => Resumed(), _ => Resumed());
        else Resumed();   // without the server's time, because nobody is logged in on the title page and the server would refuse to answer
    }

    void Resumed()
    {
        m_TimeManager?.OnApplicationResume();
        EventManager.Fire("Gb:ApplicationRunningAfterSync");
    }

    protected override void OnDestroy()
    {
        Log.Info("App.OnDestroy");
        GameSocketManager.CloseConncet();
        base.OnDestroy();
    }
}
