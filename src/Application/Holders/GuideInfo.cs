/// <summary>The guides that the player has finished, whether the server has confirmed them or not.</summary>
public class GuideInfo : IInfo<ServerGuideInfo>
{
    public override void ChangeData(object? serverData) => SetData(serverData);

    public bool FinishGuide(int id) => ServerInfo?.guides?.GetValueOrDefault(id) > 0;

    public void SaveGuide(int id, int count) => ((ServerInfo ??= new ServerGuideInfo()).guides ??= [])[id] = count;
}
