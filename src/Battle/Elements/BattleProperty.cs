namespace Kx.Battle;

/// <summary>A prop that an element can use, and its state: ready, in use or cooling down.</summary>
public class BattleProperty
{
    public int insId;
    public TblPropertyData propConf = null!;
    public TblPropertyLevel levelConf = null!;

    /// <summary>The table record of a bomb, potion or barrage. Null for other props.</summary>
    public object? effectConf;
    public BattlePropId propId;

    /// <summary>The time from the use to the effect, and the effect's length, in milliseconds (Dt) and frames.</summary>
    public int delayDt, lastDt, delayFrame, lastFrame;
    public int leftCount;
    public float affectRange;
    public int initCountDownDt, initCountDownFrame;
    public int countDownDt, countDownFrame;

    /// <summary>Length of the cooldown that runs now.</summary>
    public int currentCdFrame;
    public List<float>? effectList;

    /// <summary>A carried prop's slot, or the key of a prop that every player has.</summary>
    public int useIndex;
    public int canDealDamage;
    public int castFrameId, countDownFrameId;
    public BattlePropStatus status;
    public string useSumKey = "";

    public int GetCastEndFrameId => castFrameId + delayFrame + lastFrame;

    public int GetCdEndFrameId => countDownFrameId + currentCdFrame;
}

/// <summary>Who used a prop, and whom it's for.</summary>
public class BattleSourceTrace
{
    public long userId = -1;
    public int elementInsId = -1;
    public int side = -1;
    public List<int> targetIds = [];
    public int centerId = -1;
}
