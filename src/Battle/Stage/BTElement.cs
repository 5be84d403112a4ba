using Kx.Battle;

/// <summary>One element of a stage: a target, a tower, a drone.</summary>
public partial class BTElement
{
    /// <summary>The name by which the stage's trees refer to the element.</summary>
    public string Name = "";

    /// <summary>The instance id that the element gets in the fight, for nodes that refer to it.</summary>
    public int NodeInsId;

    /// <summary>False leaves the element out of the fight. It still gets a number, so the ids of the others stay the same.</summary>
    public bool Active = true;

    public SideType Side = SideType.S8;

    /// <summary>Whether the element is there from the start. Otherwise its tree brings it into play.</summary>
    public bool PreSpawn = true;
    public string playerId = "1301001";

    /// <summary>What an editor of stages shows in the element's place.</summary>
    public string PlayerAsset = "";
    public BTCoverPlayerData coverPlayerData = new();
    public bool IsHitBack;

    /// <summary>Empty if the element has no gun.</summary>
    public string weaponId = "1001001";
    public BTCoverWeaponData coverWeaponData = new();
    public string propId = "";
    public BTCoverPropData coverPropData = new();

    public AuthoredTree? PlayerLogic;

    /// <summary>Executed only once, in the logic frame in which the element dies.</summary>
    public AuthoredTree? DieLogic;
    public bool carryCollection;
    public BTCollection? Collcetion;
}
