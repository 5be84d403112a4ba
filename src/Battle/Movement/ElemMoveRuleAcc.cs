using System.Numerics;

namespace Kx.Battle;

/// <summary>A move with constant acceleration. Its direction can be random, and its range can be limited.</summary>
public class ElemMoveRuleAcc : ElemMoveRule
{
    public Vector3 initSpeed, accSpeed;
    public int minFrame, maxFrame;

    /// <summary>-1 or 1 for each axis.</summary>
    public Vector3 direction = Vector3.One;
    public bool isRandomDir;
    bool m_RandMoveSuccess;

    public override ElemMoveRuleType RuleType => ElemMoveRuleType.Acceleration;

    public override void OnEnter(BattleModel world, BattleElement elem)
    {
        elem.movement!.endFrame = Endless;
        m_RandMoveSuccess = TryRandomMove(world, elem);
    }

    public override void Update(BattleModel world, BattleElement elem)
    {
        if (!m_RandMoveSuccess)
        {
            elem.movement!.endFrame = Endless;
            m_RandMoveSuccess = TryRandomMove(world, elem);
            return;
        }
        var way = CalculatePosition(world.FrameId - elem.movement!.startFrame, elem.movement.deltaSpeed + initSpeed);
        if (coordinateType == MoveCoordinateType.Polar) UpdateInPolar(world, elem, way, viewDepth: true);
        else UpdateInCart(world, elem, way, viewDepth: true);
    }

    /// <summary>
    /// Starts a move. One that would leave the range is turned round and halved. If that doesn't help, returns false, and the next frame tries again.
    /// </summary>
    public bool TryRandomMove(BattleModel world, BattleElement elem)
    {
        if (isRandomDir)
        {
            direction.X = RandomDirection(world);
            direction.Y = RandomDirection(world);
            direction.Z = RandomDirection(world);
        }
        int frames = minFrame < maxFrame ? world.Random.NextInt(minFrame, maxFrame) : minFrame;
        elem.moveAssist.moveSpeed = Length(initSpeed);
        if (coordinateType != MoveCoordinateType.Polar && limitMoveRange)
        {
            var speed = elem.movement!.deltaSpeed + initSpeed;
            if (Leaves(elem, frames, speed))
            {
                direction.X = -direction.X;
                frames /= 2;
                if (Leaves(elem, frames, speed)) return false;
            }
        }
        Begin(world, elem, frames);
        world.OnElementStartMove(elem);
        return true;
    }

    bool Leaves(BattleElement elem, int frames, Vector3 speed)
    {
        float x = (float)(elem.transform3D.pos3d.X + CalculatePosition(frames, speed).X);
        return x <= minMoveRange || x >= maxMoveRange;
    }

    public Vector3 CalculatePosition(int moveFrame, Vector3 speed) => new(
        Way(direction.X, accSpeed.X, speed.X, moveFrame), Way(direction.Y, accSpeed.Y, speed.Y, moveFrame),
            Way(direction.Z, accSpeed.Z, speed.Z, moveFrame));

    static float Way(float direction, float acceleration, float speed, int n) =>
        (float)(direction * (float)((float)((float)((float)(acceleration * 0.5f) * n) * n) + (float)(n * speed)));

    static float RandomDirection(BattleModel world) => world.Random.NextInt(0, 100) < 50 ? 1 : -1;

    static float Length(Vector3 v) => MathF.Sqrt((float)((float)((float)(v.X * v.X) + (float)(v.Y * v.Y)) + (float)(v.Z * v.Z)));
}
