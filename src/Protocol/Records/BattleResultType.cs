/// <summary>How a fight ended for the player.</summary>
public enum BattleResultType { None = -1, Draw = 0, Win = 1, Lose = 2 }
