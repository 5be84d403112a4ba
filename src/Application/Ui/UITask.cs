namespace QoCore;

public enum UITaskTypeEnum { Push = 1, Pop = 2 }

/// <summary>A page request that waits for the page lock.</summary>
public sealed class UITask
{
    public UITaskTypeEnum TaskType { get; init; }
    public string UIName { get; init; } = "";
    public object?[] Param { get; init; } = [];
    public Action<BaseUI?> ResolvedCb { get; init; } = _ => { };
    public Action<Exception> RejectedCb { get; init; } = _ => { };
}
