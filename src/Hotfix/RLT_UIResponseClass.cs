namespace KX_Hotfix;

/// <summary>The game calls these methods by name. The assembly comes with the resources, so they can change without a new application.</summary>
public static class RLT_UIResponseClass
{
    /// <summary>Called right after the assembly was loaded. Most of the game doesn't exist yet.</summary>
    public static void Start() { }

    /// <summary>Called when the lobby's scene starts.</summary>
    public static void InitUIManager() { }

    public static void OpenSettingUI() => App.GameUIManager.PushPage(SettingUI.Path);
}
