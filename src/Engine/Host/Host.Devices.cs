namespace Engine;

/// <summary>Where a frame meets picture, sound and hands.</summary>
public abstract partial class Host
{
    partial void ReadInput() => Input.BeginFrame();

    partial void LayOut() => Canvases.Layout();

    partial void Draw()
    {
        Drawing.Draw();
        AudioSource.UpdateAll();
    }
}
