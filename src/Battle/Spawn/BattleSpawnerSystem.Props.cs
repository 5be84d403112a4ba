/*
 * Builds the props of an element, both those in its slots and the native ones such as dodge.
 * CreatePropFromConfig joins the prop's general record with its level, TakeEffect adds times and
 * damage according to the subtype, and the times are then turned into logic frames.
 */
namespace Kx.Battle;

public partial class BattleSpawnerSystem
{
    /// <summary>Returns one entry for each slot. Props that the player hasn't unlocked yet are there, but locked.</summary>
    static List<BattleProperty?> NewCarryProps(BattleModel world, BattleElement elem, BattleStageConfig_Player config)
    {
        List<BattleProperty?> props = new(config.carryProps!.Count);
        for (int i = 0; i < config.carryProps.Count; i++)
        {
            var prop = CreatePropFromConfig(world, elem, i, config.carryProps[i]);
            // The lower of the two counts decides: with 3 props but only 2 slots unlocked, the
            // props from index 2 on are locked.
            if (prop != null && (i >= config.unlockPropCnt || i >= config.unlockPropSlotCnt)) prop.status = BattlePropStatus.Locked;
            props.Add(prop);
        }
        return props;
    }

    /// <summary>
    /// Returns null only for a null level, and then takes no id. The level's propId must be a
    /// number in text form, as it serves both as the key of the record and as the BattlePropId.
    /// </summary>
    public static BattleProperty? CreatePropFromConfig(BattleModel world, BattleElement elem, int useIndex, TblPropertyLevel? levelConf)
    {
        if (levelConf == null) return null;
        var prop = new BattleProperty
        {
            insId = world.AllocInsId(elem.side),
            propConf = world.Config.Need<TblPropertyData>(levelConf.propId),
            levelConf = levelConf,
            useIndex = useIndex,
            propId = (BattlePropId)int.Parse(levelConf.propId),
            leftCount = 1,
            effectList = levelConf.effectList,
            status = BattlePropStatus.Entering,
            useSumKey = levelConf.serverId,
        };
        // This has to come before the four conversions below, which read the milliseconds that it
        // fills in.
        TakeEffect(world, prop);
        prop.delayFrame = world.Ms2Frame(prop.delayDt);
        prop.lastFrame = world.Ms2Frame(prop.lastDt);
        prop.initCountDownFrame = world.Ms2Frame(prop.initCountDownDt);
        prop.countDownFrame = world.Ms2Frame(prop.countDownDt);
        return prop;
    }

    /// <summary>
    /// Takes times and damage from the prop's record in `barrageprop`, `bombprop` or `potionprop`. Other props act at once and have no cooldown.
    /// </summary>
    static void TakeEffect(BattleModel world, BattleProperty prop)
    {
        // A subtype that matches no case returns early, leaving effectConf and the times
        // untouched.
        PropEffect effect;
        switch (prop.propConf.subType)
        {
            case BattlePropSubType.BarrageProp:
                var barrage = Effect<TblBarrageProp>(world, prop);
                prop.lastDt = barrage.duration;
                // This is the total if each barrage hits once: a damage of 50 with formations of 3
                // and 5 barrages gives 400. A formation listed twice counts twice.
                prop.canDealDamage = barrage.damage * barrage.formationIdList.Sum(id => world.Config.Need<TblBarrageFormation>(id).amount);
                effect = barrage;
                break;
            case BattlePropSubType.BombProp:
                var bomb = Effect<TblBombProp>(world, prop);
                prop.delayDt = bomb.activeDelay;
                prop.affectRange = bomb.affectRange;
                prop.canDealDamage = bomb.damage;
                effect = bomb;
                break;
            case BattlePropSubType.NativeProp or BattlePropSubType.PotionProp:
                var potion = Effect<TblPotionProp>(world, prop);
                // A potion's record has no duration of its own here; it lasts as long as the buff
                // that it gives.
                prop.lastDt = world.Config.Need<TblFightBuff>(potion.buffId).duration;
                effect = potion;
                break;
            default: return;
        }
        prop.effectConf = effect;
        prop.initCountDownDt = effect.initCountDown;
        prop.countDownDt = effect.countDown;
    }

    /// <summary>
    /// The level's effectList must have a first entry, which is the id of the record in the table
    /// for T.
    /// </summary>
    static T Effect<T>(BattleModel world, BattleProperty prop) where T : class => world.Config.Need<T>((int)prop.effectList![0]);
}
