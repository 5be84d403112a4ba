/// <summary>The name of the table whose records have this type. The table is the JSON file of that name.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TableAttribute(string name) : Attribute
{
    public string Name { get; } = name;

    /// <summary>The table has only one record for the whole game. Its id is the name of its type.</summary>
    public bool Single { get; init; }
}
