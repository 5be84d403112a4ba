/// <summary>The avatar upside down in the floor before him: the grabbed figure, mirrored at his feet and fading towards his head.</summary>
public sealed class PlayerReflection : Component
{
    public PhotoGrab? m_PhotoGrab;

    /// <summary>At the avatar's head.</summary>
    public Transform? m_HeadObj;

    /// <summary>How clear it is; the places run from his feet, 0, to his head, 1.</summary>
    public float m_StartAlpha = 0.35f, m_StartPercent, m_MiddleAlpha = 0.12f, m_MiddlePercent = 0.35f, m_EndAlpha, m_EndPercent = 0.8f;

    RawImage Picture => GetComponent<RawImage>()!;

    public static float ScalePercent(float percent, float a, float b) => a + (b - a) * percent;

    protected override void LateUpdate()
    {
        bool shows = m_PhotoGrab.Alive() && m_PhotoGrab.RenderTexture != null && m_PhotoGrab.Camera.Alive() && m_HeadObj?.Object.Alive() == true;
        Picture.Enabled = shows;
        if (!shows) return;
        Picture.Texture = m_PhotoGrab!.RenderTexture;
        Vector2 feet = m_PhotoGrab.Camera!.WorldToViewport(m_PhotoGrab.Transform.Position), head = m_PhotoGrab.Camera.WorldToViewport(m_HeadObj!.Position);
        Rect.Pivot = new(0.5f, feet.Y);
        Rect.LocalScale = new(1, -1, 1);
        var material = Picture.OwnMaterial;
        void Set(string name, float alpha, float percent)
        {
            material.Set($"_{name}Alpha", alpha);
            material.Set($"_{name}Percent", ScalePercent(percent, feet.Y, head.Y));
        }
        Set("Start", m_StartAlpha, m_StartPercent);
        Set("Middle", m_MiddleAlpha, m_MiddlePercent);
        Set("End", m_EndAlpha, m_EndPercent);
    }
}
