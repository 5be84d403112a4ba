/// <summary>Shows the player's own buffs: effects over the screen, the gun's glow, icons. Buffs of one kind share most of these.</summary>
public sealed class BattleViewHandlerSelfBuffEvent
{
    readonly CountMap<BattleBuffId> m_BuffCountMap = new();
    readonly Dictionary<BattleBuffId, SceneObject> m_BuffObjMap = [];

    /// <summary>Effects that buffs of one kind don't share, by the buff's instance id.</summary>
    readonly Dictionary<int, SceneObject> m_BuffOverlayObjMap = [];

    public void HandleViewAction(BattleWorldView worldView, BattleViewActionElemBuffEvent actBuff)
    {
        var kind = actBuff.buffLogicId;
        if (actBuff.buffEvent == BuffEventType.Added)
        {
            int count = m_BuffCountMap.Add(kind, 1);
            ShowEffect(worldView, actBuff, count);
            if (count <= 1) worldView.MainUi.OrNull()?.AddBuffIcon(kind);
        }
        else if (actBuff.buffEvent == BuffEventType.Removed)
        {
            int count = m_BuffCountMap.Sub(kind, 1);
            RemoveEffect(worldView, actBuff, count);
            if (count < 1) worldView.MainUi.OrNull()?.RemoveBuffIcon(kind);
        }
    }

    static string? EffectOf(BattleViewActionElemBuffEvent actBuff) => actBuff.buffLogicId switch
    {
        BattleBuffId.Dodge => "Props/Dodge/DodgeScreen",
        BattleBuffId.HealOverTime => "Props/Medicine/Medicine",
        BattleBuffId.AttackUp => "Props/AtkUp/AtkUp",
        BattleBuffId.Dizzy => "Props/Dizzy/Dizzy",
        BattleBuffId.AttackSpdUp => "Props/AtkSpeedUp/AtkSpeedUp",
        BattleBuffId.Blind => $"FX/Prefab/Scene_eff/{ConfigOf(actBuff)?.prefabId}",
        BattleBuffId.AddGunDefense when !IsPick(actBuff) => "Props/Umbrella/Umbrella",
        _ => null,
    };

    /// <summary>
    /// Whether the buff was chosen before a brawl's round. Such a buff lasts for the whole fight, so no umbrella is shown even if it protects its
    /// holder.
    /// </summary>
    internal static bool IsPick(BattleViewActionElemBuffEvent actBuff) => ConfigOf(actBuff) is not { duration: > 0 };

    static TblFightBuff? ConfigOf(BattleViewActionElemBuffEvent actBuff) => App.GameConfigManager.GetConfigValue<TblFightBuff>(actBuff.buffId);

    /// <summary>Shakes the player's umbrella, if he has one, when bullets have hit him.</summary>
    public void CatchBullets(BattleWorldView worldView, BattleViewActionElemOnHitBullet hit)
    {
        if (worldView.SelfElemData is not { } own) return;
        foreach (var effect in m_BuffOverlayObjMap.Values) effect.GetComponent<BattleUmbrella>()?.Catch(own, hit);
    }

    void ShowEffect(BattleWorldView worldView, BattleViewActionElemBuffEvent actBuff, int count)
    {
        var gun = worldView.WeaponView.OrNull();
        if (actBuff.buffLogicId == BattleBuffId.Dodge)
        {
            gun?.ShowHologram();
            worldView.ShakeRig("OnDodge");
        }
        else if (actBuff.buffLogicId == BattleBuffId.AttackUp) gun?.GunGlowShow(BattleWeaponView.GunGlowType.Red);
        else if (actBuff.buffLogicId == BattleBuffId.AttackSpdUp) gun?.GunGlowShow(BattleWeaponView.GunGlowType.Orange);
        if (EffectOf(actBuff) is not { } name)
        {
            App.AudioPlayer.PlaySound("duel_buff_on.ogg");
            return;
        }
        bool overlay = actBuff.buffLogicId is BattleBuffId.Blind or BattleBuffId.AddGunDefense;
        SceneObject? effect = null;
        if (!overlay && count > 1) m_BuffObjMap.TryGetValue(actBuff.buffLogicId, out effect);
        else if ((effect = BattleEffect.Show($"{Assets.Root}{name}.prefab", App.GameUIManager.BgFXLayer)) != null)
        {
            if (overlay) m_BuffOverlayObjMap[actBuff.buffInsId] = effect;
            else m_BuffObjMap[actBuff.buffLogicId] = effect;
        }
        effect?.GetComponent<QOAnimator>()?.Play("Start");
        effect.PlaySound();
    }

