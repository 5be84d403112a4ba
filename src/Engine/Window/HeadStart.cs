namespace Engine;

/// <summary>
/// Prepares on other threads what the first page needs, while that page is still being read. This begins only after the first frame is shown. Earlier
/// it would delay the window, because a driver that draws in software needs the processor, too.
/// </summary>
static class HeadStart
{
    public static void Begin()
    {
        FontAsset.Default.DrawAhead();
        Task.Run(() => ComponentTypes.Names.Count());
    }
}
