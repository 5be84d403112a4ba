namespace Engine;

/// <summary>This part connects the frame with input, layout, drawing and sound.</summary>
public abstract partial class Host
{
    partial void ReadInput() => Input.BeginFrame();

    partial void LayOut() => Canvases.Layout();

    partial void Draw()
    {
        if (_paused) LateTexture.LoadSome();   // nobody sees a minimised window
        else Drawing.Draw();
        AudioSource.UpdateAll();
    }
}
