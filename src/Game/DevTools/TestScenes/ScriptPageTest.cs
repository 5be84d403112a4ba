using Component = Engine.Component;

/// <summary>A page with two buttons. One counts its clicks and ignores further ones for a while after each; the other closes the page.</summary>
public sealed class ScriptPageTest : NewBaseUI
{
    public Label m_Says = null!;
    int m_Clicks;

    protected override void DidOpen(object?[] param) => m_Says.Text = "NewBaseUI is open. UIButton takes one click in 100 frames.";

    protected override void OnClick(Button button)
    {
        if (button is UIButton) m_Says.Text = FormattableString.Invariant($"UIButton: {++m_Clicks}");
        else SceneObject.Destroy(Object);
    }
}

/// <summary>Shows on its object how often the object was clicked.</summary>
public sealed class ClickCounter : Component
{
    int m_Clicks;

    protected override void Start()
    {
        var clicks = GetComponent<ButtonInScrollRect>()?.onClick ?? GetComponent<Button>()!.Click;
        clicks.Add(() => GetComponentInChildren<Label>()!.Text = FormattableString.Invariant($"{++m_Clicks}"));
    }
}

/// <summary>Each click adds one more fight to a gun's statistics, which the cell on the same object shows.</summary>
public sealed class FightCounter : Component
{
    const string Gun = "1001001";

    protected override void Start() => GetComponent<Button>()!.Click.Add(() =>
    {
        var guns = App.ModelManager.GetModel<GunStatisticsModel>();
        int shots = Chance.Range(6, 30), hits = Chance.Range(0, shots + 1);
        guns.AddOne(new()
        {
            GunServerId = Gun, Times = 1, WinTimes = Chance.Range(0, 2), TotalDt = Chance.Range(20f, 90f), TotalDamage = 30 * hits,
            ShootTimes = shots, ShootHitTimes = hits, ShootHitHeadTimes = Chance.Range(0, hits + 1),
        });
        GetComponent<GunStatisticsCell>()!.Refresh(guns.GetOne(Gun)!, App.GameConfigManager.GetConfigValue<TblWeaponData>(Gun));
    });
}
