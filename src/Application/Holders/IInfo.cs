/// <summary>
/// Keeps the last raw value of one key of the server's answers. The key is the class name with a small first letter;
/// its events are the class name with "Setted" or "Changed" behind it.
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

    /// <summary>As the JSON reader gave it.</summary>
    public object? ServerData => m_ServerData;

    /// <summary>Restores what is kept on the device; runs once, right after the holder was made.</summary>
    public virtual void LoadLocalData() { }

    public virtual void SetData(object? serverData) => m_ServerData = serverData;

    public virtual void ChangeData(object? serverData) => m_ServerData = serverData;

    public virtual T DeserializeData<T>(object? serverData) => JsonMapper.FromTree<T>(serverData);
}

/// <summary>A holder whose value is also kept as a record.</summary>
public abstract class IInfo<T> : IInfo where T : class
{
    /// <summary>Missing until the first answer that has it.</summary>
    public T ServerInfo = null!;

    public override void SetData(object? serverData)
    {
        base.SetData(serverData);
        ServerInfo = DeserializeData<T>(serverData);
    }

    /// <summary>The raw value stays the last full one.</summary>
    public override void ChangeData(object? serverData) => ServerInfo = DeserializeData<T>(serverData);
}
