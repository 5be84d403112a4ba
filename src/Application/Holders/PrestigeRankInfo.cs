/// <summary>The leaderboards of this season and the last.</summary>
public class PrestigeRankInfo : IInfo<ServerPrestigeRankInfo>
{
    public override void ChangeData(object? serverData) => SetData(serverData);
}
