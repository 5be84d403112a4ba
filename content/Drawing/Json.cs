namespace Drawing;

/// Marks a method that returns the content of the JSON file of this name: numbers, texts, lists, dictionaries, records. The
/// namespace of its class is the file's folder. What is `null` isn't written, and numbers get at most three decimals.
[AttributeUsage(AttributeTargets.Method)]
public sealed class JsonAttribute(string name) : Attribute
{
    public string Name => name;
}
