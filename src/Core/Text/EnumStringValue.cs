/// <summary>The text that an enumeration member stands for: a server's key, a state's name, a channel.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumStringValue(string value) : Attribute
{
    readonly string _value = value;

    public string Value => _value;
}
