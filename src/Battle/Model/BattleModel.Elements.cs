using System.Numerics;

namespace Kx.Battle;

/// <summary>The methods that the systems call when an element appears, moves or is warned of a bomb.</summary>
public partial class BattleModel
{
    const int FramesBetweenSorts = 5;

    /// <summary>Brings an element into play, with the buffs that it starts with.</summary>
    public void OnElementSpawn(BattleViewActionPlayerSpawn actSpawn)
    {
        var elem = actSpawn.element;
        if (elem.lifeStep == ElemLifeStep.WaitSpawn && !m_Elements.Contains(elem)) m_Elements.Add(elem);
        m_ElemCountDict[elem.side] = GetElementCount(elem.side) + 1;
        AddViewAction(actSpawn);
        elem.lifeStep = ElemLifeStep.Live;
        elem.gameObject.SetActive(this, true);
        if (elem.initBuffs != null)
            foreach (var buff in elem.initBuffs) elem.buffList.AddOne(this, elem, BattleBuff.CreateBuff(this, buff));
        LastElemZChangedFrame = FrameId;
        LastElemZResortFrame = 0;
    }

    public void OnElementStartMove(BattleElement elem) => AddViewAction(new BattleViewActionElemMove { elemInsId = elem.insId });

    public void OnElementMoved(BattleElement elem, Vector3 delta3d)
    {
        if (delta3d.Z != 0) LastElemZChangedFrame = FrameId;
    }

    public void SufferWarning(BattleElement onHitElem, BattleProperty prop, int warningDt) =>
        AddViewAction(new BattleViewActionPropSufferWarning { elemInsId = onHitElem.insId, propConfigId = prop.propId, warningDt = warningDt });

    public void CheckSortElementsByZ()
    {
        if (LastElemZChangedFrame <= LastElemZResortFrame || FrameId <= LastElemZResortFrame + FramesBetweenSorts) return;
        SortByDepth(m_Elements);
        LastElemZResortFrame = FrameId;
    }

    /// <summary>This sort is stable, because every device must keep elements at the same depth in the same order.</summary>
    static void SortByDepth(List<BattleElement> elements)
    {
        for (int i = 1; i < elements.Count; i++)
        {
            var elem = elements[i];
            int at = i;
            for (; at > 0 && elements[at - 1].transform3D.pos3d.Z > elem.transform3D.pos3d.Z; at--) elements[at] = elements[at - 1];
            elements[at] = elem;
        }
    }
}
