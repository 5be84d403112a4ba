/// <summary>One line of a price: how many of an item are needed, and how many the player has.</summary>
public struct ResCheck(int serverId, int ownCount, int needCount)
{
    public int serverId = serverId, ownCount = ownCount, needCount = needCount;

    public readonly bool Check() => ownCount >= needCount;

    public override readonly string ToString() => FormattableString.Invariant($"{ownCount}/{needCount}");

    public readonly float Percent() => needCount < 1 ? 0 : Math.Clamp((float)ownCount / needCount, 0, 1);
}
