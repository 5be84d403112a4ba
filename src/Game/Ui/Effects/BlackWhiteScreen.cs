/// <summary>Fades the camera's picture to grey, and flashes it: the battle camera when the player is hit.</summary>
public sealed class BlackWhiteScreen : Component
{
    public Material? material;
    public Shader? shader;
    public Color SpecularColor = Color.Clear;
    public float SpecularScale, GrayFactor;

    /// <summary>Growth of the grey in a second.</summary>
    public float Speed = 0.5f;
    public bool m_Start, m_Recover;

    protected override void Awake() => shader ??= App.GameResManager.GetRes<Shader>("Assets/Resources/SeparateAssetBundle/Shaders/BlockWhite.shader");

    protected override void OnEnable() => GetComponent<Camera>()!.Effects.Add(OnRenderImage);

    protected override void OnDisable() => GetComponent<Camera>()?.Effects.Remove(OnRenderImage);

    protected override void Update()
    {
        if (m_Start && GrayFactor < 1) GrayFactor += Time.Delta * Speed;
        if (!m_Recover) return;
        m_Start = m_Recover = false;
        GrayFactor = 0;
    }

    public void StartGradient()
    {
        GrayFactor = 0;
        m_Start = true;
    }

    public void RecoverColours() => m_Recover = true;

    void OnRenderImage(Texture source, RenderTexture? destination) => SetGrayFactor(source, destination, GrayFactor);

    public void SetGrayFactor(Texture source, RenderTexture? destination, float grayFactor)
    {
        material ??= shader == null ? null : new Material(shader);
        material?.Set("_GrayFactor", grayFactor);
        material?.Set("_SpecularColor", SpecularColor);
        material?.Set("_SpecularScale", SpecularScale);
        RenderTexture.Blit(source, destination, material);
    }
}
