using System.Numerics;

namespace Kx.Battle;

/// <summary>Hovers. For each axis: amplitude, offset, and drift per 100 frames.</summary>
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
        var movement = elem.movement!;
        var way = CalculatePosition(world.FrameId - movement.startFrame);
        Vector3 place;
        if (coordinateType == MoveCoordinateType.Polar)
        {
            var round = MoveSystemUtil.PolarPosToCartesianPos((float)(elem.transform3D.rhoPolar + way.X),
                (float)(elem.transform3D.thetaPolar + way.Y));
            place = new((float)(movement.initPosition.X + round.X), (float)(movement.initPosition.Y + round.Y), movement.initPosition.Z);
        }
        else
        {
            place = movement.startPosition + way;
            if (limitMoveRange) place.X = Limit(place.X);
        }
        MoveTo(world, elem, place, viewDepth: false);
    }

    public Vector3 CalculatePosition(int moveFrame)
    {
        float s = moveFrame / 100f, sine = (float)Math.Sin((float)(timeFactor * s));
        return new(Value(argX, s, sine), Value(argY, s, sine), Value(argZ, s, sine));
    }

    float Value(Vector3 arg, float s, float sine) => (float)((float)(arg.Y + (float)(arg.X * sine)) + (float)((float)(s * arg.Z) * timeFactor));
}
