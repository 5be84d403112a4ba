/// <summary>The lobby's first page.</summary>
public class MainPageUI : BaseUI
{
    protected override void OnClick(Button button)
    {
        if (button.Object.Name != "BtnFight" || WorldRoot.Instance.FightWorld != null) return;
        WorldRoot.Instance.FightWorld = new FightWorld(BattleType.kNet, BattleEnteranceType.MainUI);
        WorldRoot.Instance.FightWorld.Begin();
    }
}
