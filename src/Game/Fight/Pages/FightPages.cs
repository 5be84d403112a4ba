/// <summary>The pages around a fight, and what lies between two of them.</summary>
static class FightPages
{
    public const string Matching = Assets.Root + "Prefabs/Battle/UI/BattleMatchingUI.prefab";
    public const string LobbyMatch = Assets.Root + "Prefabs/Main/UI/MainMatchUI.prefab";
    public const string Prepare = Assets.Root + "Prefabs/Main/UI/MainPrepareUI.prefab";
    public const string Loading = Assets.Root + "Battle/EnteringUI_V2/EnteringUI.prefab";
    public const string OpponentLeft = Assets.Root + "Prefabs/Battle/UI/BattleEnemyEscapeHintUI.prefab";
    public const string Versus = Assets.Root + "Battle/VsUI/VsUI.prefab";

    /// <summary>What comes up while everything moves, so it is read before.</summary>
    public static List<string> OfDuel => [Versus, Assets.Root + "Prefabs/Battle/UI/WinUI.prefab", Assets.Root + "Prefabs/Battle/UI/LoseUI.prefab"];

    /// <summary>Until a duel that was cut off has loaded.</summary>
    public const string Recover = Assets.Root + "Prefabs/Battle/UI/BattleRecoverUI.prefab";

    /// <summary>The page by which the player has left the lobby.</summary>
    public static string Entry => Array.Find([Prepare, Recover], App.GameUIManager.isUIShow) ?? LobbyMatch;

    public const string Dusk = Assets.Root + "Prefabs/Battle/UI/Dusk.prefab";

    /// <summary>Behind two pages that follow each other, so that the street doesn't flash up between them.</summary>
    public static void KeepEvening() => BattleEffect.Show(Dusk, App.GameUIManager.BgFXLayer).PlayOnce("Evening");

    /// <summary>It can't go on, and the player can only leave. One against a person is decided all the same.</summary>
    public static void ShowLost(FightWorld world)
    {
        if (world.NetSystem is { IsOpponentMissing: true })
        {
            App.GameUIManager.PushPage(OpponentLeft);
            return;
        }
        var texts = App.LocalizeManager;
        MessageBoxUI.Show(new()
        {
            Message = texts.GetText(world.NetSystem == null ? "pvp_result_error_timeout" : "pvp_result_error_line"),
            BtnYesText = texts.GetText("pvp_result_error_btn_ok"),
            Callback = _ => world.QuitFight(),
        });
    }
}
