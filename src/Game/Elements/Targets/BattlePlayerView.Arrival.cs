/// <summary>
/// How the opponent arrives: a flash of light, a white figure, and then he himself. Also how he lights up when he is hit, and his hologram while he
/// dodges.
/// </summary>
public sealed partial class BattlePlayerView
{
    const string LightTemplate = Assets.Root + "Prefabs/Battle/Effect/EnemyLightSpawn.prefab";

    /// <summary>Shows the hologram while the opponent dodges.</summary>
    public SceneObject? m_RenderTarget;

    /// <summary>Shows the opponent's arrival. Called before his element takes part in the fight.</summary>
    public void PlaySpawn()
    {
        m_SettleShow = false;
        if (m_SpineFade != null) return;
        SetAlpha(0);
        SetOverlay(1);
        m_Shadow.OrNull()?.Object.SetActive(false);
        App.AudioPlayer.PlaySound("duel_enemy_showup.ogg", "");
        ShowLight();
        Object.SetActive(false);
        After(0.066f, () =>
        {
            Object.SetActive(true);
            Idle(0);
            StartFade().FadeIn(() => StartFade().FadeWhite(DropFade, 0.2f, Curve.Lines((0, 0.6f), (1, 0))), 0.2f, null);
        });
        After(0.13f, () => m_Shadow.OrNull()?.Object.SetActive(true));
    }

    void ShowLight()
    {
        if (App.NodePool.Create(LightTemplate) is not { } light) return;
        light.Transform.SetParent(Transform.Parent);
        light.Transform.Position = Transform.Position;
        light.GetOrAddComponent<QOTargetPosition>().SetTarget(Transform);   // the light follows the opponent, who may walk off at once
        light.GetComponentInChildren<QOAnimator>(includeInactive: true)?.PlayAndRecycle("EnemyLightSpawn");
    }

    readonly OneAtATime m_Flash = new(0.4f);

    /// <summary>Lights the opponent up for a moment when he is hit.</summary>
    void Flash()
    {
        const float start = 0.7f, seconds = 0.05f;
        if (m_SpineFade != null || !m_Flash.MayShow()) return;
        SetOverlay(start);
        StartFade().FadeWhite(DropFade, seconds, Curve.Lines((0, start), (1, 0)));
    }

    public override void AddEffectObj(BattleBuffId buffId)
    {
        base.AddEffectObj(buffId);
        if (buffId == BattleBuffId.Dodge && BuffCount(buffId) <= 1) ShowDodge();
    }

    public override void RemoveEffectObj(BattleBuffId buffId)
    {
        base.RemoveEffectObj(buffId);
        if (buffId == BattleBuffId.Dodge && BuffCount(buffId) < 1) HideDodge();
    }

    public override void ClearEffectObj(Action<BattleBuffId>? callback, bool Ani)
    {
        if (BuffCount(BattleBuffId.Dodge) > 0) HideDodgeImmediately();
        base.ClearEffectObj(null, false);
    }

    PlayerHologram? Hologram => m_RenderTarget?.GetComponent<PlayerHologram>();

    public void ShowDodge()
    {
        if (m_RenderTarget == null) return;
        m_RenderTarget.SetActive(true);
        Hologram?.FadeIn();
    }

    public void HideDodge() => Hologram?.FadeOut(null);

    public void HideDodgeImmediately()
    {
        if (m_RenderTarget is { ActiveSelf: true }) Hologram?.FadeOutImmediately(null);
    }
}
