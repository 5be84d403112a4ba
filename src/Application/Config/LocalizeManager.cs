/// <summary>Texts and font of the game's language. Everything localised follows "GE:LangUpdate".</summary>
public sealed class LocalizeManager : HashObject
{
    readonly LangTable m_LangConfig = new();

    public string Locate { get; private set; } = "";

    /// <summary>Null leaves labels the font that they have.</summary>
    public FontAsset? TMPFont { get; private set; }

    /// <summary>Throws when the table is missing or damaged: without texts there is no game.</summary>
    public void LoadLangConfig(string locale)
    {
        Locate = locale;
        m_LangConfig.Clear();
        var path = $"{Assets.Root}Language/{locale}.json";
        var table = App.GameResManager.GetRes<TextAsset>(path) ?? throw new FileNotFoundException("no language table", path);
        m_LangConfig.Load(table.Text);
        var font = $"{Assets.Root}Font/{locale} SDF.asset";
        TMPFont = App.GameResManager.HasRes(font) ? App.GameResManager.GetRes<FontAsset>(font) : null;
        App.EventManager.Fire("GE:LangUpdate", []);
    }

    /// <summary>Null when the table lacks the key.</summary>
    public LangConfigData? GetLangData(string? key) => m_LangConfig.GetLangData(key);

    /// <summary>The key itself when there is no such text.</summary>
    public string GetText(string key, params object?[] formatValues) => m_LangConfig.GetText(key, formatValues);
}
