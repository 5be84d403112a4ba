using System.Globalization;

/// <summary>
/// Finds out whether the server wants other resources than the installed ones, and remembers for the launcher's steps whether an update is needed. A
/// version text like "1.0.25_3046" consists of the version and the size of its version file.
/// </summary>
public sealed class UpdateCheck : HashObject
{
    const string m_VersionKey = "EP3YNf9CKkgaknbv";

    bool m_NeedUpdateRes, m_NeedUpdateGame;

    public string OldVersion { get; private set; } = "";
    public string NewVersion { get; private set; } = "";
    public int VersionFileSize { get; private set; }

    /// <summary>Reading it sets it back to false, because it counts for one launch only.</summary>
    public bool NeedUpdateRes
    {
        get => Interlocked.Exchange(ref m_NeedUpdateRes, false);
        set => m_NeedUpdateRes = value;
    }

    /// <summary>Reading it sets it back to false, because it counts for one launch only.</summary>
    public bool NeedUpdateGame
    {
        get => Interlocked.Exchange(ref m_NeedUpdateGame, false);
        set => m_NeedUpdateGame = value;
    }

    /// <summary>
    /// Fires "GE:ResUpdate" if the game server wants other resources than the installed ones. Each of its answers names the version.
    /// </summary>
    public void ResVersionResponse(string version)
    {
        App.ModelManager.GetModel<ClientModel>().ResVersion = version;
        if (!CheckNeedUpdateRes(version)) return;
        LogUtil.Instance?.Log(this, "真的要更新吗？"); // "really update?"
        App.EventManager.Fire("GE:ResUpdate", []);
    }

    public bool CheckNeedUpdateRes(string version)
    {
        var announced = version.Split('_');
        var installed = GetLocalVersion();
        LogUtil.Instance?.Log("oldVersion:", installed, "newVersion:", version);
        OldVersion = InstalledVersion;
        NewVersion = announced[0];
        if (OldVersion == NewVersion) return false;
        if (announced.Length < 2 || !int.TryParse(announced[1], CultureInfo.InvariantCulture, out int size)
            || NewVersion != Path.GetFileName(NewVersion))
        {
            LogUtil.Error("the server names no resource version:", version);
            NewVersion = OldVersion;
            return false;
        }
        VersionFileSize = size;
        return true;
    }

    /// <summary>Without the size, for example "1.0.25".</summary>
    public string InstalledVersion => GetLocalVersion().Split('_')[0];

    public string GetLocalVersion() => UserStorage.GetString(m_VersionKey, "", device: true) ?? "";

    public void SaveLocalVersion(string version) => UserStorage.SetString(m_VersionKey, version, device: true);
}
