public static class ImageExtensions
{
    /// <summary>Shows a picture by its asset path, in the picture's own size when asked.</summary>
    public static void SetPicture(this Image image, string path, bool nativeSize = false)
    {
        image.Sprite = App.GameResManager.GetInstSprite(path);
        if (nativeSize) image.SetNativeSize();
    }

    /// <summary>A player's head.</summary>
    public static void SetHead(this Image image, int avatar) => image.SetPicture(GameEnum.GetAvatarIconPath(avatar));

    /// <summary>For a page that is to show them from its first picture on.</summary>
    public static void WantHeads(IEnumerable<int> avatars)
    {
        foreach (int avatar in avatars) App.GameResManager.GetRes<Sprite>(GameEnum.GetAvatarIconPath(avatar))?.Texture.Want();
    }
}
