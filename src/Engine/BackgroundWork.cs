namespace Pallmere.Engine;

/// <summary>
/// All work on other threads that the game waits for. It is counted, so that tests can wait for it before they run the next frame.
/// </summary>
public static class BackgroundWork
{
    private static int _count;

    public static bool IsBusy => Running > 0;

    public static int Running => Volatile.Read(ref _count);

    /// <summary>Whether each tracked exchange ends before the next begins. Tests use this to get answers in a fixed order.</summary>
    internal static bool TakesTurns { get; set; }

    public static Task<T> Run<T>(Func<T> work) => Count(Task.Run(work));

    /// <summary>Tracks an exchange that is already under way. The exchange must be able to end while no frame runs.</summary>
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
