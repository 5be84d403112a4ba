namespace Engine;

/// <summary>
/// Marks a private field that templates can set and copies take over, like every public field that is neither readonly nor [NonSerialized]. Records
/// in fields are copied when their class is [Serializable].
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SavedAttribute : Attribute;
