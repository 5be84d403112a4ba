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
/// the number of days while two or more are left, and isn't updated.
/// </summary>
sealed class SeasonCountdown(Label text, string key, Func<long> deadline, bool withDays)
{
    const long Day = 86_400_000;

    float m_Timer = 1;
    bool m_NeedUpdateTime;

    /// <summary>Called when the deadline has passed. It asks for the next one, because the countdown stands still until then.</summary>
    public Action? Passed;

    public void Tick()
    {
        if (!m_NeedUpdateTime || (m_Timer -= Time.Delta) >= 0) return;
        m_Timer = 1;
        Show();
    }

    public void Show()
    {
        long left = deadline() - App.TimeManager.HttpSerMilliTimeStampWithZone;
        m_NeedUpdateTime = left > -1000 && (!withDays || left < 2 * Day);
        if (withDays && App.GameDataManager.GetInfo<PrestigeInfo>().IsInSeaonSleeping())
        {
            m_NeedUpdateTime = true;   // the countdown goes on, because the next season begins by itself
            text.SetKey("reputation_season_sleep_hit");
        }
        else if (left <= -1000) Passed?.Invoke();
        else text.Text = App.LocalizeManager.GetText(key,
            m_NeedUpdateTime ? TextUtil.Clock(left) : App.LocalizeManager.GetText("day_unit", left / Day + 1));
    }

    /// <summary>
    /// Asks the server for the season's data. The server then begins the next season, and the countdown goes on with the new deadline.
    /// </summary>
    public void AskServer() => App.GameHttpManager.GetPrestgeInfo(false).Then(_ => m_NeedUpdateTime = true, _ => { });
}
