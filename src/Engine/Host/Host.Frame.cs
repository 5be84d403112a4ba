namespace Engine;

public abstract partial class Host
{
    /// <summary>One frame. The order is a contract: the game hangs on it.</summary>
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

    /// <summary>Pointer and key events of this frame.</summary>
    partial void ReadInput();

    /// <summary>Layout groups and fitters.</summary>
    partial void LayOut();

    partial void Draw();
}