    void RemoveEffect(BattleWorldView worldView, BattleViewActionElemBuffEvent actBuff, int count)
    {
        var gun = worldView.WeaponView.OrNull();
        if (actBuff.buffLogicId == BattleBuffId.Dodge) gun?.HideHologram();
        else if (actBuff.buffLogicId == BattleBuffId.AttackUp) gun?.GunGlowHide(BattleWeaponView.GunGlowType.Red);
        else if (actBuff.buffLogicId == BattleBuffId.AttackSpdUp) gun?.GunGlowHide(BattleWeaponView.GunGlowType.Orange);
        if (m_BuffOverlayObjMap.Remove(actBuff.buffInsId, out var overlay)) End(overlay);
        else if (count < 1 && m_BuffObjMap.Remove(actBuff.buffLogicId, out var shared)) End(shared);
    }

    static void End(SceneObject effect)
    {
        if (effect.GetComponent<QOAnimator>() != null) effect.PlayOnce("End");
        else effect.Recycle();
    }

    public void Clear(BattleWorldView worldView)
    {
        foreach (var effect in m_BuffObjMap.Values.Concat(m_BuffOverlayObjMap.Values)) effect.Recycle();
        m_BuffObjMap.Clear();
        m_BuffOverlayObjMap.Clear();
        m_BuffCountMap.Clear();
        worldView.WeaponView.OrNull()?.GunGlowClear();
    }
}

/// <summary>Shows the buffs of all elements except the player, on their views.</summary>
public sealed class BattleViewHandlerEnemyBuffEvent
{
    const string Bin = Assets.Root + "Props/Hiding/EnemyHiding.prefab";

    /// <summary>Seconds until the dustbin has come down or burst, and the width of a figure that it fits in full size.</summary>
    const float BinFalls = 0.22f, BinBursts = 0.12f, BinWidth = 260;

    public void HandleViewAction(BattleWorldView worldView, BattleViewActionElemBuffEvent actBuff)
    {
        bool added = actBuff.buffEvent == BuffEventType.Added, removed = actBuff.buffEvent == BuffEventType.Removed;
        if (added && !worldView.IsCatchingUp && actBuff.elemInsId == worldView.World.EnemyPlayerElemInsId && !IsDronesHelp(worldView, actBuff))
            worldView.MainUi.OrNull()?.EnemyStatusFloatTip(actBuff.buffLogicId);
        if (worldView.TargetLayer.FindTargetView(actBuff.elemInsId) is not { } view) return;
        if (actBuff.buffLogicId == BattleBuffId.Hiding)
        {
            if (added) DropBin(worldView, view, "Start", BinFalls);
            else if (removed && !view.PlayerData.HasStateTag(ElemStateTag.Invisible)) DropBin(worldView, view, "End", BinBursts);
            return;
        }
        if (added && (actBuff.buffLogicId != BattleBuffId.AddGunDefense || !BattleViewHandlerSelfBuffEvent.IsPick(actBuff))) view.AddEffectObj(actBuff.buffLogicId);
        else if (removed) view.RemoveEffectObj(actBuff.buffLogicId);
        view.HandleBuffEvent(worldView, actBuff);
    }

    /// <summary>
    /// Whether the buff lasts as long as the drone that gives it. There is no tip about it, because tips say that the opponent has used a skill.
    /// </summary>
    static bool IsDronesHelp(BattleWorldView worldView, BattleViewActionElemBuffEvent actBuff) =>
        worldView.World.GetElement(actBuff.elemInsId)?.buffList.buffs.Find(buff => buff.InsId == actBuff.buffInsId) is { IsEndless: true };

    /// <summary>
    /// Shows the dustbin in which an element hides: it comes down and the element is invisible, or it bursts and the element is back.
    /// </summary>
    static void DropBin(BattleWorldView worldView, BattleTargetView view, string state, float seconds)
    {
        var bin = BattleEffect.Show(Bin, view.Transform);
        if (bin != null) bin.Transform.LocalScale = new(view.m_Width / BinWidth);
        bin.PlayOnce(state);
        bin.PlaySound();
        int insId = view.elemInsId;
        App.TimeManager.OnceTimer(seconds, () =>
        {
            if (worldView.TargetLayer.FindTargetView(insId) != view) return;   // the view may be back in its pool
            bool hides = view.PlayerData.HasStateTag(ElemStateTag.Invisible);
            LogUtil.Instance?.Log(hides ? "SetInvisible" : "SetVisible");
            if (hides) view.SetInvisible();
            else view.SetVisible();
        });
    }
}
