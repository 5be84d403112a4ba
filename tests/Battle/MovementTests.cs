using System.Numerics;

public class MovementTests
{
    /// <summary>A fight whose first player stands at x and moves by this rule only.</summary>
    static Arena With(ElemMoveRule rule, float x = 0)
    {
        var arena = new Arena();
        arena.Self.transform3D.pos3d.X = x;
        arena.Self.movement = new() { ruleList = [rule], initPosition = arena.Self.transform3D.pos3d };
        return arena;
    }

    static float X(Arena arena) => arena.Self.transform3D.pos3d.X;

    [Fact]
    public void ARunThatWouldLeaveTheRangeTurnsRoundAndIsHalved()
    {
        var run = new ElemMoveRuleAcc { initSpeed = new(0.06f, 0, 0), minFrame = 10, limitMoveRange = true, minMoveRange = -3, maxMoveRange = 3 };
        using var arena = With(run, 2.9f);
        arena.Step(6);
        Assert.Equal(2.6f, X(arena), 3);

        // Without room for a run to either side, the player stands still until there is some.
        (run.minMoveRange, run.maxMoveRange, run.initSpeed) = (X(arena) - 0.01f, X(arena) + 0.01f, new(1, 0, 0));
        arena.Step(20);
        float x = X(arena);
        arena.Step(20);
        Assert.Equal(x, X(arena));
        run.maxMoveRange = 1000;
        arena.Step(5);
        Assert.True(X(arena) > x);
    }

    [Fact]
    public void RunsAndRestsTakeTurns()
    {
        using var arena = With(new ElemMoveRuleAcc { initSpeed = new(1, 0, 0), minFrame = 4 });
        arena.Self.movement!.ruleList.Add(new ElemMoveRuleStay { minFrame = 3, maxFrame = 3 });
        arena.Self.movement.deltaSpeed.X = 1;
        List<float> places = [];
        for (int i = 0; i < 12; i++)
        {
            arena.Step();
            places.Add(X(arena));
        }
        Assert.Equal([0, 2, 4, 6, 8, 8, 8, 8, 10, 12, 14, 16], places);
        Assert.Equal(1, arena.Self.moveAssist.moveSpeed);

        arena.Self.movement.Disable();
        arena.Self.movement.Disable();
        arena.Step(10);
        Assert.Equal((16, 0), (X(arena), arena.Self.moveAssist.delta.X));
        arena.Self.movement.Enable();
        arena.Step(3);
        Assert.Equal(20, X(arena));
    }

    [Fact]
    public void HoveringSwingsAroundItsPlace()
    {
        using var arena = With(new ElemMoveRuleSine { argX = new(10, 0, 0), argY = new(0, 5, 1) }, 100);
        arena.Step(158);
        Assert.Equal(110, X(arena), 2);
        Assert.Equal(5 + 1.57f, arena.Self.transform3D.pos3d.Y, 2);
        arena.Step(157);
        Assert.Equal(100, X(arena), 1);
    }

    [Fact]
    public void PolarRulesGoRound()
    {
        using var arena = With(new ElemMoveRuleAcc { coordinateType = MoveCoordinateType.Polar, initSpeed = new(0, 9, 0), minFrame = 1000 });
        arena.Self.transform3D.rhoPolar = 50;
        arena.Step(11);
        Assert.Equal((0, 50), (MathF.Round(X(arena), 2), MathF.Round(arena.Self.transform3D.pos3d.Y, 2)));
        Assert.Equal(new Vector2(1, 2), MoveSystemUtil.AnyPosToCartesianPos(1, 2, MoveCoordinateType.Cartesian));
    }

    [Fact]
    public void AFollowerComesLateAndCloser()
    {
        using var arena = With(new ElemMoveRuleStay { minFrame = -1, maxFrame = -1 });
        arena.Self.movement!.ruleFollow = new() { targetElemInsId = arena.Other.insId, followDelayFrame = 10 };
        arena.Self.movement.ruleFollow.OnEnter(arena.World, arena.Self);
        arena.Other.movement = new() { ruleList = [new ElemMoveRuleAcc { initSpeed = new(10, 0, 0), minFrame = 10 }, new ElemMoveRuleStay()] };
        arena.Step(11);
        Assert.Equal(0, X(arena));
        arena.Step(200);
        Assert.InRange(X(arena), 97, 101);
    }

    [Fact]
    public void ElementsAreKeptByDepth()
    {
        using var arena = new Arena(new() { Drones = [1100047, 1100045] }, new() { Drones = [1100045, 1100049] });
        arena.Step(200);
        Assert.Equal(6, arena.World.m_Elements.Count);
        Assert.Equal(arena.World.m_Elements.OrderBy(elem => elem.transform3D.pos3d.Z), arena.World.m_Elements);
    }
}
