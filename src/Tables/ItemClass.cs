/// <summary>The kinds of items: an item's id divided by 100000.</summary>
public static class ItemClass
{
    public const int NONE = 0, WEAPON = 10, FIGHTPROP = 11, CLOTHSET = 18, RES = 20, IAP = 25, CLOTHPART = 28, AVATAR = 38, REWARDPOOL = 41,
        TREATURE = 43, DRONE = 50;

    public static int Of(int item) => item / 100000;
}

/// <summary>The ids of items that the code itself uses.</summary>
public static class ItemIds
{
    public const int COIN = 2001001, DIAMOND = 2001002, USEREXP = 2001003, ENERGY = 2001004, STAR = 2001005;
    public const int GEARPART1 = 2012001, GEARPART2 = 2012002, GEARPART3 = 2012003;
}
