using System.Numerics;

namespace Kx.Battle;

/// <summary>Lets an element hover. The three values for each axis are the amplitude, the offset, and the drift for each radian of the sine.</summary>
public class ElemMoveRuleSine : ElemMoveRule
{
    public Vector3 argX, argY, argZ;

    /// <summary>Radians in 100 frames.</summary>
    public float timeFactor = 1;

    public override ElemMoveRuleType RuleType => ElemMoveRuleType.Sine;

    public override void OnEnter(BattleModel world, BattleElement elem)
    {
        Begin(world, elem, Endless);
        world.OnElementStartMove(elem);
    }

    public override void Update(BattleModel world, BattleElement elem)
    {
        var way = CalculatePosition(world.FrameId - elem.movement!.startFrame);
        float start = elem.movement.startPosition.X;
        if (coordinateType == MoveCoordinateType.Polar) UpdateInPolar(world, elem, way with { Z = 0 }, viewDepth: false);
        else UpdateInCart(world, elem, limitMoveRange ? way with { X = Limit(start + way.X) - start } : way, viewDepth: false);
    }

    public Vector3 CalculatePosition(int moveFrame)
    {
        float s = moveFrame / 100f, sine = (float)Math.Sin((float)(timeFactor * s));
        return new(Value(argX, s, sine), Value(argY, s, sine), Value(argZ, s, sine));
    }

    float Value(Vector3 arg, float s, float sine) => (float)((float)(arg.Y + (float)(arg.X * sine)) + (float)((float)(s * arg.Z) * timeFactor));
}
