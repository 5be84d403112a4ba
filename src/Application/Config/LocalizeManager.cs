/// <summary>The texts and the font of the player's language. Fires "GE:LangUpdate" when the language has changed.</summary>
public sealed class LocalizeManager : HashObject
{
    readonly LangTable m_LangConfig = new();

    public string Locate { get; private set; } = "";

    /// <summary>The language's own font. If it is null, labels keep theirs.</summary>
    public FontAsset? TMPFont { get; private set; }

    /// <summary>Throws if the language's table is missing or damaged, because the game can't be played without texts.</summary>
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

    /// <summary>Returns null if the table lacks the key.</summary>
    public LangConfigData? GetLangData(string? key) => m_LangConfig.GetLangData(key);

    /// <summary>Returns the key itself if there is no such text.</summary>
    public string GetText(string key, params object?[] formatValues) => m_LangConfig.GetText(key, formatValues);
}
