using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// While the window opens, which takes a tenth of a second and no work of ours, other threads already do what the first picture needs:
/// code is compiled and the default letters are measured.
/// </summary>
static class HeadStart
{
    const BindingFlags All = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static void Begin()
    {
        Task.Run(() => FontAsset.Default);
        Task.Run(() => ComponentTypes.Names.Count());
        Task.Run(() => Parallel.ForEach(typeof(HeadStart).Assembly.GetTypes(), new ParallelOptions { MaxDegreeOfParallelism = 2 }, Compile));
    }

    static void Compile(Type type)
    {
        if (type.ContainsGenericParameters || type.IsInterface) return;
        foreach (var method in type.GetMethods(All))
            if (!method.IsAbstract && !method.ContainsGenericParameters && method.GetMethodBody() != null) RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }
}
