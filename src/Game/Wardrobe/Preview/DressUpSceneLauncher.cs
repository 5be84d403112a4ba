using System.Collections;

/// <summary>Starts as much of the application as the dress-up scenes need, then dresses their avatars at random.</summary>
public sealed class DressUpSceneLauncher : Component
{
    const string Language = "en_us";

    public PlayerDressUpPreviewComp? m_SkelPreview;
    public AiDressUpPreviewComp? m_AiSkelPreview;

    protected override void Awake()
    {
        App.LocalizeManager.LoadLangConfig(Language);
        App.Instance.StartRoutine(DelayAwake());
    }

    IEnumerator DelayAwake()
    {
        yield return App.GameConfigManager.LoadConfigs(null, () =>
        {
            m_SkelPreview?.Random();
            m_AiSkelPreview?.Random();
        });
    }
}
