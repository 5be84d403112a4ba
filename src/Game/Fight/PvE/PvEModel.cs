/// <summary>Which stage the server has the player at.</summary>
public sealed class PvEModel : BaseModel
{
    const string EditorLevelKey = "EditorLevelServerId";

    int m_LevelId = 1600101;

    public int LevelId
    {
        get => m_LevelId;
        set
        {
            UserStorage.DeleteKey(EditorLevelKey, device: true);
            m_LevelId = value;
        }
    }

    public override void InitData() => Follow<PveInfo>();

    public override void InfoChange(object?[] obj)
    {
        if (obj is [JsonMap map, ..] && map.TryGetValue("levelId", out var id))
            m_LevelId = Convert.ToInt32(id, System.Globalization.CultureInfo.InvariantCulture);
    }
}
