/// <summary>
/// The avatar's reflection in the floor: his picture from <see cref="PhotoGrab"/>, mirrored at his feet and fading towards his head.
/// </summary>
public sealed class PlayerReflection : Component
{
    /// <summary>
    /// Half the reflection's width, as a share of the figure's height. It leaves out what the hands hold, which would be too faint to be seen.
    /// </summary>
    const float HalfWidth = 0.42f;

    public PhotoGrab? m_PhotoGrab;

    /// <summary>An object at the avatar's head.</summary>
    public Transform? m_HeadObj;

    /// <summary>The reflection's opacity at three places, and where they are: 0 is at the avatar's feet and 1 at his head.</summary>
    public float m_StartAlpha = 0.35f, m_StartPercent, m_MiddleAlpha = 0.12f, m_MiddlePercent = 0.35f, m_EndAlpha, m_EndPercent = 0.8f;

    RawImage Picture => GetComponent<RawImage>()!;

    public static float ScalePercent(float percent, float a, float b) => a + (b - a) * percent;

    public void AbsolutePos(bool absolute) { }
    public void GrabDelegate(RenderTexture texture) { }

    protected override void LateUpdate()
    {
        bool shows = m_PhotoGrab.Alive() && m_PhotoGrab.RenderTexture != null && m_PhotoGrab.Camera.Alive() && m_HeadObj?.Object.Alive() == true;
        Picture.Enabled = shows;
        if (!shows) return;
        Picture.Texture = m_PhotoGrab!.RenderTexture;
        Vector2 feet = m_PhotoGrab.Camera!.WorldToViewport(m_PhotoGrab.Transform.Position),
            head = m_PhotoGrab.Camera.WorldToViewport(m_HeadObj!.Position);
        // Draws only the part in which something can be seen, because every pixel costs time.
        float top = Math.Clamp(ScalePercent(m_EndPercent, feet.Y, head.Y), feet.Y, 1),
            half = (head.Y - feet.Y) * HalfWidth / m_PhotoGrab.Camera.Aspect;
        float left = Math.Clamp(feet.X - half, 0, 1), right = Math.Clamp(feet.X + half, 0, 1);
        (Rect.AnchorMin, Rect.AnchorMax, Rect.SizeDelta, Rect.Pivot) = (new(left, feet.Y), new(right, top), default, new(0.5f, 0));
        Rect.LocalScale = new(1, -1, 1);
        Picture.Uv = new(left, 1 - top, right, 1 - feet.Y);
        var material = Picture.OwnMaterial;
        material.Set("_StartAlpha", m_StartAlpha);
        material.Set("_MiddleAlpha", m_MiddleAlpha);
        material.Set("_EndAlpha", m_EndAlpha);
        material.Set("_StartPercent", ScalePercent(m_StartPercent, feet.Y, head.Y));
        material.Set("_MiddlePercent", ScalePercent(m_MiddlePercent, feet.Y, head.Y));
        material.Set("_EndPercent", ScalePercent(m_EndPercent, feet.Y, head.Y));
    }
}
