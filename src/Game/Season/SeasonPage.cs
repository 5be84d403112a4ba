using System.Globalization;
using QoCore.Dc;

/// <summary>What the pages of the reputation season have in common.</summary>
static class SeasonPage
{
    public const string Folder = Assets.Root + "Reputation/";

    public static void Tell(ReputationUIDCType page)
    {
        App.DCModel.CreateDcData<ReputationUIDCData>().SetData(page);
        App.DCModel.Send<ReputationUIDCData>();
    }

    public static void Open(string name) => App.GameUIManager.PushPage($"{Folder}{name}.prefab");

    public static void Close(string name) => App.GameUIManager.PopPage($"{Folder}{name}.prefab");

    public static string NameOf(int level) => App.LocalizeManager.GetText("repu_lvname_" + Text(level));

    /// <summary>The name of the step's level, followed by the step's number if the level has several.</summary>
    public static string NameOf(TblPrestigeLevel step) =>
        App.GameConfigManager.GetConfigObjList<TblPrestigeLevel>().Count(other => other.level == step.level) > 1
            ? $"{NameOf(step.level)} {Text(step.medal)}" : NameOf(step.level);

    public static int Number(string id) => int.Parse(id, CultureInfo.InvariantCulture);

    public static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}

/// <summary>
/// Shows the time that is left until a deadline of the server, and updates it once a second. If <paramref name="withDays"/> is true, it only shows
/// the number of days while two or more are left.
/// </summary>
sealed class SeasonCountdown(Label text, string key, Func<long> deadline, bool withDays)
{
    const long Day = 86_400_000;

    /// <summary>Seconds until the server is asked again after it has refused to answer.</summary>
    const float AskAgain = 60;

    float m_Timer = 1;
    bool m_IsAsking;

    public void Tick()
    {
        if ((m_Timer -= Time.Delta) >= 0) return;
        m_Timer = 1;
        Show();
    }

    public void Show()
    {
        long left = deadline() - App.TimeManager.HttpSerMilliTimeStampWithZone;
        if (withDays && App.GameDataManager.GetInfo<PrestigeInfo>().IsInSeaonSleeping()) text.SetKey("reputation_season_sleep_hit");
        else if (left <= -1000) AskServer();
        else text.Text = App.LocalizeManager.GetText(key,
            withDays && left >= 2 * Day ? App.LocalizeManager.GetText("day_unit", left / Day + 1) : TextUtil.Clock(left));
    }

    /// <summary>
    /// Asks the server for the season's data. The server then begins the next day or season. Open pages show it when the leaderboard comes, which is
    /// the last part of the answer.
    /// </summary>
    void AskServer()
    {
        if (m_IsAsking) return;
        m_IsAsking = true;
        App.GameHttpManager.GetPrestgeInfo(true).Failed(_ => m_Timer = AskAgain).Finally(() => m_IsAsking = false);
    }
}
