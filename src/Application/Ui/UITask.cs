namespace QoCore;

public enum UITaskTypeEnum { Push = 1, Pop = 2 }

/// <summary>A request to open or close a page. It waits until the page lock is free.</summary>
public sealed class UITask
{
    public UITaskTypeEnum TaskType { get; init; }
    public string UIName { get; init; } = "";
    public object?[] Param { get; init; } = [];
    public Action<BaseUI?> ResolvedCb { get; init; } = _ => { };
    public Action<Exception> RejectedCb { get; init; } = _ => { };
}
