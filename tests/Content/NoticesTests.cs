using Xunit;

public sealed class NoticesTests : IDisposable
{
    readonly string m_Folder = Directory.CreateTempSubdirectory("notices").FullName;

    public void Dispose() => Directory.Delete(m_Folder, recursive: true);

    /// <summary>Makes the package of a library, and returns the library's path.</summary>
    string Package(string id, string about, params ReadOnlySpan<string> notices)
    {
        string folder = Path.Combine(m_Folder, id, "1.0");
        Directory.CreateDirectory(Path.Combine(folder, "lib"));
        File.WriteAllText(Path.Combine(folder, $"{id}.nuspec"),
            $"<package xmlns='urn:any'><metadata><id>{id}</id><version>1.0</version><authors>{id}'s people</authors>{about}</metadata></package>");
        foreach (string name in notices) File.WriteAllText(Path.Combine(folder, name), $"{id} says {name}");
        return Path.Combine(folder, "lib", $"{id}.dll");
    }

    [Fact]
    public void EveryPackageIsThereWithItsNoticesAndLicences()
    {
        string notices = Notices.Of(
        [
            Package("Named", "<license type='expression'>MIT OR Zlib</license><copyright>(c) somebody</copyright>", "THIRD-PARTY-NOTICES.TXT"),
            Package("Filed", "<license type='file'>terms.md</license>", "terms.md"), Path.Combine(m_Folder, "Game.dll"),
        ], m_Folder);
        foreach (string part in (string[])
            ["(c) somebody", "Named says THIRD-PARTY-NOTICES.TXT", "Permission is hereby granted", "must not be misrepresented", "Filed's people", "Filed says terms.md"])
            Assert.Contains(part, notices);
    }

    [Theory]
    [InlineData("")]
    [InlineData("<license type='expression'>Unheard-of-1.0</license>")]
    public void WhatHasNoTextStopsTheBuild(string licence)
    {
        string shipped = Package("Silent", licence);
        Assert.Contains("tools/Content/Notices/", Assert.Throws<ContentException>(() => Notices.Of([shipped], m_Folder)).Message);
    }
}
