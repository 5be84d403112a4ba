using System.Globalization;

/// <summary>One text of a language table, with the font it asks for.</summary>
public sealed class LangConfigData : HashObject
{
    int m_FontSize = -1;

    public string? Key { get; set; }
    public string? Value { get; set; }
    public string? Font { get; set; }

    /// <summary>-1 leaves the label's own size.</summary>
    public int FontSize
    {
        get => m_FontSize;
        set => m_FontSize = value > 0 ? value : m_FontSize;
    }

    public override void Recycle()
    {
        Key = Value = Font = null;
        m_FontSize = -1;
    }
}

/// <summary>Texts by key from a JSON file. Each is taken apart when it is first asked for.</summary>
public sealed class LangTable
{
    readonly Dictionary<string, LangConfigData> m_LangConfig = [];
    JsonMap m_LangRaw = [];

    /// <summary>Throws when the text holds no table; the old one is gone then.</summary>
    public void Load(string json)
    {
        Clear();
        m_LangRaw = QOJson.Decode(json) as JsonMap ?? throw new FormatException("no language table");
    }

    public void Clear()
    {
        foreach (var entry in m_LangConfig.Values) App.ObjectPool.Destroy(entry);
        m_LangConfig.Clear();
        m_LangRaw = [];
    }

    /// <summary>Null when the table lacks the key.</summary>
    public LangConfigData? GetLangData(string? key)
    {
        if (string.IsNullOrEmpty(key)) return null;
        if (m_LangConfig.TryGetValue(key, out var data)) return data;
        if (m_LangRaw.GetValueOrDefault(key) is not JsonMap entry)
        {
            LogUtil.Instance?.Warn("can not find lang key for:", key);
            return null;
        }
        data = App.ObjectPool.Create<LangConfigData>();
        data.Key = key;
        data.FontSize = Convert.ToInt32(entry.GetValueOrDefault("fontSize"), CultureInfo.InvariantCulture);
        data.Font = entry.GetValueOrDefault("font") as string;
        data.Value = entry.GetValueOrDefault("content") as string;
        return m_LangConfig[key] = data;
    }

    /// <summary>The key itself when there is no such text.</summary>
    public string GetText(string key, params object?[] formatValues)
    {
        if (GetLangData(key) is not { } data) return key;
        return formatValues.Length == 0 || data.Value == null ? data.Value ?? ""
            : string.Format(CultureInfo.InvariantCulture, data.Value, formatValues);
    }
}
