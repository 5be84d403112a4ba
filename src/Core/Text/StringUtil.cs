public static class StringUtil
{
    /// <summary>"UserInfo" gives "userInfo".</summary>
    public static string GetFirstLowCharacterString(string value) => value.Length == 0 ? value : char.ToLowerInvariant(value[0]) + value[1..];

    public static string TruncateString(string? value, int length) => value == null ? "" : value.Length > length ? value[..length] : value;

    /// <summary>Whether the text has only decimal digits, and at least one.</summary>
    public static bool IsInt(string value)
    {
        foreach (char c in value)
            if (!char.IsAsciiDigit(c)) return false;
        return value.Length > 0;
    }
}
