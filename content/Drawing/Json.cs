namespace Drawing;

/// Marks a method that returns the content of the JSON file of this name: numbers, texts, lists, dictionaries, records. The
/// namespace of its class is the file's folder. What is `null` isn't written, and numbers get at most three decimals.
[AttributeUsage(AttributeTargets.Method)]
public sealed class JsonAttribute(string name) : Attribute
{
    public string Name => name;
}

/// A method with this mark, and how to call it. If a method with [Json] or [Pictures] has a parameter `Marked<...>[]`, it gets
/// all of them. For a parameter `Dictionary<string, ...> goods` it gets the records of the table `Config/goods.json`.
public sealed record Marked<T>(T Mark, Action<object[]> Call)
    where T : Attribute
{
    public Draw Draw => (canvas, values) => Call([canvas, .. values]);
}
