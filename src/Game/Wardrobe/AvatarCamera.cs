using System.Collections;

/// <summary>
/// Draws avatars into a texture of its own. It clears the texture after every frame, so that an avatar that has gone isn't seen any more.
/// </summary>
public sealed class AvatarCamera : Component
{
    /// <summary>The size of the texture in pixels.</summary>
    public int m_Width = 990, m_Height = 1440;

    Camera Camera => GetComponent<Camera>()!;

    protected override void Awake() => Camera.Target ??= RenderTexture.Get(m_Width, m_Height);

    protected override void Start() => StartRoutine(Wipe());

    IEnumerator Wipe()
    {
        while (true)
        {
            yield return new WaitEndOfFrame();
            Camera.Target?.Clear();
        }
    }

    protected override void OnDestroy()
    {
        Camera.Target?.Release();
        Camera.Target = null;
    }
}
