using Protobuf;

namespace Kx.Battle;

public partial class BattleModel
{
    BattleTimeline<BattleInputAction> m_InputTimeline = null!;
    BattleTimeline<BattleViewAction> m_ActionTimeline = null!;

    /// <summary>All inputs that <see cref="AddPlayerInputAction"/> has got. Saved fights are made of them.</summary>
    public readonly List<BattleInputAction> m_PlayerInputActions = new(128);

    /// <summary>Messages that wait for their frame, in the order in which they came.</summary>
    readonly List<FightMsg> m_InitPlayerInputs = new(4);
    readonly List<int> m_InitPlayerInputsFrame = new(4);
    int m_UsedInitPlayerInputIndex;

    /// <summary>The bullets whose hits have arrived, each with its shooter. A message that comes twice must not count twice.</summary>
    readonly SortedSet<long> m_ToldBullets = [];

    void InitInputs()
    {
        m_InputTimeline = new();
        m_ActionTimeline = new();
    }

    void ClearInputs()
    {
        m_InputTimeline.Clear();
        m_ActionTimeline.Clear();
        m_PlayerInputActions.Clear();
        m_InitPlayerInputs.Clear();
        m_InitPlayerInputsFrame.Clear();
        m_UsedInitPlayerInputIndex = 0;
        m_ToldBullets.Clear();
    }

    internal bool FirstHitsOf(int srcElemInsId, int bulletInsId) => m_ToldBullets.Add((long)srcElemInsId << 32 | (uint)bulletInsId);

    /// <summary>Called with the messages of a saved fight before it starts, or of the fight server while the fight runs.</summary>
    public void AddPlayerInputs(IReadOnlyList<FightMsg> msgList, IReadOnlyList<int> msgFrameList)
    {
        if (msgList.Count != msgFrameList.Count)
        {
            LogUtil.Error(this, "fight messages without a frame:", msgList.Count, msgFrameList.Count);
            return;
        }
        m_InitPlayerInputs.AddRange(msgList);
        m_InitPlayerInputsFrame.AddRange(msgFrameList);
    }

    void FeedPlayerInputs()
    {
        for (; m_UsedInitPlayerInputIndex < m_InitPlayerInputs.Count; m_UsedInitPlayerInputIndex++)
        {
            int frame = m_InitPlayerInputsFrame[m_UsedInitPlayerInputIndex];
            if (frame > FrameId) return;
            // A message that comes too late is dropped, but it must not block the messages behind it.
            if (frame < FrameId) LogUtil.Error(this, "fight message came too late, frame:", frame, "now:", FrameId);
            else ProtoConvertUtil.AddInputActionFromProto(this, m_InitPlayerInputs[m_UsedInitPlayerInputIndex], FrameId);
        }
    }

    public void AddPlayerInputAction(BattleInputAction input)
    {
        m_PlayerInputActions.Add(input);
        AddInputAction(input);
    }

    /// <summary>Fires a shot at once. All other inputs wait for their frame.</summary>
    public void AddInputAction(BattleInputAction input)
    {
        if (input.frameId == 0) input.frameId = FrameId;
        if (input is not BattleInputActionShoot shoot)
        {
            m_InputTimeline.AddKeyFrame(input.frameId, input);
            return;
        }
        if (GetElement(shoot.elemInsId) is not { weapon: not null } shooter) return;
        shooter.input.toShoot = true;
        shooter.input.shootCenter = shoot.center;
        m_ShotSystem.FireBullet(this, shooter, shooter.weapon);
    }

    public List<BattleInputAction>? GetInputActions() => m_InputTimeline.GetKeyFrames(FrameId);

    public void AddViewAction(BattleViewAction act) => AddDelayViewAction(act, 0);

    public void AddDelayViewAction(BattleViewAction act, int delayFrame)
    {
        act.frameId = FrameId + delayFrame;
        m_ActionTimeline.AddKeyFrame(act.frameId, act);
    }

    /// <summary>Removes and returns the records up to this frame. Returns null if there are none.</summary>
    public List<BattleViewAction>? GetViewActions() => m_ActionTimeline.GetKeyFrames(FrameId);
}
