using System.Numerics;

/// <summary>
/// A fight in which both players stand still and do nothing by themselves. Keeps all records. Event buses and trees only log exceptions, so the test
/// also fails if an error was logged that it didn't take from <see cref="Errors"/>.
/// </summary>
sealed class Arena : IDisposable
{
    public BattleServices Services { get; } = GameContent.NewServices();
    public BattleModel World { get; }
    public List<BattleViewAction> Records { get; } = [];
    public Errors Errors { get; } = new();

    readonly Duel m_Duel;

    public Arena(Loadout? self = null, Loadout? other = null, Action<BattleStageConfig>? change = null, bool alive = false)
    {
        var stage = Duel.Stage(Services, 1, self ?? new(), other ?? new());
        if (!alive) stage.players.ForEach(Calm);
        change?.Invoke(stage);
        m_Duel = new(Services, stage) { OnRecords = Records.AddRange };
        World = m_Duel.World;
        m_Duel.Begin();
    }

    public BattleElement Self => World.GetPlayer(Duel.SelfId)!.elem;
    public BattleElement Other => World.GetPlayer(BattleStageConfig_Player.MachineUserId)!.elem;

    public static void Calm(BattleStageConfig_Player player)
    {
        player.player.enableAi = false;
        player.player.moveSpeed = 0;
        player.equips = null;
        player.logicBehaviorData = null;
    }

    public void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++) m_Duel.Step();
    }

    public void StepTo(int frame) => Step(frame - World.FrameId);

    public List<T> All<T>() where T : BattleViewAction => Records.OfType<T>().ToList();

    /// <summary>Returns "frame:value" for each record of this type.</summary>
    public string Told<T>(Func<T, object?> what) where T : BattleViewAction =>
        string.Join(' ', All<T>().Select(record => $"{record.frameId}:{what(record)}"));

    public void Use(BattleElement elem, int index, BattleElement? aimedAt = null) => World.AddInputAction(new BattleInputActionUseProp
    {
        elemInsId = elem.insId, propIndex = index, frameId = World.FrameId + 1,
        aimCenter = aimedAt == null ? default : new Vector3(aimedAt.transform3D.pos, 0),
    });

    /// <summary>Gives the element a buff whose record isn't in the tables.</summary>
    public BattleBuff Give(BattleElement elem, BattleBuffId kind, int duration = -1, float[]? effects = null, float[]? aiEffects = null,
        Action<TblFightBuff>? change = null)
    {
        var record = new TblFightBuff
        {
            serverId = ((int)kind).ToString(), logicId = (int)kind, type = BattlePropType.Buff, subType = BattlePropSubType.PositiveBuff,
            duration = duration,
            effectList = [.. effects ?? []], aiEffectList = [.. aiEffects ?? []],
        };
        change?.Invoke(record);
        var buff = BattleBuff.CreateBuff(World, record)!;
        elem.buffList.AddOne(World, elem, buff);
        return buff;
    }

    /// <summary>Hits the target with a prop. The target's defence then reduces the damage.</summary>
    public BattleViewActionElemOnBombHit Hit(BattleElement target, int damage, BattlePropType type = BattlePropType.ActiveProp)
    {
        var hit = new BattleViewActionElemOnBombHit
        {
            elemInsId = target.insId, damage = damage, srcType = BattleDamageSrcType.Prop, propType = type,
        };
        World.OnElementBeHitted(target == Self ? Other : Self, target, hit);
        return hit;
    }

    /// <summary>Fires a shot that hits the target, and plays the next logic frame.</summary>
    public BattleViewActionElemOnHitBullet Shoot(BattleElement shooter, BattleElement target,
        BattlePlayerHitPart part = BattlePlayerHitPart.Body, int projectiles = 1)
    {
        World.AddInputAction(new BattleInputActionShoot { elemInsId = shooter.insId, center = target.transform3D.BoundingBox.Center });
        var bullet = World.m_Bullets.Last(b => b.srcElemInsId == shooter.insId);
        bullet.state = BattleBullet.State.Damaged;
        bullet.hittedInfos = [.. Enumerable.Range(0, projectiles).Select(i => new BattleBulletHitted
        {
            hitElemInsId = target.insId, hitPart = part, projectileIndex = i,
        })];
        Step();
        return All<BattleViewActionElemOnHitBullet>().Last(record => record.srcElemInsId == shooter.insId);
    }

    public void Dispose()
    {
        m_Duel.Dispose();
        Errors.Dispose();
    }
}
