using System.Diagnostics;

// Packs content/ into the bundles, maps and version files that the game loads: Content CONTENT-FOLDER MADE-FOLDER OUTPUT-FOLDER
// The second folder has what the programs in the first one have made (tools/Art).
// With --live PROJECT it keeps running, and packs what changes while a game runs. The project is that of tools/Art.
// Content --notices LIST OWN-FOLDER OUTPUT writes the notices of all packages whose files are in the list (src/Desktop/Notices.targets).
// Content --scramble FILE-OR-FOLDER OUTPUT scrambles data files, or reads scrambled ones.
if (args is ["--scramble", var source, var target]) return ScrambledFiles.Write(source, target);
if (args is ["--notices", var list, var own, var notices]) return Notices.Write(list, own, notices);
if (args.Length != 3 && args is not [_, _, _, "--live", _])
{
    Console.Error.WriteLine("usage: Content CONTENT-FOLDER MADE-FOLDER OUTPUT-FOLDER [--live PROJECT], or Content --scramble FILE-OR-FOLDER OUTPUT");
    return 2;
}
if (args.Length == 3) return Pack() ? 0 : 1;
Live.Follow(withPrograms => Pack(withPrograms ? args[4] : null));
return 0;

bool Pack(string? programs = null)
{
    var clock = Stopwatch.StartNew();
    using var output = new PackedFolder(args[2]);
    if (programs != null) Live.RunPrograms(programs);   // after a mistake everything else is packed all the same
    var content = new ContentFolder(args[0], args[1]);
    var cache = new Cache(Path.Combine(args[2], "..", "content-cache"));
    var package = new Package();
    var faults = new Faults();
    try
    {
        SourceFiles.Check(content, faults);
        var tables = TableFiles.Pack(content, package, faults);
        TextFiles.Pack(content, package);
        ScriptAssembly.Pack(package, cache, args[2]);
        var originals = Original.ReadAll(content);
        PictureBaker.Bake(content, originals, cache, package);
        IconFile.Write(originals["Textures/Launcher/icon"], args[2]);
        CodeAssets.Check(package, faults);
        TemplateNames.Check(content, package, tables, faults);
        CodeNames.Check(tables, faults);
        TableAssets.Check(tables, package, faults);
    }
    catch (ContentException e)
    {
        faults.Add(e);
    }
    catch (AggregateException e) when (e.InnerException is ContentException fault)   // of one of the pictures, which are drawn at the same time
    {
        faults.Add(fault);
    }
    faults.Tell(withWarnings: args.Length == 3);
    if (faults.Count > 0) return false;
    package.Write(content, args[2]);
    output.Complete();
    Console.WriteLine($"content: {package.AssetCount} assets in {package.BundleCount} bundles, {clock.Elapsed.TotalSeconds:F1} s");
    return true;
}
