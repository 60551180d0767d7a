namespace Pallmere.Game.Clock;

/// <summary>
/// Calls back or completes an activity once, at a time of the game's clock. The call may be up to 200 ms late, and never comes before the
/// call that adds the task returns. Integers are times in Unix seconds, so a duration has to be a float.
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

    /// <summary>Adds a task that is at most one frame late.</summary>
    TimedTask AddAccurateTask(float durationInSeconds, Action<TimedTask> callback, object? extraData = null);

    /// <summary>Removes a task and makes its handle invalid. A task that is due in the current check still runs.</summary>
    /// <returns>Whether the task was still queued.</returns>
    bool RemoveTask(ref TimedTask task);
}
