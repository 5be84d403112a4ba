/// <summary>Controls all animators on and below its object together.</summary>
public sealed class SubAnimatorController : Component
{
    List<Animator> m_SubAnimators = null!;

    protected override void Awake() => m_SubAnimators = GetComponentsInChildren<Animator>(includeInactive: true);

    public void DispatchTrigger(string tr)
    {
        foreach (var animator in m_SubAnimators) animator.SetTrigger(tr);
    }

    /// <summary>Fades all visible images and sprites out within <c>dt</c> seconds, then destroys the object.</summary>
    public void FadeOut(float dt)
    {
        if (GetComponent<Animator>() is { } own) own.Enabled = false;
        foreach (var image in GetComponentsInChildren<Image>()) image.FadeTo(0, dt).SetEase(Ease.OutCubic);
        foreach (var sprite in GetComponentsInChildren<SpriteRenderer>()) sprite.FadeTo(0, dt).SetEase(Ease.OutCubic);
        App.TimeManager.OnceTimer(dt, () => SceneObject.Destroy(Object));
    }
}

/// <summary>
/// Sets the parameter "AutoBlend" to a random number from 0 to 1 whenever a state with the tag "AutoBlend" begins, so that its transitions choose by
/// chance.
/// </summary>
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

/// <summary>Plays a sound whenever the animator enters a certain state. A looping state plays it only once.</summary>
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

/// <summary>How the cells of a list appear or disappear one after the other: seconds between two of them, and easing.</summary>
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

/// <summary>Switches the camera of its canvas off while <c>drawingLayer</c> has no children, because there is nothing to draw then.</summary>
public sealed class BackGround : Component
{
    public UiRect drawingLayer = null!;

    protected override void Update()
    {
        if (GetComponent<Canvas>()?.Camera is { } camera) camera.Enabled = drawingLayer.ChildCount > 0;
    }
}
