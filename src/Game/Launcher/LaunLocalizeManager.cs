/// <summary>The texts of the launcher. They lie in a file of the package, because they are needed before any bundle is loaded.</summary>
public sealed class LaunLocalizeManager : HashObject
{
    readonly LangTable m_LangConfig = new();

    public string Locate { get; private set; } = "";

    /// <summary>If the file is missing or damaged, the keys are shown instead of texts.</summary>
    public void LoadLangConfig(string locate)
    {
        Locate = locate;
        m_LangConfig.Clear();
        try
        {
            string text = File.ReadAllText(Path.Combine(Host.Current.PackageFolder, "Language", $"launcher_{locate}.json"));
            LogUtil.Instance?.Log("lang.text:", text);
            m_LangConfig.Load(text);
        }
        catch (Exception e) when (e is IOException or FormatException)
        {
            LogUtil.Error("the launcher has no texts:", e.Message);
        }
    }

    public LangConfigData? GetLangData(string? langKey) => m_LangConfig.GetLangData(langKey);

    /// <summary>Returns the key itself when there is no such text.</summary>
    public string GetText(string key, params object?[] formatValues) => m_LangConfig.GetText(key, formatValues);
}
