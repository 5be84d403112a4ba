/// <summary>An image that shows one of a few sprites, chosen by <see cref="Alter"/>.</summary>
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
