/// <summary>The street. It knows its own perspective, and where a missed bullet raises dust.</summary>
public sealed class BattleBackgroundView : Component
{
    /// <summary>A line from the vanishing point that is steeper than this leads to the ground, others to a side of the street.</summary>
    const float Steep = 0.7f;

    public List<SpriteRenderer>? m_Sprites;
    public SceneObject? m_SmokeHoleBox;

    /// <summary>What gets dark for the final of a brawl. The next field holds the final's lights and crowd.</summary>
    public List<SpriteRenderer> m_Unlit = [];
    public SceneObject m_Final = null!;
    public Transform m_VanishPoint = null!, m_StreetLPoint = null!, m_StreetRPoint = null!, m_StreetGPoint = null!;

    static readonly Color s_night = Color.Parse("#9488D2");

    List<Collider> m_SmokeHoleColliders = [];

    public Vector3 VanishPos { get; private set; }
    public Vector3 StreetLPos { get; private set; }
    public Vector3 StreetRPos { get; private set; }
    public Vector3 StreetGPos { get; private set; }

    public static string GetPrefabFile(BattleModel model) => $"{Assets.Root}Prefabs/Battle/Bg/{model.BgIndex:00}/BG.prefab";

    protected override void Awake()
    {
        VanishPos = m_VanishPoint.Position;
        StreetLPos = m_StreetLPoint.Position;
        StreetRPos = m_StreetRPoint.Position;
        StreetGPos = m_StreetGPoint.Position;
    }

    public void SetGround(BattleWorldView worldView)
    {
        if (m_Sprites == null)
        {
            LogUtil.Error(this, "background view count error! list is null.");
            return;
        }
        LogUtil.Instance?.Log(this, "BattleBackgroundView: ", worldView.World.BgIndex);
        SetFinal(worldView.FightWorld.BattleType == BattleType.kBrawl && App.ModelManager.GetModel<BrawlModel>().IsFinal);
        if (m_SmokeHoleBox != null) m_SmokeHoleColliders = m_SmokeHoleBox.GetComponentsInChildren<Collider>();
    }

    void SetFinal(bool isFinal)
    {
        foreach (var sprite in m_Unlit) sprite.Color = isFinal ? s_night : Color.White;
        m_Final.SetActive(isFinal);
    }

    public bool CheckHitSmokeHoleBox(Vector2 hitWorldPos) => m_SmokeHoleColliders.Exists(c => c.Contains(hitWorldPos));

    /// <summary>Projects a point onto the edge of the ground or of a side of the street. The result is relative to the vanishing point.</summary>
    public Vector3 GetProjectPositionOnStreet(Vector2 worldPos)
    {
        var d = new Vector3(worldPos.X - VanishPos.X, worldPos.Y - VanishPos.Y, 0);
        float steepness = d.X == 0 ? 1 : MathF.Abs(d.Y / d.X);
        var edge = (steepness > Steep ? StreetGPos : worldPos.X > 0 ? StreetRPos : StreetLPos) - VanishPos;
        float length = edge.LengthSquared();
        return length == 0 ? Vector3.Zero : edge * (Vector3.Dot(d, edge) / length);
    }
}
