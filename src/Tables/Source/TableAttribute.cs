/// <summary>The table (a JSON file of that name) whose records have this type.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TableAttribute(string name) : Attribute
{
    public string Name { get; } = name;

    /// <summary>The table has a single record, whose id is the name of its type.</summary>
    public bool Single { get; init; }
}
