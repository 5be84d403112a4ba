/// <summary>The lobby's first page.</summary>
public class MainPageUI : BaseUI
{
    protected override void OnClick(Button button)
    {
        if (button.Object.Name != "BtnFight" || WorldRoot.Instance.FightWorld != null) return;
        App.GameUIManager.PushPage(FightPages.LobbyMatch, (int)BattleType.kNet);
    }
}
