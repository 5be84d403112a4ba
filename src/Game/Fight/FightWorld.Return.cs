// This part finds out how far a fight has gone on without the player, after it was cut off.
public sealed partial class FightWorld
{
    /// <summary>A number of frames that no duel reaches: ten minutes.</summary>
    const int Forever = 12_000;

    int? m_ReturnFrame;

    /// <summary>
    /// The frame that a saved fight has reached by now. A fight that hadn't begun, or that a guide had paused, hasn't moved. Never less than the
    /// saved frame, even if the device's clock was set back.
    /// </summary>
    static int FrameNow(FightSave save) =>
        save.IsHeld ? save.EndFrame : Math.Max(save.EndFrame, (int)((Now - save.StartFight.InitFrameTime) / BattleModel.m_LogicFrameTime) + 1);

    /// <summary>
    /// How a saved fight has ended by now, and what the player did in it. The result is None while the fight still goes on. Returns null when the
    /// fight can't be simulated any more, for example after an update.
    /// </summary>
    /// <param name="toItsEnd">Simulates the fight to its end, even if that is still to come.</param>
    public static (BattleResultType Result, JsonMap Deeds)? ResultNow(FightSave save, bool toItsEnd)
    {
        (BattleResultType, JsonMap)? ended = null;
        try
        {
            PlayAgain(save, toItsEnd ? Forever : FrameNow(save), model =>
                ended = (model.Result.resultType, model.Result.resultType == BattleResultType.None ? [] : BattleStateSystemResult.SumUp(model)));
        }
        catch (Exception e)
        {
            LogUtil.Instance?.Warn("the saved fight can't go on:", e.ToString());
            return null;
        }
        return ended;
    }

    /// <summary>Lets the fight go on from the frame at which the player came back. The time in which the street was loaded doesn't count.</summary>
    public void StandAtReturn()
    {
        if (m_ReturnFrame is { } frame) FightStartTime = Now - (frame - 1) * BattleModel.m_LogicFrameTime;
        m_ReturnFrame = null;
    }
}
