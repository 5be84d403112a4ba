namespace Engine;

/// <summary>
/// Marks a private field that templates set and copies take over, as they do with every public field
/// (that isn't readonly or [NonSerialized]). Records in fields are copied when their class is [Serializable].
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SavedAttribute : Attribute;
