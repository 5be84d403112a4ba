using System.Numerics;
using Kx.Battle;
using Kx.StageEditor;

/// <summary>Moves the tree's element along a straight path. If the node runs again after the end of the path, it starts anew.</summary>
public abstract class BTActPathNode : BTActionNode
{
    const float NotStarted = -1;

    public MoveSpeedType moveSpeedType = MoveSpeedType.kSpeed;
    public float moveSpeed = 1;

    /// <summary>Milliseconds.</summary>
    public float moveTime = 1000;
    public BTNodeMoveType moveType = BTNodeMoveType.kLine;

    /// <summary>How much of the path is done when a given share of the time has passed.</summary>
    public SpeedCurve speedCurve = new();

    protected float m_MoveTime = NotStarted;
    float m_MoveTimer;

    /// <summary>The way from the start of the path to its end.</summary>
    protected abstract Vector3 Way { get; }

    protected abstract Vector3 Origin { get; }

    /// <summary>Whether the tree's element jumps to the end of a path that takes no time.</summary>
    protected virtual bool JumpsToItsEnd => false;

    protected bool Started => m_MoveTime != NotStarted;

    public virtual void SetInit(BattleModel world, BattleElement elem)
    {
        m_MoveTimer = 0;
        m_MoveTime = moveSpeedType == MoveSpeedType.kTime ? moveTime / 1000f : Length(Way) / moveSpeed;
        elem.moveAssist.delta = Vector3.Zero;
        elem.moveAssist.moveSpeed = moveSpeed;
        world.OnElementStartMove(elem);
    }

    public override NodeResultType Execute(object?[] objects)
    {
        var world = objects.World();
        var carrier = objects.Carrier();
        if (carrier.IsOff(this, "节点未激活，不能移动")) return NodeResultType.kRunning;
        if (!Started) SetInit(world, carrier);
        if (m_MoveTime == 0 && !JumpsToItsEnd) return Finish(carrier);
        if (moveType != BTNodeMoveType.kLine) return NodeResultType.kRunning;

        m_MoveTimer += (float)(BattleModel.m_LogicFrameTime / 1000f) / m_MoveTime;
        float part = speedCurve.Evaluate(m_MoveTimer);
        Place(world, carrier, part);
        return part < 1 ? NodeResultType.kRunning : Finish(carrier);
    }

    void Place(BattleModel world, BattleElement carrier, float part)
    {
        var transform = carrier.transform3D;
        Vector3 before = transform.pos3d, origin = Origin, way = Way;
        var seenBefore = transform.pos;
        transform.pos3d = new Vector3(
            origin.X + (float)(part * way.X), origin.Y + (float)(part * way.Y), origin.Z + (float)(part * way.Z));
        var seen = transform.pos;
        float depth = transform.pos3d.Z - before.Z;
        carrier.moveAssist.delta = new Vector3(seen.X - seenBefore.X, seen.Y - seenBefore.Y, depth / 100f);
        world.OnElementMoved(carrier, new Vector3(0, 0, depth));
    }

    NodeResultType Finish(BattleElement carrier)
    {
        carrier.moveAssist.delta = Vector3.Zero;
        m_MoveTime = NotStarted;
        return NodeResultType.kSuccess;
    }

    static float Length(Vector3 v) => MathF.Sqrt((float)((float)((float)(v.X * v.X) + (float)(v.Y * v.Y)) + (float)(v.Z * v.Z)));
}

/// <summary>Moves the tree's element from one place of the field to another.</summary>
public class BTActMove : BTActPathNode
{
    public Vector3 startPos3D, endPos3D;

    protected override Vector3 Way => new(endPos3D.X - startPos3D.X, endPos3D.Y - startPos3D.Y, endPos3D.Z - startPos3D.Z);
    protected override Vector3 Origin => startPos3D;
    protected override bool JumpsToItsEnd => true;

    public override void Activate(object?[] objects)
    {
        if (!Started && objects.Length > 1) SetInit(objects.World(), objects.Carrier());
    }

    public override NodeResultType Execute(object?[] objects)
    {
        if (startPos3D != endPos3D) return base.Execute(objects);
        LogUtil.Error(this, "配置的移动起始和终点位置一样了");   // "the way ends where it begins"
        return NodeResultType.kFail;
    }
}

/// <summary>Moves the tree's element by <see cref="offset3D"/>, from wherever it is when the move begins.</summary>
public class BTActOffsetMove : BTActPathNode
{
    public Vector3 offset3D;

    Vector3 m_OPos3d;

    protected override Vector3 Way => offset3D;
    protected override Vector3 Origin => m_OPos3d;

    public override void Activate(object?[] objects) { }

    public override void SetInit(BattleModel world, BattleElement elem)
    {
        base.SetInit(world, elem);
        m_OPos3d = elem.transform3D.pos3d;
    }
}

/// <summary>Moves the tree's element between two places. Both are offsets from where the element was when its tree began.</summary>
public class BTActRelativeMove : BTActPathNode
{
    public Vector3 startPos3D, endPos3D;

    Vector3 m_OPos3d;

    protected override Vector3 Way => new(endPos3D.X - startPos3D.X, endPos3D.Y - startPos3D.Y, endPos3D.Z - startPos3D.Z);
    protected override Vector3 Origin => new(m_OPos3d.X + startPos3D.X, m_OPos3d.Y + startPos3D.Y, m_OPos3d.Z + startPos3D.Z);

    public override void Activate(object?[] objects)
    {
        if (Started || objects.Length < 2) return;
        SetInit(objects.World(), objects.Carrier());
        m_OPos3d = objects.Carrier().transform3D.pos3d;
    }
}
