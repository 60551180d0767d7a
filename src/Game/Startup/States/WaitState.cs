namespace Pallmere.Game.Startup;

/// <summary>Ends with the first tick that is itself long enough. Ticks aren't summed up, so the tick's kind limits the wait.</summary>
public sealed class WaitState : GameState
{
    [Install] public ITickProvider TickProvider = null!;

    public required float SecondsToWait { get; init; }

    public required TriggerType TickType { get; init; }

    public override void SetupStateChart(IStateChartEditor editor)
    {
        IStateChartDoActivity? waiting = null;
        var wait = editor.State("WaitState");
        editor.Initial().Transition().Target(wait);
        wait.Do(Wait);
        wait.Exit(() => TickProvider.Unsubscribe(Check, TickType));
        wait.Transition().Target(editor.Final());

        void Wait(IStateChartDoActivity activity)
        {
            waiting = activity;
            TickProvider.Subscribe(Check, SubscriptionOrigin.System, TickType);
        }

        void Check(float delta)
        {
            if (delta >= SecondsToWait)
                waiting!.Complete();
        }
    }
}
