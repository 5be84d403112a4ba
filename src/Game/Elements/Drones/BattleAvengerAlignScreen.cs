/// <summary>Makes an effect's lines almost as wide as the screen, and keeps them in the screen's middle while the camera moves sideways.</summary>
public sealed class BattleAvengerAlignScreen : Component
{
    public Transform m_MainNode = null!;
    public List<SpriteRenderer> m_Lines = null!;
    public float m_AlignRatio = 0.9f;

    protected override void Start()
    {
        float width = App.GameUIManager.GetCanvasSize().X * m_AlignRatio / 100;
        foreach (var line in m_Lines) line.Size = new(width, line.Size.Y > 0 ? line.Size.Y : (line.Sprite?.Size.Y ?? 0) / 100);
    }

    protected override void OnEnable()
    {
        if (WorldRoot.Instance.FightWorld?.BattleView is not { } view) return;
        view.FPCameraMoved += OnCameraMoved;
        WhenDisabled(() => view.FPCameraMoved -= OnCameraMoved);
    }

    void OnCameraMoved(Camera camera) => m_MainNode.Position = m_MainNode.Position with { X = camera.Transform.Position.X };
}
