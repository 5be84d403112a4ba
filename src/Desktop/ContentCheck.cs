using Engine;

/// <summary>Called by the build. Checks all templates against the classes of the game.</summary>
static class ContentCheck
{
    public static int Run(string package)
    {
        string data = Directory.CreateTempSubdirectory("check").FullName;
        try
        {
            using var host = new HeadlessHost(new HostOptions { DataFolder = data, PackageFolder = package });
            Assets.OpenFolder(Path.Combine(package, "Android"));
            var faults = TemplateFiles.Check();
            foreach (string fault in faults) Console.WriteLine(fault.Replace("): ", "): error TEMPLATE: "));
            return faults.Count == 0 ? 0 : 1;
        }
        finally
        {
            Directory.Delete(data, true);
        }
    }
}
