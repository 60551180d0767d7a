namespace Pallmere.Game.Startup;

/// <summary>
/// Ends with the first tick that is long enough by itself. Ticks aren't added up, so the kind of tick limits the waiting time.
/// </summary>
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
