/// <summary>How a fight ended; the game server gets the number.</summary>
public enum BattleResultType
{
    None = -1,
    Draw = 0,
    Win = 1,
    Lose = 2,
}
