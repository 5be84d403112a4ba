public static class ImageExtensions
{
    /// <summary>Shows the picture with this asset path. If <c>nativeSize</c> is true, the image takes the picture's own size.</summary>
    public static void SetPicture(this Image image, string path, bool nativeSize = false)
    {
        image.Sprite = App.GameResManager.GetInstSprite(path);
        if (nativeSize) image.SetNativeSize();
    }

    /// <summary>Shows the head of a player with this avatar number.</summary>
    public static void SetHead(this Image image, int avatar) => image.SetPicture(GameEnum.GetAvatarIconPath(avatar));

    /// <summary>Loads the pictures of some players' heads early, for a page that is to show them from its first frame on.</summary>
    public static void WantHeads(IEnumerable<int> avatars)
    {
        foreach (int avatar in avatars) App.GameResManager.GetRes<Sprite>(GameEnum.GetAvatarIconPath(avatar))?.Texture.Want();
    }
}
