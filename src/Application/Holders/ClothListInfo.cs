using System.Globalization;

/// <summary>The clothes that the player owns: parts and whole sets by id.</summary>
public class ClothListInfo : IInfo<ServerClothListInfo>
{
    const int SetType = 22;

    public override void ChangeData(object? serverData) =>
        DictUtil.AddAndOverride(ServerInfo.clothList ??= [], DeserializeData<ServerClothListInfo>(serverData).clothList ?? []);

    public ServerClothInfo? GetClothPart(int id) => ServerInfo?.clothList?.GetValueOrDefault(id);

    public ServerClothInfo? GetClothPart(string id) => GetClothPart(Id(id));

    /// <summary>Sets how many copies of this cloth part the player has. The number isn't added to the old one.</summary>
    public void AddClothPart(int id, int count)
    {
        if (App.GameConfigManager.GetConfigValue<TblClothPart>(id) is { } part) SetCount(id, count, (int)part.type);
    }

    public void AddClothPart(string id, int count) => AddClothPart(Id(id), count);

    public void AddClothSet(int id, int count) => SetCount(id, count, SetType);

    public void AddClothSet(string id, int count) => AddClothSet(Id(id), count);

    void SetCount(int id, int count, int type)
    {
        if (GetClothPart(id) is { } cloth) cloth.clothCount = count;
        else (ServerInfo.clothList ??= [])[id] = new() { clothType = type, clothpartId = id, clothCount = count };
    }

    static int Id(string id) => int.Parse(id, CultureInfo.InvariantCulture);
}
