/// <summary>The paths of the pages around a fight, and ways to show some of them.</summary>
static class FightPages
{
    public const string Matching = Assets.Root + "Prefabs/Battle/UI/BattleMatchingUI.prefab";
    public const string LobbyMatch = Assets.Root + "Prefabs/Main/UI/MainMatchUI.prefab";
    public const string Prepare = Assets.Root + "Prefabs/Main/UI/MainPrepareUI.prefab";
    public const string Loading = Assets.Root + "Battle/EnteringUI_V2/EnteringUI.prefab";
    public const string OpponentLeft = Assets.Root + "Prefabs/Battle/UI/BattleEnemyEscapeHintUI.prefab";
    public const string Versus = Assets.Root + "Battle/VsUI/VsUI.prefab";

    /// <summary>Pages that open while much is moving on the screen. They are loaded before the duel, so that it doesn't stutter.</summary>
    public static List<string> OfDuel => [Versus, Assets.Root + "Prefabs/Battle/UI/WinUI.prefab", Assets.Root + "Prefabs/Battle/UI/LoseUI.prefab"];

    /// <summary>Shown when a duel that was cut off is resumed, until the loading page covers it.</summary>
    public const string Recover = Assets.Root + "Prefabs/Battle/UI/BattleRecoverUI.prefab";

    /// <summary>The page that lies over the lobby until the fight's loading page covers it.</summary>
    public static string Entry => Array.Find([Prepare, Recover], App.GameUIManager.isUIShow) ?? LobbyMatch;

    public const string Dusk = Assets.Root + "Prefabs/Battle/UI/Dusk.prefab";

    /// <summary>Darkens the street behind two pages that follow each other. Otherwise it would be seen for a moment between them.</summary>
    public static void KeepEvening() => BattleEffect.Show(Dusk, App.GameUIManager.BgFXLayer).PlayOnce("Evening");

    /// <summary>
    /// Tells the player that the opponent never came, that the player himself came too late, or that the fight can't go on. In the last case the
    /// fight still counts if the opponent is a person, because then the server decides it, or if the server has already taken the result.
    /// </summary>
    public static void ShowLost(FightWorld world)
    {
        if (world.NetSystem is { IsOpponentMissing: true })
        {
            App.GameUIManager.PushPage(OpponentLeft);
            return;
        }
        var texts = App.LocalizeManager;
        bool counts = world.NetSystem != null || world.FightStatus == FightStatus.kFightResult;
        MessageBoxUI.Show(new()
        {
            Message = texts.GetText(world.NetSystem is { IsTooLate: true } ? "pvp_result_too_late"
                : counts ? "pvp_result_error_line" : "pvp_result_error_timeout"),
            BtnYesText = texts.GetText("pvp_result_error_btn_ok"),
            Callback = _ => world.QuitFight(),
        });
    }
}
