/// <summary>Tells to which icon of the lobby an item flies, as the icon's index in <see cref="MainUI.m_FlyTargets"/>.</summary>
public static class FlyTargets
{
    const int Diamonds = 0, Coins = 1, Experience = 2, Energy = 3, Guns = 4, Clothes = 5, Parts = 6, Stars = 7, EquipExperience = 8;

    /// <summary>Returns -1 for an item that has no place in the lobby.</summary>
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

    /// <summary>Whether the icon is part of a bar. The bar is lifted above all pages while something flies to it.</summary>
    public static bool HasBar(int index) => index is >= Diamonds and <= Energy;

    /// <summary>Whether the flying icons look like the target. Otherwise they have the item's own picture.</summary>
    public static bool UsesTargetPicture(int index) => index is Diamonds or Coins or Energy;

    /// <summary>Whether the target has an animation of its own for gains. Every other target pulses when an icon lands.</summary>
    public static bool AnswersItself(int index) => index is Stars;

    /// <summary>Whether the item always flies as a burst of small icons: money, energy, experience and stars do.</summary>
    public static bool Rains(int itemId) => IsResource(itemId) && itemId <= ItemIds.STAR;

    /// <summary>The highest number of icons in one flight. Three are enough for parts, manuals and plans.</summary>
    public static int MostIcons(int itemId) => IsResource(itemId) && !Rains(itemId) ? 3 : 10;

    public static bool IsResource(int itemId) => itemId is >= 2000000 and <= 2099999;
}
