/// <summary>The bar that shows how much of the level's goals has been collected.</summary>
public sealed class BattleProgressBar : Component
{
    const float BarGap = 2;

    public SceneObject m_Light = null!, m_Bar = null!, m_Icon = null!;
    public Label m_Count = null!;

    protected override void OnEnable() => this.Hear("Battle:ProgressUpdate", OnProgress);

    public bool IsFull { get; private set; }

    public void ShowCount(int count, int all)
    {
        m_Count.Text = string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{count}/{all}");
        IsFull = count >= all;
    }

    void OnProgress(object?[] args)
    {
        int count = (int)args[0]!, all = (int)args[1]!;
        ShowCount(count, all);
        float ratio = MathF.Min((float)count / all, 1);
        float width = ratio * (Rect.Width - 2 * BarGap);
        m_Light.Rect.SetWidth(width);
        var bar = m_Bar.Rect;
        var icon = m_Icon.Transform;
        Tween.KillAll(bar);
        Tween.KillAll(icon);
        bar.SizeTo(bar.SizeDelta with { X = width }, 0.8f);
        icon.MoveLocalTo(icon.LocalPosition with { X = width + BarGap }, 0.1f);
        m_Light.PlayState("BattleProgress");
    }
}

/// <summary>Plays a tick at each "TimePressing" event of the animator on the same object.</summary>
public sealed class BattleMainUiDropCount : Component
{
    protected override void OnEnable() => this.Hear(GetComponent<QOAnimator>()!, FireEvent);

    void FireEvent(string eventName)
    {
        if (eventName == "TimePressing") App.AudioPlayer.PlaySound("duel_timeout_tick.ogg", "");
    }
}
