/// <summary>Shows a small ring where a finger touches the screen.</summary>
public sealed class ScreenClickEffect : Component
{
    const string Effect = Assets.Root + "Prefabs/Main/ClickAni/ClickAni.prefab";

    public Camera m_RenderCamera = null!;
    public UiRect m_TransContainer = null!;
    public int m_PreCreateEffect = 4;

    readonly Queue<SceneObject> m_EffectPool = [];
    SceneObject m_EffectTemplate = null!;

    protected override void Start()
    {
        m_EffectTemplate = App.GameResManager.GetInstGameObject(Effect)!;
        m_EffectTemplate.SetActive(false);
        m_EffectTemplate.Transform.SetParent(m_TransContainer, keepWorld: false);
        for (int i = 0; i < m_PreCreateEffect; i++) Put(SceneObject.Instantiate(m_EffectTemplate));
    }

    void Put(SceneObject effect)
    {
        effect.Transform.SetParent(m_TransContainer, keepWorld: false);
        effect.SetActive(false);
        m_EffectPool.Enqueue(effect);
    }

    protected override void Update()
    {
        foreach (var touch in Input.Touches)
            if (touch.Phase == TouchPhase.Began) PlayAt(touch.Position);
        if (Input.Touches.Count == 0 && Input.WentDown()) PlayAt(Input.PointerPosition);
    }

    void PlayAt(Vector2 screen)
    {
        var effect = m_EffectPool.TryDequeue(out var idle) ? idle : SceneObject.Instantiate(m_EffectTemplate);
        effect.Transform.SetParent(m_TransContainer, keepWorld: false);
        effect.Transform.Position = m_RenderCamera.ScreenToWorld(screen, m_TransContainer.Position.Z - m_RenderCamera.Transform.Position.Z);
        effect.SetActive(true);
        effect.GetComponent<QOAnimator>()!.PlayAndOnComplete("Show", () => Put(effect));
    }
}
