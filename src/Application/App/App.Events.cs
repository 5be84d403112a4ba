/// <summary>Passes on what the device tells the application, as events on the event bus.</summary>
public partial class App
{
    /// <summary>Seconds until a server that hasn't told the time is asked again.</summary>
    const float AskAgain = 5;

    /// <summary>How often <see cref="AskLater"/> was called.</summary>
    int m_AskLaterCalls;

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
        if (IsLoggedIn) GameHttpManager.UserHeart().Then(_ => Resumed(), _ =>
        {
            Resumed();
            AskLater();
        });
        else Resumed();   // without the server's time, because nobody is logged in on the title page and the server would refuse to answer
    }

    static bool IsLoggedIn => HasManager<GameHttpManager>() && ModelManager.GetModel<PlatUserModel>().HadLocalUser;

    /// <summary>
    /// After the computer has slept, the network often comes back some seconds later than the game. A fight that goes on meanwhile ends first,
    /// because the correct time would end it at once. Only the last call counts, because every pause without an answer makes one.
    /// </summary>
    void AskLater()
    {
        int call = ++m_AskLaterCalls;
        this.After(AskAgain, () =>
        {
            if (call != m_AskLaterCalls || !IsLoggedIn) return;   // after a relaunch the next login will tell the time
            if (GameUIManager.IsFighting()) AskLater();
            else GameHttpManager.UserHeart().Then(_ => Resumed(), _ => AskLater());
        });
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
