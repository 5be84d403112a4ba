using System.Globalization;

/// <summary>Chooses the street of the next duel. It follows from the match's id, so both players see the same one.</summary>
public sealed class FightMatchModel : BaseModel
{
    int m_BgIndex;

    public int BgIndex { get => m_BgIndex == 0 ? m_BgIndex = GetBgIndex() : m_BgIndex; set => m_BgIndex = value; }

    public override void InitData() => Follow<FightMatchInfo>();

    public override void InfoChange(object?[] obj) => m_BgIndex = 0;

    static int GetBgIndex()
    {
        int place = PlaceOfMatch(), places = BattleWorldConfig.BgCount;
        var taken = PlacesToAvoid();
        for (int i = 1; i < places && taken.Contains(place); i++) place = place % places + 1;
        return place;
    }

    /// <summary>The streets whose colours hide the machine opponent's clothes. Empty if the opponent is a person, who may wear anything.</summary>
    static IReadOnlyList<int> PlacesToAvoid() =>
        App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo?.targetUid == "-1" && App.GameDataManager.GetInfo<FightAIInfo>().ServerInfo is { } opponent
            && App.GameConfigManager.GetConfigValue<TblAiPlayerData>(opponent.aiPlayerModelId)?.blendsIn is { } places ? places : [];

    static int PlaceOfMatch()
    {
        string playId = App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo?.playId ?? "";
        if (playId.Length == 0) return Chance.Range(1, BattleWorldConfig.BgCount);
        long.TryParse(playId.Split('_')[0], CultureInfo.InvariantCulture, out long number);
        return (int)(Math.Abs(number) % BattleWorldConfig.BgCount) + 1;
    }
}
