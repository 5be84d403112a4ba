/// <summary>The values that a stage changes in an element's player record.</summary>
public class BTCoverPlayerData
{
    public bool invincible;
    public int health = 100;
    public int posX, posY, posZ;
    public float scale = 1;

    /// <summary>Whether the element can shoot by itself. It begins to shoot when its tree tells it to.</summary>
    public bool openAi;

    /// <summary>Keeps the accuracies of the element's player record instead of those below.</summary>
    public bool useConfig;
    public int aiShootAccuracy = 50, aiShootHeadAccuracy = 20, aiShootBodyAccuracy = 70, aiShootLimbsAccuracy = 10;
}

/// <summary>The values that a stage changes in an element's gun.</summary>
public class BTCoverWeaponData
{
    public bool useConfig = true;
    public float newEffect = 10;

    /// <summary>Milliseconds.</summary>
    public int shootCooldownDt = 500;
    public bool unlimitedBullet;
}

/// <summary>The values that a stage changes in an element's prop. lastDt and affectRange are only for a stage editor.</summary>
public class BTCoverPropData
{
    public bool useConfig = true;
    public int lastDt = 3000;
    public float value = 50;
    public int affectRange;
}
