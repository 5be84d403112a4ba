/// <summary>The actions that tasks count. Tasks name them as "gameActionId".</summary>
public static class TaskAction
{
    public const int Duels = 1, Wins = 2, Headshots = 3, HeadshotWins = 4, Damage = 5, Skills = 6, Boxes = 7, Upgrades = 8, Purchases = 9,
        Brawls = 10, WinsInRow = 11, GunsWonWith = 12;
    public const int PlayerLevel = 21, GunLevel = 22, SlotLevels = 23, SeasonLevel = 24, Clothes = 25, BrawlWins = 26, AllWins = 27,
        AllHeadshots = 28;
}
