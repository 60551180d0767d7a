namespace Pallmere.Engine;

/// <summary>All work on other threads that the game waits for. It is counted, so that a test's frames don't race it.</summary>
public static class BackgroundWork
{
    private static int _count;

    public static bool IsBusy => Volatile.Read(ref _count) > 0;

    /// <summary>Each tracked exchange ends before the next begins, so that a test's answers come in one order.</summary>
    internal static bool TakesTurns { get; set; }

    public static Task<T> Run<T>(Func<T> work) => Count(Task.Run(work));

    /// <summary>For an exchange that is under way already. It must be able to end while no frame runs.</summary>
    public static TTask Track<TTask>(TTask task) where TTask : Task
    {
        if (TakesTurns)
            Task.WaitAny(task);
        return Count(task);
    }

    private static TTask Count<TTask>(TTask task) where TTask : Task
    {
        if (task.IsCompleted)
            return task;

        Interlocked.Increment(ref _count);
        task.ContinueWith(static _ => Interlocked.Decrement(ref _count), TaskScheduler.Default);
        return task;
    }
}
