/// <summary>Runs a shader over the finished picture of the camera on its object.</summary>
public class ScreenEffect : Component
{
    public Shader? shader;
    Material? m_material;

    public Material? material => m_material ??= shader == null ? null : new Material(shader);

    protected override void OnEnable() => GetComponent<Camera>()!.Effects.Add(OnRenderImage);

    protected override void OnDisable() => GetComponent<Camera>()?.Effects.Remove(OnRenderImage);

    protected virtual void OnRenderImage(Texture source, RenderTexture? destination) => RenderTexture.Blit(source, destination, material);
}

public sealed class RTTransport : ScreenEffect;
