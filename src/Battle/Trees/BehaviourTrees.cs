using Kx.Battle;

/// <summary>
/// The trees of machine opponents, and those that end duels. They are the files of content's AiBehaviour folder. Each is read once.
/// </summary>
/// <param name="read">Returns a file's text by its name without extension, or null if there is no such file.</param>
public class BehaviourTrees(Func<string, string?> read)
{
    /// <summary>The behaviour of opponents that have no character of their own.</summary>
    const int CommonBehaviour = 2;

    readonly Dictionary<string, AuthoredTree?> m_Trees = [];

    public BTNode? CreateBehaviourNode(int bid)
    {
        if (bid == -1) return null;
        if (Find("B" + bid) is { } tree) return tree.Build();
        LogUtil.Instance?.Warn("FightAiModel.CreateBehaviour invalid behaviour id:", bid);
        return null;
    }

    /// <summary>
    /// Returns the behaviours of the opponent's character. An opponent without one gets the common behaviour and those of the props. A resumed fight
    /// gets the same behaviours.
    /// </summary>
    public BTNode OpponentLogic(TblAiPlayerData? character, IEnumerable<TblPropertyLevel?>? props)
    {
        var logic = new BTParallel();
        foreach (int bid in character != null ? character.behaviourId
            : [CommonBehaviour, .. (props ?? []).OfType<TblPropertyLevel>().Select(p => p.aiBehaviourId)])
            if (CreateBehaviourNode(bid) is { } node) logic.AddNode(node);
        return logic;
    }

    public BattleStageConfig_Settlement CreateSettlement(string name) =>
        new BTSettlement { SettlementLogic = Find(name)
            ?? throw new FileNotFoundException($"there is no settlement \"{name}\"") }.GetSettlement(null);

    AuthoredTree? Find(string name)
    {
        if (!m_Trees.TryGetValue(name, out var tree)) m_Trees.Add(name, tree = read(name) is { } text ? AuthoredTree.Load(text, name) : null);
        return tree;
    }
}
