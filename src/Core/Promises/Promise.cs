/// <summary>
/// A promise without a value. The constructor runs its start function at once. Handlers run inside the call that settles the promise, in the order in
/// which they were attached, or at once if it is already settled. Only the first call that settles it counts.
/// </summary>
public class Promise
{
    readonly Promise<bool> m_Inner = new();

    public Promise() { }

    /// <param name="start">Gets the two methods that resolve and reject the promise. If it throws, the promise is rejected.</param>
    public Promise(Action<Action, Action<Exception>> start)
    {
        try { start(Resolve, Reject); }
        catch (Exception e) { Reject(e); }
    }

    public PromiseState State => m_Inner.State;

    public void Resolve() => m_Inner.Resolve(true);

    public void Reject(Exception reason) => m_Inner.Reject(reason);

    /// <summary>
    /// The new promise resolves after the handler has run. It rejects when the handler throws. Without a second handler it also rejects when this
    /// promise does, with the same reason.
    /// </summary>
    public Promise Then(Action resolved, Action<Exception>? rejected = null)
    {
        var next = new Promise();
        m_Inner.Attach(_ => next.Run(resolved), e => next.Recover(rejected, e));
        return next;
    }

    /// <summary>The new promise settles like the one that the handler returns.</summary>
    public Promise Then(Func<Promise> resolved)
    {
        var next = new Promise();
        m_Inner.Attach(_ => next.Follow(resolved), next.Reject);
        return next;
    }

    public Promise<T> Then<T>(Func<Promise<T>> resolved)
    {
        var next = new Promise<T>();
        m_Inner.Attach(_ => next.Follow(resolved), next.Reject);
        return next;
    }

    /// <summary>The new promise resolves even if this one is rejected, unless the handler throws.</summary>
    public Promise Catch(Action<Exception> rejected) => Then(static () => { }, rejected);

    /// <summary>Calls the handler if this promise is rejected. The new promise settles like this one, unless the handler throws.</summary>
    public Promise Failed(Action<Exception> rejected)
    {
        var next = new Promise();
        m_Inner.Attach(_ => next.Resolve(), e => { if (next.Try(() => rejected(e))) next.Reject(e); });
        return next;
    }

    /// <summary>
    /// Calls the handler whether this promise resolves or rejects. The new promise settles like this one, unless the handler throws.
    /// </summary>
    public Promise Finally(Action always)
    {
        var next = new Promise();
        m_Inner.Attach(_ => next.Run(always), e => { if (next.Try(always)) next.Reject(e); });
        return next;
    }

    internal void Run(Action handler)
    {
        if (Try(handler)) Resolve();
    }

    internal void Recover(Action<Exception>? handler, Exception reason)
    {
        if (handler == null) Reject(reason);
        else Run(() => handler(reason));
    }

    internal void Follow(Func<Promise> handler)
    {
        Promise? inner = null;
        if (Try(() => inner = handler())) inner!.m_Inner.Attach(_ => Resolve(), Reject);
    }

    bool Try(Action handler)
    {
        if (PromiseFault.Caught(handler) is not { } fault) return true;
        Reject(fault);
        return false;
    }
}
