using System.Collections;
using System.Globalization;
using System.Text;

/// <summary>
/// Writes JSON in the one form that is signed and sent to the game server: ", " between elements, ":" without a blank, everything outside printable
/// ASCII escaped, every number as a double with 15 digits. Game and server compute the signature from this text, so each character counts.
/// </summary>
public static class QOJson
{
    /// <summary>
    /// Writes texts, numbers, booleans, enumeration members, null, and lists and maps of these. Anything else throws a NotSupportedException.
    /// </summary>
    /// <param name="compact">Leaves out the blank after commas, as the native SDK wants it.</param>
    public static string Encode(object? value, bool compact = false)
    {
        var text = new StringBuilder();
        Write(text, value, compact ? "," : ", ");
        return text.ToString();
    }

    /// <summary>Returns an empty text when the value can't be written.</summary>
    public static string TryEncode(object? value)
    {
        try { return Encode(value); }
        catch (NotSupportedException) { return ""; }
    }

    /// <summary>
    /// Objects become a <see cref="JsonMap"/>, arrays a List, whole numbers long, other numbers double. Throws a JsonException when the text is
    /// broken.
    /// </summary>
    public static object? Decode(string text) => JsonTree.Read(Encoding.UTF8.GetBytes(text));

    static void Write(StringBuilder text, object? value, string separator)
    {
        switch (value)
        {
            case null: text.Append("null"); break;
            case string s: WriteText(text, s); break;
            case bool b: text.Append(b ? "true" : "false"); break;
            case IDictionary map: WriteMap(text, map, separator); break;
            case IList list: WriteList(text, list, separator); break;
            default: text.Append(Number(value)); break;
        }
    }

    static void WriteMap(StringBuilder text, IDictionary map, string separator)
    {
        text.Append('{');
        string before = "";
        foreach (DictionaryEntry entry in map)
        {
            text.Append(before);
            WriteText(text, entry.Key as string ?? Number(entry.Key));
            text.Append(':');
            Write(text, entry.Value, separator);
            before = separator;
        }
        text.Append('}');
    }

    static void WriteList(StringBuilder text, IList list, string separator)
    {
        text.Append('[');
        for (int i = 0; i < list.Count; i++)
        {
            if (i > 0) text.Append(separator);
            Write(text, list[i], separator);
        }
        text.Append(']');
    }

    static void WriteText(StringBuilder text, string value)
    {
        text.Append('"');
        foreach (char c in value)
        {
            switch (c)
            {
                case '\b': text.Append("\\b"); break;
                case '\t': text.Append("\\t"); break;
                case '\n': text.Append("\\n"); break;
                case '\f': text.Append("\\f"); break;
                case '\r': text.Append("\\r"); break;
                case '"': text.Append("\\\""); break;
                case '\\': text.Append("\\\\"); break;
                case >= ' ' and <= '~': text.Append(c); break;
                default: text.Append("\\u").Append(((int)c).ToString("x4", CultureInfo.InvariantCulture)); break;
            }
        }
        text.Append('"');
    }

    static string Number(object value)
    {
        if (Type.GetTypeCode(value.GetType()) is < TypeCode.SByte or > TypeCode.Decimal)
            throw new NotSupportedException($"{value.GetType()} can't be written as JSON");
        double number = Convert.ToDouble(value, CultureInfo.InvariantCulture);
        return double.IsInfinity(number) ? number > 0 ? "Infinity" : "-Infinity" : (number + 0.0).ToString("G15", CultureInfo.InvariantCulture);
    }
}
