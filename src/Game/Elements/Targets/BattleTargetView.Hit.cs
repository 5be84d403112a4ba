public enum BattlePlayerTouchPart { None, Head, Body, ArmL, ArmR, LegL, LegR, FootL, FootR }

/// <summary>Says which part of the target its collider is.</summary>
public sealed class BattleTargetPartView : Component
{
    public BattlePlayerHitPart part;

    /// <summary>The part of the avatar that is touched here in the lobby.</summary>
    public BattlePlayerTouchPart touchPart;
}

/// <summary>Finds out which part of a target is hit. What counts is where the target is drawn.</summary>
public abstract partial class BattleTargetView
{
    Collider? m_FullCollider;
    Collider[]? m_PartColliderList;

    /// <summary>The collider of the whole outline. Null when the target has only colliders for its parts.</summary>
    public Collider? FullCollider => m_FullCollider ??= GetComponent<Collider>();

    /// <summary>All colliders of the target in the order of the hierarchy, that of the whole outline first.</summary>
    public Collider[] PartColliderList => m_PartColliderList ??= [.. GetComponentsInChildren<Collider>(includeInactive: true)];

    public virtual BattlePlayerHitPart CheckHitPart(Vector3 point)
    {
        Vector2 p = new(point.X, point.Y);
        if (FullCollider is { } full && !full.Contains(p)) return BattlePlayerHitPart.Miss;
        foreach (var collider in PartColliderList)
            if (collider != FullCollider && collider.Contains(p) && collider.GetComponent<BattleTargetPartView>() is { } view) return view.part;
        return BattlePlayerHitPart.Miss;
    }
}
