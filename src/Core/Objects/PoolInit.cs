using System.Linq.Expressions;
using System.Reflection;

/// <summary>
/// The "Init" method of a pooled class as a delegate. Calls by reflection would be too slow, because the fight makes objects in every logic frame.
/// Null when the class has no such method.
/// </summary>
static class PoolInit<T> where T : HashObject
{
    public static readonly Action<T, object?[]>? Call = Build();

    static Action<T, object?[]>? Build()
    {
        if (PropertyUtil.FindMethod(typeof(T), "Init") is not { } method) return null;
        var parameters = method.GetParameters();
        if (parameters.Length == 0)
        {
            var plain = (Action<T>)Delegate.CreateDelegate(typeof(Action<T>), method.ReturnType == typeof(void) ? method : throw NotVoid(method));
            return (obj, _) => plain(obj);
        }
        var target = Expression.Parameter(typeof(T));
        var args = Expression.Parameter(typeof(object?[]));
        var read = typeof(PoolInit<T>).GetMethod(nameof(Argument), BindingFlags.NonPublic | BindingFlags.Static)!;
        var values = parameters.Select(p => Expression.Call(read.MakeGenericMethod(p.ParameterType), args, Expression.Constant(p.Position)));
        var call = Expression.Lambda<Action<T, object?[]>>(Expression.Call(target, method, values), target, args).Compile();
        return (obj, given) =>
        {
            if (given.Length != 0 && given.Length != parameters.Length)
                throw new ArgumentException($"{typeof(T).Name}.Init takes {parameters.Length} arguments, not {given.Length}");
            call(obj, given);
        };
    }

    /// <summary>Returns an argument in the parameter's type, or null or 0 if the object is created without arguments.</summary>
    static P? Argument<P>(object?[] args, int index) => index < args.Length ? args[index] switch
    {
        P value => value,
        null => default,
        IConvertible other when typeof(P).IsPrimitive => (P)Convert.ChangeType(other, typeof(P), System.Globalization.CultureInfo.InvariantCulture),
        var other => (P)other,
    } : default;

    static ArgumentException NotVoid(MethodInfo method) => new($"{typeof(T).Name}.{method.Name} must return nothing");
}
