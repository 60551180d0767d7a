/*
 * Adds the step that requests the final ranks if isMissing says so when the choice is reached;
 * with or without a request, the path leads to the chart's final state.
 */
namespace Pallmere.Game.Events;

/// <summary>Requests the final ranks of an event that has ended.</summary>
public sealed class EndRankingEventModule(RankingRequest request, Func<bool> isMissing)
{
    public bool IsMissingEndRanking() => isMissing();

    public void SetupActiveEventEndedStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("RequiresEndRankingChoice");
        var final = editor.Final();
        editor.Initial().Transition().Target(choice);
        choice.Transition().Condition(IsMissingEndRanking).Target(request.AddTo(editor, "EndRanking", final));
        choice.Transition().ElseCondition().Target(final);
    }
}
