/// <summary>The lobby's icons that gained things fly to, in the order in which the home page announces them.</summary>
public static class FlyTargets
{
    const int Diamonds = 0, Coins = 1, Experience = 2, Energy = 3, Guns = 4, Clothes = 5, Parts = 6, Stars = 7, EquipExperience = 8;

    /// <summary>-1 for what has no place in the lobby.</summary>
    public static int IndexOf(int itemId) => itemId switch
    {
        2001002 => Diamonds,
        2001001 => Coins,
        2001003 => Experience,
        2001004 => Energy,
        2001005 => Stars,
        >= 2007000 and <= 2007999 => EquipExperience,
        >= 2012001 and <= 2012003 => Parts,
        _ => (itemId / 100000) switch { 10 => Guns, 18 or 28 => Clothes, 11 or 50 => Parts, _ => -1 },
    };

    /// <summary>These sit in a bar that is lifted above the page while they fly.</summary>
    public static bool HasBar(int index) => index is >= Diamonds and <= Energy;

    /// <summary>Currencies look like the target's own picture.</summary>
    public static bool UsesTargetPicture(int index) => index is Diamonds or Coins or Energy;

    public static bool IsResource(int itemId) => itemId is >= 2000000 and <= 2099999;
}
