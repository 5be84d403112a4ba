/// <summary>Speaks to all animators below its object.</summary>
public sealed class SubAnimatorController : Component
{
    List<Animator> m_SubAnimators = null!;

    protected override void Awake() => m_SubAnimators = GetComponentsInChildren<Animator>(includeInactive: true);

    public void DispatchTrigger(string tr)
    {
        foreach (var animator in m_SubAnimators) animator.SetTrigger(tr);
    }

    /// <summary>Fades everything that shows, then destroys the object.</summary>
    public void FadeOut(float dt)
    {
        if (GetComponent<Animator>() is { } own) own.Enabled = false;
        foreach (var image in GetComponentsInChildren<Image>()) image.FadeTo(0, dt).SetEase(Ease.OutCubic);
        foreach (var sprite in GetComponentsInChildren<SpriteRenderer>()) sprite.FadeTo(0, dt).SetEase(Ease.OutCubic);
        App.TimeManager.OnceTimer(dt, () => SceneObject.Destroy(Object));
    }
}

/// <summary>States tagged "AutoBlend" are another one of their variants each time.</summary>
public sealed class AutoBlendAnimator : Component
{
    const string Blend = "AutoBlend";

    protected override void Awake()
    {
        var animator = GetComponent<Animator>()!;
        animator.StateEntered += state =>
        {
            if (state.Tag == Blend) animator.SetFloat(Blend, Chance.Range(0f, 1f));
        };
    }
}

/// <summary>Plays whenever its state is entered, once also where the state repeats.</summary>
public sealed class AnimationAudio : Component
{
    public string m_State = "";
    public AudioClip? PlayedAudio;

    protected override void Awake() => GetComponent<Animator>()!.StateEntered += state =>
    {
        if (state.IsName(m_State)) App.AudioPlayer.PlaySoundClip(PlayedAudio);
    };
}

/// <summary>Lets an animation switch its own animator on or off.</summary>
public sealed class AnimatorEnableController : Component
{
    public bool m_EnableAnimator = true;

    protected override void OnAnimated()
    {
        if (GetComponent<Animator>() is { } animator) animator.Enabled = m_EnableAnimator;
    }
}

/// <summary>How the cells of a list follow each other in.</summary>
[Serializable]
public sealed class IntervalAnimationConfig
{
    public float Interval = 0.2f;
    public bool UseCustomCurve;
    public Ease EaseType = Ease.Linear;
    public Curve? Curve;

    public void ApplyToTween(Tween tw)
    {
        if (UseCustomCurve && Curve != null) tw.SetEase(Curve);
        else tw.SetEase(EaseType);
    }
}

/// <summary>Switches a canvas's camera off while nothing lies on it.</summary>
public sealed class BackGround : Component
{
    public UiRect drawingLayer = null!;

    protected override void Update()
    {
        if (GetComponent<Canvas>()?.Camera is { } camera) camera.Enabled = drawingLayer.ChildCount > 0;
    }
}
