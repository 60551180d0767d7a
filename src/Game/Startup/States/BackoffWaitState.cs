namespace Pallmere.Game.Startup;

/// <summary>Waits for a time that becomes longer if the state is entered again soon after its last wait.</summary>
public sealed class BackoffWaitState : GameState
{
    [Install] public ITimedTaskService TimedTaskService = null!;

    private DateTime _lastWaitCompleted;
    private int _numWaitsSinceReset;
    private TimedTask _task;

    /// <summary>The waiting times, the last of which is repeated.</summary>
    public required float[] SecondsToWait { get; init; }

    /// <summary>After this many seconds without a wait, the next one has the shortest time again.</summary>
    public required float GracePeriodBetweenRetries { get; init; }

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var wait = editor.State("WaitState");
        editor.Initial().Transition().Target(wait);
        wait.Do(Wait);
        wait.Exit(() => TimedTaskService.RemoveTask(ref _task));
        wait.Transition().Target(editor.Final());
    }

    private void Wait(IStateChartDoActivity activity)
    {
        if ((Time.UtcNow - _lastWaitCompleted).TotalSeconds >= GracePeriodBetweenRetries)
            _numWaitsSinceReset = 0;
        _task = TimedTaskService.AddTask(SecondsToWait[_numWaitsSinceReset], _ =>
        {
            _numWaitsSinceReset = Math.Min(_numWaitsSinceReset + 1, SecondsToWait.Length - 1);
            _lastWaitCompleted = Time.UtcNow;
            activity.Complete();
        });
    }
}
