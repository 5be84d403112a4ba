/// <summary>The way in: whatever scene the engine starts with, the game begins at the launcher.</summary>
public static class Launcher
{
    /// <summary>Scenes that developers start alone.</summary>
    static readonly string[] m_SkipLoadScenes =
        ["Launcher", "GameTest", "DressUpTest", "MainTest", "DressUpTest3", "DressUpTest4", "DressUpTest5", "TestScene", "AiDressUpTest",
            "EffectTest"];

    /// <summary>Once, after the first scene has loaded.</summary>
    public static void Initialize()
    {
        if (!m_SkipLoadScenes.Contains(Scenes.ActiveName, StringComparer.OrdinalIgnoreCase)) Scenes.Load("Launcher");
    }
}
