/// <summary>Draws the figure on its object alone into a texture, each frame as long as it runs.</summary>
public sealed class PhotoGrab : Component
{
    public event Action<RenderTexture>? GrabDelegate;

    /// <summary>The share of the screen's pixels that the texture has.</summary>
    public float Detail = 1;

    public RenderTexture? RenderTexture { get; private set; }

    /// <summary>The one that was asked for last.</summary>
    public Camera? Camera { get; private set; }
    public float CanvasWidth { get; private set; }
    public float CanvasHeight { get; private set; }

    Camera? m_Running;

    public void Draw()
    {
        if (Camera == null) LogUtil.Error(this, "please input camera");
        else Draw(Camera);
    }

    /// <summary>Unless it is forced, low graphics levels go without. What runs already goes on then.</summary>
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
        camera.BeforeDraw += Take;   // whoever shows the figure in the same frame shows it as it stands now
        GrabDelegate?.Invoke(RenderTexture);
    }

    void Take()
    {
        if (RenderTexture != null && GetComponent<Renderer>() is { } renderer) m_Running!.DrawOnly(renderer, RenderTexture);
    }

    public void Clear()
    {
        if (RenderTexture == null) return;
        if (m_Running.Alive()) m_Running.BeforeDraw -= Take; // the camera goes on without the figure
        RenderTexture.Release();
        RenderTexture = null;
    }

    protected override void OnDisable() => Clear();
}
