/// <summary>What the player can do to get into fights, in them and after them.</summary>
static class FightDeeds
{
    public static readonly Deed[] All =
    [
        new("duel found", "fight_startFightWithAI", _ => { }, game => game.StartDuel()),
    ];
}
