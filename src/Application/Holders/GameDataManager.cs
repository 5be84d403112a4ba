/// <summary>Has one holder for each kind of data that the game server sends. Each answer of the server updates the holders that it names.</summary>
public class GameDataManager : HashObject
{
    readonly OrderedDictionary<Type, IInfo> m_Infos = [];

    public GameDataManager()
    {
        foreach (IInfo holder in (IInfo[])[
            new UserInfo(), new PlatUserInfo(), new FightInfo(), new FightAIInfo(), new FightServerInfo(), new LoginInfo(), new PveInfo(),
            new FightOverInfo(), new ShopInfo(), new UserBuyInfo(), new FightBroadcastInfo(), new ClientInfo(), new FightMatchInfo(), new EnvInfo(),
            new AvatarInfo(), new CheckLocalInfo(), new BrawlInfo(), new SelectGunInfo(), new SelectPropInfo(), new SelectBuffInfo(),
            new BrawlBroadcastInfo(), new BrawlRankInfo(), new BrawlDcInfo(), new ResourceInfo(), new ClothListInfo(), new WeaponListInfo(),
            new PropListInfo(), new EquipSlotListInfo(), new BoxListInfo(), new GainInfo(), new CostInfo(), new BoxGainInfo(), new AssetInfo(),
            new GuideInfo(), new DroneListInfo(), new EquipSetInfo(), new PrestigeInfo(), new PrestigeRankInfo(), new TaskInfo()])
        {
            holder.LoadLocalData();
            m_Infos.Add(holder.GetType(), holder);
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
