using System.Numerics;

namespace Kx.Battle;

/// <summary>A place in a flat field, for tools outside this repository. The elements of a fight have a <see cref="BattleTransform3D"/>.</summary>
public class BattleTransform
{
    public Vector2 pos;
    public float scale = 1, angle = 270;
}

/// <summary>The middle of a view of a flat field, for tools outside this repository.</summary>
public class BattleVision
{
    public Vector2 center;
}
