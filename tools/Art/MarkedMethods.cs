using System.Reflection;

/// <summary>Gives a method the others that it needs: for a parameter <c>Marked&lt;T&gt;[]</c> all methods with the attribute T.</summary>
static class MarkedMethods
{
    public static IEnumerable<MethodInfo> UsedBy(MethodInfo method) => method.GetParameters().Select(MarkOf).OfType<Type>().SelectMany(With);

    public static object? ValueFor(ParameterInfo parameter) =>
        MarkOf(parameter) is { } mark ? new Func<object>(All<Attribute>).Method.GetGenericMethodDefinition().MakeGenericMethod(mark).Invoke(null, null) : null;

    static Type? MarkOf(ParameterInfo parameter) =>
        parameter.ParameterType.GetElementType() is { IsGenericType: true } one && one.GetGenericTypeDefinition() == typeof(Marked<>)
            ? one.GetGenericArguments()[0]
            : null;

    static IEnumerable<MethodInfo> With(Type mark) =>
        mark.Assembly.GetTypes().SelectMany(type => type.GetMethods(Programs.Own)).Where(method => method.IsDefined(mark));

    static Marked<T>[] All<T>() where T : Attribute =>
        [.. With(typeof(T)).SelectMany(method => method.GetCustomAttributes<T>(), (method, mark) =>
            new Marked<T>(mark, values => Piece.Call(method, values)))];
}
