/// <summary>The picture of the dying opponent, cut into slices that jitter.</summary>
public sealed class PlayerSection : Component
{
    public PhotoGrab? photoGrab;
    public float m_Mod = 2.5f, m_NormalizeOrigin = 16, m_NormalizeOffset = 12;
    public int m_UVFactor = 5, m_JitterSpeed = 100;
    public float m_Amplitude = 0.12f;
    public bool m_Section;
    public float alpha = 1;

    RawImage Picture => GetComponent<RawImage>()!;

    public void SetAvatar(PhotoGrab grab) => photoGrab = grab;

    public void StartSection() => m_Section = true;

    public void StopSection()
    {
        m_Section = false;
        Picture.OwnMaterial.Set("_Amplitude", 0);
    }

    protected override void OnEnable() => Refresh();

    protected override void LateUpdate() => Refresh();

    void Refresh()
    {
        Picture.Enabled = photoGrab.OrNull() is { RenderTexture: not null };
        if (photoGrab.OrNull() is not { RenderTexture: { } texture } grab) return;
        Picture.Texture = texture;
        Picture.Rect.SizeDelta = new(grab.CanvasWidth, grab.CanvasHeight);
        var material = Picture.OwnMaterial;
        material.Set("_Alpha", alpha);
        if (!m_Section) return;
        material.Set("_Mod", m_Mod);
        material.Set("_NormalizeOrigin", m_NormalizeOrigin);
        material.Set("_NormalizeOffset", m_NormalizeOffset);
        material.Set("_UVFactor", m_UVFactor);
        material.Set("_JitterSpeed", m_JitterSpeed);
        material.Set("_Amplitude", m_Amplitude);
    }
}

public sealed class PlayerDieNoiseView : Component
{
    public PlayerSection m_PlayerSection = null!;

    public void SetSection(PhotoGrab photoGrab)
    {
        m_PlayerSection.SetAvatar(photoGrab);
        m_PlayerSection.alpha = 1;
    }

    public void SetAlpha(float alpha) => m_PlayerSection.alpha = alpha;

    public void PlaySection()
    {
        m_PlayerSection.StartSection();
        GetComponent<QOAnimator>()!.PlayAndOnComplete("DieNoise", m_PlayerSection.StopSection);
    }
}
