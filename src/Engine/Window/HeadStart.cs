namespace Engine;

/// <summary>
/// While the window opens, which takes a tenth of a second and no work of ours, other threads already do what the first picture needs.
/// </summary>
static class HeadStart
{
    public static void Begin()
    {
        FontAsset.Default.DrawAhead();
        Task.Run(() => ComponentTypes.Names.Count());
    }
}
