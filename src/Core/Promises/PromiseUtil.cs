/// <summary>Makes promises that are already settled.</summary>
public static class PromiseUtil
{
    public static Promise Resolved()
    {
        var promise = new Promise();
        promise.Resolve();
        return promise;
    }

    public static Promise<T> Resolved<T>(T t)
    {
        var promise = new Promise<T>();
        promise.Resolve(t);
        return promise;
    }

    public static Promise Rejected(Exception ex)
    {
        var promise = new Promise();
        promise.Reject(ex);
        return promise;
    }

    public static Promise<T> Rejected<T>(Exception ex)
    {
        var promise = new Promise<T>();
        promise.Reject(ex);
        return promise;
    }

    public static Promise Rejected(string msg) => Rejected(new Exception(msg));

    public static Promise<T> Rejected<T>(string msg) => Rejected<T>(new Exception(msg));
}
