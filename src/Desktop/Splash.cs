using System.Collections;
using Engine;

/// <summary>Shows the title picture while the launcher is loaded. The launcher begins with the same picture.</summary>
sealed class Splash : Component
{
    public const string Picture = "Textures/Launcher/title.png";

    public static void Show(string scene) => ShowPicture().Object.AddComponent<Splash>().StartRoutine(LoadAfterPicture(scene));

    /// <summary>Makes a scene that has only the picture, on a canvas.</summary>
    public static Image ShowPicture()
    {
        new SceneObject("Camera").AddComponent<Camera>().ClearColor = Color.Ink;
        var canvas = new SceneObject("Canvas", null, ui: true).AddComponent<Canvas>();
        var title = new SceneObject("Title", canvas.Transform, ui: true).AddComponent<Image>();
        title.Sprite = Assets.Load<Sprite>(Picture);
        title.SetNativeSize();
        var fitter = title.Object.AddComponent<AspectFitter>();
        (fitter.Mode, fitter.Ratio) = (AspectMode.EnvelopeParent, title.Rect.Width / title.Rect.Height);
        return title;
    }

    static IEnumerator LoadAfterPicture(string scene)
    {
        yield return new WaitEndOfFrame();
        yield return null;
        Scenes.Load(scene);
    }
}
