/// <summary>The text that belongs to an enumeration member, such as a server's key or the name of a state.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumStringValue(string value) : Attribute
{
    readonly string _value = value;

    public string Value => _value;
}
