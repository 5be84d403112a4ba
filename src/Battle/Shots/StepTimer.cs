namespace Kx.Battle;

/// <summary>
/// Turns the times of steps that follow each other into logic frames. What one step loses or gains by rounding is added to the next one. Otherwise a gun
/// that is a little faster would fire and reload as before, or much faster.
/// </summary>
public struct StepTimer
{
    const int Frame = BattleModel.m_LogicFrameTime;

    int m_Rest;

    public readonly int Frames(int milliseconds) => (milliseconds + m_Rest + Frame / 2) / Frame;

    /// <summary>Called when a step ends.</summary>
    /// <param name="frames">How long it has taken.</param>
    public void End(int milliseconds, int frames) => m_Rest += milliseconds - frames * Frame;
}
