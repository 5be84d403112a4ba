using System.Collections;
using System.Reflection;
using Engine;

/// <summary>The fields of the game's components that a template or the code has filled.</summary>
static class Fields
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>For each class, the fields that no component has filled so far.</summary>
    static readonly Dictionary<Type, List<FieldInfo>> s_empty = [];

    public static IEnumerable<string> Met(IEnumerable<Component> components)
    {
        foreach (var component in components)
            for (var type = component.GetType(); type.Assembly != typeof(Component).Assembly; type = type.BaseType!)
            {
                if (!s_empty.TryGetValue(type, out var fields))
                {
                    s_empty[type] = fields = [.. type.GetFields(Own).Where(IsForTemplates)];
                    foreach (var field in fields) yield return Watch.Made + Name(field);
                }
                for (int i = fields.Count - 1; i >= 0; i--)
                {
                    if (!IsFilled(fields[i].GetValue(component))) continue;
                    yield return Name(fields[i]);
                    fields.RemoveAt(i);
                }
            }
    }

    static string Name(FieldInfo field) => $"field {field.DeclaringType!.Name}.{field.Name}";

    /// <summary>Fields that may be null aren't watched, because some templates leave them empty on purpose.</summary>
    static bool IsForTemplates(FieldInfo field) =>
        (field.IsPublic || field.IsDefined(typeof(SavedAttribute))) && !field.IsDefined(typeof(NonSerializedAttribute)) && !typeof(Delegate).IsAssignableFrom(field.FieldType)
        && (!field.FieldType.IsValueType || field.FieldType == typeof(Color)) && field.FieldType != typeof(string)
        && new NullabilityInfoContext().Create(field).WriteState != NullabilityState.Nullable;

    static bool IsFilled(object? value) => value switch
    {
        null => false,
        Color color => color != Color.Clear,
        ICollection list => list.Count > 0,
        _ => true,
    };
}
