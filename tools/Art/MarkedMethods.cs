using System.Reflection;

using Drawing;

/// <summary>Gives a method the others that it needs: for a parameter <c>Marked&lt;T&gt;[]</c> all methods with the attribute T.</summary>
static class MarkedMethods
{
    public static IEnumerable<MethodInfo> UsedBy(MethodInfo method) => MarksIn(method).SelectMany(With);

    public static object[] ValuesFor(MethodInfo method) =>
        [.. MarksIn(method).Select(mark => new Func<object>(All<Attribute>).Method.GetGenericMethodDefinition().MakeGenericMethod(mark).Invoke(null, null)!)];

    static IEnumerable<Type> MarksIn(MethodInfo method) =>
        from parameter in method.GetParameters()
        let one = parameter.ParameterType.GetElementType()
        where one is { IsGenericType: true } && one.GetGenericTypeDefinition() == typeof(Marked<>)
        select one.GetGenericArguments()[0];

    static IEnumerable<MethodInfo> With(Type mark) =>
        mark.Assembly.GetTypes().SelectMany(type => type.GetMethods(Programs.Own)).Where(method => method.IsDefined(mark));

    static Marked<T>[] All<T>() where T : Attribute =>
        [.. With(typeof(T)).SelectMany(method => method.GetCustomAttributes<T>(), (method, mark) =>
            new Marked<T>(mark, (canvas, values) => Piece.Call(method, [canvas, .. values])))];
}
