using System.Collections;
using System.Reflection;

/// <summary>Copies records with their lists and maps, so that a fight can change its own copies.</summary>
public static class RecordCopy
{
    static readonly MethodInfo s_clone = typeof(object).GetMethod("MemberwiseClone", BindingFlags.NonPublic | BindingFlags.Instance)!;

    public static T Of<T>(T record) where T : class => (T)Copy(record)!;

    static object? Copy(object? value)
    {
        if (value == null || value is string || value.GetType().IsValueType) return value;
        if (value is Array array)
        {
            var copy = Array.CreateInstance(array.GetType().GetElementType()!, array.Length);
            for (int i = 0; i < array.Length; i++) copy.SetValue(Copy(array.GetValue(i)), i);
            return copy;
        }
        if (value is IDictionary map)
        {
            var copy = (IDictionary)Activator.CreateInstance(value.GetType())!;
            foreach (DictionaryEntry entry in map) copy.Add(entry.Key, Copy(entry.Value));
            return copy;
        }
        if (value is IList list)
        {
            var copy = (IList)Activator.CreateInstance(value.GetType())!;
            foreach (var item in list) copy.Add(Copy(item));
            return copy;
        }
        var clone = s_clone.Invoke(value, null)!;
        foreach (var field in value.GetType().GetFields())
            if (!field.FieldType.IsValueType && field.FieldType != typeof(string)) field.SetValue(clone, Copy(field.GetValue(value)));
        return clone;
    }
}
