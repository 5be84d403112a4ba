using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Copies the saved fields of one class (see <see cref="SavedAttribute"/>). The list of these fields is made once per class.</summary>
public sealed class FieldCopier
{
    static readonly Dictionary<Type, FieldCopier> s_plans = [];
    static readonly HashSet<Type> s_shared = [typeof(string), typeof(Curve)];

    readonly (FieldInfo Field, Func<object, object?> Copy)[] _fields;
    readonly bool _hasPlainConstructor;

    FieldCopier(Type type)
    {
        var fields = new List<(FieldInfo, Func<object, object?>)>();
        for (var t = type; t != null && t != typeof(EngineObject) && t != typeof(Component); t = t.BaseType)
            foreach (var field in t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (IsSaved(field) && CopyOf(field.FieldType) is { } copy) fields.Add((field, copy));
        _fields = [.. fields];
        _hasPlainConstructor = type.IsValueType || type.GetConstructor([]) != null;
    }

    public static FieldCopier Of(Type type)
    {
        if (!s_plans.TryGetValue(type, out var plan)) s_plans[type] = plan = new(type);
        return plan;
    }

    /// <summary>Whether the field is copied. Templates can set only such fields, because the objects in the scene are copies of templates.</summary>
    public static bool Takes(FieldInfo field) => IsSaved(field) && CopyOf(field.FieldType) != null;

    internal void Copy(object from, object to)
    {
        foreach (var (field, copy) in _fields)
            field.SetValue(to, field.GetValue(from) is { } value ? copy(value) : null);
    }

    /// <summary>
    /// Copies only the fields that differ between two states of a template, and returns whether there were any. <paramref name="successors"/> pairs
    /// the objects of the old state with those of the new one.
    /// </summary>
    internal bool CopyChanged(object before, object now, object to, Dictionary<object, object> successors)
    {
        bool any = false;
        foreach (var (field, copy) in _fields)
        {
            var value = field.GetValue(now);
            if (IsSame(field.GetValue(before), value, successors)) continue;
            field.SetValue(to, value == null ? null : copy(value));
            any = true;
        }
        return any;
    }

    static bool IsSame(object? before, object? now, Dictionary<object, object> successors)
    {
        if (before == null || now == null) return before == now;
        if (before.Equals(now) || successors.TryGetValue(before, out var same) && same == now) return true;
        if (before is Transform a && now is Transform b) return successors.TryGetValue(a.Object, out var other) && other == b.Object;
        if (before is IList x && now is IList y) return x.Count == y.Count && Enumerable.Range(0, x.Count).All(i => IsSame(x[i], y[i], successors));
        return before.GetType() == now.GetType() && before is not EngineObject && !before.GetType().IsValueType && before is not string
            && Of(before.GetType())._fields.All(f => IsSame(f.Field.GetValue(before), f.Field.GetValue(now), successors));
    }

    /// <summary>Whether the field is saved: in a component only public and [Saved] fields are, in a record all of them.</summary>
    static bool IsSaved(FieldInfo field)
    {
        if (field.IsDefined(typeof(NonSerializedAttribute))) return false;
        if (!typeof(Component).IsAssignableFrom(field.DeclaringType)) return true;
        return !field.IsInitOnly && (field.IsPublic || field.IsDefined(typeof(SavedAttribute)));
    }

    /// <summary>Returns how values of this type are copied, or null for types that aren't copied, such as delegates and dictionaries.</summary>
    static Func<object, object?>? CopyOf(Type type)
    {
        if (type.IsInterface || typeof(EngineObject).IsAssignableFrom(type) || type == typeof(Transform) || type == typeof(UiRect)) return Redirect;
        if (s_shared.Contains(type) || type.IsValueType && !HoldsReferences(type)) return value => value;
        if (type.IsArray) return CopyOf(type.GetElementType()!) is { } item ? value => CopyArray((Array)value, item) : null;
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return CopyOf(type.GetGenericArguments()[0]) is { } item ? value => CopyList((IList)value, item) : null;
        bool isRecord = type.IsDefined(typeof(SerializableAttribute), false)
            && type.Namespace?.StartsWith("System", StringComparison.Ordinal) != true;
        return isRecord && !typeof(Delegate).IsAssignableFrom(type) ? CopyRecord : null;
    }

    static object? Redirect(object value) => value switch
    {
        EngineObject obj => obj.CopyInProgress ?? obj,
        Transform t => t.Object.CopyInProgress is SceneObject copy ? copy.Transform : t,
        _ => null,
    };

    static Array CopyArray(Array from, Func<object, object?> copyItem)
    {
        var to = (Array)from.Clone();
        for (int i = 0; i < from.Length; i++)
            if (from.GetValue(i) is { } item) to.SetValue(copyItem(item), i);
        return to;
    }

    static IList CopyList(IList from, Func<object, object?> copyItem)
    {
        var to = (IList)Activator.CreateInstance(from.GetType())!;
        foreach (var item in from) to.Add(item == null ? null : copyItem(item));
        return to;
    }

    /// <summary>Fields that aren't saved keep the values that a new record has.</summary>
    static object CopyRecord(object from)
    {
        var plan = Of(from.GetType());
        var to = plan._hasPlainConstructor ? Activator.CreateInstance(from.GetType())! : RuntimeHelpers.GetUninitializedObject(from.GetType());
        plan.Copy(from, to);
        return to;
    }

    static bool HoldsReferences(Type type)
    {
        if (type.IsPrimitive || type.IsEnum) return false;
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            if (field.FieldType != type
                && (!field.FieldType.IsValueType && field.FieldType != typeof(string)
                || field.FieldType.IsValueType && HoldsReferences(field.FieldType)))
                return true;
        return false;
    }
}
