namespace Engine;

public abstract partial class Host
{
    /// <summary>Runs one frame. Don't change the order, because the game relies on it.</summary>
    protected void RunFrame(double realSeconds)
    {
        Time.BeginFrame(realSeconds, _paused);
        float delta = Time.Delta;
        RunPosted();
        Scenes.Advance();
        ReadInput();
        while (Time.NextFixedStep(delta))
        {
            Lifecycle.FixedUpdate();
            Routines.Run(RoutinePhase.FixedStep);
        }
        Lifecycle.StartNew();
        Lifecycle.Update();
        DelayedCalls.Run();
        Routines.Run(RoutinePhase.Frame);
        Tweens.Run(late: false);
        Lifecycle.Animate();
        Lifecycle.LateUpdate();
        s_afterUpdate.Raise();
        Tweens.Run(late: true);
        LayOut();
        Draw();
        Routines.Run(RoutinePhase.EndOfFrame);
        SceneObject.DestroyDoomed();
        Preferences.Save();
    }

    /// <summary>Handles the pointer and key events of this frame.</summary>
    partial void ReadInput();

    /// <summary>Runs the layout groups and size fitters.</summary>
    partial void LayOut();

    partial void Draw();
}
