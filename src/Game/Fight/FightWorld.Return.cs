// A fight that was cut off went on without the player: where it has got to by the time he is back.
public sealed partial class FightWorld
{
    /// <summary>Frames. No duel lasts so long.</summary>
    const int Forever = 12_000;

    int? m_ReturnFrame;

    /// <summary>One that hadn't begun, or that a guide held still, has waited for him. It can't have gone back either, though this machine's clock may have.</summary>
    static int FrameNow(FightSave save) =>
        save.IsHeld ? save.EndFrame : Math.Max(save.EndFrame, (int)((Now - save.StartFight.InitFrameTime) / BattleModel.m_LogicFrameTime) + 1);

    /// <summary>How it has ended in the meantime; with none it's still on. Null when it can't be played any more, such as after an update.</summary>
    /// <param name="toItsEnd">Even if that is yet to come.</param>
    public static BattleResultType? ResultNow(FightSave save, bool toItsEnd)
    {
        BattleResultType? result = null;
        try { PlayAgain(save, toItsEnd ? Forever : FrameNow(save), model => result = model.Result.resultType); }
        catch (Exception e)
        {
            LogUtil.Instance?.Warn("the saved fight can't go on:", e.ToString());
            return null;
        }
        return result;
    }

    /// <summary>Nobody fights him while the street is loading: the clock goes on from where it was when he came.</summary>
    public void StandAtReturn()
    {
        if (m_ReturnFrame is { } frame) FightStartTime = Now - (frame - 1) * BattleModel.m_LogicFrameTime;
        m_ReturnFrame = null;
    }
}
