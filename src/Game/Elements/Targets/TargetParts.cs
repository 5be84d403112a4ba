using System.Collections;

/// <summary>Shows a mark for some seconds where a target was hit. Only a test scene uses it.</summary>
public sealed class BattleTargetBeHitView : Component
{
    public SceneObject? BeHitEffect;
    public float DisappearDt = 2, BeHitBackFactor = 1;

    protected override void Awake() => BeHitEffect?.SetActive(false);

    public void StartBeHit(Vector3 worldPoint) => StartRoutine(BeHit(worldPoint));

    IEnumerator BeHit(Vector3 worldPoint)
    {
        if (BeHitEffect == null) yield break;
        var mark = SceneObject.Instantiate(BeHitEffect, Transform);
        mark.SetActive(true);
        mark.Transform.LocalPosition = Transform.ToLocal(worldPoint);
        yield return new WaitSeconds(DisappearDt);
        SceneObject.Destroy(mark);
    }
}

/// <summary>A figure that walks and can be hit. Only a test scene uses it.</summary>
public sealed class BattleTargetPlayerView : Component
{
    public SkeletonRenderer m_Skeleton = null!;

    public void MoveLeft() => m_Skeleton.Player.Play(0, "walk_l", loop: true);

    public void MoveRight() => m_Skeleton.Player.Play(0, "walk_r", loop: true);

    public BattlePlayerHitPart CheckHitPart(Vector3 point)
    {
        Vector2 p = new(point.X, point.Y);
        if (GetComponent<Collider>()?.Contains(p) != true) return BattlePlayerHitPart.Miss;
        var parts = GetComponentsInChildren<Collider>(includeInactive: true).Where(c => c.Object != Object).ToList();
        if (parts.Count == 0) return BattlePlayerHitPart.Body;
        return parts.Find(c => c.Contains(p))?.GetComponent<BattleTargetPartView>()?.part ?? BattlePlayerHitPart.Miss;
    }
}
