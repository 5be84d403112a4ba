using System.Collections;

/// <summary>
/// The launcher's progress bar. It follows its target smoothly, or moves slowly to a limit while the progress is unknown. Only a reset moves it back.
/// </summary>
public sealed class LauncherProgressSlider : Component
{
    const float Speed = 2.5f, CreepingSpeed = 0.1f, Lowest = 0.05f, StartValue = 0.07f;

    public Label? m_SliderPercentBk;

    [NonSerialized] public Action<float>? ValueChangeCb;

    float m_ProgressValue, m_SlowMaxValue;
    bool m_SlowMove, m_ShowPercent = true;

    Slider m_Slider => field ??= GetComponent<Slider>()!;

    public bool ShowPercent
    {
        get => m_ShowPercent;
        set
        {
            m_ShowPercent = value;
            m_SliderPercentBk?.Object.SetActive(value);
        }
    }

    protected override void Awake() => m_Slider.Value = StartValue;

    /// <summary>Sets the bar's target. A lower value than the current target is ignored.</summary>
    public void SetValue(float value)
    {
        if (value < m_ProgressValue) return;
        m_SlowMove = false;
        m_ProgressValue = value;
    }

    public void SetSlowMove(float maxValue)
    {
        m_SlowMove = true;
        m_SlowMaxValue = maxValue;
    }

    public void ResetValue()
    {
        m_ProgressValue = 0;
        m_SlowMove = false;
        m_Slider.Value = StartValue;
    }

    /// <summary>Whether the bar looks full to the player. It reaches its target with a delay.</summary>
    public bool FullValue() => m_Slider.Value >= 1;

    public float Value() => m_ProgressValue;

    /// <summary>Shows the bar, or fills it and then hides it.</summary>
    /// <param name="then">Called when the bar is shown or hidden.</param>
    public void SetActive(bool active, Action? then = null)
    {
        if (active || !Object.ActiveSelf)
        {
            Object.SetActive(active);
            then?.Invoke();
            return;
        }
        SetValue(1);
        StartRoutine(HideWhenFull(then));
    }

    IEnumerator HideWhenFull(Action? then)
    {
        while (m_Slider.Value < m_ProgressValue) yield return null;
        Object.SetActive(false);
        then?.Invoke();
    }

    protected override void Update()
    {
        float limit = m_SlowMove ? m_SlowMaxValue : m_ProgressValue, shown = m_Slider.Value;
        if (shown <= limit)
        {
            shown += Math.Min(Time.Delta * (m_SlowMove ? CreepingSpeed : Speed), limit - shown);
            m_Slider.Value = shown;
            ValueChangeCb?.Invoke(shown);
            if (m_ShowPercent && m_SliderPercentBk != null) m_SliderPercentBk.Text = $"{MathF.Ceiling(shown * 100)}%";
        }
        m_Slider.Value = Math.Max(m_Slider.Value, Lowest);
    }
}
