/// <summary>
/// Base of the holders of server data. Each one keeps what the game server sends under one key: the class name with a lower-case first letter. New
/// data fires an event that is named like the class, with "Setted" (complete data) or "Changed" (changed parts) at the end.
/// </summary>
public abstract class IInfo
{
    protected object? m_ServerData;

    protected IInfo()
    {
        string name = GetType().FullName!;
        ServerSettedKey = name + "Setted";
        ServerChangedKey = name + "Changed";
        ServerKey = StringUtil.GetFirstLowCharacterString(name);
    }

    public string ServerKey { get; set; }
    public string ServerSettedKey { get; set; }
    public string ServerChangedKey { get; set; }

    /// <summary>The data as read from JSON, not converted to a record.</summary>
    public object? ServerData => m_ServerData;

    /// <summary>Restores what is stored on the device. Called once, right after the holder was made.</summary>
    public virtual void LoadLocalData() { }

    public virtual void SetData(object? serverData) => m_ServerData = serverData;

    public virtual void ChangeData(object? serverData) => m_ServerData = serverData;

    public virtual T DeserializeData<T>(object? serverData) => JsonMapper.FromTree<T>(serverData);
}

/// <summary>Base of the holders that also convert their data to a record.</summary>
public abstract class IInfo<T> : IInfo where T : class
{
    /// <summary>Null until the server has sent the data for the first time.</summary>
    public T ServerInfo = null!;

    public override void SetData(object? serverData)
    {
        base.SetData(serverData);
        ServerInfo = DeserializeData<T>(serverData);
    }

    /// <summary>Replaces only <see cref="ServerInfo"/>. <see cref="IInfo.ServerData"/> keeps the last complete data.</summary>
    public override void ChangeData(object? serverData) => ServerInfo = DeserializeData<T>(serverData);
}
