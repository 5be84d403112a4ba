using static Kx.Battle.BattleBuffId;

public class BuffTests
{
    /// <summary>Returns values of the holder that buffs change, as text to compare.</summary>
    static string State(BattleElement elem)
    {
        var shot = elem.weapon!.shot;
        return string.Create(System.Globalization.CultureInfo.InvariantCulture, $"""
            damage {shot.GetDamage(BattlePlayerHitPart.Head):0.##} {shot.GetDamage(BattlePlayerHitPart.Body):0.##} {shot.GetDamage(BattlePlayerHitPart.Limbs):0.##}
            speed {shot.AttackSpeed:0.##} {elem.weapon.reload!.finalSingleCostDt}
            defence {elem.defense.GetDefFactor(BattlePlayerHitPart.Head):0.##} {elem.defense.GetDefFactor(BattlePlayerHitPart.Body):0.##} {elem.defense.GetDefFactor(BattlePlayerHitPart.Limbs):0.##}
            tags {string.Join("", elem.stateTags)} aim {elem.weapon.aim!.directFactor:0} {elem.shootAccuracyFactor:0}
            """);
    }

    public static TheoryData<BattleBuffId, float[], string> SimpleKinds => new()
    {
        { Dodge, [], "tags 00110" },
        { Hiding, [], "tags 11111" },
        { AttackUp, [0.5f], "damage 15 15 15" },
        { AddGunAttack, [1001001, 0.2f], "damage 12 12 12" },
        { AddGunAttack, [1002001, 0.2f], "damage 10 10 10" },
        { AddGunAttackByPart, [1200001, 0.3f], "damage 13 10 10" },
        { AddGunAttackBody, [0.1f], "damage 10 11 11" },
        { AddGunDefense, [0.25f], "defence 0.25 0.25 0.25" },
        { AddGunDefenseByPart, [1200003, 0.25f], "defence 0 0 0.25" },
        { AddGunDefenseBody, [0.25f], "defence 0 0.25 0.25" },
        { AttackSpdUp, [1], "speed 2 100" },
        { AddGunReloadSpeed, [1], "speed 1 100" },
        { Dizzy, [], "aim -1 35" },
        { BrawlAddHpMax, [], "damage 10 10 10" },
    };

    [Theory, MemberData(nameof(SimpleKinds))]
    public void SimpleKindsChangeOneThingAndTakeItBack(BattleBuffId kind, float[] effects, string changed)
    {
        using var arena = new Arena(new() { Gun = 1001001 }, change: stage =>
        {
            stage.players[0].weapon!.baseDamage = 10;
            stage.players[0].weapon!.reloadSingleDt = 200;
        });
        string before = State(arena.Self);
        arena.Give(arena.Self, kind, 100, effects, [-65]);
        Assert.Contains(changed, State(arena.Self));
        arena.Give(arena.Self, kind, 200, effects, [-65]);
        arena.Step(2);
        Assert.Contains(kind == Dizzy ? "aim 1 35" : changed, State(arena.Self));
        arena.Step(2);
        Assert.Equal(before, State(arena.Self));
        Assert.Empty(arena.Self.buffList.buffs);
    }

    [Fact]
    public void TimesAndRecords()
    {
        using var arena = new Arena();
        arena.Give(arena.Self, Dodge, 150);
        arena.Give(arena.Self, AttackUp, 0, [1]);
        arena.Give(arena.Self, Hiding, -1, change: record => record.type = BattlePropType.BrawlBuff);
        arena.Step(5);
        Assert.Equal("0:Added Dodge 0:Added AttackUp 1:Removed AttackUp 3:Removed Dodge",
            arena.Told<BattleViewActionElemBuffEvent>(r => $"{r.buffEvent} {r.buffLogicId}"));
        Assert.Equal([Hiding], arena.Self.buffList.buffs.Select(buff => buff.BuffLogicId));
    }

    [Fact]
    public void ANewcomerDisplacesItsRivals()
    {
        using var arena = new Arena();
        arena.Give(arena.Self, AttackUp, effects: [1], change: record => record.mutexType = 7);
        arena.Give(arena.Self, AddGunDefense, effects: [0.5f]);
        arena.Give(arena.Self, AttackSpdUp, effects: [1], change: record => record.mutexType = 7);
        Assert.Equal([BuffRemoveType.BeMutexed, BuffRemoveType.None, BuffRemoveType.None], arena.Self.buffList.buffs.Select(buff => buff.RemoveType));
        arena.Step();
        Assert.Equal(2, arena.Self.buffList.buffs.Count);
    }

