namespace Drawing;

/// A method with this mark, and how to call it. If a method with [Json] or [Pictures] has a parameter `Marked<...>[]`, it gets
/// all of them. For a parameter `Dictionary<string, ...> goods` it gets the records of the table `Config/goods.json`.
public sealed record Marked<T>(T Mark, Action<object[]> Call)
    where T : Attribute
{
    public Draw Draw => (canvas, values) => Call([canvas, .. values]);
}
