namespace QoCore.Dc;

/// <summary>Sent when the player looks at one of the graphs after a fight.</summary>
public class ResultGraphDCData() : EventDCData(UserEventAcType)
{
    string? m_SubScene, m_Action;

    public override bool HadScene => true;
    public override string? Scene => "pvp";
    public override string? SubScene => m_SubScene;
    public override string? Action => m_Action;

    public void SetDcData(string subScene, string action) => (m_SubScene, m_Action) = (subScene, action);

    protected override void Fill() => Add("playid", App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo?.playId);
}
