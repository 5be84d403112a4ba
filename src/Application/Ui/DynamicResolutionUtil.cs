/// <summary>
/// Sets how many pixels and how many frames a second are drawn, by the graphic level in the settings. The first start measures which level suits the
/// device. The window keeps its size.
/// </summary>
public sealed class DynamicResolutionUtil : HashObject
{
    const int FramesBeforeMeasure = 3;

    int m_frameCount;
    int m_TargetFrameRate = 60;

    /// <summary>
    /// Sets the resolution by the graphic level, which is measured at the first start. Called in each frame of the launch until it returns true.
    /// </summary>
    public bool DynamicResolution()
    {
        if (App.SettingManager.RealGraphic is var level and not GraphicLevel.None)
        {
            SetResolution(level);
            return true;
        }
        if (++m_frameCount < FramesBeforeMeasure) return false;
        m_frameCount = 0;
        LogUtil.Instance?.Log("frame time cpu:", Time.Work * 1000);
        SetDynamicResolution((int)MathF.Ceiling(1 / MathF.Max(Time.Work > 0 ? Time.Work : Time.RealDelta, 0.001f)));
        return true;
    }

    public void SetResolution(GraphicLevel graphic)
    {
        var (scale, rate) = graphic switch
        {
            GraphicLevel.Smooth => (0.4f, 30),
            GraphicLevel.Standard => (0.7f, 30),
            GraphicLevel.Ultra => (1, 60),
            _ => (1, m_TargetFrameRate),
        };
        m_TargetFrameRate = rate;
        Apply(scale);
    }

    public void SetDynamicResolution(int frameRate)
    {
        LogUtil.Instance?.Log("frame time frameRate:", frameRate, "frame time width:", Host.Current.ScreenWidth,
            "frame time height:", Host.Current.ScreenHeight);
        var settings = App.SettingManager;
        settings.Graphic = GraphicLevel.None;
        if (frameRate >= 50)
        {
            settings.DefaultGraphic = GraphicLevel.Ultra;
            return;
        }
        settings.DefaultGraphic = frameRate >= 30 ? GraphicLevel.Standard : GraphicLevel.Smooth;
        m_TargetFrameRate = frameRate >= 30 ? 60 : 30;
        if (frameRate >= 30) ReduceResolution(frameRate, 30, 50, 0.7f, 1);
        else if (frameRate >= 20) ReduceResolution(frameRate, 20, 30, 0.5f, 0.7f);
        else if (frameRate >= 16) ReduceResolution(frameRate, 10, 20, 0.4f, 0.5f);
        else Apply(0.4f);
    }

    /// <summary>
    /// The lower the frame rate was, the fewer pixels are drawn: <c>minScale</c> of the window's width at <c>minFRate</c>, <c>maxScale</c> at
    /// <c>maxFRate</c>.
    /// </summary>
    public void ReduceResolution(int frameRate, int minFRate, int maxFRate, float minScale, float maxScale)
    {
        LogUtil.Instance?.Log("frame time frameRate:", frameRate, "frame time minFRate:", minFRate, "frame time maxFRate:", maxFRate,
            "frame time minScale:", minScale, "frame time maxScale:", maxScale);
        float band = maxFRate - minFRate;
        Apply(MathF.Min(maxScale, (maxFRate * minScale - minFRate * maxScale) / band + frameRate * (maxScale - minScale) / band));
    }

    void Apply(float scale)
    {
        LogUtil.Instance?.Log("frame time scale:", scale);
        LogUtil.Instance?.Log("frame time width:", MathF.Ceiling(scale * Host.Current.ScreenWidth));
        LogUtil.Instance?.Log("frame time height:", MathF.Ceiling(scale * Host.Current.ScreenHeight));
        Time.TargetFrameRate = m_TargetFrameRate;
        Camera.RenderScale = scale;
    }
}
