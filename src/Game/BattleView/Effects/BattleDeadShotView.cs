public enum DeadTextureType { kDeadShot, kExecuted }

/// <summary>The large words that celebrate the winning shot.</summary>
public sealed class BattleDeadShotView : Component
{
    public void SetTextureType(DeadTextureType type) =>
        GetComponent<QOAnimator>()!.PlayAndRecycle(type == DeadTextureType.kExecuted ? "ExecutedTxtAni" : "DeadShotTxtAni");
}

/// <summary>Lets an animator slow the game down.</summary>
public sealed class SlowMontion : Component
{
    public float timeScale = 1;

    protected override void Update()
    {
        if (timeScale != Time.Scale) Time.Scale = timeScale;
    }

    protected override void OnDisable()
    {
        if (timeScale != 1) Time.Scale = timeScale = 1;
    }
}
