using System.Diagnostics;

// Packs content/ into the bundles, maps and version files that the game loads: Content CONTENT-FOLDER OUTPUT-FOLDER
if (args.Length != 2)
{
    Console.Error.WriteLine("usage: Content CONTENT-FOLDER OUTPUT-FOLDER");
    return 2;
}
var clock = Stopwatch.StartNew();
var content = new ContentFolder(args[0]);
var cache = new Cache(Path.Combine(args[1], "..", "content-cache"));
var package = new Package();

try
{
    TableFiles.Pack(content, package);
    TextFiles.Pack(content, package);
    ScriptAssembly.Pack(package, args[1]);
    var sounds = Task.Run(() => SoundBaker.Bake(content, cache));
    PictureBaker.Bake(content, cache, package);
    foreach (var (path, file) in sounds.Result) package.Add(path, file);
}
catch (ContentException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}

package.Write(content, args[1]);
Console.WriteLine($"content: {package.AssetCount} assets in {package.BundleCount} bundles, {clock.Elapsed.TotalSeconds:F1} s");
return 0;
