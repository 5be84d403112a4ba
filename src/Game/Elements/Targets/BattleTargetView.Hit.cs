public enum BattlePlayerTouchPart { None, Head, Body, ArmL, ArmR, LegL, LegR, FootL, FootR }

/// <summary>Says which part of the target its collider is.</summary>
public sealed class BattleTargetPartView : Component
{
    public BattlePlayerHitPart part;

    /// <summary>For taps on the avatar in the lobby.</summary>
    public BattlePlayerTouchPart touchPart;
}

/// <summary>Hits are tested where the target is drawn.</summary>
public abstract partial class BattleTargetView
{
    Collider? m_FullCollider;
    List<(Collider Collider, BattlePlayerHitPart Part)>? m_PartColliderList;

    /// <summary>The whole outline; may be missing.</summary>
    public Collider? FullCollider => m_FullCollider ??= GetComponent<Collider>();

    List<(Collider Collider, BattlePlayerHitPart Part)> PartColliders => m_PartColliderList ??=
        [.. from collider in GetComponentsInChildren<Collider>(includeInactive: true)
            let part = collider.GetComponent<BattleTargetPartView>()
            where collider != FullCollider && part != null
            select (collider, part.part)];

    public virtual BattlePlayerHitPart CheckHitPart(Vector3 point)
    {
        Vector2 p = new(point.X, point.Y);
        if (FullCollider is { } full && !full.Contains(p)) return BattlePlayerHitPart.Miss;
        foreach (var (collider, part) in PartColliders)
            if (collider.Contains(p)) return part;
        return BattlePlayerHitPart.Miss;
    }
}
