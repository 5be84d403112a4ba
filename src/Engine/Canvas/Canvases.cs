namespace Engine;

/// <summary>
/// Lays out all canvases in each frame: screen canvases take the size of the screen, then the layouts on them place and size their objects.
/// </summary>
static class Canvases
{
    public static void Layout()
    {
        Drawing.World.Refresh();
        foreach (var canvas in Drawing.World.Canvases) canvas.Fit();
        foreach (var canvas in Drawing.World.Canvases) canvas.Tree.LayOut();
    }
}
