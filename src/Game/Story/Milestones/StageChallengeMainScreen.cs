/*
 * Supplies the stage's challenges and their final reward to the shared list screen, and shows the
 * stage's medal while opening. Removed objects and claimed rewards redraw the final reward's bar.
 */
namespace Pallmere.Game.Story;

public sealed class StageChallengeMainScreen : BaseProgressionMainScreen<StageChallengeInfo, StageChallengeItem>
{
    [UiRef] public TooltipSource StageChallengeCompletionBadgeTooltip = null!;

    private IZoneStageChallengeInfo Challenges => InfoService.Stage.StageChallenge;

    protected override void OnOpeningView() => StageMedal.Show(
        StageChallengeCompletionBadgeTooltip, InfoService.Player.Stage.GetStageType(Stage) != ZoneStageType.TimedStage, Stage, StageName);

    protected override void OnOpenedView()
    {
        RefreshOn<WorldObjectRemovedEvent>();
        RefreshOn<ZoneStageChallengeRewardClaimedEvent>();
    }

    protected override IEnumerable<StageChallengeInfo> GetDataList() => Challenges.GetChallengesInfo();

    protected override (bool IsClaimed, int Current, int Total) GetProgressOf(StageChallengeInfo entry) =>
        (entry.IsClaimed, entry.CollectedItemCount, entry.TotalItemCount);

    /// <summary>
    /// Progress is counted in challenges, not items: 2 claimable ones out of 6 give 2 of 6, however
    /// many objects each needs.
    /// </summary>
    protected override (bool IsClaimed, int Current, int Total) GetProgressInfo()
    {
        var all = Challenges.GetChallengesInfo();
        return (Challenges.IsFinalRewardClaimed(), Challenges.GetClaimableChallengeCount(all), all.Count);
    }

    protected override IReadOnlyList<ZoneIntData> GetFinalReward() => Challenges.GetFinalReward();

    /// <summary>
    /// Only publishes the action. The base class reads GetProgressInfo straight afterwards to
    /// decide whether the rewards fly.
    /// </summary>
    protected override void ClaimFinalReward() => MessageHub.Publish(new ZoneStageChallengeClaimFinalRewardAction());
}
