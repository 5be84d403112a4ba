using System.Globalization;

/// <summary>The player's reputation season.</summary>
public class PrestigeInfo : IInfo<ServerPrestigeInfo>
{
    /// <summary>Stars above the lower bound of the current level.</summary>
    public int star;

    public override void SetData(object? serverData)
    {
        base.SetData(serverData);
        GetDanGrading();
    }

    /// <summary>Replaces the whole record too.</summary>
    public override void ChangeData(object? serverData) => SetData(serverData);
}
