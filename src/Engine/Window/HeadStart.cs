namespace Engine;

/// <summary>
/// While the first picture is seen and the page behind it is still being read, other threads already do what that page needs. Any sooner they would
/// hold up the window, which needs the processor itself when the driver draws in software.
/// </summary>
static class HeadStart
{
    public static void Begin()
    {
        FontAsset.Default.DrawAhead();
        Task.Run(() => ComponentTypes.Names.Count());
    }
}
