using System.Numerics;

namespace Kx.Battle;

public enum ElemMoveRuleType { None = 0, Stay = 1, Acceleration = 2, Sine = 3, Follow = 4, Blind = 5 }

/// <summary>Moves an element in each frame for as long as the rule runs.</summary>
public abstract class ElemMoveRule
{
    protected const int Endless = int.MaxValue;

    public MoveCoordinateType coordinateType = MoveCoordinateType.Cartesian;
    public bool limitMoveRange;
    public float minMoveRange, maxMoveRange;

    public abstract ElemMoveRuleType RuleType { get; }

    public abstract void OnEnter(BattleModel world, BattleElement elem);

    public abstract void Update(BattleModel world, BattleElement elem);

    /// <summary>Starts a move of this many frames at the element's present place.</summary>
    protected static void Begin(BattleModel world, BattleElement elem, int frames)
    {
        var movement = elem.movement!;
        movement.startFrame = world.FrameId;
        movement.endFrame = frames == Endless ? Endless : world.FrameId + frames;
        movement.startPosition = elem.transform3D.pos3d;
    }

    /// <summary>Places the element, and tells the world and the views how far it has moved.</summary>
    protected static void MoveTo(BattleModel world, BattleElement elem, Vector3 place, bool viewDepth)
    {
        var transform = elem.transform3D;
        Vector2 view = transform.posView;
        Vector3 from = transform.pos3d;
        float depth = viewDepth ? transform.pos3dView.Z : from.Z;

        transform.pos3d = place;
        world.OnElementMoved(elem, place - from);

        Vector2 newView = transform.posView;
        float newDepth = viewDepth ? transform.pos3dView.Z : place.Z;
        ref Vector3 delta = ref elem.moveAssist.delta;
        delta.X += newView.X - view.X;
        delta.Y += newView.Y - view.Y;
        delta.Z += (float)((float)(newDepth - depth) / BattleWorldConfig.PixelsPerUnit);
    }

    /// <summary>Places the element at this distance from the start of its move.</summary>
    protected static void UpdateInCart(BattleModel world, BattleElement elem, Vector3 way, bool viewDepth) =>
        MoveTo(world, elem, elem.movement!.startPosition + way, viewDepth);

    /// <summary>
    /// Places the element on a circle around its initPosition. The radius is its rhoPolar plus X of <paramref name="way"/>, the angle (in degrees)
    /// its thetaPolar plus Y.
    /// </summary>
    protected static void UpdateInPolar(BattleModel world, BattleElement elem, Vector3 way, bool viewDepth)
    {
        var (origin, transform) = (elem.movement!.initPosition, elem.transform3D);
        var round = MoveSystemUtil.PolarPosToCartesianPos((float)(transform.rhoPolar + way.X), (float)(transform.thetaPolar + way.Y));
        MoveTo(world, elem, new((float)(origin.X + round.X), (float)(origin.Y + round.Y), (float)(origin.Z + way.Z)), viewDepth);
    }

    protected float Limit(float x) => MathF.Max(minMoveRange, MathF.Min(maxMoveRange, x));
}

/// <summary>Stands still, for a random time or for ever.</summary>
public class ElemMoveRuleStay : ElemMoveRule
{
    public int minFrame, maxFrame;

    public override ElemMoveRuleType RuleType => ElemMoveRuleType.Stay;

    public override void OnEnter(BattleModel world, BattleElement elem)
    {
        elem.moveAssist.delta = default;
        Begin(world, elem, maxFrame < 1 ? Endless : world.Random.NextInt(minFrame, maxFrame));
        elem.moveAssist.nextAlterFrame = elem.movement!.endFrame;
        world.AddViewAction(new BattleViewActionElemStay { elemInsId = elem.insId });
    }

    public override void Update(BattleModel world, BattleElement elem) { }
}

/// <summary>Moves straight to one side while the element is blinded.</summary>
public class ElemMoveRuleBlind : ElemMoveRule
{
    public Vector3 PreferDirection, PreferSpeed;

    public override ElemMoveRuleType RuleType => ElemMoveRuleType.Blind;

    public override void OnEnter(BattleModel world, BattleElement elem) => Begin(world, elem, Endless);

    public override void Update(BattleModel world, BattleElement elem)
    {
        int t = world.FrameId - elem.movement!.startFrame;
        var place = elem.movement.startPosition + PreferDirection * PreferSpeed * t;
        MoveTo(world, elem, place with { X = Limit(place.X) }, viewDepth: true);
    }
}
