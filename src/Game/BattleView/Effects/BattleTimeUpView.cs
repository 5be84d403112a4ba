using System.Globalization;

/// <summary>
/// Says that time is up, and shows what decides then: the health that each player has left, and the damage that he has dealt. At the shooting range
/// there is nobody to compare with.
/// </summary>
public sealed class BattleTimeUpView : Component
{
    const string Path = Assets.Root + "Prefabs/Battle/UI/TimeUp.prefab";
    const float FadeSeconds = 0.15f;

    public SceneObject m_Sides = null!;

    /// <summary>In each list the player comes first, then his opponent.</summary>
    public List<Label> m_Names = [], m_Sums = [];
    public List<Slider> m_Bars = [];

    /// <summary>The view stays until the result's page has come, however long that takes.</summary>
    protected override void OnEnable()
    {
        var whole = Object.GetOrAddComponent<CanvasGroup>();
        whole.Alpha = 1;
        this.Hear("Gb:OpenPageStart", _ => App.TimeManager.OnceFrame(1, () => whole.FadeTo(0, FadeSeconds)));   // the result page opens a frame later
    }

    public static void Show(BattleModel world)
    {
        var band = BattleEffect.Show(Path, App.GameUIManager.FrontFxLayer);
        if (band?.GetComponent<BattleTimeUpView>() is not { } view) return;
        var (self, enemy) = (world.GetPlayer(world.SelfUserId), world.GetPlayer(world.EnemyUserId));
        view.m_Sides.SetActive(self != null && enemy != null);
        if (self != null && enemy != null)
        {
            view.SetData(0, self);
            view.SetData(1, enemy);
        }
        else band.PlayState("Low", layer: 1);
        band.PlayOnce("Show");
    }

    void SetData(int side, BattlePlayer player)
    {
        var health = player.elem.health;
        m_Names[side].Text = player.nickName;
        m_Bars[side].Value = (float)health.cur / Math.Max(1, health.max);
        m_Sums[side].Text = string.Create(CultureInfo.InvariantCulture, $"{health.cur} + {player.elem.weapon?.shot.dealDamageSum ?? 0}");
    }
}
