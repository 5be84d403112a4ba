namespace Engine;

/// <summary>The frame's layout: screen canvases take the size of the screen, then everything that places or sizes its content does so.</summary>
static class Canvases
{
    public static void Layout()
    {
        Drawing.World.Refresh();
        foreach (var canvas in Drawing.World.Canvases) canvas.Fit();
        foreach (var canvas in Drawing.World.Canvases) canvas.Tree.LayOut();
    }
}
