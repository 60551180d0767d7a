namespace Pallmere.Game.Farm;

/// <summary>Runs its child if the boat has rewards, and only succeeds when the child has shown them.</summary>
public sealed class BoatApplyRewardChoice : BaseChoiceStateChart
{
    [Install] public ITimeProvider TimeService = null!;

    public required BaseStateChart RewardsWereApplied { get; init; }

    public required BaseStateChart RewardsWereNotApplied { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) => Choose(
        init, "RewardsAppliedChoice", RewardsCanBeCollected,
        editor.State("RewardsNotAppliedState").NestWithResult(RewardsWereNotApplied, success, fail),
        editor.State("RewardsAppliedState").NestWithResult(RewardsWereApplied, fail, fail));

    private bool RewardsCanBeCollected() => InfoService.Stage.Boat.IsRewardReadyForCollection(TimeService.GetDateTimeNow());
}
