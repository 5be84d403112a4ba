/// <summary>
/// Removes downloaded resources at the first start of a newly installed version. From then on the resources of its package count as installed.
/// </summary>
public sealed class PersistentDeCheck
{
    const string m_AppVersionKey = "PersistentDeCheck_AppVersionKey";

    string m_NewVersion = "";

    public bool IsNewUpdate()
    {
        var build = App.AppBuildInfo;
        m_NewVersion = $"{build.Version}.{build.Code}";
        return m_NewVersion != GetLocalVersion();
    }

    public string GetLocalVersion() => UserStorage.GetString(m_AppVersionKey, "", device: true) ?? "";

    public void SaveLocalVersion() => UserStorage.SetString(m_AppVersionKey, m_NewVersion, device: true);

    /// <summary>Returns to the resources of the package. Newer ones are downloaded when the server announces them.</summary>
    public void Reset()
    {
        IsNewUpdate();
        ClearPersistentData();
        MoveVersionFile();
        SaveLocalVersion();
        App.UpdateCheck.SaveLocalVersion(App.AppBuildInfo.ResVersion + "_0");
    }

    public void ClearPersistentData()
    {
        if (Directory.Exists(Host.Current.WritableFolder)) Directory.Delete(Host.Current.WritableFolder, recursive: true);
        Directory.CreateDirectory(Host.Current.WritableFolder);
    }

    /// <summary>Copies the two files that list the packaged resources. Throws when the package lacks them.</summary>
    public void MoveVersionFile()
    {
        var build = App.AppBuildInfo;
        string version = VersionFile.NameOf(build.ResVersion);
        Install("verFilePath:", version);
        LogUtil.Instance?.Log("wwwVersion.bytes:", new FileInfo(Path.Combine(Host.Current.WritableFolder, version)).Length);
        Install("resMapFilePath:", build.ResMap + ".ResMap.xml");
    }

    static void Install(string what, string name)
    {
        string packaged = Path.Combine(Host.Current.PackageFolder, App.PlatformStr, name);
        LogUtil.Instance?.Log(what, packaged);
        File.Copy(packaged, Path.Combine(Host.Current.WritableFolder, name), overwrite: true);
    }
}
