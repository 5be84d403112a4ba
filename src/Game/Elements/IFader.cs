/// <summary>A drawn figure that can be faded as a whole.</summary>
public interface IFader
{
    /// <summary>0 is invisible, 1 opaque.</summary>
    void SetAlpha(float alpha);

    /// <summary>How far the figure is covered with white, 0 to 1.</summary>
    void SetOverlay(float overlay);
}
