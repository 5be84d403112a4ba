/// <summary>Finds files that an author has saved in vain.</summary>
static class SourceFiles
{
    public static void Check(ContentFolder content, Faults faults)
    {
        foreach (string file in content.Files(".json").Where(file => content.IsMade(file) && File.Exists(Path.Combine(content.Root, file))))
            faults.Add($"content/{file}", 1, "a C# program makes this file, too");
        foreach (string file in ((string[])[".svg", ".png", ".jpg"]).SelectMany(content.Files))
            faults.Add($"content/{file}", 1, "the game wouldn't find this picture: pictures are methods in C# (content/README.md)");
    }
}
