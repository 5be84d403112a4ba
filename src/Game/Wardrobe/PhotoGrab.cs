/// <summary>Draws only the figure on this object into a texture, in every frame from <see cref="Draw()"/> to <see cref="Clear"/>.</summary>
public sealed class PhotoGrab : Component
{
    public event Action<RenderTexture>? GrabDelegate;

    /// <summary>The texture's resolution as a share of the screen's.</summary>
    public float Detail = 1;

    public RenderTexture? RenderTexture { get; private set; }

    /// <summary>The camera with which <see cref="Draw(Camera, bool)"/> was called last.</summary>
    public Camera? Camera { get; private set; }
    public float CanvasWidth { get; private set; }
    public float CanvasHeight { get; private set; }

    Camera? m_Running;

    public void Draw()
    {
        if (Camera == null) LogUtil.Error(this, "please input camera");
        else Draw(Camera);
    }

    /// <summary>Starts to draw with this camera. At low graphics levels it only does so if <paramref name="force"/> is true.</summary>
    public void Draw(Camera camera, bool force = false)
    {
        Camera = camera;
        if (!force && (int)App.SettingManager.RealGraphic < ConfigConst.GetCommonConfig().graphicAvatarShadowLevel) return;
        if (!Object.ActiveInHierarchy) return;
        Clear();
        m_Running = camera;
        var canvas = App.GameUIManager.GetCanvasSize();
        (CanvasWidth, CanvasHeight) = (canvas.X, canvas.Y);
        LogUtil.Instance?.Log("photo targetY:", CanvasWidth, CanvasHeight);
        float scale = MathF.Min(1, Host.Current.ScreenHeight / CanvasHeight) * Detail;
        RenderTexture = RenderTexture.Get((int)(CanvasWidth * scale), (int)(CanvasHeight * scale));
        camera.BeforeDraw += Take;   // drawn before the frame, so that the texture shows the figure as it is now
        GrabDelegate?.Invoke(RenderTexture);
    }

    void Take()
    {
        if (RenderTexture != null && GetComponent<Renderer>() is { } renderer) m_Running!.DrawOnly(renderer, RenderTexture);
    }

    public void Clear()
    {
        if (RenderTexture == null) return;
        if (m_Running.Alive()) m_Running.BeforeDraw -= Take; // the camera may live longer than the figure
        RenderTexture.Release();
        RenderTexture = null;
    }

    protected override void OnDisable() => Clear();
}
