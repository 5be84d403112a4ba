/// <summary>Gives the graphic on its object a material of its own, copied from another one, and sets the values of that copy.</summary>
public abstract class ImageMaterial : Component
{
    public Material? m_RefMat;

    protected Graphic m_Renderer = null!;
    protected Material? m_MaterialInstance;

    protected override void Awake() => RefreshMaterial();

    protected override void OnAnimated() => SetProperty();

    public void RefreshMaterial()
    {
        InitMaterial();
        SetProperty();
    }

    public virtual void InitMaterial()
    {
        m_Renderer = GetComponent<Graphic>()!;
        if ((m_RefMat ?? DefaultMaterial) is not { } source) return;
        m_Renderer.Material = m_MaterialInstance = new Material(source);
    }

    /// <summary>The material that is copied when the template names none.</summary>
    protected virtual Material? DefaultMaterial => m_Renderer.Material;

    public abstract void SetProperty();

    /// <summary>The edges of the picture in its atlas, from 0 to 1: left, right, bottom, top.</summary>
    protected Vector4 SpriteRectangle =>
        m_Renderer is Image { Sprite: { } sprite } ? new(sprite.Uv.X, sprite.Uv.Z, sprite.Uv.W, sprite.Uv.Y) : new(0, 1, 1, 0);
}

/// <summary>Takes colour out of an image, for example when it shows something locked.</summary>
public sealed class UI_SaturationMaterial : ImageMaterial
{
    public float m_Saturation;

    public float Saturation
    {
        get => m_Saturation;
        set
        {
            m_Saturation = value;
            if (m_MaterialInstance == null) InitMaterial();
            SetProperty();
        }
    }

    protected override Material? DefaultMaterial =>
        App.GameResManager.GetRes<Shader>(Assets.Root + "Shaders/Saturation.shader") is { } shader
            ? new Material(shader) : null;

    public override void SetProperty() => m_MaterialInstance?.Set("_Saturation", m_Saturation);
}

/// <summary>An image whose picture moves on and on: what leaves at one edge returns at the other.</summary>
public sealed class UvRollImage : ImageMaterial
{
    protected override void Update() => SetProperty();

    public override void SetProperty() => m_MaterialInstance?.Set("_UVRect", SpriteRectangle);
}

/// <summary>A light that runs over an image.</summary>
public sealed class UI_FlowLightMaterial : ImageMaterial
{
    public Texture? m_FlowLightTex;
    public float m_FlowPercent, m_FlowLightPower = 1, m_FlowLightRotation;
    public Color m_FlowLightColor = Color.White;

    public override void InitMaterial()
    {
        base.InitMaterial();
        m_MaterialInstance?.Set("_FlowTexUV", SpriteRectangle);
    }

    public override void SetProperty()
    {
        if (m_MaterialInstance is not { } material) return;
        material.Set("_FlowLightTex", m_FlowLightTex);
        material.Set("_FlowPercent", m_FlowPercent);
        material.Set("_FlowLightPower", m_FlowLightPower);
        material.Set("_FlowLightColor", m_FlowLightColor);
        material.Set("_FlowLightRotation", m_FlowLightRotation);
    }
}

/// <summary>Text whose red, green and blue parts stand a little apart.</summary>
public sealed class GPN_RgbGlitchMaterial : ImageMaterial
{
    public float m_GlitchIndensity = 5;

    public override void SetProperty() => m_MaterialInstance?.Set("_GlitchIndensity", m_GlitchIndensity / 1000);
}

/// <summary>Draws only a ring of the image. Call <see cref="SetProperty"/> after a change of size, so that the ring keeps its thickness.</summary>
public sealed class UI_CircleMaterial : ImageMaterial
{
    float m_OriginImageSize, m_OriginBorderSize;

    protected override void OnAnimated()
    {
        if (m_MaterialInstance == null) InitMaterial();
    }

    public override void InitMaterial()
    {
        base.InitMaterial();
        m_MaterialInstance?.Set("_TexUV", SpriteRectangle);
        m_OriginImageSize = Rect.Width;
        m_OriginBorderSize = m_MaterialInstance?.GetFloat("_BorderSize") ?? 0;
    }

    public override void SetProperty() => m_MaterialInstance?.Set("_BorderSize", m_OriginBorderSize / (Rect.Width / m_OriginImageSize));
}

/// <summary>
/// Tells its material where the image stands on the screen: x from -1 at the left to 1 at the right, y from -1 at the top to 1 at the bottom.
/// </summary>
public class BlurOutlineImage : ImageMaterial
{
    protected Vector4 m_ObjectPos;

    static Camera? UICamera => App.GameobjectFind.Find("Canvas")?.GetComponent<MainCanvas>()?.UICamera;

    protected override void Awake()
    {
        LogUtil.Instance?.Log(this, "Awake, camera.pixelHeight:", UICamera?.PixelHeight);
        base.Awake();
    }

    protected override void OnEnable()
    {
        LogUtil.Instance?.Log(this, "OnEnable");
        UpdateObjPos();
    }

    protected override void OnAnimated() { }

    protected void UpdateObjPos()
    {
        if (UICamera is not { } camera) return;
        Vector3 at = Transform.Position, eye = camera.Transform.Position;
        float high = camera.OrthographicSize * 2, wide = high * camera.Aspect;
        m_ObjectPos = new((at.X - eye.X) / wide * 2, -(at.Y - eye.Y) / high * 2, at.Z, 0);
        LogUtil.Instance?.Log(this, "m_ObjectPos", m_ObjectPos.X, m_ObjectPos.Y);
    }

    public override void SetProperty() => m_MaterialInstance?.Set("_ObjectPos", m_ObjectPos);
}

/// <summary>Tells its material in each frame where its moving image stands on the screen.</summary>
public sealed class BlurMaskImage : BlurOutlineImage
{
    protected override void Update()
    {
        UpdateObjPos();
        SetProperty();
    }

    public override void SetProperty()
    {
        m_MaterialInstance?.Set("_TextureUV", SpriteRectangle);
        base.SetProperty();
    }
}
