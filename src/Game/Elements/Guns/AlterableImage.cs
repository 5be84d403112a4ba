/// <summary>An image that switches among a few sprites: a condition as 0 or 1.</summary>
public sealed class AlterableImage : Component
{
    public Sprite[] m_Sprites = [];
    Image? m_Img;

    public void Alter(int index)
    {
        m_Img ??= GetComponent<Image>()!;
        m_Img.Sprite = m_Sprites[index];
        if (m_Img.Type == ImageType.Simple) m_Img.SetNativeSize();
    }
}
