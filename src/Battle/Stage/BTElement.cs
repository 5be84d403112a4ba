using Kx.Battle;

/// <summary>One element of a stage: a target, a tower, a drone.</summary>
public partial class BTElement
{
    /// <summary>How the stage's nodes refer to it.</summary>
    public string Name = "";

    /// <summary>The instance id that the element gets in the fight, for nodes that refer to it.</summary>
    public int NodeInsId;

    /// <summary>Left out of the stage, but not of the count of its elements.</summary>
    public bool Active = true;

    public SideType Side = SideType.S8;

    /// <summary>There from the start; otherwise its tree brings it into play.</summary>
    public bool PreSpawn = true;
    public string playerId = "1301001";

    /// <summary>What an editor of stages shows in the element's place.</summary>
    public string PlayerAsset = "";
    public BTCoverPlayerData coverPlayerData = new();
    public bool IsHitBack;

    /// <summary>None when empty.</summary>
    public string weaponId = "1001001";
    public BTCoverWeaponData coverWeaponData = new();
    public string propId = "";
    public BTCoverPropData coverPropData = new();

    public AuthoredTree? PlayerLogic;

    /// <summary>Runs one step when the element dies.</summary>
    public AuthoredTree? DieLogic;
    public bool carryCollection;
    public BTCollection? Collcetion;
}
