using System.Globalization;

/// <summary>Where the next fight takes place: both players of a match see the same street.</summary>
public sealed class FightMatchModel : BaseModel
{
    int m_BgIndex;

    public int BgIndex { get => m_BgIndex == 0 ? m_BgIndex = GetBgIndex() : m_BgIndex; set => m_BgIndex = value; }

    public override void InitData() => Follow<FightMatchInfo>();

    public override void InfoChange(object?[] obj) => m_BgIndex = GetBgIndex();

    static int GetBgIndex()
    {
        string playId = App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo?.playId ?? "";
        if (playId.Length == 0) return Chance.Range(1, BattleWorldConfig.BgCount);
        long.TryParse(playId.Split('_')[0], CultureInfo.InvariantCulture, out long number);
        return (int)(Math.Abs(number) % BattleWorldConfig.BgCount) + 1;
    }
}
