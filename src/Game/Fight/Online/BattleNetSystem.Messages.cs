using FightNet;
using Google.Protobuf;

namespace Kx.Battle;

// What comes from the fight server. Answers are handled as they arrive, pushes after them in the same picture.
public sealed partial class BattleNetSystem
{
    static class RetCode
    {
        public const int Success = 200, LastOfRequestErrors = 300;
        public const int NotInRoom = 1100, NoRoom = 1101, AlreadyEnded = 1112;
    }

    const int EndedByTime = 2, EndedByWin = 0;

    /// <summary>Milliseconds. A server that can't be reached for so long has lost the fight.</summary>
    const long LongestSilence = 30_000;

    public void OnConnectSuccess(string msg)
    {
        LogUtil.Instance?.Log("OnConnectSuccess", msg);
        m_NetManage.Receive();
        SendLogin();
    }

    /// <summary>The connection tries again by itself for a while; then it's opened anew, as long as the fight needs it.</summary>
    public void OnConnectError(string msg)
    {
        LogUtil.Instance?.Log("OnConnectError", msg);
        if (msg != SocketConst.kSocketNoConnect || !m_NetManage.NeedNet) return;
        if (LocalTime - m_HeardAt < LongestSilence) Reconnect();
        else GiveUp();
    }

    public void OnConnectClose(string msg)
    {
        LogUtil.Instance?.Log("OnConnectClose", msg);
        if (m_NetManage.NeedNet) Reconnect();
    }

    public void OnReceiveMessage(byte[] bodyData)
    {
        RespOrPushMessage message;
        try
        {
            message = RespOrPushMessage.Parser.ParseFrom(bodyData);
        }
        catch (InvalidProtocolBufferException e)
        {
            LogUtil.Error("OnReceiveMessage:", e.Message);
            return;
        }
        if (message.ServerInfo != null) ServerTimestamp = message.ServerInfo.TimeMillis;
        m_HeardAt = LocalTime;
        m_NetManage.Receive();
        if (message.Response != null) DealWithRespMessage(message.Response);
        if (m_FightWorld.IsLeft) return;
        foreach (var push in message.Push) m_ServerPushMsgQueue.Enqueue(push);
    }

    void DealWithRespMessage(ServerRespMessage response)
    {
        if (response.RetCode == RetCode.Success)
        {
            if (m_NetManage.RemoveMesage(response.RespHeader?.Record ?? 0) == RequestType.kLogin) OnLoginSuccessCb?.Invoke();
            return;
        }
        LogUtil.Error("DealWithRespMessage.message.RetCode=", response.RetCode);
        if (response.RetCode is RetCode.NotInRoom or RetCode.NoRoom or RetCode.AlreadyEnded) GiveUp();
        else if (response.RetCode <= RetCode.LastOfRequestErrors)
        {
            m_FightWorld.QuitFight();
            App.EventManager.Fire("GE:RepeatLogin");
        }
    }

    /// <summary>There is no fight any more: the player is told so.</summary>
    void GiveUp()
    {
        EndLink();
        m_FightWorld.FightStatus = FightStatus.kFightEnd;
    }

    void DealWithPushMessage(ServerPushMessage push)
    {
        switch (push.PushActionsCase)
        {
            case ServerPushMessage.PushActionsOneofCase.FightMsgSyncPush:
                LatestFrameId = push.FightMsgSyncPush.CurFrame;
                m_FightWorld.BattleModel.AddPlayerInputs(push.FightMsgSyncPush.FightMsg, push.FightMsgSyncPush.FightMsgFrame);
                break;
            case ServerPushMessage.PushActionsOneofCase.MatchSuccessPush: DealWithMatchSuccess(push.MatchSuccessPush); break;
            case ServerPushMessage.PushActionsOneofCase.StartFightPush:
                if (m_FightWorld.FightStatus != FightStatus.kFighting) m_FightWorld.SetFightStartTime(push.StartFightPush.InitFrameTime);
                break;
            case ServerPushMessage.PushActionsOneofCase.FightEndPush: DealWithFightEndPush(push.FightEndPush); break;
            case ServerPushMessage.PushActionsOneofCase.DecodeFaildPush when m_SocketManager != null:
                m_NetManage.SendUnReceiveMessageToLogcenter(m_SocketManager, push.DecodeFaildPush);
                break;
        }
    }

    void DealWithMatchSuccess(MatchSuccessPush push)
    {
        CurMatchSuccessPush = push;
        m_ServerRoomId = push.RoomId;
        if (m_FightWorld.FightStatus != FightStatus.kMatching) return;
        m_FightWorld.MatchSuccessTime = push.MatchTimeStamp;
        m_FightWorld.FightStatus = FightStatus.kMatchSuccess;
        LogUtil.Instance?.Log("匹配成功，加入房间", push.RoomId);
    }

    void DealWithFightEndPush(FightEndPush push)
    {
        EndLink();
        if (m_FightWorld.FightStatus < FightStatus.kStartFight)
        {
            m_FightWorld.FightStatus = FightStatus.kFightEnd;   // it never began: somebody hasn't come
            return;
        }
        var result = m_FightWorld.BattleModel.Result;
        (result.winnerUserId, result.winnerSide, result.isServerConfirmed) = (push.WinnerUid, push.WinnerSide, true);
        if (push.FightEndType == EndedByTime) (result.isOverTime, result.resultType) = (true, BattleResultType.Draw);
        else if (push.FightEndType == EndedByWin)
            result.resultType = m_FightWorld.BattleModel.SelfSide == push.WinnerSide ? BattleResultType.Win : BattleResultType.Lose;
    }
}
