using System.Globalization;

/// <summary>The clock, which shows the time that is left in the fight.</summary>
public sealed partial class BattleMainUI
{
    enum TimerState { Normal, Warning, Close }

    public SceneObject GoalTime = null!;
    public Label TxtGoalTime = null!;
    TimerState m_TimerState;

    public void LevelInit(BattleLevelInfo levelInfo)
    {
        GoalTime.SetActive(levelInfo.gameTime != -1);
        RefreshTime();
        m_ProgressBar.SetActive(levelInfo.collGoals != null);
        if (levelInfo.oCollGoals is { } goals) m_ProgressBar.GetComponent<BattleProgressBar>()!.ShowCount(0, goals.Values.Sum());
    }

    public SceneObject HatCounter => m_ProgressBar.GetComponent<BattleProgressBar>()!.m_Icon;

    public void RefreshTime()
    {
        if (!GoalTime.ActiveInHierarchy || m_WorldView == null) return;
        int t = m_WorldView.World.SecondsLeft;
        TxtGoalTime.Text = string.Create(CultureInfo.InvariantCulture, $"{t / 60:00}:{t % 60:00}");

        var common = ConfigConst.GetCommonConfig();
        if (t == common.pvpTimeAlarm1 && m_TimerState == TimerState.Normal) Alarm(TimerState.Warning, "TimeAniLast2In");
        else if (t == common.pvpTimeAlarm2 && m_TimerState == TimerState.Warning) Alarm(TimerState.Close, "TimeAniLast1In");
        else if (t > common.pvpTimeAlarm1 && t > common.pvpTimeAlarm2 && m_TimerState != TimerState.Normal) Alarm(TimerState.Normal, "Normal");
    }

    /// <summary>
    /// Shows that the player has got more time. An alarm that is still on ends here, because it would cut this animation off in the next frame.
    /// </summary>
    public void ShowAddedTime() => Alarm(TimerState.Normal, "TimeAdded");

    void Alarm(TimerState state, string animation)
    {
        m_TimerState = state;
        GoalTime.PlayState(animation);
    }
}
