namespace KX_Hotfix;

/// <summary>
/// What the game calls in this assembly, by name. The assembly comes with the resources, so what is written here can change without a new
/// application.
/// </summary>
public static class RLT_UIResponseClass
{
    /// <summary>Right after the assembly was loaded; most of the game isn't there yet.</summary>
    public static void Start() { }

    /// <summary>When the lobby's scene starts.</summary>
    public static void InitUIManager() { }

    public static void OpenSettingUI() => App.GameUIManager.PushPage(SettingUI.Path);
}
