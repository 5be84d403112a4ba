/// <summary>Shows the measured frame rate, every 60 frames.</summary>
public class FpsUpdater : Component
{
    public Label m_TextFps = null!;

    int count;
    float deltaTime;

    protected override void Update()
    {
        count++;
        deltaTime += Time.Delta;
        if (count % 60 != 0) return;
        // Here count is 60, so 60 frames that took 1.25 seconds in all show as 48; a fraction is
        // rounded up.
        m_TextFps.Text = FormattableString.Invariant($"FPS: {MathF.Ceiling(60 / deltaTime)} / {Time.TargetFrameRate}");
        count = 0;
        deltaTime = 0;
    }
}
