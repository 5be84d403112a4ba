/*
 * Start runs a routine up to its first wait at once, and Run later resumes those that are due in
 * the given phase. Stopped routines stay in the list until Run has finished its loop.
 */
using System.Collections;

namespace Engine;

enum RoutinePhase { FixedStep, Frame, EndOfFrame }

/// <summary>Runs all routines, in the order in which they were started.</summary>
static class Routines
{
    static readonly List<Routine> s_running = [];

    public static Routine Start(IEnumerator steps, Component owner)
    {
        var routine = new Routine(steps, owner);
        if (owner.IsDestroyed || !owner.Object.ActiveInHierarchy)
        {
            Log.Error($"{owner.GetType().Name} on {owner.Object.Path} is not active and can't start a routine");
            // Marks it as done, so a routine that yields it goes on without waiting.
            routine.Stop();
            return routine;
        }
        s_running.Add(routine);
        routine.Resume();
        return routine;
    }

    public static void StopOf(Component owner)
    {
        // Stopping can resume followers that start new routines, so the list may grow during this
        // loop.
        for (int i = 0; i < s_running.Count; i++)
            if (s_running[i].Owner == owner) s_running[i].Stop();
    }

    public static void Run(RoutinePhase phase)
    {
        int count = s_running.Count;
        for (int i = 0; i < count; i++) s_running[i].ResumeIfDue(phase);
        s_running.RemoveAll(static r => r.IsDone);
    }

    public static void Clear()
    {
        foreach (var routine in s_running) routine.Stop();
        s_running.Clear();
    }
}
