using System.Globalization;

using System.Xml.Linq;

/// <summary>The version of a build of the game, and of the resources that came with it.</summary>
public sealed class AppBuildInfo
{
    public static readonly AppBuildInfo Unknown = new();

    public string Version { get; init; } = "1.0.0";
    public string Code { get; init; } = "1";
    public long Timestamp { get; init; }
    public string ResVersion { get; init; } = "";

    /// <summary>Digest of the resource map that came with the build.</summary>
    public string ResMap { get; init; } = "";
}

/// <summary>Reads Global/AppBuild.xml, which has one row for each platform.</summary>
public static class AppBuild
{
    /// <summary>Returns null if there is no row for this platform.</summary>
    public static AppBuildInfo? Load(string xmlStr)
    {
        var row = XDocument.Parse(xmlStr).Root!.Elements().FirstOrDefault(row => Text(row, "Platform") == App.PlatformStr);
        return row == null ? null : new AppBuildInfo
        {
            Version = Text(row, "Version"),
            Code = Text(row, "Code"),
            Timestamp = long.Parse(Text(row, "Timestamp"), CultureInfo.InvariantCulture),
            ResVersion = Text(row, "ResVersion"),
            ResMap = Text(row, "ResMap"),
        };
    }

    static string Text(XElement row, string name) => (string?)row.Attribute(name) ?? "";
}
