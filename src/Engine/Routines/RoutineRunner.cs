using System.Collections;

namespace Pallmere.Engine.Routines;

internal static class RoutineRunner
{
    private static readonly List<Routine> Running = [];

    public static Routine Start(Component owner, IEnumerator steps)
    {
        ObjectDisposedException.ThrowIf(!owner.IsAlive(), owner);
        var routine = new Routine(owner, steps);
        if (!owner.SceneObject.IsActive)
        {
            Log.Error($"\"{owner.SceneObject.Name}\" is inactive and can't start the routine {steps.GetType().Name}.");
            routine.Stop();
            return routine;
        }

        Running.Add(routine);
        routine.Step();
        return routine;
    }

    public static void Stop(Routine? routine) => routine?.Stop();

    public static void Stop(Component owner, IEnumerator steps) => Stop(routine => routine.Owner == owner && routine.Steps == steps);

    public static void StopAll(Component owner) => Stop(routine => routine.Owner == owner);

    public static void StopAll(SceneObject subject) => Stop(routine => routine.Owner.SceneObject == subject);

    /// <summary>Runs all routines once in each frame. Routines that start meanwhile have taken their first step already.</summary>
    public static void Step()
    {
        var count = Running.Count;
        for (var i = 0; i < count; i++)
        {
            if (!Running[i].IsDone && !Running[i].WaitsForEndOfFrame)
                Running[i].Step();
        }

        Running.RemoveAll(static routine => routine.IsDone);
    }

    public static void StepEndOfFrame()
    {
        var count = Running.Count;
        for (var i = 0; i < count; i++)
        {
            if (Running[i].WaitsForEndOfFrame)
                Running[i].Step();
        }
    }

    private static void Stop(Predicate<Routine> matches)
    {
        foreach (var routine in Running)
        {
            if (matches(routine))
                routine.Stop();
        }
    }
}
