using System.Numerics;

namespace Kx.Battle;

/// <summary>
/// Launches formations of barrages (flyers), one barrage of each formation at a time. A few random ones have more health and a larger explosion.
/// </summary>
public class BattlePropInsBarrage : BattlePropInstance
{
    /// <summary>
    /// At most this many random numbers are drawn for each stronger barrage, because the fight's generator can repeat a few numbers for ever.
    /// </summary>
    const int DrawsPerSpecial = 32;

    bool m_FirstUpdate = true;
    TblBarrageProp m_BarragePropConf = null!;
    readonly List<BattleBarrage> m_Barrages = [];
    readonly List<int> m_SpecialIndeices = [];
    int m_SpawnCount, m_StartFrameId;

    public override bool AffectRange => true;

    public override void OnEnter() => m_BarragePropConf = (TblBarrageProp)propData.effectConf!;

    public override void Update(BattleModel world)
    {
        if (m_FirstUpdate) Init(world);
        Spawn(world);
    }

    void Init(BattleModel world)
    {
        m_FirstUpdate = false;
        m_StartFrameId = world.FrameId;
        int sum = 0;
        foreach (int id in m_BarragePropConf.formationIdList)
        {
            var barrage = BattleBarrage.Create(world, world.Config.Need<TblBarrageFormation>(id));
            m_Barrages.Add(barrage);
            sum += barrage.amount;
        }
        var range = world.CommonConfig.specailBarrageRange;
        ChooseSpecials(world, Math.Min(sum, world.Random.NextInt(range[0], range[1] + 1)), sum);
    }

    void ChooseSpecials(BattleModel world, int count, int sum)
    {
        if (count < sum)
            for (int draw = 0; draw < DrawsPerSpecial * count && m_SpecialIndeices.Count < count; draw++)
                if (world.Random.NextInt(0, sum) is var index && !m_SpecialIndeices.Contains(index)) m_SpecialIndeices.Add(index);
        for (int index = 0; m_SpecialIndeices.Count < count; index++)
            if (!m_SpecialIndeices.Contains(index)) m_SpecialIndeices.Add(index);
    }

    void Spawn(BattleModel world)
    {
        int elapsed = world.FrameId - m_StartFrameId;
        if (m_Barrages.Count == 0) IsEnd = true;
        for (int i = 0; i < m_Barrages.Count; i++)
        {
            var barrage = m_Barrages[i];
            if (barrage.spawnCount >= barrage.amount)
            {
                m_Barrages.RemoveAt(i);
                return; // the other formations go on in the next frame
            }
            if (barrage.spawnGapFrame != 0 && (elapsed % barrage.spawnGapFrame != 0 || barrage.spawnedFrame.Contains(elapsed))) continue;
            var offset = new Vector2(barrage.xOffset * barrage.spawnCount, barrage.yOffset * barrage.spawnCount);
            barrage.spawnedFrame.Add(elapsed);
            SpawnOne(world, barrage, offset, m_SpecialIndeices.Contains(m_SpawnCount));
        }
    }

    void SpawnOne(BattleModel world, BattleBarrage barrage, Vector2 offset, bool isSpecial)
    {
        barrage.spawnCount++;
        barrage.sumInsId = propData.insId;
        m_SpawnCount++;
        if (world.GetPlayer(srcTrace.userId) is { } player)
            world.m_SpawnerSystem.CreateBarrageFromConfig(world, player, propData.propConf, m_BarragePropConf, barrage, offset, isSpecial);
    }
}
