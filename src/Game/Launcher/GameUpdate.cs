using System.Collections;

/// <summary>Sends the player from the lobby back to the launcher when resources, application, account or servers have changed.</summary>
public sealed class GameUpdate : HashObject
{
    readonly Hearing m_Hearing = new();

    public void RegisterEvent()
    {
        m_Hearing.Hear("GE:ResUpdate", ResOnlineUpdate);
        m_Hearing.Hear("GE:GameUpdate", GameOnlineUpdate);
        m_Hearing.Hear("GE:RepeatLogin", RepeatLogin);
        m_Hearing.Hear("GE:ChangeServer", ChangeServer);
    }

    public void UnRegisterEvent() => m_Hearing.End();

    public void ResOnlineUpdate(object?[] args) => Relaunch(EnumLauncher.kResUpdate);

    public void GameOnlineUpdate(object?[] args)
    {
        App.UpdateCheck.NeedUpdateGame = true;
        Relaunch(EnumLauncher.kGameUpdate);
    }

    public void RepeatLogin(object?[] args) => Relaunch(EnumLauncher.kMultiLogin);

    public void ChangeServer(object?[] args) => Relaunch(EnumLauncher.kChangeServer);

    bool m_Leaving;

    /// <summary>Returns to the launcher. If several reasons come at once, the last one counts.</summary>
    void Relaunch(EnumLauncher mode)
    {
        App.EnumLauncher = mode;
        if (m_Leaving) return;
        m_Leaving = true;
        App.Instance.StartRoutine(ChangeToLauncher());
    }

    IEnumerator ChangeToLauncher()
    {
        yield return null;
        UnRegisterEvent();
        App.EventManager.Fire("GE:LeaveMainScene", []);
        App.GameUIManager.Clear();
        App.ChangeScene("launcher", isAsync: false);
        m_Leaving = false;
    }

    static bool IsByPage => App.Channel is EnumChannel.kGooglePlay or EnumChannel.kHuaWei or EnumChannel.kApple;

    static string StorePage => App.GlobalData.StorePage(PropertyUtil.GetEnumStringValue(App.Channel)!);

    /// <summary>Whether the game can lead the player to its store. Only some stores need the address of a page for that.</summary>
    public static bool HasStorePage => !IsByPage || StorePage.Length > 0;

    /// <summary>Opens the page of the store that this build came from.</summary>
    public static void SkipToStore()
    {
        LogUtil.Instance?.Log("channel:", App.Channel);
        if (IsByPage) App.SdkClient.GameUpdate(true, StorePage);
        else if (App.Channel == EnumChannel.kZazivire) App.SdkClient.GameUpdate(true, "");
        else App.SdkClient.OpenStoreReview();
        App.DCModel.CreateDcData<QoCore.Dc.SettingClickGameUpdateDCData>();
        App.DCModel.Send<QoCore.Dc.SettingClickGameUpdateDCData>();
    }
}
