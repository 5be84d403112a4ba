/*
 * Moves the living elements that have a movement by one step in each logic frame. A running
 * knock-back replaces the normal step. Otherwise the current rule runs, the rules in ruleList
 * follow each other in a circle, and ruleFollow is applied last. FireHitback starts a knock-back
 * by filling moveAssist, which later updates read until the push ends. A ruleIndex below 0 means
 * that no rule has been entered.
 */
using System.Numerics;

using Kx.Battle;

public class BattleMoveSystem : IBattleSystem
{
    public void Awake(BattleModel world) { }

    public void Start(BattleModel world) { }

    public void Update(BattleModel world)
    {
        // Goes by index, because a foreach would throw if the list changed during a step.
        for (int i = 0; i < world.m_Elements.Count; i++)
        {
            var elem = world.m_Elements[i];
            if (elem is { movement: not null, health.isAlive: true }) MoveSystemUtil.UpdateElemMovement(world, elem);
        }
    }
}

/// <summary>One step of an element's movement, and the knock-back that interrupts it.</summary>
public static class MoveSystemUtil
{
    public static void UpdateElemMovement(BattleModel world, BattleElement elem)
    {
        elem.moveAssist.delta = default;
        // The direction also serves as the flag for a running knock-back. Even the update that
        // ends it returns here, so the rules go on in the next frame.
        if (elem.moveAssist.hitBackXDir != 0)
        {
            OnUpdate_Hitback(world, elem);
            return;
        }
        var movement = elem.movement!;
        // An override wins over the list. Without either, the index stays negative and only
        // ruleFollow can move the element.
        if (movement.ruleIndex < 0)
        {
            if (movement.ruleOverride is { } rule) Enter(world, elem, rule, 0);
            else if (movement.ruleList.Count > 0) Enter(world, elem, movement.ruleList[0], 0);
        }
        if (movement.ruleIndex >= 0)
        {
            (movement.ruleOverride ?? movement.ruleList[movement.ruleIndex]).Update(world, elem);
            if (world.FrameId >= movement.endFrame && movement.ruleList.Count > 0)
            {
                // With three rules, index 2 is followed by 0, and a single rule enters itself
                // again. The check of Count above also keeps this from dividing by zero.
                int next = (movement.ruleIndex + 1) % movement.ruleList.Count;
                Enter(world, elem, movement.ruleList[next], next);
            }
        }
        movement.ruleFollow?.Update(world, elem);
    }

    static void Enter(BattleModel world, BattleElement elem, ElemMoveRule rule, int index)
    {
        // Set before the calls, so that the rule already finds its own index in the movement.
        elem.movement!.ruleIndex = index;
        rule.OnEnter(world, elem);
        rule.Update(world, elem);
    }

    /// <summary>Starts a knock-back and returns its distance. Returns 0 if the element can't be pushed or is being pushed already.</summary>
    public static int FireHitback(BattleModel world, BattleElement elem, int hitbackFrame, int hitbackXDir, int hitbackDistance)
    {
        if (elem.moveAssist is not { CanBeHitback: true, hitBackXDir: 0 } assist) return 0;
        if (elem.movement is { } movement)
        {
            // The current rule's range can shorten the push: from 100 to the right by 50 with a
            // maximum of 120, the target becomes 120 and the distance 20. Fractions of the
            // distance are cut off.
            float x = elem.transform3D.pos3d.X, target = (float)(x + hitbackXDir * hitbackDistance);
            if (movement.CurrentRule is { limitMoveRange: true } rule) target = MathF.Max(rule.minMoveRange, MathF.Min(rule.maxMoveRange, target));
            hitbackDistance = (int)MathF.Abs((float)(target - x));
        }
        assist.hitBackXDir = hitbackXDir;
        assist.hitbackDistance = hitbackDistance;
        assist.hitbackFrame = hitbackFrame;
        OnEntry_Hitback(world, elem);
        return hitbackDistance;
    }

    public static void OnEntry_Hitback(BattleModel world, BattleElement elem)
    {
        elem.moveAssist.delta = default;
        elem.moveAssist.nextAlterFrame = world.FrameId + elem.moveAssist.hitbackFrame;
        if (elem.movement is { } movement) movement.startPosition = elem.transform3D.pos3d;
    }

    public static void OnUpdate_Hitback(BattleModel world, BattleElement elem)
    {
        var assist = elem.moveAssist!;
        // A push of 4 frames that starts in frame 100 before the move step makes its steps in
        // frames 100 to 103 and ends in 104. A length of 0 frames ends here, before the division
        // below.
        if (world.FrameId >= assist.nextAlterFrame)
        {
            OnExit_Hitback(world, elem);
            return;
        }
        // Multiplying by 100 before the division and dividing afterwards keeps two decimals: 50
        // over 4 frames gives 1250 and then 12.5, leaving aside the unit conversion.
        float step = (float)((float)(world.Cm2UnitL(assist.hitbackDistance * 100 / assist.hitbackFrame) * assist.hitBackXDir) / 100);
        assist.hitbackStepDistance = step;
        Vector2 before = elem.transform3D.posView;
        elem.transform3D.pos3d.X += step;
        // Read again after the move, so that delta gets the shift in view coordinates and not the
        // step in world X.
        Vector2 after = elem.transform3D.posView;
        assist.delta.X += after.X - before.X;
        assist.delta.Y += after.Y - before.Y;
    }

    public static void OnExit_Hitback(BattleModel world, BattleElement elem)
    {
        var assist = elem.moveAssist!;
        assist.hitBackXDir = assist.hitbackDistance = assist.hitbackFrame = 0;
        assist.hitbackStepDistance = 0;
        // Makes the next update enter the override or the first rule afresh from the new place,
        // instead of resuming the interrupted rule.
        if (elem.movement is { } movement) movement.ruleIndex = -1;
    }

    public static Vector2 AnyPosToCartesianPos(float ix, float iy, MoveCoordinateType coord) =>
        coord == MoveCoordinateType.Cartesian ? new(ix, iy) : PolarPosToCartesianPos(ix, iy);

    /// <summary>The angle is in degrees.</summary>
    public static Vector2 PolarPosToCartesianPos(float rho, float theta)
    {
        // A rho of 10 and a theta of 90 give about (0, 10).
        float angle = (float)((float)(theta * 3.1415927f) / 180);
        return new((float)(rho * (float)Math.Cos(angle)), (float)(rho * (float)Math.Sin(angle)));
    }
}
