namespace Pallmere.Game.Farm;

/// <summary>
/// Shows the rewards. The simulation grants them when the player claims them, which may be long after this node has ended.
/// </summary>
public sealed class BoatApplyRewardsStateChart() : BaseActionStateChart("BoatApplyRewardsState")
{
    [Install] public ITimeProvider TimeService = null!;

    protected override void Act() => MessageHub.Publish(new OpenRewardScreenCommand(
        InfoService.Stage.Boat.GetCurrentRewards(TimeService.GetDateTimeNow()),
        CompleteCallback: () => MessageHub.Publish(new ZoneBoatApplyRewardsAction())));
}
