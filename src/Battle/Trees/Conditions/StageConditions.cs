using Kx.Battle;
using Kx.StageEditor;

/// <summary>Compares how long the fight has lasted with <see cref="seconds"/>. Time that a prop adds to the stage is added to this limit.</summary>
public class BTCondStageElapsedDt : BTConditionNode
{
    const string TimeAdded = "BehT:AddLevelTime";

    public OperatorType operatorType = OperatorType.Equal;
    public float seconds = 1;

    bool m_Activated;

    public override void Activate(object?[] objects)
    {
        objects.World().m_Settlement?.actionNotice.Add(TimeAdded, AddLevelTime);
        m_Activated = true;
    }

    public override NodeResultType Execute(object?[] objects)
    {
        var world = objects.World();
        var result = this.Answer(operatorType.Holds(world.ElapsedMilli / 1000f, seconds, OperatorType.GE));
        if (result != NodeResultType.kRunning && m_Activated && world.m_Settlement != null)
        {
            m_Activated = false;
            world.m_Settlement.actionNotice.Remove(TimeAdded, AddLevelTime);
        }
        return result;
    }

    void AddLevelTime(object?[] args)
    {
        seconds += (float)args[0]!;
        LogUtil.Instance?.Log("seconds:", seconds);
    }
}

/// <summary>Holds when these goods of a stage have been gathered. The stage's goals are taken from this list, too.</summary>
public class BTCondCollection : BTConditionNode
{
    public List<CollectionData> collections = [];

    public override NodeResultType Execute(object?[] objects)
    {
        var level = objects.World().m_BattleLevelInfo;
        bool met = true;
        foreach (var wanted in collections)
        {
            if (level.oCollGoals == null || !level.oCollGoals.TryGetValue(wanted.ServerId, out int goal))
            {
                LogUtil.Error(this, "携带了不属于收集目标的收集物:" + wanted.ServerId);   // "this item isn't among the stage's goals:"
                met = false;
            }
            else if (goal - level.collGoals![wanted.ServerId] < wanted.Count) return this.Answer(false);
        }
        return this.Answer(met);
    }
}

/// <summary>Holds when no element of this side is alive, even if the side never had any.</summary>
public class BTCondIsSideAllDeadNode : BTConditionNode
{
    public SideType sideType = SideType.S1;

    public override NodeResultType Execute(object?[] objects) => this.Answer(objects.World().IsSideAllDead((int)sideType));
}

public class BTCondExistElements : BTConditionNode
{
    public enum WhichSide
    {
        SideType = 0,
        Host = 1,
        HostEnemy = 2,
    }

    public WhichSide whichSide = WhichSide.Host;
    public SideType sideType = SideType.S1;
    public OperatorType operatorType = OperatorType.Equal;
    public int elementCount = 1;

    int? m_Side;

    public override NodeResultType Execute(object?[] objects)
    {
        var world = objects.World();
        m_Side ??= whichSide switch
        {
            WhichSide.Host => objects.Carrier().side,
            WhichSide.HostEnemy => world.GetEnemyPlayer(objects.Carrier().side)?.side,
            _ => (int)sideType,
        };
        return this.Answer(m_Side is { } side && operatorType.Holds(world.GetElementCount(side), elementCount));
    }
}
