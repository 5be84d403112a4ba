using System.Globalization;

/// <summary>One of the player's drones on the fight's page. Shows whether it waits, lives, acts, is hit or has died.</summary>
public sealed class BattleMainUiDrone : Component
{
    const float m_BarWidth = 47;

    public Image[] m_Icons = [];

    /// <summary>The drone's icon in grey. Its fill shows how much of the time until the drone appears is left.</summary>
    public Image m_IconGray = null!;
    public Image m_HpBar = null!, m_HpBarFade = null!, m_HpBarLight = null!;
    public Label m_TxtTime = null!;
    QOAnimator m_Animator = null!;
    BattleModel m_World = null!;

    /// <summary>The logic frame in which the drone appears.</summary>
    int m_SpawnFrame;
    float m_LeftWaitSec, m_TotalWaitSec;

    /// <summary>Whether the player carries a drone in this place, even while the page hides it.</summary>
    public bool IsCarried { get; set; }

    protected override void Awake() => m_Animator = GetComponent<QOAnimator>()!;

    public void Refresh(BattleModel world, BattleDrone drone)
    {
        var sprite = App.GameResManager.GetInstSprite($"{Assets.Root}Textures/DroneIcon/icon_{drone.propConf.serverId}.png");
        foreach (var icon in m_Icons) icon.Sprite = sprite;
        m_IconGray.Sprite = sprite;
        (m_World, m_SpawnFrame, m_LeftWaitSec) = (world, drone.LifeStepEndFrame, -1);
        if (drone.LifeStep == ElemLifeStep.WaitSpawn)
        {
            m_TotalWaitSec = world.Frame2Ms(drone.LifeStepCostFrame) / 1000f;
            m_LeftWaitSec = WaitLeft;
            RefreshHealthBar(1, 1);
            Trigger("WaitSpawn");
        }
        else if (world.GetElement(drone.elemInsId) is { } element) RefreshHp(element);
    }

    public void RefreshHp(BattleElement droneElem) => RefreshHealthBar(droneElem.health.cur, droneElem.health.max);

    public void RefreshHealthBar(int cur, int max)
    {
        float part = (float)cur / Math.Max(1, max), width = part * m_BarWidth;
        m_HpBar.Rect.SetWidth(width);
        m_HpBarFade.Transform.LocalPosition = m_HpBarFade.Transform.LocalPosition with { X = width - m_BarWidth / 2 };
        m_HpBarFade.Object.SetActive(part > 0.1f);
        m_HpBarLight.Transform.LocalPosition = m_HpBarLight.Transform.LocalPosition with { X = m_HpBarFade.Transform.LocalPosition.X };
    }

    public void DoSpawn(BattleElement droneElem) => Show(droneElem, "Spawn", ElemViewAniType.appear);

    public void DoOnHit(BattleElement droneElem) => Show(droneElem, "OnHit", ElemViewAniType.hit);

    public void DoAction(BattleElement droneElem) => Show(droneElem, "Action", ElemViewAniType.attack);

    public void DoDying(BattleElement droneElem)
    {
        RefreshHealthBar(0, 1);   // a drone that dies by itself still has health
        m_IconGray.FillAmount = 1;
        Trigger("Dying");
        DroneSounds.Play(ElemViewAniType.destroy, droneElem.prefabId);
    }

    public void DoRecover()
    {
        m_Animator.ResetToDefault();
        m_Animator.Play("MainUIDroneLive");
        RefreshHealthBar(1, 1);
    }

    void Show(BattleElement droneElem, string trigger, ElemViewAniType type)
    {
        RefreshHp(droneElem);
        Trigger(trigger);
        DroneSounds.Play(type, droneElem.prefabId);
    }

    void Trigger(string name) => m_Animator.Animator.SetTrigger(name);

    /// <summary>In seconds of the fight, which stands still while a guide explains something, and catches up when the player was away.</summary>
    float WaitLeft => m_World.Frame2Ms(m_SpawnFrame - m_World.FrameId) / 1000f;

    protected override void Update()
    {
        if (m_LeftWaitSec <= 0) return;
        m_LeftWaitSec = WaitLeft;
        m_TxtTime.Text = ((int)MathF.Max(0, m_LeftWaitSec)).ToString(CultureInfo.InvariantCulture);
        m_IconGray.FillAmount = MathF.Max(0, m_LeftWaitSec / m_TotalWaitSec);
    }
}
