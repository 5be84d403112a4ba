/// <summary>Can fade the camera's picture to grey, and lay a flash over it. Fights use only the flash, when the player is killed.</summary>
public sealed class BlackWhiteScreen : Component
{
    public Material? material;
    public Shader? shader;
    public Color SpecularColor = Color.Clear;

    public float SpecularScale { get; set { field = value; Follow(); } }

    public float GrayFactor { get; set { field = value; Follow(); } }

    /// <summary>How much <c>GrayFactor</c> grows in a second; at 1 no colour is left.</summary>
    public float Speed = 0.5f;
    public bool m_Start, m_Recover;
    bool m_Shows;

    protected override void Awake() => shader ??= App.GameResManager.GetRes<Shader>(Assets.Root + "Shaders/BlockWhite.shader");

    protected override void OnEnable() => Follow();

    protected override void OnDisable() => Follow();

    /// <summary>Adds this effect to the camera only while it changes the picture, because each effect draws the whole picture once more.</summary>
    void Follow()
    {
        bool wanted = IsActiveAndEnabled && (SpecularScale > 0 || GrayFactor > 0);
        if (wanted == m_Shows || GetComponent<Camera>() is not { } camera) return;
        m_Shows = wanted;
        if (wanted) camera.Effects.Add(OnRenderImage);
        else camera.Effects.Remove(OnRenderImage);
    }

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
