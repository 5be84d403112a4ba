namespace Engine;

/// <summary>This part connects the frame with input, layout, drawing and sound.</summary>
public abstract partial class Host
{
    partial void ReadInput() => Input.BeginFrame();

    partial void LayOut() => Canvases.Layout();

    partial void Draw()
    {
        if (_paused) LateTexture.LoadSome();   // a minimised window shows nothing, but its textures go on loading
        else Drawing.Draw();
        AudioSource.UpdateAll();
    }
}
