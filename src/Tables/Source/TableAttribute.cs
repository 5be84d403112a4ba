/// <summary>The table (a JSON file of that name) whose records have this type.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TableAttribute(string name) : Attribute
{
    public string Name { get; } = name;

    /// <summary>One record for the whole game, found by its type's name.</summary>
    public bool Single { get; init; }
}
