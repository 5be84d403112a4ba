using System.Runtime.CompilerServices;
using Engine;

/// <summary>The pages that are open and the buttons that are pressed.</summary>
static class Reach
{
    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "get_Origin")]
    public static extern SceneObject? OriginOf(SceneObject copy);

    /// <summary>Returns the object's path in its template, because code may have renamed the copy.</summary>
    public static string NameOf(SceneObject copy) => OriginOf(copy) is { } origin ? NameOf(origin) : copy.Path;

    static bool IsPage(Component component) => component is BaseUI or SidePageBase;

    public static IEnumerable<string> Met(IEnumerable<Component> components) =>
        components.Where(component => IsPage(component) || component is Selectable { IsPressed: true }).Select(Name);

    public static IEnumerable<string> Made(IEnumerable<Component> components) =>
        components.Where(component => IsPage(component) || component is Selectable { Interactable: true }).Select(Name);

    static string Name(Component component) => $"{(IsPage(component) ? "page" : "button")} {NameOf(component.Object)}";
}
