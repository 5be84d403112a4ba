/// <summary>The lobby's icons that gained things fly to, in the order in which the home page announces them.</summary>
public static class FlyTargets
{
    const int Diamonds = 0, Coins = 1, Experience = 2, Energy = 3, Guns = 4, Clothes = 5, Parts = 6, Stars = 7, EquipExperience = 8;

    /// <summary>-1 for what has no place in the lobby.</summary>
    public static int IndexOf(int itemId) => itemId switch
    {
        ItemIds.DIAMOND => Diamonds,
        ItemIds.COIN => Coins,
        ItemIds.USEREXP => Experience,
        ItemIds.ENERGY => Energy,
        ItemIds.STAR => Stars,
        >= ItemIds.GEARPART1 and <= ItemIds.GEARPART3 => Parts,
        _ when GameEnum.IsEquipExpItem(itemId) => EquipExperience,
        _ => ItemClass.Of(itemId) switch
        {
            ItemClass.WEAPON => Guns,
            ItemClass.CLOTHSET or ItemClass.CLOTHPART => Clothes,
            ItemClass.FIGHTPROP or ItemClass.DRONE => Parts,
            _ => -1,
        },
    };

    /// <summary>These sit in a bar that is lifted above the page while they fly.</summary>
    public static bool HasBar(int index) => index is >= Diamonds and <= Energy;

    /// <summary>Currencies look like the target's own picture.</summary>
    public static bool UsesTargetPicture(int index) => index is Diamonds or Coins or Energy;

    /// <summary>The season's badge changes with what arrives, and moves by itself then.</summary>
    public static bool AnswersItself(int index) => index is Stars;

    /// <summary>Money, experience and stars may rain.</summary>
    public static bool Rains(int itemId) => IsResource(itemId) && itemId <= ItemIds.STAR;

    /// <summary>Of screws and blueprints a few are many already.</summary>
    public static int MostIcons(int itemId) => IsResource(itemId) && !Rains(itemId) ? 3 : 10;

    public static bool IsResource(int itemId) => itemId is >= 2000000 and <= 2099999;
}
