using System.Text.Json;

/// <summary>
/// A behaviour tree as its file describes it: {"node": class, values that differ from the class's own, "children": [...]}. Nodes keep state, so each
/// use needs a new tree.
/// </summary>
public sealed class AuthoredTree
{
    /// <summary>All node classes that a file can name.</summary>
    static readonly Dictionary<string, Type> s_Nodes = new[] { typeof(AuthoredTree), typeof(BTNode) }
        .SelectMany(known => known.Assembly.GetTypes())
        .Where(type => type.IsSubclassOf(typeof(BTNode)) && !type.IsAbstract && type.GetConstructor([]) != null)
        .ToDictionary(type => type.Name);

    readonly AuthoredValues m_Values;
    readonly JsonElement m_Root;

    internal AuthoredTree(AuthoredValues values, JsonElement root)
    {
        m_Values = values;
        m_Root = root;
    }

    /// <summary>Loads a file with one tree, its "root". The file's "does" explains to authors what the tree is for.</summary>
    public static AuthoredTree Load(string text, string file)
    {
        var values = new AuthoredValues(file);
        if (!AuthoredValues.Parse(text, file).TryGetProperty("root", out var root)) throw values.Wrong("there is no \"root\"");
        var tree = new AuthoredTree(values, root);
        tree.Build();
        return tree;
    }

    public BTNode Build() => Build(m_Root);

    BTNode Build(JsonElement written)
    {
        if (!written.TryGetProperty("node", out var name)) throw m_Values.Wrong($"there is no \"node\" in {written.GetRawText()}");
        if (!s_Nodes.TryGetValue(name.ToString(), out var type)) throw m_Values.Wrong($"there is no node \"{name}\"");
        var node = (BTNode)Activator.CreateInstance(type)!;
        m_Values.Fill(node, written, "node", "children");
        if (!written.TryGetProperty("children", out var children)) return node;
        if (node.NodeType is BTNodeType.kCondition or BTNodeType.kAction) throw m_Values.Wrong($"{name} can't have children");
        foreach (var child in children.EnumerateArray()) node.AddNode(Build(child));
        return node;
    }
}
