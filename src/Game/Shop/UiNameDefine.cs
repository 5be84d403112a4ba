namespace Kx;

/// <summary>The paths of templates that several parts of the game use.</summary>
public static class UiNameDefine
{
    public static class Main
    {
        const string Folder = Assets.Root + "Prefabs/Main/UI/";

        public const string GetUI = Folder + "GetUI.prefab", GetTreatureUI = Folder + "GetTreatureUI.prefab",
            DropTreasure = Folder + "DropTreasure.prefab", DropIcon = Folder + "DropIcon.prefab";
    }
}
