using System.Globalization;

/// <summary>An item that the player has gained, and how many of it. Reward pages show these.</summary>
public class Gain
{
    public string id = "";
    public int count;

    public Gain(string? id, int count)
    {
        if (id == null) return;
        this.id = id;
        this.count = count;
    }
}

public class ResourceInfo : IInfo<ServerResourceInfo>
{
    public override void ChangeData(object? serverData) =>
        DictUtil.AddAndOverride(ServerInfo.resource ??= [], DeserializeData<ServerResourceInfo>(serverData).resource ?? []);

    public int GetOwnCount(int id) => ServerInfo?.resource?.GetValueOrDefault(id) ?? 0;

    public int GetOwnCount(string id) => GetOwnCount(Id(id));

    public void SetOwnCount(int id, int count) => (ServerInfo.resource ??= [])[id] = count;

    public void SetOwnCount(string id, int count) => SetOwnCount(Id(id), count);

    /// <summary>The new amount is never below 0.</summary>
    public void AddOwnCount(int id, int count) => SetOwnCount(id, Math.Max(0, GetOwnCount(id) + count));

    public void AddOwnCount(string id, int count) => AddOwnCount(Id(id), count);

    static int Id(string id) => int.Parse(id, CultureInfo.InvariantCulture);
}

/// <summary>New amounts of the player's items, whatever their type.</summary>
public class AssetInfo : IInfo<ServerAssetInfo>
{
    public bool HasAny() => ServerInfo?.asset is { Count: > 0 };
}

/// <summary>What the player has gained last. An answer of the server that has only costs empties it.</summary>
public class GainInfo : IInfo<ServerGainInfo>
{
    public bool HasAny() => ServerInfo?.resourceList is { Count: > 0 };

    public void Clear() => ServerInfo?.resourceList?.Clear();
}

/// <summary>What the player has paid last. Fires "Cost" when the server sends it.</summary>
public class CostInfo : IInfo<ServerCostInfo>
{
    public override void SetData(object? serverData)
    {
        base.SetData(serverData);
        App.EventManager.Fire("Cost", ServerInfo.resourceList);
    }

    public bool HasAny() => ServerInfo?.resourceList is { Count: > 0 };

    public void Clear() => ServerInfo?.resourceList?.Clear();
}

public class AvatarInfo : IInfo<ServerAvatarInfo>;
