using System.Globalization;

/// <summary>One text of a language table, with the font it asks for.</summary>
public sealed class LangConfigData : HashObject
{
    int m_FontSize = -1;

    public string? Key { get; set; }
    public string? Value { get; set; }
    public string? Font { get; set; }

    /// <summary>If it is -1, the label keeps its own size.</summary>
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

/// <summary>The texts of a JSON file by key. An entry is read when it is first asked for.</summary>
public sealed class LangTable
{
    readonly Dictionary<string, LangConfigData> m_LangConfig = [];
    JsonMap m_LangRaw = [];

    /// <summary>Replaces all texts. Throws if <paramref name="json"/> isn't a table of texts; the old texts are lost then, too.</summary>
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

    /// <summary>Returns null if the table lacks the key.</summary>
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

    /// <summary>Returns the key itself if there is no such text.</summary>
    public string GetText(string key, params object?[] formatValues)
    {
        if (GetLangData(key) is not { } data) return key;
        return formatValues.Length == 0 || data.Value == null ? data.Value ?? ""
            : string.Format(CultureInfo.InvariantCulture, data.Value, formatValues);
    }
}
