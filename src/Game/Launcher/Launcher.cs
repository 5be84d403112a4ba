/// <summary>Makes the game begin with the launcher, whatever scene the engine has loaded first.</summary>
public static class Launcher
{
    /// <summary>Scenes that aren't replaced by the launcher: its own one, and some that developers start alone.</summary>
    static readonly string[] m_SkipLoadScenes =
        ["Launcher", "GameTest", "DressUpTest", "MainTest", "DressUpTest3", "DressUpTest4", "DressUpTest5", "TestScene", "AiDressUpTest",
            "EffectTest"];

    /// <summary>Called once, after the first scene has loaded.</summary>
    public static void Initialize()
    {
        if (!m_SkipLoadScenes.Contains(Scenes.ActiveName, StringComparer.OrdinalIgnoreCase)) Scenes.Load("Launcher");
    }
}
