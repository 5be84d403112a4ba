namespace Kx.Battle;

/// <summary>
/// Anything that takes part in a fight: an avatar, a drone, a barrage, or something that belongs to a stage. It's made of parts, which the systems
/// read and write. Which parts it has decides what it can do.
/// </summary>
public class BattleElement
{
    public string name = "";

    /// <summary>Drones and barrages have the id of their owner.</summary>
    public long userId;
    public int side;
    public int insId;

    /// <summary>The id under which damage and healing are counted.</summary>
    public int sumInsId;
    public string nickName = "";
    public int prefabId = -1;
    public ElemLifeStep lifeStep = ElemLifeStep.PreSpawn;
    public List<int>? clothParts;
    public BattleElemType elemType;
    public BattleElemSubType elemSubType;
    public int armorLevel;
    public int tauntValue;
    public BattleHealth health = null!;
    public BattleTransform3D transform3D = null!;
    public BattleGameObject gameObject = null!;
    public BattleMovement? movement;
    public BattleMoveAssist moveAssist = null!;
    public BattleWeapon? weapon;
    public BattleElemDefense defense = null!;

    /// <summary>Null only for makers, the invisible elements that create others.</summary>
    public BattleInput input = null!;
    public BattleAi? ai;

    /// <summary>One entry for each slot, null if the slot is empty.</summary>
    public List<BattleProperty?>? carryProps;

    /// <summary>The props that every player has: 1000 is reloading by hand, 1001 is dodging.</summary>
    public Dictionary<int, BattleProperty>? nativeProps;
    public List<TblFightBuff>? initBuffs;
    public BattleBehaviorTree? behaviorTree;
    public BattleCollect? collect;
    public BattleBuffList buffList = null!;
    public EventNotice actionNotice = null!;

    /// <summary>Percent of a machine player's usual accuracy.</summary>
    public float shootAccuracyFactor = 100;
    public int nextUsePropFrame;
    public int hitbackDistance;
    public readonly int[] stateTags = new int[(int)ElemStateTag.Max];
    public float tauntValueFactor = 1;
    public int targetElemInsId = -1;

    /// <summary>How often machine players hit the element's head, body and limbs, as factors.</summary>
    public List<int>? bodyPartBeHitFactor;
    public string useSumKey = "";
    public int usePropTimes;

    /// <summary>The carried props come first.</summary>
    public IEnumerable<BattleProperty> AllProps =>
        (carryProps ?? []).OfType<BattleProperty>().Concat(nativeProps?.Values ?? Enumerable.Empty<BattleProperty>());

    public bool HasStateTag(ElemStateTag tag) => stateTags[(int)tag] > 0;

    public void ModifyStateTag(ElemStateTag tag, int delta) => stateTags[(int)tag] = Math.Max(0, stateTags[(int)tag] + delta);

    /// <summary>How much the element attracts machine players' fire. Grows when health is lost.</summary>
    public int CurrentTauntValue => (int)(float)((float)(tauntValueFactor * tauntValue) / (float)((float)health.cur / health.max));

    public void Fire(EventNoticeType type, BattleModel world, object record) => actionNotice.Fire(EventNames.Of(type), world, record);
}

/// <summary>Keeps the names of the event types, because ToString would allocate memory for each event.</summary>
static class EventNames
{
    static readonly string[] s_names = [.. Enum.GetValues<EventNoticeType>().Select(type => type.ToString())];

    public static string Of(EventNoticeType type) => s_names[(int)type];
}
