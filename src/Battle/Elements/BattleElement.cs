namespace Kx.Battle;

/// <summary>
/// Whoever takes part in a fight: players, drones, barrages, makers of a stage. A bag of parts that the systems read and write; which parts
/// there are decides what the element can do.
/// </summary>
public class BattleElement
{
    public string name = "";

    /// <summary>Drones and barrages carry their owner's.</summary>
    public long userId;
    public int side;
    public int insId;

    /// <summary>What its damage and healing count under.</summary>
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

    /// <summary>Makers have none.</summary>
    public BattleInput input = null!;
    public BattleAi? ai;

    /// <summary>By slot; a slot may be empty.</summary>
    public List<BattleProperty?>? carryProps;

    /// <summary>What everybody has: 1000 reload by hand, 1001 dodge.</summary>
    public Dictionary<int, BattleProperty>? nativeProps;
    public List<TblFightBuff>? initBuffs;
    public BattleBehaviorTree? behaviorTree;
    public BattleCollect? collect;
    public BattleBuffList buffList = null!;
    public EventNotice actionNotice = null!;

    /// <summary>Percent of the machine's accuracy.</summary>
    public float shootAccuracyFactor = 100;
    public int nextUsePropFrame;
    public int hitbackDistance;
    public readonly int[] stateTags = new int[(int)ElemStateTag.Max];
    public float tauntValueFactor = 1;
    public int targetElemInsId = -1;

    /// <summary>Head, body, limbs: how machines share out their hits.</summary>
    public List<int>? bodyPartBeHitFactor;
    public string useSumKey = "";
    public int usePropTimes;

    /// <summary>Carried ones first.</summary>
    public IEnumerable<BattleProperty> AllProps =>
        (carryProps ?? []).OfType<BattleProperty>().Concat(nativeProps?.Values ?? Enumerable.Empty<BattleProperty>());

    public bool HasStateTag(ElemStateTag tag) => stateTags[(int)tag] > 0;

    public void ModifyStateTag(ElemStateTag tag, int delta) => stateTags[(int)tag] = Math.Max(0, stateTags[(int)tag] + delta);

    /// <summary>The less health is left, the more fire it draws.</summary>
    public int CurrentTauntValue => (int)(float)((float)(tauntValueFactor * tauntValue) / (float)((float)health.cur / health.max));

    public void Fire(EventNoticeType type, BattleModel world, object record) => actionNotice.Fire(EventNames.Of(type), world, record);
}

/// <summary>The members' names, without making a new text for each event.</summary>
static class EventNames
{
    static readonly string[] s_names = [.. Enum.GetValues<EventNoticeType>().Select(type => type.ToString())];

    public static string Of(EventNoticeType type) => s_names[(int)type];
}
