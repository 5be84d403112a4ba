namespace Engine;

public sealed partial class SceneObject
{
    static readonly List<(EngineObject Object, float Due)> s_doomed = [];

    /// <summary>Set when the destruction begins, so that hooks that run during it can't activate the object again.</summary>
    bool _ending;

    /// <summary>Destroys an object at the end of the frame, or after a delay in game seconds. Its last hooks run then, not in this call.</summary>
    public static void Destroy(EngineObject? obj, float delay = 0)
    {
        if (obj.Alive()) s_doomed.Add((obj, delay <= 0 ? float.NegativeInfinity : Time.Now + delay));
    }

    public static void DestroyNow(EngineObject? obj)
    {
        if (!obj.Alive()) return;
        Scenes.Changed();
        switch (obj)
        {
            case SceneObject so: so.End(); break;
            case Component c: c.Object.End(c); break;
            case Texture texture:
                texture.IsDestroyed = true;
                texture.Free();
                break;
            default: obj.IsDestroyed = true; break;
        }
    }

    /// <summary>Destroys all objects that are due, including those that hooks add during this call. Called at the end of each frame.</summary>
    internal static void DestroyDoomed()
    {
        int kept = 0;
        for (int i = 0; i < s_doomed.Count; i++)
        {
            if (s_doomed[i].Due > Time.Now) s_doomed[kept++] = s_doomed[i];
            else DestroyNow(s_doomed[i].Object);
        }
        s_doomed.RemoveRange(kept, s_doomed.Count - kept);
    }

    internal static void ForgetDoomed() => s_doomed.Clear();

    void End()
    {
        if (_ending) return;
        _ending = true;
        if (ActiveInHierarchy) Lifecycle.Deactivate(this);
        EndAll();
        Transform.Leave();
    }

    void EndAll()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        for (int i = 0; i < OwnComponents.Count; i++) EndComponent(OwnComponents[i]);
        for (int i = 0; i < Transform.ChildCount; i++) Transform.GetChild(i).Object.EndAll();
    }

    void End(Component c)
    {
        EndComponent(c);
        OwnComponents.Remove(c);
    }

    static void EndComponent(Component c)
    {
        c.Life.Ending = true;
        Routines.StopOf(c);
        Lifecycle.Disable(c);
        c.EndWhatNeedsLife();
        if (c.Life.Awoken)
        {
            c.Life.Awoken = false;
            try { c.OnDestroy(); }
            catch (Exception e) { Lifecycle.Report(c, nameof(Component.OnDestroy), e); }
        }
        c.IsDestroyed = true;
    }
}
