namespace RoRid.Android;

/// <summary>
/// Writes analytics events and error reports to reports.log in the data folder, one per line. Must not log anything itself, because the log calls it.
/// </summary>
static class SdkReports
{
    const long Limit = 8 << 20;

    public static void Add(string kind, object[] values)
    {
        string folder = Host.Current.Options.DataFolder;
        if (folder.Length == 0) return;
        var file = new FileInfo(Path.Combine(folder, "reports.log"));
        try
        {
            if (file.Exists && file.Length > Limit) file.Delete();
            File.AppendAllText(file.FullName, QOJson.Encode(new object[] { Host.Current.UtcMilliseconds, kind, values }, compact: true) + "\n");
        }
        catch (IOException) { }
        catch (UnauthorizedAccessException) { }
    }
}
