using System.Globalization;

public class ShopInfo : IInfo;

public class UserBuyInfo : IInfo;

/// <summary>Reward boxes that aren't opened yet.</summary>
public class BoxListInfo : IInfo<ServerBoxListInfo>
{
    public override void ChangeData(object? serverData) =>
        DictUtil.AddAndOverride(ServerInfo.boxList ??= [], DeserializeData<ServerBoxListInfo>(serverData).boxList ?? []);

    public bool HasAny() => ServerInfo?.boxList is { Count: > 0 };

    public ServerBoxInfo? GetOne(int sid) => ServerInfo?.boxList?.GetValueOrDefault(sid);

    public ServerBoxInfo? GetOne(string sid) => GetOne(int.Parse(sid, CultureInfo.InvariantCulture));

    public void SetOwnCount(int sid, int count)
    {
        if (GetOne(sid) is { } box) box.boxCount = count;
        else (ServerInfo.boxList ??= [])[sid] = new() { boxId = sid, boxCount = count, totalCount = count };
    }

    public void Clear() => ServerInfo?.boxList?.Clear();
}

/// <summary>The items from the boxes that were opened last. They are also added to <see cref="GainInfo"/>.</summary>
public class BoxGainInfo : IInfo<ServerBoxGainInfo>
{
    public override void SetData(object? serverData)
    {
        base.SetData(serverData);
        var gains = App.GameDataManager.GetInfo<GainInfo>();
        var sum = (gains.ServerInfo ??= new ServerGainInfo()).resourceList;
        foreach (var (id, amount) in ServerInfo.boxGainList.SelectMany(g => g.resourceList))
            if (ItemClass.Of(id) != ItemClass.REWARDPOOL) sum[id] = sum.GetValueOrDefault(id) + amount;
    }

    public bool HasAny() => ServerInfo?.boxGainList is { Count: > 0 };

    public void Clear() => ServerInfo?.boxGainList.Clear();
}
