namespace Kx.Battle;

/// <summary>A prop that an element carries or has built in, and where it stands: ready, in use, cooling down.</summary>
public class BattleProperty
{
    public int insId;
    public TblPropertyData propConf = null!;
    public TblPropertyLevel levelConf = null!;

    /// <summary>The record of its kind: bomb, potion, swarm.</summary>
    public object? effectConf;
    public BattlePropId propId;

    /// <summary>From the use to the effect, and how long that lasts: milliseconds and frames.</summary>
    public int delayDt, lastDt, delayFrame, lastFrame;
    public int leftCount;
    public float affectRange;
    public int initCountDownDt, initCountDownFrame;
    public int countDownDt, countDownFrame;

    /// <summary>Length of the cooldown that runs now.</summary>
    public int currentCdFrame;
    public List<float>? effectList;

    /// <summary>Slot, or key among the built-in ones.</summary>
    public int useIndex;
    public int canDealDamage;
    public int castFrameId, countDownFrameId;
    public BattlePropStatus status;
    public string useSumKey = "";

    public int GetCastEndFrameId => castFrameId + delayFrame + lastFrame;

    public int GetCdEndFrameId => countDownFrameId + currentCdFrame;
}

/// <summary>Where a prop's effect comes from, and whom it is for.</summary>
public class BattleSourceTrace
{
    public long userId = -1;
    public int elementInsId = -1;
    public int side = -1;
    public List<int> targetIds = [];
    public int centerId = -1;
}
