public class RedPointEquipModel : RedPointModel;

public class RedPointReputationTaskModel : RedPointModel;

/// <summary>Counts the rewards that wait in a list of tasks, and logs the count for developers.</summary>
public abstract class RedPointTaskModel : RedPointModel
{
    protected override void RedPointReset(object?[] args)
    {
        base.RedPointReset(args);
        LogUtil.Instance?.Log(this, Count);
    }

    protected override void RedPointChange(object?[] args)
    {
        base.RedPointChange(args);
        LogUtil.Instance?.Log(this, Count);
    }
}

public class RedPointTaskDailyModel : RedPointTaskModel;

public class RedPointTaskNormalModel : RedPointTaskModel;

/// <summary>Each event brings the whole count of new clothes, not the change.</summary>
public class RedPointDressModel : RedPointModel
{
    protected override void RedPointChange(object?[] args) => Count = (int)args[1]!;
}

/// <summary>Counts 1 or 0, because an event only says whether there is something new.</summary>
public class RedPointSettingModel : RedPointModel
{
    protected override void RedPointReset(object?[] args) { }

    protected override void RedPointChange(object?[] args) => Count = (bool)args[1]! ? 1 : 0;
}

/// <summary>Also counts new things that the player hasn't seen yet. A reset sets the count to their number, not to 0.</summary>
public abstract class RedPointOnceModel : RedPointModel
{
    protected override void RedPointReset(object?[] args) => Count = m_OnceOpCount;

    protected override void RedPointOnceOpen(object?[] args)
    {
        m_OnceOpCount++;
        Count++;
    }

    protected override void RedPointOnceClose(object?[] args)
    {
        if (m_OnceOpCount == 0) return;
        Count -= m_OnceOpCount;
        m_OnceOpCount = 0;
    }
}

public class RedPointSkillModel : RedPointOnceModel;

public class RedPointShopModel : RedPointOnceModel;

public class RedPointDroneModel : RedPointOnceModel
{
    protected override void RedPointChange(object?[] args) => Count += (int)args[1]!;
}

public class RedPointSetupModel : RedPointOnceModel
{
    protected override void RedPointReset(object?[] args) { }

    protected override void RedPointChange(object?[] args) { }
}
