/// <summary>The highlight: a larger, glowing copy of what a guide points at.</summary>
public sealed class GuideMaskImage : BlurOutlineImage
{
    public Image Image => (Image)m_Renderer;

    /// <param name="frames">Until its picture and place are final.</param>
    public void SetData(int frames) => App.TimeManager.OnceFrame(frames, () =>
    {
        if (this.Alive()) SetData();
    });

    public void SetData()
    {
        UpdateObjPos();
        SetProperty();
    }

    public override void SetProperty()
    {
        m_MaterialInstance?.Set("_TextureUV", SpriteRectangle);
        base.SetProperty();
    }
}
