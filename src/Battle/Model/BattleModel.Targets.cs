/*
 * Answers which elements are near another one or count as its targets. All queries walk m_Elements
 * and keep its order, so their results come roughly nearest in depth first. The target queries end
 * in IsTarget, which decides by owner and element type. The overloads without a list parameter
 * make a new list and pass it to those that fill one.
 */
namespace Kx.Battle;

public partial class BattleModel
{
    /// <summary>Returns the living elements within this many centimetres, the element itself included. Depth doesn't count.</summary>
    public List<BattleElement> FindElementsNearBy(BattleElement elem, float range)
    {
        List<BattleElement> found = [];
        var from = elem.transform3D.pos3d;
        foreach (var other in m_Elements)
        {
            var at = other.transform3D.pos3d;
            float dx = at.X - from.X, dy = at.Y - from.Y;
            // The limit is inclusive: offsets of 30 and 40 give a distance of 50, which is within
            // a range of 50. The casts round each product to a float before the sum, so that no
            // device fuses the steps and gets other bits.
            if (other.health.isAlive && MathF.Sqrt((float)(dx * dx) + (float)(dy * dy)) <= range) found.Add(other);
        }
        return found;
    }

    public List<BattleElement> GetTargetElemsWithPriority(BattleElement srcElem, BattleTargetType targetType)
    {
        List<BattleElement> found = [];
        GetTargetElemsWithPriority(srcElem, targetType, found);
        return found;
    }

    /// <summary>Adds only living elements that are in play.</summary>
    public void GetTargetElemsWithPriority(BattleElement srcElem, BattleTargetType targetType, List<BattleElement> list)
    {
        // The check for life is needed because a dead element stays in m_Elements until
        // LateUpdate.
        foreach (var elem in m_Elements)
            if (elem.health.isAlive && elem.gameObject.Active && IsTarget(srcElem, elem, targetType)) list.Add(elem);
    }

    /// <summary>Adds only the targets of the first type that has any.</summary>
    public void GetTargetElemsWithPriorityList(BattleElement srcElem, List<BattleTargetType> targetTypes, List<BattleElement> list)
    {
        // The list must come in empty, or nothing is added. With EnemyDrone before EnemyPlayer,
        // players are added only if no enemy drone qualifies.
        for (int i = 0; i < targetTypes.Count && list.Count == 0; i++) GetTargetElemsWithPriority(srcElem, targetTypes[i], list);
    }

    public List<BattleElement> GetTargetElemsWithPriorityList(BattleElement srcElem, List<BattleTargetType> targetTypes)
    {
        List<BattleElement> found = [];
        GetTargetElemsWithPriorityList(srcElem, targetTypes, found);
        return found;
    }

    /// <summary>Compares the user ids, because drones and barrages have the id of their owner.</summary>
    static bool IsTarget(BattleElement source, BattleElement elem, BattleTargetType type)
    {
        // True for the source itself too, so SelfAll includes it and only SelfAllExceptCaster
        // leaves it out.
        bool own = elem.userId == source.userId;
        return type switch
        {
            BattleTargetType.SelfPlayer => own && elem.elemType == BattleElemType.Player,
            BattleTargetType.SelfDrone => own && elem.elemType == BattleElemType.Drone,
            BattleTargetType.SelfBarrage => own && elem.elemType == BattleElemType.Barrage,
            BattleTargetType.EnemyPlayer => !own && elem.elemType == BattleElemType.Player,
            BattleTargetType.EnemyBarrage => !own && elem.elemType == BattleElemType.Barrage,
            BattleTargetType.EnemyDrone => !own && elem.elemType == BattleElemType.Drone,
            BattleTargetType.SelfAll => own,
            BattleTargetType.EnemyAll => !own,
            BattleTargetType.Caster or BattleTargetType.Host => elem == source,
            BattleTargetType.SelfAllExceptCaster => own && elem != source,
            _ => false,
        };
    }
}
