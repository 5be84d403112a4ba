namespace Kx.Battle;

/// <summary>The share of the damage that the defence of each body part prevents. Against props, the weakest part's defence counts.</summary>
public class BattleElemDefense(IConfigSource tables)
{
    struct Part
    {
        public float Value, BaseFactor, Factor;
    }

    Part m_Head, m_Body, m_Limbs;
    float m_PropDefense, m_PropDefFactor;

    public float GetPropDefense => m_PropDefense;

    public float GetPropDefFactor => m_PropDefFactor;

    public void SetDef(BattlePlayerHitPart part, float value)
    {
        var record = tables.Need<TblBodyPart>((int)part);
        float factor = (float)((float)(record.dfA * value) / (float)(record.dfK + value));
        ref var entry = ref Of(part);
        entry.Value = value;
        entry.BaseFactor = factor;
        // 0 means that no part has been set yet. So if the first part has no defence, the next one takes its place.
        if (m_PropDefense != 0 && value >= m_PropDefense) return;
        m_PropDefense = value;
        m_PropDefFactor = factor;
    }

    public float GetDef(BattlePlayerHitPart part) => IsPart(part) ? Of(part).Value : 0;

    public float GetDefBaseFactor(BattlePlayerHitPart part) => IsPart(part) ? Of(part).BaseFactor : 0;

    /// <summary>The share of the damage that buffs prevent.</summary>
    public float GetDefFactor(BattlePlayerHitPart part) => IsPart(part) ? Of(part).Factor : 0;

    /// <summary>None stands for all parts.</summary>
    public void ModifyDefFactor(float value, BattlePlayerHitPart part)
    {
        if (part is BattlePlayerHitPart.None or BattlePlayerHitPart.Head) m_Head.Factor += value;
        if (part is BattlePlayerHitPart.None or BattlePlayerHitPart.Body) m_Body.Factor += value;
        if (part is BattlePlayerHitPart.None or BattlePlayerHitPart.Limbs) m_Limbs.Factor += value;
    }

    static bool IsPart(BattlePlayerHitPart part) => part is BattlePlayerHitPart.Head or BattlePlayerHitPart.Body or BattlePlayerHitPart.Limbs;

    ref Part Of(BattlePlayerHitPart part)
    {
        if (part == BattlePlayerHitPart.Head) return ref m_Head;
        if (part == BattlePlayerHitPart.Body) return ref m_Body;
        return ref m_Limbs;
    }
}
