/// <summary>
/// Covers everything solid in a place's picture: walls, the ground, and what stands there. The build finds it out from the programs that draw the
/// picture (content/Prefabs/Battle/Bg/Surfaces.cs). The object must lie and be scaled like the picture.
/// </summary>
public sealed class SurfaceCollider : Collider
{
    const string File = Assets.Root + "Prefabs/Battle/Bg/surfaces.json";

    /// <summary>The size of the pictures, at a scale of 1.</summary>
    static readonly Vector2 s_size = new(12, 19.2f);

    /// <summary>The place's folder, such as "01".</summary>
    public string Place = "";

    /// <summary>The picture from top to bottom. Each sign stands for a small part of it, and # is solid.</summary>
    string[] m_Rows = [];

    protected override void Awake() =>
        m_Rows = JsonMapper.ToObject<Dictionary<string, string[]>>(App.GameResManager.GetRes<TextAsset>(File)!.Text)[Place];

    public override bool Contains(Vector2 worldPoint)
    {
        var point = Transform.ToLocal(new(worldPoint, Transform.Position.Z));
        float x = point.X / s_size.X + 0.5f, y = 0.5f - point.Y / s_size.Y;
        return x is >= 0 and < 1 && y is >= 0 and < 1 && m_Rows[(int)(y * m_Rows.Length)] is var row && row[(int)(x * row.Length)] == '#';
    }
}
