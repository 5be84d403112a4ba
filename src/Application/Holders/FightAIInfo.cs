/// <summary>
/// The machine player that the server has chosen as opponent. It's also stored on the device, so that a fight that was cut off can go on.
/// </summary>
public class FightAIInfo : IInfo<ServerFightAiInfo>
{
    const string m_AiInfoKey = "BykthWXLuur_5gAO54Z9XOpLttbK";

    public override void SetData(object? serverData)
    {
        base.SetData(serverData);
        SaveData();
    }

    public override void ChangeData(object? serverData) => m_ServerData = serverData;

    public void SaveData()
    {
        if (ServerInfo == null) return;
        string text = QOJson.Encode(JsonMapper.ToTree(ServerInfo));
        LogUtil.Instance?.Log("m_AiInfoKey:", text);
        UserStorage.SetString(m_AiInfoKey, text);
    }

    public override void LoadLocalData()
    {
        string text = UserStorage.GetString(m_AiInfoKey) ?? "";
        LogUtil.Instance?.Log("AiInfoValue:", text);
        if (text.Length == 0) return;
        try { SetData(QOJson.Decode(text)); }
        catch (System.Text.Json.JsonException e) { LogUtil.Error(this, "the stored opponent can't be read:", e.Message); }
    }

    public void DeleteKeys() => UserStorage.DeleteKey(m_AiInfoKey);
}
