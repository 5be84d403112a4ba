/// <summary>The holders of server data, by class.</summary>
public class GameDataManager : HashObject
{
    readonly OrderedDictionary<Type, IInfo> m_Infos = [];

    /// <summary>In the order in which the HTTP layer gets to know them.</summary>
    static readonly Func<IInfo>[] s_Holders =
    [
        () => new PlatUserInfo(),
        () => new LoginInfo(),
        () => new ClientInfo(),
        () => new EnvInfo(),
        () => new CheckLocalInfo(),
    ];

    public GameDataManager()
    {
        foreach (var make in s_Holders)
        {
            var holder = make();
            holder.LoadLocalData();
            m_Infos.Add(holder.GetType(), holder);
        }
        foreach (var holder in m_Infos.Values)
        {
            App.GameHttpManager.RegisterChangedInfo(holder.ServerKey, holder.ServerChangedKey);
            App.GameHttpManager.RegisterSettedInfo(holder.ServerKey, holder.ServerSettedKey);
            App.GameHttpManager.AddGameDataHandler(holder.ServerKey, holder);
        }
    }

    public T GetInfo<T>() where T : IInfo
    {
        if (m_Infos.TryGetValue(typeof(T), out var holder)) return (T)holder;
        LogUtil.Error(this, "get info error! name:", typeof(T).FullName);
        return null!;
    }

    public string InfoSetted<T>() where T : IInfo => GetInfo<T>().ServerSettedKey;

    public string InfoChanged<T>() where T : IInfo => GetInfo<T>().ServerChangedKey;
}
