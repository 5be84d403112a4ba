namespace Engine;

/// <summary>Where a frame meets picture, sound and hands.</summary>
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
