using FightNet;
using Google.Protobuf;

namespace Kx.Battle;

// This part handles what the fight server sends: answers as they arrive, pushes after them in the same frame.
public sealed partial class BattleNetSystem
{
    const int EndedByTime = 2, EndedByWin = 0;

    /// <summary>Milliseconds of silence after which the fight server is given up, and the fight with it.</summary>
    const long LongestSilence = 30_000;

    /// <summary>
    /// Milliseconds after which a fight server that refuses connections is given up. It isn't running any more, so waiting longer doesn't help.
    /// </summary>
    const long LongestRefusal = 5000;

    public void OnConnectSuccess(string msg)
    {
        LogUtil.Instance?.Log("OnConnectSuccess", msg);
        SendLogin();
    }

    /// <summary>
    /// Called when the connection can't be made. The socket tries again by itself for a while, then a new one is opened. After a long silence the
    /// game gives the server up.
    /// </summary>
    public void OnConnectError(string msg)
    {
        LogUtil.Instance?.Log("OnConnectError", msg);
        if (!m_NetManage.NeedNet) return;
        if (LocalTime - m_HeardAt > (m_SocketManager is { IsRefused: true } ? LongestRefusal : LongestSilence)) GiveUp();
        else if (msg == SocketConst.kSocketNoConnect) Reconnect();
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
        if (TellsSomething(message)) LogUtil.Instance?.Log("OnReceiveMessage", message.ToString());
        if (message.ServerInfo != null) ServerTimestamp = message.ServerInfo.TimeMillis;
        m_HeardAt = LocalTime;
        m_NetManage.Receive();
        if (message.Response != null) DealWithRespMessage(message.Response);
        if (m_FightWorld.IsLeft) return;
        foreach (var push in message.Push) m_ServerPushMsgQueue.Enqueue(push);
    }

    /// <summary>Whether the message is worth a line in the log. Most messages only say that the next frame has begun.</summary>
    static bool TellsSomething(RespOrPushMessage message) =>
        message.Response != null || message.Push.Any(push => push.FightMsgSyncPush is not { FightMsg.Count: 0 });

    void DealWithRespMessage(ServerRespMessage response)
    {
        var code = (BattleNetSystemRetCode)response.RetCode;
        // "Ready" is sent again after a reconnect, so the server may have got it twice.
        if (code is BattleNetSystemRetCode.SUCCESS or BattleNetSystemRetCode.FIGHT_PLAYER_ALREADY_READY)
        {
            m_NetManage.ReRecord = response.RespHeader?.Record ?? 0;
            if (m_NetManage.RemoveMesage() == RequestType.kLogin) DealWithLogin();
            return;
        }
        LogUtil.Error("DealWithRespMessage.message.RetCode=", response.RetCode, code);
        if (code is BattleNetSystemRetCode.FIGHT_USER_NOT_IN_ROOM or BattleNetSystemRetCode.FIGHT_ROOM_NOT_EXISTS
            or BattleNetSystemRetCode.FIGHT_ALREADY_ENDED)
        {
            DealWithPushes();   // one of the waiting pushes may tell the fight's end
            if (m_NetManage.NeedNet) GiveUp();
        }
        else if (code <= BattleNetSystemRetCode.ERROR_INCORRECT_SECRET_KEY)
        {
            EndLink();   // ends only the connection: the launcher, which opens now, ends the fight
            App.EventManager.Fire("GE:RepeatLogin");
        }
    }

    void DealWithLogin()
    {
        m_IsLoggedIn = true;
        if (m_NetManage.HadMessage()) m_NetManage.ReSend(m_SocketManager!);
        OnLoginSuccessCb?.Invoke();
    }

    /// <summary>
    /// Called when the fight server is silent or doesn't know the fight any more. A duel that has begun still counts, so the game server is asked how
    /// it ended.
    /// </summary>
    void GiveUp()
    {
        EndLink();
        if (m_FightWorld is not { IsDuel: true, FightStatus: FightStatus.kFighting or FightStatus.kFightDeath }) TellLost();
        else App.GameHttpManager.AfterFight(BattleStateSystemResult.SumUp(m_FightWorld.BattleModel)).Then(_ => TakeResult(), _ => TellLost());
    }

    void TellLost()
    {
        if (!m_FightWorld.IsLeft) m_FightWorld.FightStatus = FightStatus.kFightEnd;
    }

    void TakeResult()
    {
        if (m_FightWorld.IsLeft) return;
        var (model, history) = (m_FightWorld.BattleModel, App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo);
        if (history.fightOverStatus != 1) TellLost();
        else Confirm(history.lastResult, history.lastResult switch
        {
            BattleResultType.Win => (model.SelfUserId, model.SelfSide),
            BattleResultType.Lose => (model.EnemyUserId, model.EnemySide),
            _ => (-1, -1),
        });
    }

    void Confirm(BattleResultType type, (long UserId, int Side) winner)
    {
        var result = m_FightWorld.BattleModel.Result;
        (result.resultType, result.winnerUserId, result.winnerSide, result.isServerConfirmed) = (type, winner.UserId, winner.Side, true);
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
            case ServerPushMessage.PushActionsOneofCase.StartFightPush: DealWithStartFightPush(push.StartFightPush); break;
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
        LogUtil.Instance?.Log("匹配成功，加入房间", push.RoomId);   // "matched, enters the room"
    }

    /// <summary>Only the first push counts. The server repeats it after each login, even when the fight is over.</summary>
    void DealWithStartFightPush(StartFightPush push)
    {
        if (m_HasBegun) return;
        m_HasBegun = true;
        m_FightWorld.SetFightStartTime(push.InitFrameTime);
    }

    void DealWithFightEndPush(FightEndPush push)
    {
        EndLink();
        if (!m_HasBegun && m_FightWorld.BattleType != BattleType.kBrawl)
        {
            IsTooLate = push.WinnerUid != -1 && push.WinnerUid != m_FightWorld.BattleModel.SelfUserId;   // names the only one who was ready
            IsOpponentMissing = !IsTooLate;
            // Whoever has waited is paid as for a draw. What the duel gives flies in when the player is back in the lobby.
            App.ModelManager.GetModel<BattleRewardModel>().FetchUnseenPay().Catch(e => LogUtil.Instance?.Warn("the pay is still open:", e.Message));
            m_FightWorld.FightStatus = FightStatus.kFightEnd;
            return;
        }
        var model = m_FightWorld.BattleModel;
        bool isFighting = m_FightWorld.FightStatus == FightStatus.kFighting;
        // If the line stood still when the fight ended, its last frames never come. They count as missed.
        if (isFighting) LatestFrameId = Math.Max(LatestFrameId, (int)((ServerTimestamp - m_FightWorld.FightStartTime) / BattleModel.m_LogicFrameTime));
        if (push.FightEndType == EndedByTime) model.Result.isOverTime = true;
        Confirm(push.FightEndType switch
        {
            EndedByTime => BattleResultType.Draw,
            EndedByWin => push.WinnerUid == model.SelfUserId ? BattleResultType.Win : BattleResultType.Lose,
            _ => model.Result.resultType,
        }, (push.WinnerUid, push.WinnerSide));
        // A victory without a death in the street means that the opponent has left, unless the player has missed the end.
        model.Result.enemyEscape = model.Result.resultType == BattleResultType.Win
            && (!m_HasBegun || isFighting && !m_FightWorld.BattleView.HasMissed(LatestFrameId));
        if (m_HasBegun) return;
        m_FightWorld.FightStatus = FightStatus.kFightDeath;   // a brawl goes on without the opponent who never came
    }
}
