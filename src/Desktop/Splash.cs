using System.Collections;
using Engine;

/// <summary>The title's picture stands in the window while the launcher, which begins with the same one, is still being read.</summary>
sealed class Splash : Component
{
    public const string Picture = "Textures/Launcher/title.png";

    public static void Show(string scene)
    {
        new SceneObject("Camera").AddComponent<Camera>().ClearColor = Color.Ink;
        var canvas = new SceneObject("Canvas", null, ui: true).AddComponent<Canvas>();
        var title = new SceneObject("Title", canvas.Transform, ui: true).AddComponent<Image>();
        title.Sprite = Assets.Load<Sprite>(Picture);
        title.SetNativeSize();
        var fitter = title.Object.AddComponent<AspectFitter>();
        (fitter.Mode, fitter.Ratio) = (AspectMode.EnvelopeParent, title.Rect.Width / title.Rect.Height);
        title.Object.AddComponent<Splash>().StartRoutine(LoadAfterPicture(scene));
    }

    static IEnumerator LoadAfterPicture(string scene)
    {
        yield return new WaitEndOfFrame();
        yield return null;
        Scenes.Load(scene);
    }
}
