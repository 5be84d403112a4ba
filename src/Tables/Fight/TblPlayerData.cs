/// <summary>
/// The basic values of a fighter (a player, drone or barrage), such as health and speed. Its values are in centimetres and milliseconds. Fights
/// change only clones of it.
/// </summary>
[Table("playermodel")]
public class TblPlayerData
{
    public string serverId = "";
    public string name = "", playerName = "";

    /// <summary>Names the template that shows the fighter. 1301001 is a player's avatar.</summary>
    public int prefabId = -1;
    public int playerHeight = 455, playerWidth = 210;
    public bool onlyStage;
    public int health = 100;
    public int moveSpeed = 100;

    /// <summary>The shortest and the longest run, the shortest and the longest stop, and the leftmost and rightmost x.</summary>
    public List<int> moveDtRange = null!, stayDtRange = null!, moveRange = null!;
    public int dodgeDistance = 50;
    public int headDefense, bodyDefense;
    public int armorLevel = 1, penetrateLevel = 1;
    public int tauntValue;
    public int posX, posY, posZ;
    public float scale = 1;
    public BattleBarType barType = BattleBarType.Configable;
    public List<int> bodyPartBeHitFactor = null!;

    /// <summary>Half the side of the head's box, then x and y of its middle. If the first value is 0, there is no head to hit.</summary>
    public List<int> headCollider = null!;
    public bool enableAi;

    /// <summary>The percentage of the machine player's shots that hit, and at which body parts the hits are aimed.</summary>
    public int aiShootAccuracy = 50, aiShootHeadAccuracy = 20, aiShootBodyAccuracy = 70, aiShootLimbsAccuracy = 10;
    public int aiShootDelay = 1000;
    public bool attack = true;

    /// <summary>Takes the values of a machine opponent, except the health, which each fight sets itself.</summary>
    public void OverrideAiPlayerData(TblAiPlayerData ai)
    {
        serverId = ai.serverId;
        moveSpeed = ai.moveSpeed;
        headDefense = ai.headDefense;
        bodyDefense = ai.bodyDefense;
        dodgeDistance = ai.dodgeDistance;
        moveDtRange = ai.moveDtRange;
        stayDtRange = ai.stayDtRange;
        moveRange = ai.moveRange;
        (posX, posY, posZ) = (ai.pos[0], ai.pos[1], ai.pos[2]);
        scale = ai.scale;
        enableAi = true;
        aiShootAccuracy = ai.accuracy;
        SetBodyParts(ai.bodyPartAccuracy);
    }

    public void OverrideAiAccuracy(TblWeaponLevel weaponLevel)
    {
        aiShootAccuracy = weaponLevel.aiAccuracy;
        SetBodyParts(weaponLevel.aiBodyPartAccuracy);
    }

    void SetBodyParts(List<int>? parts)
    {
        aiShootHeadAccuracy = parts?.ElementAtOrDefault(0) ?? 0;
        aiShootBodyAccuracy = parts?.ElementAtOrDefault(1) ?? 0;
        aiShootLimbsAccuracy = parts?.ElementAtOrDefault(2) ?? 0;
    }
}

/// <summary>A machine opponent.</summary>
[Table("aiplayermodel")]
public class TblAiPlayerData
{
    public string serverId = null!;
    public string nickName = null!;
    public int guideId = -1;
    public int power, score, prestigeStar;
    public int modelId = -1;
    public int weaponId = -1, weaponLv;
    public List<int> behaviourId = null!;
    public int clothSetId = -1, gunSkinId = -1, avatar = -1;

    /// <summary>The numbers of the streets whose colours hide the opponent's clothes. He isn't met there.</summary>
    public List<int>? blendsIn;
    public int health, headDefense, bodyDefense, moveSpeed, dodgeDistance;
    public List<int> moveDtRange = null!, stayDtRange = null!, moveRange = null!;

    /// <summary>x, y and z in centimetres.</summary>
    public List<int> pos = null!;
    public float scale = 1;
    public int accuracy;

    /// <summary>The percentages of the opponent's hits that are aimed at head, body and limbs.</summary>
    public List<int> bodyPartAccuracy = null!;
    public List<float> effectList = null!;
}
