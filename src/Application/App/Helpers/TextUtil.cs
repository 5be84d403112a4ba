using System.Globalization;

/// <summary>Puts localised texts on labels, and durations into words.</summary>
public static class TextUtil
{
    /// <summary>Shows the text of a key in the player's language, or the key itself when it has no text.</summary>
    /// <param name="replaceValue">Shown instead of that text, but with its size and font.</param>
    public static void SetText(Label text, string key, string? replaceValue = null, params object?[] formatValues)
    {
        if (App.LocalizeManager.GetLangData(key) is not { } data)
        {
            text.Text = key;
            return;
        }
        if ((replaceValue ?? Format(data.Value, formatValues)) is { } shown) text.Text = shown;
        if (data.FontSize != -1) text.Size = data.FontSize;
        if (!string.IsNullOrEmpty(data.Font) && App.GameResManager.GetRes<FontAsset>(GetFontPath(data.Font)) is { } font) text.Font = font;
    }

    /// <summary>Shows the text of a key in the player's language, with the size and font that belong to it.</summary>
    public static void SetKey(this Label text, string key, params object?[] formatValues) => SetText(text, key, null, formatValues);

    public static string GetText(string key, params object?[] formatValues) =>
        Format(App.LocalizeManager.GetLangData(key)?.Value, formatValues) ?? key;

    public static string GetFontPath(string font) => $"{Assets.Root}Font/{font}.ttf";

    static string? Format(string? value, object?[] formatValues) =>
        value == null || formatValues.Length == 0 ? value : string.Format(CultureInfo.InvariantCulture, value, formatValues);

    /// <summary>Fits a label's rectangle to its text.</summary>
    public static Vector2 RefreshTextSize(Label label, float offsetX, float offsetY)
    {
        var size = label.PreferredSize + new Vector2(offsetX, offsetY);
        label.Rect.SizeDelta = size;
        return size;
    }

    /// <summary>The text of a countdown, for example "25:00:07". Its last second shows 1, not 0.</summary>
    public static string Clock(long milliseconds)
    {
        long s = milliseconds / 1000 + 1;
        return string.Create(CultureInfo.InvariantCulture, $"{s / 3600:00}:{s / 60 % 60:00}:{s % 60:00}");
    }

    /// <summary>A duration in its largest unit and the next one: "1D1H", "1H", "2M5S".</summary>
    public static string ConvertSeconds(long leftSeconds)
    {
        var time = TimeSpan.FromSeconds(Math.Max(0, leftSeconds));
        (int Value, string Unit)[] parts = [(time.Days, "D"), (time.Hours, "H"), (time.Minutes, "M"), (time.Seconds, "S")];
        int first = Math.Max(0, Array.FindIndex(parts, p => p.Value > 0));
        if (parts[first].Value == 0) return "0S";
        string text = parts[first].Value + parts[first].Unit;
        return first < 3 && parts[first + 1].Value > 0 ? text + parts[first + 1].Value + parts[first + 1].Unit : text;
    }

    /// <summary>A duration as players read it: "1d 1h".</summary>
    public static string Duration(long seconds) =>
        string.Concat(ConvertSeconds(seconds).Select(c => char.IsAsciiLetter(c) ? char.ToLowerInvariant(c) + " " : c.ToString())).TrimEnd();
}
