/// <summary>A promise with a value. Otherwise it works like <see cref="Promise"/>.</summary>
public class Promise<T>
{
    List<(Action<T> Resolved, Action<Exception> Rejected)>? m_Handlers;
    T m_Value = default!;
    Exception? m_Reason;

    public Promise() { }

    /// <param name="start">Gets the two methods that resolve and reject the promise. If it throws, the promise is rejected.</param>
    public Promise(Action<Action<T>, Action<Exception>> start)
    {
        try { start(Resolve, Reject); }
        catch (Exception e) { Reject(e); }
    }

    public PromiseState State { get; private set; }

    public void Resolve(T value)
    {
        if (State != PromiseState.Pending) return;
        State = PromiseState.Resolved;
        m_Value = value;
        RunHandlers();
    }

    public void Reject(Exception reason)
    {
        if (State != PromiseState.Pending) return;
        State = PromiseState.Rejected;
        m_Reason = reason;
        RunHandlers();
    }

    /// <summary>
    /// The new promise resolves after the handler has run. It rejects when the handler throws. Without a second handler it also rejects when this
    /// promise does, with the same reason.
    /// </summary>
    public Promise Then(Action<T> resolved, Action<Exception>? rejected = null)
    {
        var next = new Promise();
        Attach(value => next.Run(() => resolved(value)), e => next.Recover(rejected, e));
        return next;
    }

    /// <summary>The new promise settles like the one that the handler returns.</summary>
    public Promise Then(Func<T, Promise> resolved)
    {
        var next = new Promise();
        Attach(value => next.Follow(() => resolved(value)), next.Reject);
        return next;
    }

    public Promise<U> Then<U>(Func<T, Promise<U>> resolved)
    {
        var next = new Promise<U>();
        Attach(value => next.Follow(() => resolved(value)), next.Reject);
        return next;
    }

    /// <summary>The new promise resolves even if this one is rejected, unless the handler throws.</summary>
    public Promise Catch(Action<Exception> rejected) => Then(static _ => { }, rejected);

    /// <summary>Calls the handler if this promise is rejected. The new promise settles like this one, unless the handler throws.</summary>
    public Promise<T> Failed(Action<Exception> rejected)
    {
        var next = new Promise<T>();
        Attach(next.Resolve, e => { if (next.Try(() => rejected(e))) next.Reject(e); });
        return next;
    }

    /// <summary>
    /// Calls the handler whether this promise resolves or rejects. The new promise settles like this one, unless the handler throws.
    /// </summary>
    public Promise<T> Finally(Action always)
    {
        var next = new Promise<T>();
        Attach(
            value => { if (next.Try(always)) next.Resolve(value); },
            e => { if (next.Try(always)) next.Reject(e); });
        return next;
    }

    internal void Attach(Action<T> resolved, Action<Exception> rejected)
    {
        if (State == PromiseState.Pending) (m_Handlers ??= []).Add((resolved, rejected));
        else Run(resolved, rejected);
    }

    internal void Follow(Func<Promise<T>> handler)
    {
        Promise<T>? inner = null;
        if (Try(() => inner = handler())) inner!.Attach(Resolve, Reject);
    }

    void RunHandlers()
    {
        var handlers = m_Handlers;
        m_Handlers = null;
        foreach (var (resolved, rejected) in handlers ?? []) Run(resolved, rejected);
    }

    void Run(Action<T> resolved, Action<Exception> rejected)
    {
        if (State == PromiseState.Resolved) resolved(m_Value);
        else rejected(m_Reason!);
    }

    bool Try(Action handler)
    {
        if (PromiseFault.Caught(handler) is not { } fault) return true;
        Reject(fault);
        return false;
    }
}
