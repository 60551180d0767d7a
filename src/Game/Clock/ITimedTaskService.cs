namespace Pallmere.Game.Clock;

/// <summary>
/// Calls back, or completes a state's work, once at a moment of the game's clock: up to 200 ms late, and never inside the call that
/// adds the task. Whole numbers are unix seconds, so a duration must be a float.
/// </summary>
public interface ITimedTaskService
{
    TimedTask AddTask(float durationInSeconds, Action<TimedTask> callback, object? extraData = null);
    TimedTask AddTask(DateTime endTime, Action<TimedTask> callback, object? extraData = null);
    TimedTask AddTask(DateTime startTime, float durationInSeconds, Action<TimedTask> callback, object? extraData = null);
    TimedTask AddTask(long startTime, long endTime, Action<TimedTask> callback, object? extraData = null);
    TimedTask AddTask(long startTime, float durationInSeconds, Action<TimedTask> callback, object? extraData = null);

    TimedTask AddTask(float durationInSeconds, IStateChartDoActivity onFinishedActivity);
    TimedTask AddTask(DateTime endTime, IStateChartDoActivity onFinishedActivity);
    TimedTask AddTask(DateTime startTime, float durationInSeconds, IStateChartDoActivity onFinishedActivity);
    TimedTask AddTask(long startTime, long endTime, IStateChartDoActivity onFinishedActivity);

    /// <summary>At most one frame late.</summary>
    TimedTask AddAccurateTask(float durationInSeconds, Action<TimedTask> callback, object? extraData = null);

    /// <summary>Invalidates the handle. A task that is due in the check under way still runs.</summary>
    /// <returns>Whether the task was still queued.</returns>
    bool RemoveTask(ref TimedTask task);
}
