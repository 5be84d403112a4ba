/// <summary>Checks that no program makes what an author has saved as a file, and that the game can find the files' pictures.</summary>
static class SourceFiles
{
    public static void Check(ContentFolder content, Faults faults)
    {
        foreach (string file in content.Files(".svg"))
        {
            string picture = file[..^".svg".Length];
            if (content.IsMade(picture + Recording.Ending)) faults.Add($"content/{file}", 1, "a C# program draws this picture, too");
            if (!PicturePlan.Knows(picture)) faults.Add($"content/{file}", 1, PicturePlan.Missing);
        }
        foreach (string file in content.Files(".json").Where(file => content.IsMade(file) && File.Exists(Path.Combine(content.Root, file))))
            faults.Add($"content/{file}", 1, "a C# program makes this file, too");
    }
}
