namespace Kx.Battle;

public partial class BattleModel
{
    public List<BattleStageConfig_Player> MakePlayers => m_MakePlayers;

    public void AddPlayer(BattlePlayer player) => m_Players.Add(player);
    public void AddElement(BattleElement elem) => m_Elements.Add(elem);

    /// <summary>The element stays until <see cref="LateUpdate"/>.</summary>
    public void RemoveElement(BattleElement elem)
    {
        if (!m_DeElements.Contains(elem)) m_DeElements.Add(elem);
    }

    public void AddMaker(BattleElement maker) => m_Makers.Add(maker);
    public void RemoveMaker(BattleElement maker) => m_DeMakers.Add(maker);

    /// <summary>Queues an element that the spawner makes in its next step.</summary>
    public void AddMakePlayer(BattleStageConfig_Player config) => m_MakePlayers.Add(config);
    public void ClearMakePlayers() => m_MakePlayers.Clear();

    public void AddSettlemnt(BattleSettlement settlement) => m_Settlement = settlement;

    /// <summary>Keeps the bullets sorted by id, and those with the same id by shooter.</summary>
    public void AddBullet(BattleBullet bullet)
    {
        int at = m_Bullets.Count;
        while (at > 0 && m_Bullets[at - 1].CompareTo(bullet) > 0) at--;
        m_Bullets.Insert(at, bullet);
    }

    public BattlePlayer? GetPlayer(long userId)
    {
        foreach (var player in m_Players)
            if (player.userId == userId) return player;
        return null;
    }

    public BattleElement? GetElement(int insId)
    {
        foreach (var elem in m_Elements)
            if (elem.insId == insId) return elem;
        return null;
    }

    /// <summary>Needs the shooter too, because bullets of a player's gun and of the player's drones can have the same id.</summary>
    public BattleBullet? GetBullet(int srcElemInsId, int insId)
    {
        foreach (var bullet in m_Bullets)
            if (bullet.insId == insId && bullet.srcElemInsId == srcElemInsId) return bullet;
        return null;
    }

    public BattlePlayer? GetEnemyPlayer(int side)
    {
        foreach (var player in m_Players)
            if (player.side != side) return player;
        return null;
    }

    public BattleElement? GetEnemyElement(int side)
    {
        foreach (var elem in m_Elements)
            if (elem.side != side) return elem;
        return null;
    }

    public void ForeachElement(Action<BattleElement> fn)
    {
        foreach (var elem in m_Elements) fn(elem);
    }

    /// <summary>Stops at the first element for which the function returns true.</summary>
    public void ForeachEnemyElement(int side, Func<BattleElement, bool> fn)
    {
        foreach (var elem in m_Elements)
            if (elem.side != side && fn(elem)) return;
    }

    public bool IsSideAllDead(int side)
    {
        foreach (var elem in m_Elements)
            if (elem.side == side && elem.health.isAlive) return false;
        return true;
    }

    public int GetElementCount(int side) => m_ElemCountDict.GetValueOrDefault(side);

    public bool HasStageRuleTag(BattleRuleTag tag) => (StageConfig.ruleTag & (int)tag) != 0;
}
