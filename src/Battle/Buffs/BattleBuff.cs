namespace Kx.Battle;

/// <summary>
/// A timed effect on one element. Two buffs of the same kind run side by side, each with its own time, unless a `mutexType` forbids it. A removed
/// buff has no effect any more, but stays in the holder's list until the next update of that list.
/// </summary>
public abstract partial class BattleBuff : HashObject
{
    const int Endless = int.MaxValue;

    protected internal int m_ServerId;
    protected internal BattleBuffId m_LogicId;
    protected readonly StatusHolder m_StateTag = new();
    protected internal TblFightBuff m_BuffConf = null!;
    protected internal int m_DurationFrame;
    protected internal int m_IntervalFrame;
    protected internal int m_StartFrame;
    protected internal int m_EndFrame;

    public BattleElement HoldElem { get; set; } = null!;
    public BuffRemoveType RemoveType { get; set; }
    public int InsId { get; set; }

    /// <summary>The id under which this buff's healing is counted. It is the holder's unless the creator has set another.</summary>
    public int SumInsId { get; set; } = -1;

    public int BuffId => m_ServerId;
    public BattleBuffId BuffLogicId => m_LogicId;
    public StatusHolder StateTag => m_StateTag;
    public int EndFrame => m_EndFrame;

    /// <summary>Whether the buff stays until it's removed.</summary>
    public bool IsEndless => m_EndFrame == Endless;

    public BattlePropType BuffType => m_BuffConf.type;
    public BattlePropSubType BuffSubType => m_BuffConf.subType;
    public int MutexType => m_BuffConf.mutexType;

    public virtual BuffCombineType CombineType => BuffCombineType.kEffect;

    /// <summary>Called each time the pool hands out the buff. Classes with values that a creator can set must reset them here.</summary>
    public virtual void Init(BattleModel world, TblFightBuff config)
    {
        SumInsId = -1;
        m_BuffConf = config;
        m_ServerId = int.Parse(config.serverId);
        m_LogicId = (BattleBuffId)config.logicId;
        m_StartFrame = world.FrameId;
        m_IntervalFrame = world.Ms2Frame(config.interval);
        SetDurationFrame(config.duration < 0 ? -1 : world.Ms2Frame(config.duration));
    }

    public virtual void OnAdded(BattleModel world, BattleElement holder) { }
    public virtual void OnRemoved(BattleModel world, BattleElement holder) { }
    public virtual void OnCombined(BattleModel world, BattleElement holder, BattleBuff newer) => m_EndFrame = Math.Max(m_EndFrame, newer.m_EndFrame);
    public virtual void Update(BattleModel world, BattleElement holder) { }

    public void SetDurationFrame(int frames)
    {
        m_DurationFrame = frames;
        m_EndFrame = frames < 0 ? Endless : m_StartFrame + frames;
    }

    /// <summary>Ends the buff with the holder's next buff update.</summary>
    public void SetEnd() => m_EndFrame = 0;

    public override void Recycle()
    {
        base.Recycle();
        HoldElem = null!;
        SumInsId = -1;
        m_StateTag.Reset(0);
        RemoveType = BuffRemoveType.None;
    }
}
