namespace Kx.Battle;

/// <summary>A prop that an element can use, and its state: ready, in use or cooling down.</summary>
public class BattleProperty
{
    public int insId;
    public TblPropertyData propConf = null!;
    public TblPropertyLevel levelConf = null!;

    /// <summary>The table record with the prop's effect: a bomb's, a potion's or a barrage's.</summary>
    public object? effectConf;
    public BattlePropId propId;

    /// <summary>The time from the use to the effect, and how long the effect lasts. Names with Dt are in milliseconds.</summary>
    public int delayDt, lastDt, delayFrame, lastFrame;
    public int leftCount;
    public float affectRange;
    public int initCountDownDt, initCountDownFrame;
    public int countDownDt, countDownFrame;

    /// <summary>Length of the cooldown that runs now.</summary>
    public int currentCdFrame;
    public List<float>? effectList;

    /// <summary>The slot of a carried prop, or the key of a prop that every player has.</summary>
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
