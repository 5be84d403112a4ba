/// <summary>Shows the opponent as a flickering hologram while he dodges. His picture comes from <see cref="PhotoGrab"/>.</summary>
public sealed class PlayerHologram : Component
{
    public PhotoGrab m_PhotoGrab = null!;
    public float m_FadeTime = 0.5f;
    float m_Percent;
    Tween? m_Fade;

    SpriteRenderer Renderer => GetComponent<SpriteRenderer>()!;

    protected override void OnEnable()
    {
        m_Percent = 0;
        Renderer.Color = Color.White with { A = 0 };
        if (m_PhotoGrab.RenderTexture == null && Camera.Main is { } camera) m_PhotoGrab.Draw(camera, force: true);
    }

    public void FadeIn() => FadeTo(1, null);

    public void FadeOut(Action? callback) => FadeTo(0, () =>
    {
        Object.SetActive(false);
        callback?.Invoke();
    });

    public void FadeOutImmediately(Action? callback)
    {
        m_Fade?.Kill();
        m_Percent = 0;
        Object.SetActive(false);
        callback?.Invoke();
    }

    void FadeTo(float percent, Action? done)
    {
        m_Fade?.Kill();
        m_Fade = Tween.Value(() => m_Percent, p => m_Percent = p, percent, m_FadeTime).SetEase(Ease.OutSine);
        if (done != null) m_Fade.OnComplete(done);
    }

    protected override void LateUpdate()
    {
        if (m_PhotoGrab.RenderTexture is not { } texture || Camera.Main is not { } camera) return;
        var at = camera.Transform.Position;
        Transform.Position = new(at.X, at.Y, 0);
        Transform.LocalScale /= Transform.WorldScale.X;
        if (Renderer.Sprite?.Texture != texture)
        {
            LogUtil.Instance?.Log("Holo ReloadSprite....");
            Renderer.Sprite = Sprite.Create(texture);
        }
        Renderer.Size = new(camera.OrthographicSize * 2 * camera.Aspect, camera.OrthographicSize * 2);
        Renderer.Color = Color.White;
        (Renderer.Properties ??= new()).Set("_HoloTex", texture);
        Renderer.Properties.Set("_Percent", m_Percent);
    }
}
