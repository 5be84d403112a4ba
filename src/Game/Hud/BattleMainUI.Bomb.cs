using System.Collections;

/// <summary>The ring that shows how far the player's bomb reaches, and the banner that warns of the opponent's bombs.</summary>
public sealed partial class BattleMainUI
{
    const string WarningTemplate = Assets.Root + "Prefabs/Battle/UI/PropWarning.prefab";

    /// <summary>The distance from the screen's top to the lower edge of the banner's stripes.</summary>
    const float WarningStripes = 107;

    public UiRect m_RangeShow = null!;

    BattlePropWarning? m_WarningBar;

    /// <summary>
    /// How much of the screen's top the warning banner covers, or 0 without a banner. Guides don't darken the banner, because a step may be about it.
    /// </summary>
    public float WarningHeight => m_WarningBar.Alive() ? WarningStripes : 0;

    /// <param name="range">The bomb's radius in units of the page. A hundred of them are one unit of the world.</param>
    public void ShowBombRange(float range)
    {
        BringRangeHome();
        m_RangeShow.Object.SetActive(true);
        m_RangeShow.LocalScale = Vector3.One;
        m_RangeShow.SizeDelta = new(2 * range, 2 * range);
    }

    /// <summary>
    /// Lets the ring disappear at the place that the player aims at. For that it moves from the page into the world until its last animation is over.
    /// </summary>
    public void HideBombRange()
    {
        if (!m_RangeShow.Object.ActiveSelf || m_WorldView == null) return;
        if (m_WorldView.AimCenterView.OrNull() is not { } center)   // the fight ended while the finger was down
        {
            BringRangeHome();
            return;
        }
        ChangeLayer(m_RangeShow.Object, Layers.Default);
        m_RangeShow.SetParent(m_WorldView.HudCanvas.Transform, keepWorld: false);
        m_RangeShow.Position = new(center.WorldPos.X, center.WorldPos.Y, 0);
        m_RangeShow.Object.GetComponent<QOAnimator>()!.PlayAndOnComplete("End", BringRangeHome);
    }

    /// <summary>Hides the ring and puts it back on the page. It must be there before the fight's layers are removed.</summary>
    void BringRangeHome()
    {
        ChangeLayer(m_RangeShow.Object, Layers.UI);
        m_RangeShow.SetParent(Transform, keepWorld: false);
        m_RangeShow.Object.SetActive(false);
        m_RangeShow.LocalPosition = default;
    }

    /// <summary>Sets the layer of the object and of everything below it.</summary>
    public void ChangeLayer(SceneObject obj, int layer)
    {
        obj.Layer = layer;
        foreach (var child in obj.Transform.Children) ChangeLayer(child.Object, layer);
    }

    /// <param name="arrival">The logic frame in which the bomb lands.</param>
    public void ShowWarning(BattlePropId propId, int arrival)
    {
        DropWarning();
        if (App.NodePool.Create(WarningTemplate)?.GetComponent<BattlePropWarning>() is not { } bar) return;
        m_WarningBar = bar;
        MakeRoomForWarning();
        bar.Object.SetActive(true);
        bar.Transform.SetParent(Transform, keepWorld: false);
        bar.Transform.SiblingIndex = ObjTop.Transform.SiblingIndex;   // behind the clock, which stays readable
        bar.Transform.LocalScale = Vector3.One;
        bar.Rect.AnchoredPosition = default;
        bar.SetData(propId);
        bar.GetComponent<QOAnimator>()!.PlayAndOnComplete("Start", () =>
        {
            if (m_WarningBar == bar) DropWarning();
        });
        App.AudioPlayer.PlaySound("duel_prop_warning.ogg");
        StartRoutine(SpeakOfDodging(arrival));
    }

    /// <summary>
    /// Starts the guide about dodging only shortly before the bomb lands, because the player then dodges at once and is safe for less than a second.
    /// </summary>
    IEnumerator SpeakOfDodging(int arrival)
    {
        const int lastMoment = 16;
        yield return new WaitUntil(() => m_WorldView!.World.FrameId >= arrival - lastMoment);
        if (m_DodgeBtn.Prop is { status: BattlePropStatus.Idle }) GuideManager.TellInFight("FirstBombWarn", "Battle:BombWaring");
    }

    /// <summary>Gives the banner that warns of a bomb back to its pool before the fight's pools are released.</summary>
    protected override void BeforeClose(object?[] param)
    {
        base.BeforeClose(param);
        DropWarning();
    }

    void DropWarning()
    {
        var bar = m_WarningBar;
        m_WarningBar = null; // first, because removing the bar ends its animation, which calls this again
        MakeRoomForWarning();
        if (bar.Alive()) App.NodePool.Destroy(bar.Object);
    }
}

public sealed class BattlePropWarning : Component
{
    public Image m_Icon = null!, m_Icon1 = null!;

    public void SetData(BattlePropId propId) =>
        m_Icon.Sprite = m_Icon1.Sprite =
            App.GameResManager.GetInstSprite($"{Assets.Root}Textures/Buffer/icon_{(int)propId}.png");

    /// <summary>Once the banner has come in, holds it on the screen as long as a guide pauses the fight.</summary>
    protected override void Update()
    {
        const float hasCome = 0.35f;
        var animator = GetComponent<Animator>()!;
        animator.Speed = WorldRoot.Instance?.FightWorld is { IsPaused: true } && animator.Current().NormalizedTime > hasCome ? 0 : 1;
    }
}
