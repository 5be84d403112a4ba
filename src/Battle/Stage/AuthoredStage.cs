using System.Text.Json;
using Kx.Battle;

/// <summary>
/// A stage as its file describes it: {"stage": general values, "settlement": the tree that ends it, "elements": [...], "makers": [...]}. An element
/// may have a "kind". Trees refer to an element by its "Name".
/// </summary>
public sealed class AuthoredStage
{
    /// <summary>The id of an element contains its side in the bits from this one up.</summary>
    const int SideBits = 24;

    public BTStageRoot Root { get; } = new();
    public List<BTElement> Elements { get; } = [];
    public List<BTElementMaker> Makers { get; } = [];

    readonly BTSettlement? m_Settlement;

    AuthoredStage(AuthoredValues values, JsonElement written)
    {
        if (written.TryGetProperty("stage", out var stage)) values.Fill(Root, stage);
        AddElements(values, written);
        if (written.TryGetProperty("makers", out var makers))
            foreach (var maker in makers.EnumerateArray()) Makers.Add(values.Filled(new BTElementMaker(), maker));
        if (written.TryGetProperty("settlement", out var settlement)) m_Settlement = new() { SettlementLogic = new AuthoredTree(values, settlement) };
    }

    public static AuthoredStage Load(string text, string file)
    {
        var values = new AuthoredValues(file);
        var stage = new AuthoredStage(values, AuthoredValues.Parse(text, file));
        foreach (var tree in stage.Trees()) tree?.Build(); // fails now if a tree names something unknown
        return stage;
    }

    /// <summary>Returns null if the stage doesn't say how it ends.</summary>
    public BattleStageConfig_Settlement? GetSettlement() => m_Settlement?.GetSettlement(Root);

    public List<BattleStageConfig_Maker> GetMakers(BattleModel world) => Makers.ConvertAll(maker => maker.GetMaker(world));

    public List<BattleStageConfig_Player> GetElements(BattleModel world)
    {
        List<BattleStageConfig_Player> configs = [];
        foreach (var element in Elements)
        {
            if (!element.Active) continue;
            var config = element.GetPlayerConfig(world);
            config.elemInsId = element.NodeInsId;
            configs.Add(config);
        }
        return configs;
    }

    /// <summary>Makes all elements before it reads their values, because these may refer to any element by name.</summary>
    void AddElements(AuthoredValues values, JsonElement written)
    {
        if (!written.TryGetProperty("elements", out var elements)) return;
        foreach (var text in elements.EnumerateArray())
        {
            var element = NewElement(values, text);
            if (text.TryGetProperty("Name", out var name) && !values.Elements.TryAdd(name.ToString(), element))
                throw values.Wrong($"there are two elements \"{name}\"");
            Elements.Add(element);
        }
        foreach (var (index, text) in elements.EnumerateArray().Index())
        {
            var element = Elements[index];
            values.Fill(element, text, "kind");
            element.NodeInsId = index + ((int)element.Side << SideBits);
        }
    }

    static BTElement NewElement(AuthoredValues values, JsonElement text)
    {
        string kind = text.TryGetProperty("kind", out var written) ? written.ToString() : nameof(BTElement);
        var type = typeof(BTElement).Assembly.GetType(kind);
        return type != null && type.IsAssignableTo(typeof(BTElement)) ? (BTElement)Activator.CreateInstance(type)!
            : throw values.Wrong($"there is no kind of element \"{kind}\"");
    }

    IEnumerable<AuthoredTree?> Trees() =>
        [m_Settlement?.SettlementLogic, .. Elements.SelectMany(e => new[] { e.PlayerLogic, e.DieLogic }), .. Makers.Select(m => m.SettlementLogic)];
}
