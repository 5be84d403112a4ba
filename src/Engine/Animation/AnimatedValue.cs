using System.Numerics;
using System.Reflection;
using System.Reflection.Emit;

namespace Engine;

/// <summary>
/// One value in the scene that an animator moves. Numbers, vectors and colours are handled as up to four numbers, everything else as an object.
/// </summary>
sealed class AnimatedValue
{
    readonly Func<Vector4>? _read;
    readonly Action<Vector4>? _write;
    readonly Func<object?>? _readItem;
    readonly Action<object?>? _writeItem;
    Vector4 _original, _last;
    object? _originalItem, _lastItem;
    bool _written;

    public AnimatedValue(Func<Vector4> read, Action<Vector4> write, Component? owner = null)
    {
        (_read, _write, Owner) = (read, write, owner);
        _original = read();
    }

    AnimatedValue(Func<object?> read, Action<object?> write, Component owner)
    {
        (_readItem, _writeItem, Owner) = (read, write, owner);
        _originalItem = read();
    }

    /// <summary>The component that has this field or property. Null for values of the scene object, such as its position.</summary>
    public Component? Owner { get; }

    public bool IsItem => _writeItem != null;

    public bool Touched { get; set; }

    /// <summary>
    /// Set for the active flag of the animator's own object: a state that hides this object must not be undone when the animator stops.
    /// </summary>
    public bool StaysAsWritten { get; init; }

    public Vector4 Read() => _read!();

    public void Write(Vector4 value)
    {
        _write!(value);
        _last = value;
        _written = Touched = true;
    }

    public void WriteItem(object? item)
    {
        _writeItem!(item);
        _lastItem = item;
        _written = Touched = true;
    }

    /// <summary>Writes back the value that was there before the animator changed it.</summary>
    /// <param name="onlyUntouched">Whether the value stays as it is if other code has changed it since.</param>
    public void Restore(bool onlyUntouched)
    {
        if (!_written || StaysAsWritten && onlyUntouched) return;
        _written = false;
        if (IsItem)
        {
            if (!onlyUntouched || Equals(_readItem!(), _lastItem)) _writeItem!(_originalItem);
        }
        else if (!onlyUntouched || Vector4.DistanceSquared(_read!(), _last) < 1e-6f) _write!(_original);
    }

    /// <summary>Returns null if the component has no such field, and no such property that can be read and written.</summary>
    public static AnimatedValue? Of(Component component, string name)
    {
        const BindingFlags any = Methods.Instance | BindingFlags.IgnoreCase;
        MemberInfo? member = null;
        for (var type = component.GetType(); type != null && member == null; type = type.BaseType)
            member = (MemberInfo?)type.GetField(name, any | BindingFlags.DeclaredOnly) ?? type.GetProperty(name, any | BindingFlags.DeclaredOnly);
        var kind = member is FieldInfo f ? f.FieldType : member is PropertyInfo { CanRead: true, CanWrite: true } p ? p.PropertyType : null;
        if (kind == null) return null;
        if (kind == typeof(float)) return Numbers<float>(component, member!, v => new(v, 0, 0, 0), v => v.X);
        if (kind == typeof(int)) return Numbers<int>(component, member!, v => new(v, 0, 0, 0), v => (int)MathF.Round(v.X));
        if (kind == typeof(bool)) return Numbers<bool>(component, member!, v => new(v ? 1 : 0, 0, 0, 0), v => v.X > 0.5f);
        if (kind == typeof(Vector2)) return Numbers<Vector2>(component, member!, v => new(v, 0, 0), v => new(v.X, v.Y));
        if (kind == typeof(Vector3)) return Numbers<Vector3>(component, member!, v => new(v, 0), v => new(v.X, v.Y, v.Z));
        if (kind == typeof(Vector4)) return Numbers<Vector4>(component, member!, v => v, v => v);
        if (kind == typeof(Color)) return Numbers<Color>(component, member!, v => new(v.R, v.G, v.B, v.A), v => new(v.X, v.Y, v.Z, v.W));
        return member is FieldInfo field ? new(() => field.GetValue(component), v => field.SetValue(component, v), component)
            : new(() => ((PropertyInfo)member!).GetValue(component), v => ((PropertyInfo)member!).SetValue(component, v), component);
    }

    static AnimatedValue Numbers<T>(Component component, MemberInfo member, Func<T, Vector4> pack, Func<Vector4, T> unpack)
    {
        var (get, set) = Access<T>(component, member);
        return new(() => pack(get()), v => set(unpack(v)), component);
    }

    /// <summary>Returns a getter and a setter that don't box the value, because animators write in every frame.</summary>
    static (Func<T>, Action<T>) Access<T>(Component component, MemberInfo member)
    {
        if (member is PropertyInfo p) return (p.GetMethod!.CreateDelegate<Func<T>>(component), p.SetMethod!.CreateDelegate<Action<T>>(component));
        var field = (FieldInfo)member;
        var get = new DynamicMethod("get", typeof(T), [typeof(object)], field.DeclaringType!, true);
        var il = get.GetILGenerator();
        il.Emit(OpCodes.Ldarg_0);
        il.Emit(OpCodes.Ldfld, field);
        il.Emit(OpCodes.Ret);
        var set = new DynamicMethod("set", typeof(void), [typeof(object), typeof(T)], field.DeclaringType!, true);
        il = set.GetILGenerator();
        il.Emit(OpCodes.Ldarg_0);
        il.Emit(OpCodes.Ldarg_1);
        il.Emit(OpCodes.Stfld, field);
        il.Emit(OpCodes.Ret);
        return (get.CreateDelegate<Func<T>>(component), set.CreateDelegate<Action<T>>(component));
    }
}