    [Fact]
    public void BadBuffsSlideOffTheImmune()
    {
        using var arena = new Arena();
        void Blind_() => arena.Give(arena.Self, Blind, 1000, aiEffects: [-60], change: record => record.subType = BattlePropSubType.NegativeBuff);
        arena.Give(arena.Self, Dodge, 100);
        Blind_();
        Assert.Single(arena.Self.buffList.buffs);
        arena.Step(2);
        Blind_();
        arena.Step(20);
        Assert.Equal(1000, arena.World.GetPlayer(Duel.SelfId)!.debuffLastMis);
    }

    [Fact]
    public void APotionIsSpiltByAnActivePropOnly()
    {
        using var arena = new Arena(new() { Props = [1100044] });
        arena.StepTo(250);
        arena.Use(arena.Self, 0);
        arena.Step();
        var potion = Assert.Single(arena.Self.buffList.buffs);
        arena.Hit(arena.Self, 1, BattlePropType.Prop);
        Assert.Equal(BuffRemoveType.None, potion.RemoveType);
        arena.Self.ModifyStateTag(ElemStateTag.ImmuneDamage, 1);
        arena.Hit(arena.Self, 1);
        Assert.Equal(BuffRemoveType.None, potion.RemoveType);
        arena.Self.ModifyStateTag(ElemStateTag.ImmuneDamage, -1);
        arena.Hit(arena.Self, 1);
        Assert.Equal(BuffRemoveType.Interrupt, potion.RemoveType);
    }

    [Fact]
    public void HealingGivesAllItsPartsOnlyToTheEnd()
    {
        using var arena = new Arena(change: stage => stage.players.ForEach(player => (player.maxHealth, player.curHealth) = (1000, 100)));
        void Heal(BattleElement elem) => arena.Give(elem, HealOverTime, 5000, [0.1f], change: record => record.interval = 1000);
        Heal(arena.Self);
        Heal(arena.Other);
        arena.Step(50);
        Assert.Equal(400, arena.Self.health.cur);
        arena.Other.buffList.buffs[0].BeInterrupt(arena.World);
        arena.Step(60);
        Assert.Equal((700, 400), (arena.Self.health.cur, arena.Other.health.cur));
        Assert.Equal(600, arena.World.EntitySum.GetAmount(SumType.Heal, arena.Self.sumInsId));
    }

    [Fact]
    public void BulletsMayLeaveABuff()
    {
        using var arena = new Arena();
        arena.Give(arena.Self, AttackAddDebuff, effects: [100, 5200401]);
        arena.Shoot(arena.Self, arena.Other);
        Assert.Equal(Blind, Assert.Single(arena.Other.buffList.buffs).BuffLogicId);
    }

    [Fact]
    public void ASecondFlashKeepsTheDrift()
    {
        using var arena = new Arena(change: stage => stage.players.ForEach(player => player.player.moveSpeed = 100));
        float start = arena.Self.transform3D.pos3d.X;
        arena.Give(arena.Self, Blind, 1000, aiEffects: [-60]);
        arena.Step(10);
        float drift = arena.Self.transform3D.pos3d.X - start;
        Assert.NotEqual(0, drift);
        arena.Give(arena.Self, Blind, 2000, aiEffects: [-60]);
        Assert.Equal(-20, arena.Self.shootAccuracyFactor);
        arena.Step(15);
        Assert.Equal(Math.Sign(drift), Math.Sign(arena.Self.transform3D.pos3d.X - start - drift));
        arena.Step(40);
        Assert.Null(arena.Self.movement!.ruleOverride);
        Assert.Equal(100, arena.Self.shootAccuracyFactor);
    }

    [Fact]
    public void AnAuraLastsAsLongAsItsHolder()
    {
        using var arena = new Arena(new() { Drones = [1100048] });
        arena.StepTo(200);
        var drone = arena.World.m_Elements.Single(elem => elem.elemType == BattleElemType.Drone);
        Assert.True(arena.Self.weapon!.shot.AttackSpeed > 1);
        arena.Shoot(arena.Other, drone, projectiles: 20);
        arena.Step(2);
        Assert.Equal(1, arena.Self.weapon.shot.AttackSpeed, 5);
    }

    [Fact]
    public void UsedObjectsAreAsGoodAsNew()
    {
        using var arena = new Arena();
        var first = (BattleBuffAttackSpdUp)arena.Give(arena.Self, AttackSpdUp, 0, [3]);
        arena.Step();
        var second = arena.Give(arena.Self, AttackSpdUp, effects: [0.5f]);
        Assert.Same(first, second);
        Assert.Equal(1.5f, arena.Self.weapon!.shot.AttackSpeed);
    }

    [Fact]
    public void AnUnknownKindIsNamed()
    {
        using var arena = new Arena();
        Assert.Null(BattleBuff.CreateBuff(arena.World, new TblFightBuff { serverId = "1", logicId = 4711 }));
        Assert.Null(BattleBuff.CreateBuff(arena.World, (int)Reload));
        Assert.Contains("4711", arena.Errors.Take());
    }
}
