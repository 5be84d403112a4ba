/// <summary>Checks that no program makes what an author has saved as a file.</summary>
static class SourceFiles
{
    public static void Check(ContentFolder content, Faults faults)
    {
        foreach (string file in content.Files(".json").Where(file => content.IsMade(file) && File.Exists(Path.Combine(content.Root, file))))
            faults.Add($"content/{file}", 1, "a C# program makes this file, too");
    }
}
