using System.Diagnostics;
using System.Globalization;
using Engine;

namespace Drawing.Movements;

/// One or two numbers that are reached at a time in seconds.
public sealed record Key(double Time, double[] Numbers, Arrival Arrival = Arrival.Soft);

/// Numbers that change over time. They are written as text: "0.1: -30 out; 0.4: 7" is -30 after a tenth of a second, and 7 from
/// 0.4 seconds on. Two numbers are written like a point: "0.1: 16,4 out". What never changes needs no time: "16,4". The last
/// word tells how the numbers are reached (`Arrival`).
[StackTraceHidden]
public sealed class Keys(IReadOnlyList<Key> list)
{
    public IReadOnlyList<Key> List => list;

    public static implicit operator Keys(string text) => new([.. Timed(text).Select(key => Read(key.Time, key.Value))]);

    static Key Read(double time, string value)
    {
        var words = value.Split(' ', 2);
        var arrival = Arrival.Soft;
        if (words.Length > 1 && (!Enum.TryParse(words[1], ignoreCase: true, out arrival) || !char.IsLetter(words[1][0])))
            throw new FormatException(
                $"\"{words[1]}\" is none of: {string.Join(", ", Enum.GetNames<Arrival>()).ToLowerInvariant()}"
            );
        return new(time, [.. words[0].Split(',').Select(Number)], arrival);
    }

    /// Splits a text like "0.4: eyes_happy; 0.8: eyes".
    internal static (double Time, string Value)[] Timed(string text)
    {
        var keys = text.Split("; ")
            .Select(key =>
                key.Split(": ") switch
                {
                    [var value] => (0, value),
                    [var time, var value] => (Number(time), value),
                    _ => throw new FormatException($"\"{key}\" has several times without \"; \" between them"),
                }
            )
            .ToArray();
        foreach (var ((before, _), (time, _)) in keys.Zip(keys.Skip(1)))
            if (time <= before)
                throw new FormatException($"\"{text}\": {time} comes after {before}");
        return keys;
    }

    static double Number(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"\"{text}\" isn't a number");

    /// Checks how many numbers each key has.
    public Keys With(int numbers) =>
        list.All(key => key.Numbers.Length == numbers)
            ? this
            : throw new FormatException(
                $"each time needs {(numbers == 1 ? "one number, like \"0.1: -30\"" : "two numbers, like \"0.1: 16,4\"")}"
            );

    /// The same keys, which begin with these numbers if their first time is later.
    public Keys From(Keys start) => list[0].Time > 0 ? new([.. start.List, .. list]) : this;

    /// The same keys with other numbers.
    public Keys Select(Func<double[], double[]> change) =>
        new([.. list.Select(key => key with { Numbers = change(key.Numbers) })]);

    /// The same keys so many times in a row.
    public Keys Repeated(int times)
    {
        // Each round begins with the last key of the one before
        return new([.. list, .. Enumerable.Range(1, times - 1).SelectMany(Again)]);

        IEnumerable<Key> Again(int round) => list.Skip(1).Select(key => key with { Time = key.Time + round * list[^1].Time });
    }
}
