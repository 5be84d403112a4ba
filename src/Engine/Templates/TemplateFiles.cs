namespace Engine;

/// <summary>Marks components that are added to every object for which a template names an animator.</summary>
public interface IWithAnimator;

/// <summary>Finds the faults of all templates. Also lets the files that templates share be read again after a change.</summary>
public static class TemplateFiles
{
    internal static string NameOf(string path) => path.StartsWith(Assets.Root, StringComparison.Ordinal) ? path[Assets.Root.Length..] : path;

    /// <summary>Lets widgets, colours and shared moves be read again.</summary>
    public static void Forget()
    {
        Widgets.Forget();
        Palette.Forget();
        Moves.Forget();
    }

    /// <summary>
    /// Reads all templates, animators, data assets and effects of the open bundles, and returns their faults as "content/FILE(LINE): fault".
    /// </summary>
    public static List<string> Check()
    {
        var faults = new List<string>();
        var before = Source.Report;
        Source.Report = faults.Add;
        try
        {
            foreach (string path in Assets.Paths.Order(StringComparer.Ordinal))
            {
                try
                {
                    if (path.EndsWith(".prefab", StringComparison.Ordinal)) Assets.Load<Template>(path);
                    else if (path.EndsWith(".controller", StringComparison.Ordinal)) Assets.Load<AnimatorController>(path);
                    else if (path.EndsWith(" SDF.asset", StringComparison.Ordinal)) Assets.Load<FontAsset>(path);
                    else if (path.EndsWith(".asset", StringComparison.Ordinal)) Assets.Load<EngineObject>(path);
                    else if (path.EndsWith("/effect.json", StringComparison.Ordinal))
                        EffectData.Check(NameOf(path)[..^"/effect.json".Length], Assets.Load<TextAsset>(path)!.Text);
                }
                catch (Exception e)
                {
                    faults.Add($"content/{NameOf(path)}(1): {e.Message}");
                }
            }
        }
        finally
        {
            Source.Report = before;
        }
        return [.. faults.Distinct()];
    }
}

/// <summary>Reads data assets: &lt;Asset type="Class" Field="value"/&gt;</summary>
static class RecordReader
{
    public static EngineObject Read(string path, string xml)
    {
        var source = new Source(path);
        var e = Source.Parse(path, xml);
        string type = e.Attribute("type")?.Value ?? "";
        if (ComponentTypes.FindAsset(type) is not { } found) throw new InvalidDataException($"there is no class {type}");
        var record = (EngineObject)Activator.CreateInstance(found)!;
        record.Name = path;
        e.Attribute("type")!.Remove();
        ObjectValues.Fill(e, record, null!, source, new ObjectLinks());
        return record;
    }
}
