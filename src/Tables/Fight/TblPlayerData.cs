/// <summary>The model of a fighter: human, drone, swarm. Fights change clones. Centimetres and milliseconds.</summary>
[Table("playermodel")]
public class TblPlayerData
{
    public string serverId = "";
    public string name = "", playerName = "";

    /// <summary>Which view shows it.</summary>
    public int prefabId = -1;
    public int playerHeight = 455, playerWidth = 210;
    public bool onlyStage;
    public int health = 100;
    public int moveSpeed = 100;

    /// <summary>From, to.</summary>
    public List<int> moveDtRange = null!, stayDtRange = null!, moveRange = null!;
    public int dodgeDistance = 50;
    public int headDefense, bodyDefense;
    public int armorLevel = 1, penetrateLevel = 1;
    public int tauntValue;
    public int posX, posY, posZ;
    public float scale = 1;
    public BattleBarType barType = BattleBarType.Configable;
    public List<int> bodyPartBeHitFactor = null!;

    /// <summary>Radius of the head, its place sideways and up; without a radius there is no head to hit.</summary>
    public List<int> headCollider = null!;
    public bool enableAi;

    /// <summary>Percent of the machine's shots that hit, and how these are shared out.</summary>
    public int aiShootAccuracy = 50, aiShootHeadAccuracy = 20, aiShootBodyAccuracy = 70, aiShootLimbsAccuracy = 10;
    public int aiShootDelay = 1000;
    public bool attack = true;

    /// <summary>Takes over a machine opponent's values. Its health comes from elsewhere.</summary>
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

    /// <summary>Numbers of the places that have his colours.</summary>
    public List<int>? blendsIn;
    public int health, headDefense, bodyDefense, moveSpeed, dodgeDistance;
    public List<int> moveDtRange = null!, stayDtRange = null!, moveRange = null!;

    /// <summary>x, y, z.</summary>
    public List<int> pos = null!;
    public float scale = 1;
    public int accuracy;

    /// <summary>Head, body, limbs in percent.</summary>
    public List<int> bodyPartAccuracy = null!;
    public List<float> effectList = null!;
}
