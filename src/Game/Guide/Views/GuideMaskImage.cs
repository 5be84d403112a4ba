/// <summary>The highlight: a larger, glowing copy of what a guide points at.</summary>
public sealed class GuideMaskImage : Component
{
    public Material? m_RefMat;

    Image m_Renderer = null!;
    Material? m_MaterialInstance;

    public Image Image => m_Renderer;

    protected override void Awake() => InitMaterial();

    public void InitMaterial()
    {
        if (m_MaterialInstance != null) return;
        m_Renderer = GetComponent<Image>()!;
        if (m_RefMat != null) m_Renderer.Material = m_MaterialInstance = new Material(m_RefMat);
    }

    /// <param name="frames">Until its picture and place are final.</param>
    public void SetData(int frames) => App.TimeManager.OnceFrame(frames, () =>
    {
        if (this.Alive()) SetProperty();
    });

    /// <summary>The atlas rectangle of the picture: left, right, bottom, top.</summary>
    public void SetProperty()
    {
        var uv = m_Renderer.Sprite?.Uv ?? new Vector4(0, 0, 1, 1);
        m_MaterialInstance?.Set("_TextureUV", new Vector4(uv.X, uv.Z, uv.W, uv.Y));
    }
}
