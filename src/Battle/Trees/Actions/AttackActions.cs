public class BTActStartAttack : BTActionNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        var carrier = objects.Carrier();
        if (carrier.IsOff(this, "节点未激活，不能攻击")) return NodeResultType.kRunning;
        if (carrier.ai == null) LogUtil.Error(this, "当前人物没有开启AI攻击");   // "this figure doesn't shoot by itself"
        else carrier.ai.attack = true;
        LogUtil.Instance?.Log("开始攻击");   // "begins to shoot"
        return NodeResultType.kSuccess;
    }
}

public class BTActStopAttack : BTActionNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        var carrier = objects.Carrier();
        if (carrier.IsOff(this, "节点未激活，不能攻击")) return NodeResultType.kRunning;
        if (carrier.ai != null) carrier.ai.attack = false;
        return NodeResultType.kSuccess;
    }
}
