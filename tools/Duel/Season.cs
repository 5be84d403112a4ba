using System.Globalization;

/// <summary>
/// The loadouts of the season's machine opponents, and of a player who meets them. Skills and drones are picked as the game server does it for
/// opponents.
/// </summary>
public static class Season
{
    const int SkillSlots = 3, DroneSlots = 4;

    public static Loadout Opponent(TblAiPlayerData character, int seed) => new()
    {
        Character = character,
        Gun = character.weaponId,
        Level = character.weaponLv,
        GearLevel = Math.Max(1, character.weaponLv / 2),
        Props = Pick(character, seed, SkillSlots, step => step.unlocksSkills),
        Drones = Pick(character, seed, DroneSlots, step => step.unlocksDrones),
    };

    /// <summary>
    /// A player whose gear is like the opponent's. The seed chooses his gun. His accuracy is half the usual one against the weakest opponent, and
    /// higher against stronger ones.
    /// </summary>
    public static Loadout Player(TblAiPlayerData character, int seed)
    {
        var guns = GameContent.Tables.All<TblWeaponData>();
        int met = GameContent.Tables.All<TblAiPlayerData>().Count(other => other.power < character.power);
        return Opponent(character, seed + 1000) with
        {
            Character = null, Accuracy = Math.Min(100, 50 + 4 * met),
            Gun = int.Parse(guns[seed / 2 % guns.Count].serverId, CultureInfo.InvariantCulture),
        };
    }

    /// <summary>
    /// Picks some of the skills or drones that the season has unlocked for the opponent's stars. Opponents without stars have only their guns.
    /// </summary>
    static int[] Pick(TblAiPlayerData character, int seed, int count, Func<TblPrestigeLevel, List<int>> unlocked)
    {
        if (character.prestigeStar == 0) return [];
        int[] known = [.. GameContent.Tables.All<TblPrestigeLevel>().Where(step => step.starsMin <= character.prestigeStar)
            .SelectMany(unlocked).Where(id => id > 0)];
        new Random(seed).Shuffle(known);
        return known[..Math.Min(count, known.Length)];
    }
}
