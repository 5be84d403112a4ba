using System.Numerics;

namespace Kx.Battle;

/// <summary>
/// How an element moves. It follows the rules of a list in turn, each for some time. An override takes their place as long as it's set. A follow rule
/// runs in addition.
/// </summary>
public class BattleMovement
{
    public bool enable = true;

    /// <summary>The speed that buffs add.</summary>
    public Vector3 deltaSpeed;
    public Vector3 initPosition, startPosition;
    public int startFrame, endFrame;
    public List<ElemMoveRule> ruleList = [];

    /// <summary>-1 makes the movement begin anew in the next frame.</summary>
    public int ruleIndex = -1;
    public ElemMoveRuleFollow? ruleFollow;
    public ElemMoveRule? ruleOverride;

    public ElemMoveRule? CurrentRule => ruleIndex >= 0 && ruleIndex < ruleList.Count ? ruleList[ruleIndex] : null;

    /// <summary>Makes the element stand still until <see cref="Enable"/> is called.</summary>
    public void Disable()
    {
        if (!enable) return;
        enable = false;
        Override(new ElemMoveRuleStay { minFrame = -1, maxFrame = -1 });
    }

    public void Enable()
    {
        if (enable) return;
        enable = true;
        Override(null);
    }

    void Override(ElemMoveRule? rule)
    {
        ruleIndex = -1;
        ruleOverride = rule;
    }
}

/// <summary>How far an element has moved in this frame, and its knock-back.</summary>
public class BattleMoveAssist
{
    /// <summary>How far the element has moved in this frame, in world units: X and Y in the picture of the street, Z in depth.</summary>
    public Vector3 delta;
    public int nextAlterFrame;

    /// <summary>The direction, -1 or 1, while a knock-back lasts. Otherwise 0.</summary>
    public int hitBackXDir;
    public int hitbackDistance, hitbackFrame;
    public float hitbackStepDistance;

    /// <summary>The least and the greatest number of frames that a knock-back by a bullet lasts.</summary>
    public int hitbackFrameMin, hitbackFrameMax;
    public float moveSpeed = 1;

    public bool CanBeHitback { get; set; }
}
