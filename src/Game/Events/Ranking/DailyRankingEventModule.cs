namespace Pallmere.Game.Events;

/// <summary>Requests the player's rank for each completed day of an event.</summary>
public sealed class DailyRankingEventModule(RankingRequest request)
{
    private const float SecondsBetweenLooks = 0.5f;

    public required Func<bool> IsMissingDailyRanking { get; init; }

    public required Func<bool> IsMissingLastDailyRanking { get; init; }

    public required Func<bool> HasDailyRankingReward { get; init; }

    /// <summary>Adds the states for a running event. This chart never ends.</summary>
    public void SetupActiveEventRankingStateChart(IStateChartEditor editor, IStateChartEvent eventDayPassed)
    {
        var wait = editor.State("WaitForNextEventDay");
        wait.Event(eventDayPassed).Target(AskIf(editor, "DailyRanking", IsMissingDailyRanking, wait));
    }

    public void SetupActiveEventEndedStateChart(IStateChartEditor editor) =>
        AskIf(editor, "LastDailyRanking", IsMissingLastDailyRanking, editor.Final());

    private IStateChartVertexEditor AskIf(IStateChartEditor editor, string name, Func<bool> isMissing, IStateChartVertexEditor next)
    {
        var choice = editor.Choice($"Requires{name}Choice");
        // The simulation only stores the rank of one day. It ignores the next one until the reward of that day was collected.
        var waitForCollection = editor.State("WaitForDailyRewardCollected");

        editor.Initial().Transition().Target(choice);
        choice.Transition().NotCondition(isMissing.Invoke).Target(next);
        choice.Transition().Condition(HasDailyRankingReward.Invoke).Target(waitForCollection);
        choice.Transition().ElseCondition().Target(request.AddTo(editor, name, next));
        waitForCollection.TransitionDelayed(choice, SecondsBetweenLooks);
        return choice;
    }
}
