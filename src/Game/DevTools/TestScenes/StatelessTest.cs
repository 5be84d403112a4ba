using Stateless;
using Stateless.Graph;

/// <summary>
/// Follows a bug report through its states, to try what state machines can do: substates, parameters, and a state that is stored outside.
/// </summary>
public sealed class StatelessTest : Component
{
    public enum State { Open = 0, Assigned = 1, Deferred = 2, Resolved = 3, Closed = 4 }

    public enum Trigger { Assign = 0, Defer = 1, Resolve = 2, Close = 3 }

    public string m_Title = "bug";

    State m_State = State.Open;
    string? m_Assignee;

    protected override void Start()
    {
        var machine = new StateMachine<State, Trigger>(() => m_State, state => m_State = state);
        var assign = machine.SetTriggerParameters<string>(Trigger.Assign);
        machine.Configure(State.Open).Permit(Trigger.Assign, State.Assigned);
        machine.Configure(State.Assigned).SubstateOf(State.Open).OnEntryFrom(assign, OnAssigned)
            .PermitReentry(Trigger.Assign).Permit(Trigger.Close, State.Closed).Permit(Trigger.Defer, State.Deferred)
            .OnExit(() => Tell("You're off the hook."));
        machine.Configure(State.Deferred).OnEntry(() => m_Assignee = null).Permit(Trigger.Assign, State.Assigned);
        LogUtil.Instance?.Log("graph=" + UmlDotGraph.Format(machine.GetInfo()));
        machine.Fire(assign, "Biscuit Bill");
    }

    void OnAssigned(string assignee)
    {
        if (m_Assignee != null && assignee != m_Assignee) Tell("Don't forget to help the new employee.");
        m_Assignee = assignee;
        Tell("You own it.");
    }

    void Tell(string message) => LogUtil.Instance?.Log($"{m_Assignee}, RE {m_Title}: {message}");
}
