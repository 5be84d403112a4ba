using System.Numerics;

namespace Kx.Battle;

/// <summary>
/// How an element moves: a cycle of rules, each for a while; an override takes its place as long as it is set; a follow rule runs beside both.
/// </summary>
public class BattleMovement
{
    public bool enable = true;

    /// <summary>What buffs add to the rules' speed.</summary>
    public Vector3 deltaSpeed;
    public Vector3 initPosition, startPosition;
    public int startFrame, endFrame;
    public List<ElemMoveRule> ruleList = [];

    /// <summary>-1 starts anew with the next frame.</summary>
    public int ruleIndex = -1;
    public ElemMoveRuleFollow? ruleFollow;
    public ElemMoveRule? ruleOverride;

    public ElemMoveRule? CurrentRule => ruleIndex >= 0 && ruleIndex < ruleList.Count ? ruleList[ruleIndex] : null;

    /// <summary>Stands still until it is enabled again.</summary>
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

/// <summary>How far the element got in this frame, and its knock-back.</summary>
public class BattleMoveAssist
{
    /// <summary>In the picture; depth in hundredths.</summary>
    public Vector3 delta;
    public int nextAlterFrame;

    /// <summary>-1 or 1 while it is knocked back.</summary>
    public int hitBackXDir;
    public int hitbackDistance, hitbackFrame;
    public float hitbackStepDistance;

    /// <summary>How long a knock-back by a bullet takes.</summary>
    public int hitbackFrameMin, hitbackFrameMax;
    public float moveSpeed = 1;

    public bool CanBeHitback { get; set; }
}
